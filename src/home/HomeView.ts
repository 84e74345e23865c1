import { App } from '../core/app/App';
import { Clock, follow } from '../core/changes';
import { LocalDataSystem } from '../core/device/LocalDataSystem';
import { eachRoom } from '../core/room';
import { Item } from '../core/tables/Item';
import { amountOf } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { type EventData, type GameEvent, game } from '../core/views/game';
import { type Opening, ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { flyTo } from '../core/widgets/flyTo';
import { bindNodeTouchEvent } from '../core/zorv';
import { Component, director, type Node, nodeAt } from '../engine';
import { rememberLevel, showNewLevel } from '../guide/celebrateLevel';
import { wayToTab } from '../guide/entrances';
import { keptInBag } from '../net/bag';
import { User } from '../net/User';
import { UserSystem } from '../net/UserSystem';
import { Greetings } from './Greetings';
import { HomeToggleType } from './HomeToggleType';
import { HomeViewToggle } from './HomeViewToggle';
import { IncomeFloats } from './IncomeFloats';
import type { InfoBar } from './InfoBar';
import { PageMan } from './PageMan';

/** So many kinds are seen on their way into the bag, so many seconds apart. */
const PACKED = 6;
const PACKING = 0.12;
/** Seconds in which another screen may still be on its way. */
const CALM = 2;

/**
 * A share of what the player may keep free at the top, so that his thumb reaches what stands there. In tenths, since the
 * whole screen is drawn anew while the slider moves.
 */
function keepFree(share: number) {
  const app = App.share();
  director.keepFree(app.safetyZone() + (app.uiScale() * Math.round(share * 10)) / 10);
}

const { Square, Adventure, Home, Backpack, Dungeon } = HomeToggleType;
type Tabs = readonly HomeToggleType[];

/** Where no stamina is spent, and none is shown. */
const NO_STAMINA: Tabs = [Square, Adventure, Home];
/** Where the buttons at the left would be in the way. */
const BARE_LEFT: Tabs = [Backpack, Dungeon];

declare module '../core/room' {
  interface Room {
    /** The player is back on the square, and all screens have closed: what belongs there opens. */
    square?(): void;
  }
}

/** The frame of the game: who the player is, what the player has, and the tabs that lead to everything else. */
export class HomeView extends Component {
  info!: InfoBar;
  left!: Node;
  right!: Node;
  menu!: Node;
  group!: Node;
  /** Moves to the bag's tab. */
  fullTips!: Node;

  private current: HomeToggleType | undefined;
  /** Data and callback for the tab that opens next. */
  private pending: EventData<'HOME_VIEW_COMPLETE'>;
  /** For so many seconds the square has lain open; at first nothing else is on its way. */
  private calm = CALM - 1;

  override onLoad() {
    keepFree(LocalDataSystem.share().get('ui_scale_progress') ?? 0);
    ViewMan.share().registeGlobalEvent({
      type: game.evts.COMBAT_POWER_FLOAT,
      // During a fight, and over what has the whole window, it would cover what the player reads.
      handler: ({ to, from }) => this.awake && !this.node.hidden && game.fade?.show(null, 'zhandouli', to, from),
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
    follow(this, [Clock], () => this.greet());
  }

  /** On the square, or on the road. */
  private get isOutdoors() {
    return this.current === Square || this.current === HomeToggleType.Scroll;
  }

  /** Whoever has nothing else before him is told what is due: after a login, a long sleep, the guide or a victory. */
  private greet() {
    const isCalm = this.isOutdoors && this.isInFront() && !ViewMan.share().isMomentDue();
    this.calm = isCalm ? this.calm + 1 : 0;
    if (this.calm < CALM) return;
    const greetings = Greetings.share();
    const view = greetings.next(this.current === Square);
    if (view) ViewMan.share().open({ view });
    else if (!greetings.isEnough()) this.celebrate();
  }

  /** Nothing lies over the tabs but the road, which is one of them. */
  private isInFront() {
    const above = nodeAt(this.group.toWorld());
    const road = this.current === HomeToggleType.Scroll && ViewMan.share().activedView('ScrollMapView');
    return !above || above.isWithin(this.node) || (!!road && above.isWithin(road));
  }

  responseEvent(event: GameEvent) {
    const { evts } = game;
    this.info.responseEvent(event);
    if (event.type === evts.STAGE_ONLINE_REWARD) {
      this.info.getComponent(IncomeFloats)?.showIncome(event.data);
      rememberLevel(amountOf(event.data, ItemId.Experience));
      // On the square it has its turn.
      if (this.current !== Square && !Greetings.share().isEnough()) this.celebrate();
    }
    if (event.type === evts.GAINED) this.pack(event.data);
    if (event.type === evts.LEVEL_UPGRADE) Greetings.share().seen();
    if (event.type === evts.STAGE_FIGHT_WIN) Greetings.share().fightWon();
    if (event.type === evts.UI_SCALE) keepFree(event.data);
    if (event.type === evts.HOME_VIEW_NONE) this.showPanels(false, false);
    if (event.type === evts.HOME_VIEW_INFOMATION_ONLY) this.showPanels(false, true);
    if (event.type === evts.HOME_VIEW_COMPLETE) {
      game.audio?.playMusic('login');
      this.showPanels(true, true);
      if (!event.data?.arrived) {
        this.pending = event.data;
        this.activate(this.current ?? Square);
      }
      this.celebrate();
    }
    if (event.type === evts.DUNGEON_TRAIL_FIGHT_WIN) {
      this.showPanels(true, true);
      ViewMan.share().open({ view: event.data.view, layer: ZIndex.Top });
    }
    if (event.type === evts.HOME_VIEW_TOGGLE) {
      this.pending = event.data;
      if (event.data.anew) {
        this.showPanels(true, true);
        this.current = undefined;
      }
      this.toggleTo(event.data.type as HomeToggleType);
    }
    // Who is in a fight himself finds it among his mails; in the mine he hears of it.
    if (event.type === evts.CASTLE_ATTACKED_BY && this.info.node.active)
      ViewMan.share().pushView('AttackedMessageView', event.data);
    if (event.type === evts.EXHALE_MAIN_TASK) this.furnishSquare();
    if (event.type === evts.EXIT_THE_GAME) ViewMan.share().popView(this.node);
  }

  /**
   * The level that the road has brought waits for the end of a fight, and until the player has seen the one before: a night
   * may bring many.
   */
  private celebrate() {
    if (this.menu.active && !ViewMan.share().activedView('UpgradeView')) showNewLevel();
  }

  /** What the bag keeps flies to its tab, one kind after the other. */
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
    // A screen that did not come, as on a bad line, is asked for again.
    if (tab === this.current && (!view || ViewMan.share().activedView(view))) return;
    this.current = tab;
    this.activate(tab);
    this.info.getComponent(IncomeFloats)?.hideGoods();
  }

  /** Opens what belongs to the tab anew; all popups close. */
  private activate(tab: HomeToggleType) {
    // The first tab shows the home scene itself.
    const way = wayToTab(tab);
    const { view: data, callback } = this.pending ?? {};
    this.pending = undefined;
    this.info.showsVit = !NO_STAMINA.includes(tab);
    this.showSides(tab);
    this.dropPageManTouchEvent();
    if (way?.view && !way.press) {
      // Whoever sends data to a tab knows what its screen takes.
      const opening = data === undefined ? way : ({ ...way, data } as Opening);
      ViewMan.share().open({ ...opening, layer: ZIndex.Top, alone: true, opened: callback });
    } else {
      ViewMan.share().clear();
      this.registerPageManTouchEvent();
      callback?.();
      this.furnishSquare();
    }
    for (const button of this.group.children) {
      const toggle = button.getComponent(HomeViewToggle);
      if (toggle) toggle.isChecked = toggle.toggleType === tab;
    }
  }

  private furnishSquare() {
    if (this.current === Square) eachRoom('the square', (room) => room.square?.());
  }

  // Panels

  private showSides(tab?: HomeToggleType) {
    this.left.active = tab !== undefined && !BARE_LEFT.includes(tab);
    this.right.active = tab === Square;
  }

  private showPanels(menu: boolean, info: boolean) {
    this.showSides(menu ? this.current : undefined);
    this.menu.active = menu;
    this.info.node.active = info;
    if (!menu) this.dropPageManTouchEvent();
  }

  /** Fingers go through the frame to the wheel. */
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
