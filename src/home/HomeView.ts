import { isFree } from '../core/room';
import { amountOf } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { LAST_LEVEL } from '../core/tables/Level';
import { get } from '../core/texts/LocalizeService';
import { type EventData, type GameEvent, game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { NumberRolling } from '../core/widgets/NumberRolling';
import { bindNodeTouchEvent, loadURLAvatar, seekNode, setActive, setText } from '../core/zorv';
import { Component, ProgressBar } from '../engine';
import { hasRisen, showLevel } from '../guide/celebrateLevel';
import { entrances } from '../guide/entrances';
import { Charactar } from '../hero/Charactar';
import { UserSystem } from '../net/UserSystem';
import { Vit } from '../net/Vit';
import { CastleSystem } from '../stage/CastleSystem';
import { ScrollMapMan } from '../stage/ScrollMapMan';
import { HomeToggleType } from './HomeToggleType';
import { HomeViewToggle } from './HomeViewToggle';
import { IncomeFloats } from './IncomeFloats';
import { PageMan } from './PageMan';
import { Purse } from './Purse';

/** Where stamina is spent, and so is shown. */
const SHOWS_STAMINA: readonly HomeToggleType[] = [HomeToggleType.Scroll];

/** Where the buttons at each side would be in the way. */
const BARE_LEFT: readonly HomeToggleType[] = [HomeToggleType.Backpack, HomeToggleType.Dungeon];

type Pending = EventData<'HOME_VIEW_COMPLETE'>;

/** The frame of the game: who the player is, what the player has, and the tabs that lead to everything else. */
export class HomeView extends Component {
  private current: HomeToggleType | undefined;
  /** Data and callback for the tab that opens next. */
  private pending: Pending;
  private hasNewLevel = false;
  private readonly numbers = new Map<'gold' | 'gem' | 'power', NumberRolling>();

  override onLoad() {
    for (const name of ['gold', 'gem', 'power'] as const) {
      const label = seekNode(`info.${name}.number`, this.node);
      this.numbers.set(name, new NumberRolling(label, name === 'gold'));
    }
    ViewMan.share().registeGlobalEvent({
      type: game.evts.COMBAT_POWER_FLOAT,
      handler: ({ to, from }) => game.fade?.show(null, 'zhandouli', to, from),
    });
  }

  override onEnable() {
    Vit.share().addListener(this);
    game.audio?.playMusic('login');
  }
  override onDisable() {
    Vit.share().removeListener(this);
  }

  override start() {
    this.toggleTo(HomeToggleType.Square);
    this.refreshInfo(0);
    this.countAbsence();
  }

  /** Once after each login: what has come in while the player was away. */
  private countAbsence() {
    const user = UserSystem.share().hostUser();
    if (!user || user.offlineGeted) return;
    user.offlineGeted = true;
    const hasIncome = CastleSystem.share().passStageId() > 0 && ScrollMapMan.share().offlineReward;
    if (isFree() && hasIncome) ScrollMapMan.share().showOfflineIncome();
  }

  override update(dt: number) {
    for (const rolling of this.numbers.values()) rolling.update(dt);
  }

  responseEvent(event: GameEvent) {
    const { evts } = game;
    if (event.type === evts.USER_DIRTY || event.type === evts.LEVEL_UPGRADE) this.refreshInfo();
    if (event.type === evts.COMBAT_POWER_FLOAT) this.numbers.get('power')?.start(event.data.to);
    if (event.type === evts.STAGE_ONLINE_REWARD) {
      this.getComponent(IncomeFloats)?.show(event.data, SHOWS_STAMINA.includes(this.current!));
      this.hasNewLevel ||= hasRisen(amountOf(event.data, ItemId.Experience));
      this.showNewLevel();
    }
    if (event.type === evts.GAINED) this.getComponent(Purse)?.receive(event.data, this.numbers);
    if (event.type === evts.LEVEL_UPGRADE) this.hasNewLevel = false;
    if (event.type === evts.HOME_VIEW_NONE) this.showPanels(false, false);
    if (event.type === evts.HOME_VIEW_INFOMATION_ONLY) this.showPanels(false, true);
    if (event.type === evts.HOME_VIEW_COMPLETE) {
      this.pending = event.data;
      this.showPanels(true, true);
      this.activate(this.current ?? HomeToggleType.Square);
      this.showNewLevel();
    }
    if (event.type === evts.HOME_VIEW_TOGGLE) {
      this.pending = event.data;
      if (event.data.anew) {
        this.showPanels(true, true);
        this.current = undefined;
      }
      this.toggleTo(event.data.type as HomeToggleType);
    }
    if (event.type === evts.EXIT_THE_GAME) ViewMan.share().popView(this.node);
  }

  /** The level that the road has brought; it waits for the end of a fight. */
  private showNewLevel() {
    if (this.hasNewLevel && seekNode('back.menu', this.node)?.active) showLevel();
  }

  // Tabs

  private toggleTo(tab: HomeToggleType) {
    if (tab === this.current) return;
    this.current = tab;
    this.activate(tab);
    this.getComponent(IncomeFloats)?.hideGoods();
  }

  /** Opens what belongs to the tab anew; all popups close. */
  private activate(tab: HomeToggleType) {
    // The first tab shows the home scene itself.
    const view = entrances().find((way) => way.tab === tab)?.opens;
    const { view: data, callback } = this.pending ?? {};
    this.pending = undefined;
    setActive(this.node, 'info.vit', SHOWS_STAMINA.includes(tab));
    this.showSides(tab);
    this.dropPageManTouchEvent();
    if (view) {
      ViewMan.share().translateView(
        view as 'ScrollMapView',
        data as undefined,
        undefined,
        undefined,
        ZIndex.Top,
        callback,
      );
    } else {
      ViewMan.share().clear();
      this.registerPageManTouchEvent();
      callback?.();
    }
    for (const button of seekNode('back.menu.float.group', this.node)?.children ?? []) {
      const toggle = button.getComponent(HomeViewToggle);
      if (toggle) toggle.isChecked = toggle.toggleType === tab;
    }
  }

  private showSides(tab?: HomeToggleType) {
    setActive(this.node, 'back.left', tab !== undefined && !BARE_LEFT.includes(tab));
    setActive(this.node, 'back.right', tab === HomeToggleType.Square);
  }

  private showPanels(menu: boolean, info: boolean) {
    if (!menu) this.showSides();
    setActive(this.node, 'back.menu', menu);
    setActive(this.node, 'info', info);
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

  // The player

  /** Numbers run up from what they showed, the first time from `from`. */
  private refreshInfo(from?: number) {
    const user = UserSystem.share().hostUser();
    if (!user) return;
    const { User_base } = game;
    const level = user.contentBy(User_base.castle_level);
    setText(this.node, 'info.name', user.contentBy(User_base.name));
    setText(this.node, 'info.level.text', `Lv.${level}`);
    const [exp, most] = [user.contentBy(User_base.castle_damage), user.maxExp()];
    const isLast = level >= LAST_LEVEL;
    setText(this.node, 'info.exp.text', isLast ? get('TID_REFINING_12') : `${brief(exp)}/${brief(most)}`);
    const bar = seekNode('info.exp', this.node)?.getComponent(ProgressBar);
    if (bar) bar.progress = isLast ? 1 : exp / most;
    const head = seekNode('info.head.mask.head', this.node);
    if (head) loadURLAvatar(head, user.contentBy(User_base.avatar_url), 134, 134, user.contentBy(User_base.id));
    for (const name of ['gold', 'gem'] as const) this.numbers.get(name)?.start(user.contentBy(User_base[name]), from);
    this.numbers.get('power')?.start(Charactar.main?.propertyByName('combat_power') ?? 0, from);
    this.notifyVit();
  }

  notifyVit() {
    const vit = Vit.share();
    setText(this.node, 'info.vit.number', `${vit.get()}/${vit.max()}`);
  }

  openSettings() {
    ViewMan.share().pushView('SettingView');
  }
}

/** The bar has room for five digits. */
const brief = (amount: number) =>
  amount > 99_999 ? new NumberRolling(null).formatNumberToWan(amount) : String(amount);

declare module '../core/views/ViewMan' {
  interface Views {
    HomeView: undefined;
  }
}
declare module '../engine/prefab' {
  interface ComponentTypes {
    HomeView: HomeView;
  }
}
