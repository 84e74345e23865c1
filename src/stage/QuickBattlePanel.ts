import { follow } from '../core/changes';
import { isFree } from '../core/room';
import { ItemId } from '../core/tables/ItemId';
import { format, get } from '../core/texts/LocalizeService';
import { MINUTE } from '../core/time';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { Label, Node, RichText } from '../engine';
import { OneByOne } from '../net/OneByOne';
import { User } from '../net/User';
import { UserSystem } from '../net/UserSystem';
import { QUICK_BATTLE, quickBattles } from './rules';
import { ScrollMapMan } from './ScrollMapMan';

function allowance() {
  const user = UserSystem.share().hostUser();
  return { ...quickBattles(user?.quickedTimes ?? 0), tickets: user?.numByItem(ItemId.QuickBattleTicket) ?? 0 };
}

/** Quick battles: each brings the income of two hours at once, some times a day. */
export class QuickBattlePanel extends Screen {
  root!: {
    content: RichText;
    /** How many are left today. */
    free: Label;
    /** On the button: how many of them cost nothing. */
    start: { text: Label; free: Label };
    /** What the next one costs. */
    ticket: Node;
    goods: Label;
  };

  private readonly oneByOne = new OneByOne();

  override start() {
    follow(this, [User], () => this.initContent());
  }

  private initContent() {
    const { left, free, price, tickets } = allowance();
    const { content, free: count, start, ticket, goods } = this.root;
    const costs = !free;
    ticket.active = costs;
    goods.text = format('TID_HOMEVIEW_1', tickets, price);
    start.free.node.active = !costs;
    start.free.text = `x${free}`;
    start.text.text = get(costs ? 'TID_USE' : 'PET_CALL_FREE');
    count.text = String(left);
    content.text = format('TID_SCROLL_MAP_6', QUICK_BATTLE / MINUTE);
  }

  onQuickStartClick() {
    this.oneByOne.ask(() => {
      const { left, price, tickets } = allowance();
      if (!left) return void game.toast?.show('TID_SCROLL_MAP_7');
      if (tickets >= price) return this.fight();
      game.toast?.show('TID_PET_PROP_LESS');
      return void ViewMan.share().pushView('ExchangeView', { id: game.ExchangeType.sweepAway });
    });
  }

  /** Fights a quick battle. When it fails, the panel stays open. */
  private fight() {
    const views = ViewMan.share();
    const answered = (won: boolean) => {
      if (won && views.popView(this.node) && isFree()) views.pushView('OfflineCombatIncomeView', 'TID_FIGHT_PROFIT');
    };
    const request = ScrollMapMan.share().requestQuickBattle(answered);
    request.ended(holdBusy());
    return request;
  }

  override close() {
    ViewMan.share().popView(this.node);
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    QuickBattlePanel: undefined;
  }
}
