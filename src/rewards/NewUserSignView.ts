import { deedDone } from '../core/room';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { format, get } from '../core/texts/LocalizeService';
import { type GiftRow, showGifts } from '../core/widgets/GiftRow';
import type { ListView } from '../core/widgets/ListView';
import type { ItemSlot } from '../core/widgets/showItem';
import { Button, type Label, type Node } from '../engine';
import { showReceived } from '../net/Claims';
import { byState, GRAND_PRIZE, newcomerState } from './rules';
import { SignNew } from './Sign';
import { SignIn } from './SignIn';
import { SignPopup } from './SignPopup';

/** The rewards of a new player's first days, and the grand prize of the last one. */
export class NewUserSignView extends SignPopup {
  top!: { gift: ItemSlot[]; acc: Label; get: { node: Node; text: Label }; go_0: Node };
  list!: ListView;
  row!: GiftRow;

  private get info() {
    return SignIn.share().info ?? { id1: 0, get1: 0 };
  }

  override onLoad() {
    showGifts(this.top.gift, SignNew[GRAND_PRIZE - 1]!);
    this.showDays();
  }

  protected showDays() {
    if (this.list.size()) this.list.refill();
    else this.list.show(this.days(), this.row, (row, { day }) => this.fill(row, day));

    const { acc, get: button, go_0 } = this.top;
    const prize = this.stateOf(GRAND_PRIZE);
    acc.text = format('TID_NEW_USER_SIGN_3', this.info.id1);
    go_0.active = prize === 'claimed';
    button.node.active = prize !== 'claimed';
    button.node.getComponent(Button)!.interactable = prize === 'reached';
    button.text.text = get(prize === 'reached' ? 'TID_GET' : 'TID_NOT_FINISHED');
  }

  private days() {
    return byState(SignNew.slice(0, -1).map((_, index) => ({ day: index + 1, state: this.stateOf(index + 1) })));
  }
  private stateOf(day: number) {
    return newcomerState(this.info, day);
  }
  private fill(row: GiftRow, day: number) {
    const title = format('TID_NEW_USER_SIGN_3', day);
    const words = get('ACT_COL_FESDAT_NO');
    row.show({ id: day, title, items: SignNew[day - 1]!, state: this.stateOf(day), words });
  }

  claim() {
    const paid = (items: readonly ItemAmount[]) => {
      deedDone();
      showReceived(items);
    };
    this.claims.ask([], () => SignIn.share().signAsNewcomer(paid));
  }
}
