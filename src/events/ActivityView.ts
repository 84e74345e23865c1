import { ActvityId } from '../core/tables/Enum';
import { get } from '../core/texts/LocalizeService';
import { ViewMan } from '../core/views/ViewMan';
import type { Label, Node } from '../engine';
import { openGems } from '../shop/products';
import { ActivitiesView } from './ActivitiesView';
import { ActivitySystem } from './ActivitySystem';
import type { BankPage } from './BankPage';
import type { CardPage } from './CardPage';
import type { DailyPage } from './DailyPage';
import type { GiftPage } from './GiftPage';
import { CARD_ACTIVITIES, getShowId } from './rules';

const { DailyGift, PingBank, ContinuousRecharge } = ActvityId;

/** Special offers: what payments bring on top, cards, the bundle of the day and the piggy bank. */
export class ActivityView extends ActivitiesView {
  gifts!: GiftPage;
  card!: CardPage;
  daily!: DailyPage;
  bank!: BankPage;
  btnRecharge!: { node: Node; label: Label };
  btnHelp!: Node;

  override onLoad() {
    super.onLoad();
    ActivitySystem.share().pigBankData();
  }

  protected records() {
    return ActivitySystem.share().offers();
  }
  protected titleOf(id: number) {
    return get(`TID_PRE_ACTIVITY_${getShowId(id)}`);
  }

  protected pageOf(kind: number) {
    if (CARD_ACTIVITIES.includes(kind)) return this.card;
    if (kind === DailyGift) return this.daily;
    if (kind === PingBank) return this.bank;
    this.btnRecharge.label.text = get(`TID_PRE_ACTIVITY_${kind}_DONE`);
    this.btnHelp.active = kind === ContinuousRecharge;
    return this.gifts;
  }
  protected override tipOf(kind: number) {
    return this.pageOf(kind) === this.gifts ? get(`IID_FRIEND_TIP${kind}`) : '';
  }

  /** Opens the place where gems are sold. */
  recharge() {
    openGems();
    this.close();
  }

  help() {
    ViewMan.share().pushView('HelpView', { title: 'TID_ACTIVITY5_DESC', text: 'TID_ACTIVITY5_TEXT' });
  }
}
