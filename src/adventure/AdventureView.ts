/*
 * Lists the adventure fields and keeps them current: a change in AdventureSystem fills the list
 * anew, while a change in User rewrites the vit number and may hide the fruit. On each update
 * AdventureSystem is asked to look for adventures that have ended. The buttons just push other
 * views.
 */
import { follow } from '../core/changes';
import { type GameEvent, game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { ListView } from '../core/widgets/ListView';
import type { Label, Node } from '../engine';
import { User } from '../net/User';
import { UserSystem } from '../net/UserSystem';
import { Vit } from '../net/Vit';
import type { AdvenItem } from './AdvenItem';
import { AdventureField } from './AdventureField';
import { AdventureSystem } from './AdventureSystem';

const TICKET = 2008;

/** The fields of adventure, and what goes on there. */
export class AdventureView extends Screen {
  vit!: { number: Label };
  fruit!: Node;
  scrollview!: ListView;
  /** What the others are copies of. */
  item!: AdvenItem;

  /**
   * Counts as 0 while there is no host user, so onLoad hides the fruit then.
   */
  private get tickets() {
    return UserSystem.share().hostUser()?.numByItem(TICKET) ?? 0;
  }

  override onLoad() {
    // Must be set before the User handler runs: its &&= can hide the fruit but never show it.
    // After this line only FRUIT_SHOW in responseEvent turns it on.
    this.fruit.active = this.tickets > 0;
    follow(this, [AdventureSystem], () => this.updateListView());
    follow(this, [User], () => {
      this.vit.number.text = `:${Vit.share().get()}`;
      // It goes with the last ticket, and comes back only when a new one has flown there.
      this.fruit.active &&= this.tickets > 0;
    });
  }

  responseEvent({ type }: GameEvent) {
    if (type === game.evts.FRUIT_SHOW) this.fruit.active = true;
  }

  override update() {
    AdventureSystem.share().seeEnds();
  }

  // The fields

  updateListView() {
    this.scrollview.show(AdventureField, this.item, (row, { id }, index) => {
      row.node.name = `list${index}`;
      row.setTag(id);
    });
  }

  // Buttons

  onBtnDebrisView() {
    ViewMan.share().pushView('DebrisView');
  }
  onBtnTitleView() {
    ViewMan.share().pushView('TitleView');
  }
  onBtnRule() {
    ViewMan.share().pushView('HelpView', { title: 'TID_ADVENTURE_DESC', text: 'TID_ADVENTURE_TEXT' });
  }
  onBtnFruit() {
    ViewMan.share().pushView('FruitMachineView');
  }
}
