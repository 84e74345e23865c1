import { Clock, follow } from '../core/changes';
import { get } from '../core/texts/LocalizeService';
import { downFormat } from '../core/texts/TimeFormat';
import { game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import { explainGift, showGifts } from '../core/widgets/GiftRow';
import { paintButton } from '../core/widgets/paintButton';
import type { ItemSlot } from '../core/widgets/showItem';
import { Button, type Label, type Node, type TouchEvent } from '../engine';
import { Claims } from '../net/Claims';
import { FlushSystem, PackState } from './FlushSystem';

/** By the state of the pack. */
const WORDS = ['TID_FIRST_FLUSH_2', 'TID_GET', 'TID_RECEIVED'];

/** The pack for one yuan: sold until a deadline, and then its reward waits to be claimed. */
export class FirstFlushView extends Screen {
  leftTime!: Label;
  gift!: ItemSlot[];
  btnGet!: { node: Node; text: Label };

  private readonly claims = new Claims();

  private get pack() {
    return FlushSystem.share();
  }

  override onLoad() {
    follow(this, [FlushSystem, Clock], () => this.showPack());
  }
  override start() {
    this.pack.getFirstFlushInfo();
  }

  private showPack() {
    const { pack } = this;
    const data = pack.getData();
    if (!data) return;
    const { cl } = data;
    const left = pack.timeLeft();
    showGifts(this.gift, pack.rewards);
    this.leftTime.text = left > 0 ? get('TID_FIRST_FLUSH_TIME') + downFormat(left) : get('TID_FIRST_FLUSH_3');
    const isComing = cl === PackState.OnSale && pack.isComing();
    paintButton(this.btnGet.node, cl === PackState.OnSale ? 'buy' : 'next');
    this.btnGet.text.text = left > 0 ? get(isComing ? 'TID_SHOP_COMING' : (WORDS[cl] ?? '')) : '';
    this.btnGet.node.getComponent(Button)!.interactable = cl !== PackState.Claimed && !isComing;
  }

  explain(event: TouchEvent) {
    explainGift(event);
  }

  press() {
    if (!this.pack.isOpen()) return game.toast?.show('TID_FIRST_FLUSH_OVER');
    if (this.pack.canClaim()) this.claim();
    else this.pack.buy();
  }

  private claim() {
    this.claims.ask(this.pack.rewards, () =>
      this.pack.claim((items) => ViewMan.share().pushView('RewardItemView', { items })),
    );
  }
}
