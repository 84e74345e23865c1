import { Loader } from '../account/Loader';
import { App } from '../core/app/App';
import { follow } from '../core/changes';
import { LocalDataSystem } from '../core/device/LocalDataSystem';
import { eachRoom } from '../core/room';
import { Item } from '../core/tables/Item';
import { type EventData, type GameEvent, game } from '../core/views/game';
import { type Opening, type PlainView, ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { flyTo } from '../core/widgets/flyTo';
import { bindNodeTouchEvent } from '../core/zorv';
import { Align, Component, type Node } from '../engine';
import { wayToTab } from '../locks/entrances';
import { keptInBag } from '../net/bag';
import { User } from '../net/User';
import { UserSystem } from '../net/UserSystem';
import { HomeToggleType } from './HomeToggleType';
import { HomeViewToggle } from './HomeViewToggle';
import { IncomeFloats } from './IncomeFloats';
import type { InfoBar } from './InfoBar';
import { PageMan } from './PageMan';

/** The most kinds of items that fly into the bag at once, and the seconds between them. */
const PACKED = 6;
const PACKING = 0.12;

const { Square, Adventure, Home, Backpack, Dungeon } = HomeToggleType;
type Tabs = readonly HomeToggleType[];

/** Tabs where no stamina can be spent, so it is not shown. */
const NO_STAMINA: Tabs = [Square, Adventure, Home];
/** Tabs without the buttons on the left, which would be in the way. */
const BARE_LEFT: Tabs = [Backpack, Dungeon];

declare module '../core/room' {
  interface Room {
    /**
     * Called after a login, when the player is at home, and when late news has come. Returns the screens that open by
     * themselves, each above the last one, and once. Rooms are called in the order in which they join.
     */
    greet?(): readonly PlainView[];
    /** Called when the player is back on the square and all screens have closed. The room can open its parts of it. */
    square?(): void;
  }
}

/** The frame of the home screen, with the bar at the top, the buttons at the sides and the tabs. */
export class HomeView extends Component {
  info!: InfoBar;
  left!: Node;
  right!: Align;
  menu!: Node;
  /** The finds of the road. They show above the tabs' screens, but not above other ones. */
  finds!: Node;
  group!: Node;
  /** The note for a full bag, which is placed at the bag's tab. */
  fullTips!: Node;

  private current: HomeToggleType | undefined;
  /** The data and the callback for the tab that opens next. */
  private pending: EventData<'HOME_VIEW_COMPLETE'>;
  /** The panels that the player can move down, with their usual distance from the top. */
  private panels: { align: Align; top: number }[] = [];

  override onLoad() {
    const panels = [this.right, this.info.getComponent(Align)];
    this.panels = panels.flatMap((align) => (align ? { align, top: align.top ?? 0 } : []));
    this.lowerPanels(LocalDataSystem.share().get('ui_scale_progress') ?? 0);
    ViewMan.share().registeGlobalEvent({
      type: game.evts.COMBAT_POWER_FLOAT,
      handler: ({ to, from }) => game.fade?.show(null, 'zhandouli', to, from),
    });
  }

  override onEnable() {
    game.audio?.playMusic('login');
  }

  override start() {
    this.toggleTo(Square);
    this.info.refreshInfo();
    this.group.child('backpack')?.addChild(this.fullTips);
    follow(this, [User], () => this.refreshBagMaxTip());
    // Some news can come after the login, also while the first screen is still loading.
    const greeted = new Set<PlainView>();
    follow(this, [Loader], () => {
      const greetings: PlainView[] = [];
      eachRoom('greeting the player', (room) => greetings.push(...(room.greet?.() ?? [])));
      const others = greetings.filter((view) => !greeted.has(view));
      for (const view of others) greeted.add(view);
      this.greet(others);
    });
  }

  private greet([next, ...others]: readonly PlainView[]) {
    if (next) ViewMan.share().pushView(next, undefined, () => this.greet(others));
  }

  responseEvent(event: GameEvent) {
    const { evts } = game;
    this.info.responseEvent(event);
    if (event.type === evts.GAINED) this.pack(event.data);
    if (event.type === evts.UI_SCALE) this.lowerPanels(event.data);
    if (event.type === evts.HOME_VIEW_NONE) this.showPanels(false, false);
    if (event.type === evts.HOME_VIEW_INFOMATION_ONLY) this.showPanels(false, true);
    if (event.type === evts.HOME_VIEW_COMPLETE) {
      game.audio?.playMusic('login');
      this.showPanels(true, true);
      if (!event.data?.arrived) {
        this.pending = event.data;
        this.activate(this.current ?? Square);
      }
    }
    if (event.type === evts.DUNGEON_TRAIL_FIGHT_WIN) {
      this.showPanels(true, true);
      this.openPage({ view: event.data.view }, this.takePending());
    }
    if (event.type === evts.HOME_VIEW_TOGGLE) {
      this.pending = event.data;
      this.toggleTo(event.data.type as HomeToggleType);
    }
    if (event.type === evts.EXHALE_MAIN_TASK) this.furnishSquare();
    if (event.type === evts.EXIT_THE_GAME) ViewMan.share().popView(this.node);
  }

  /** Lets new items fly to the tab of the bag, one kind after the other. */
  private pack({ items, from }: EventData<'GAINED'>) {
    const bag = this.group.child('backpack');
    const kept = items.filter(({ id }) => keptInBag(id, Item.rows)).slice(0, PACKED);
    for (const [index, { id }] of kept.entries())
      this.scheduleOnce(() => bag?.live && flyTo(bag, from, id, 1), index * PACKING);
  }

  private refreshBagMaxTip() {
    this.fullTips.active = !!UserSystem.share().hostUser()?.bagFull();
  }

  // Tabs

  private toggleTo(tab: HomeToggleType) {
    const view = wayToTab(tab)?.view;
    // The tab opens again when its screen could not be loaded before.
    if (tab === this.current && (!view || ViewMan.share().activedView(view))) return;
    this.current = tab;
    this.showPanels(true, true);
    this.activate(tab);
    this.info.getComponent(IncomeFloats)?.hideGoods();
  }

  /** Opens the screen of a tab anew, and closes all popups. */
  private activate(tab: HomeToggleType) {
    const way = wayToTab(tab);
    this.info.showsVit = !NO_STAMINA.includes(tab);
    this.showSides(tab);
    this.dropPageManTouchEvent();
    // The first tab has no screen, and shows the home scene.
    if (!way?.view || way.press) {
      ViewMan.share().clear();
      this.registerPageManTouchEvent();
      this.takePending().callback?.();
      this.furnishSquare();
    } else this.openPage(way, tab === Backpack ? {} : this.takePending());
    for (const button of this.group.children) {
      const toggle = button.getComponent(HomeViewToggle);
      if (toggle) toggle.isChecked = toggle.toggleType === tab;
    }
  }

  private takePending() {
    const { pending } = this;
    this.pending = undefined;
    return pending ?? {};
  }

  /** Opens the screen of a tab in place of all others. The sender of the event is responsible for its data. */
  private openPage(way: Opening, { view: data, callback }: NonNullable<EventData<'HOME_VIEW_COMPLETE'>>) {
    const opening = data === undefined ? way : ({ ...way, data } as Opening);
    ViewMan.share().open({ ...opening, layer: ZIndex.Top, alone: true, opened: callback });
  }

  private furnishSquare() {
    if (this.current === Square) eachRoom('the square', (room) => room.square?.());
  }

  // Panels

  private showSides(tab?: HomeToggleType) {
    this.left.active = tab !== undefined && !BARE_LEFT.includes(tab);
    this.right.node.active = tab === Square;
  }

  private showPanels(menu: boolean, info: boolean) {
    this.showSides(menu ? this.current : undefined);
    this.menu.active = this.finds.active = menu;
    this.info.node.active = info;
    if (!menu) this.dropPageManTouchEvent();
  }

  /** Moves the upper panels down by a share, so that the player can reach them more easily. */
  private lowerPanels(share: number) {
    const app = App.share();
    for (const { align, top } of this.panels) {
      align.top = top + app.safetyZone() + app.uiScale() * share;
      align.apply();
    }
  }

  /** Passes touches on the frame on to the wheel. */
  private registerPageManTouchEvent() {
    const { node } = this;
    const wheel = PageMan.share();
    bindNodeTouchEvent(
      node,
      (touch) => wheel.onTouchEnd(node, touch),
      (touch) => wheel.onTouchBegin(node, touch),
      (touch) => wheel.onTouchMoved(node, touch),
      (touch) => wheel.onTouchCancel(node, touch),
    );
  }

  private dropPageManTouchEvent() {
    this.node.offOwner(this.node);
    PageMan.share().letGo();
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    HomeView: undefined;
  }
}
