import { type GameEvent, game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import type { ListView } from '../core/widgets/ListView';
import type { Label, Node } from '../engine';
import { UserSystem } from '../net/UserSystem';
import { Vit } from '../net/Vit';
import type { AdvenItem } from './AdvenItem';
import { AdventureField } from './AdventureField';
import { type AdventureListener, AdventureSystem } from './AdventureSystem';

const TICKET = 2008;

/** The fields of adventure, and what goes on there. */
export class AdventureView extends Screen implements AdventureListener {
  vit!: { number: Label };
  fruit!: Node;
  scrollview!: ListView;
  /** What the others are copies of. */
  item!: AdvenItem;

  private rows = new Map<number, AdvenItem>();

  private get tickets() {
    return UserSystem.share().hostUser()?.numByItem(TICKET) ?? 0;
  }

  override onEnable() {
    AdventureSystem.share().setListener(this);
    Vit.share().addListener(this);
    this.updateListView();
    this.notifyVit();
    this.fruit.active = this.tickets > 0;
  }
  override onDisable() {
    Vit.share().removeListener(this);
    AdventureSystem.share().setListener(null);
    this.rows.clear();
  }

  responseEvent({ type }: GameEvent) {
    const { ITEMS_DIRTY, FRUIT_SHOW, ADVENTURE_REFRESH } = game.evts;
    // The button comes only when the ticket has flown there.
    if (type === ITEMS_DIRTY) this.fruit.active &&= this.tickets > 0;
    if (type === FRUIT_SHOW) this.fruit.active = true;
    if (type === ADVENTURE_REFRESH) this.updateListView();
  }

  notifyVit() {
    this.vit.number.text = String(Vit.share().get());
  }

  // The fields

  updateListView() {
    this.rows.clear();
    this.scrollview.show(AdventureField, this.item, (row, { id }, index) => {
      row.node.name = `list${index}`;
      row.setTag(id);
      this.rows.set(id, row);
    });
  }
  notifyAdventureOk(fid: number) {
    this.rowOf(fid)?.notifyEnd();
  }
  notifyTime(fid: number, left: number) {
    this.rowOf(fid)?.notifyTime(left);
  }

  /** Nothing while it is out of sight: its row shows another field. */
  private rowOf(fid: number) {
    const row = this.rows.get(fid);
    return row?.node.tag === fid && row.awake ? row : undefined;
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

declare module '../engine/prefab' {
  interface ComponentTypes {
    AdventureView: AdventureView;
  }
}
