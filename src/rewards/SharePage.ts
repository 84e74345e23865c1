import { format, get } from '../core/texts/LocalizeService';
import type { GiftRow } from '../core/widgets/GiftRow';
import type { ListView } from '../core/widgets/ListView';
import { Component, type Label, type ProgressBar, type TouchEvent } from '../engine';
import { Claims, showReceived } from '../net/Claims';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import type { ShareInfo } from '../net/operations/rewards';
import { tellRefusal } from '../net/refusal';
import { byState, shareState } from './rules';
import { ShareGiftAcc } from './ShareGifts';

/** What the player's shares add up to. */
export class SharePage extends Component {
  p!: ProgressBar;
  rate!: Label;
  gifts!: ListView;
  row!: GiftRow;

  /** Asks for the present state, after each claim, even a failed one. */
  refetch = () => {};
  private readonly claims = new Claims();
  private info: ShareInfo | null = null;

  /** `counted` shares a day count. After a claim the order of the gifts stays as it is. */
  show(info: ShareInfo, counted: number, isClaimed: boolean) {
    this.info = info;
    const today = Math.min(Math.max(0, info.dn || 0), counted);
    this.p.progress = today / counted;
    this.rate.text = `${today}/${counted}`;
    if (isClaimed) this.gifts.refill();
    else this.arrange();
  }

  private arrange() {
    const order = byState(ShareGiftAcc.map((_, index) => ({ index, state: this.stateOf(index) })));
    this.gifts.show(order, this.row, (row, { index }) => this.fill(row, index));
  }
  private stateOf(index: number) {
    return shareState(this.info, index);
  }
  private fill(row: GiftRow, index: number) {
    const { num, items } = ShareGiftAcc[index]!;
    const reached = Math.min(Math.max(0, this.info?.nm || 0), num);
    const title = format('TID_SHARE_REWARD_6', reached, num);
    row.show({ id: index + 1, title, items, state: this.stateOf(index), words: get('TID_NOT_FINISHED') });
  }

  claim({ currentTarget }: TouchEvent) {
    const index = currentTarget.tag - 1;
    const { items } = ShareGiftAcc[index]!;
    this.claims.ask(items, () => {
      const call = NetProtocol.share().shareRewardGet((reply) => {
        tellRefusal(reply);
        if (ok(reply)) showReceived(items);
      }, index);
      call.ended(() => this.refetch());
      return call;
    });
  }
}
