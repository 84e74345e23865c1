import { Animation, BlockInput, type Component, director, instantiate, type Node } from '../../engine';
import { host } from '../../host/host';
import { attempt } from '../attempt';
import { eachRoom } from '../room';
import { service } from '../service';
import { Item } from '../tables/Item';
import { MINUTE } from '../time';
import { loadPrefab, releasePrefab, seekNode } from '../zorv';
import { type EventData, type EventName, type GameEvent, game } from './game';
import { ZIndex } from './ZIndex';

/**
 * Every screen by name, with the data it is opened with (`undefined` when it takes none). Whoever builds a screen adds
 * it: `declare module './ViewMan' { interface Views { HelpView: { title: string; text: string } } }`.
 */
export interface Views {
  /** True when the player comes from a logout. */
  LoginView: boolean | undefined;
  /** The mails; with a type only those. */
  MessageView: number | undefined;
  TransferView: undefined;
  /** Milliseconds until maintenance begins, and how long it lasts. */
  ServerPauseView: { mt: number; ms: number };
  /** An item by id or key, and the node that the tip points at. */
  ItemInfoView: { item: number | string; pos?: Node };
  EquInfoView: { item: number | string; pos?: Node };
  /** The key of a title when the income is not that of an absence. */
  OfflineCombatIncomeView: string | undefined;
  /** The player's level has risen. */
  UpgradeView: { pre: number; current: number };
}
export type ViewName = keyof Views;

/** What the component of a screen may offer; it is named like the screen and sits on its root. */
export interface ViewComponent<Data = never> {
  /** Once, right after the screen has been made. */
  init?(): void;
  /** At each opening that brings data, before the component loads. */
  setViewPreData?(data: Data): void;
  /** Every game event, while the screen is open. */
  responseEvent?(event: GameEvent): void;
  /** A great moment, as a victory or a new level: others wait until the player has closed it. */
  readonly isMoment?: boolean;
}

type Opened = (node: Node) => void;
/** What a screen is opened with. */
interface Opening {
  name: string;
  data?: unknown;
  opened?: Opened | undefined;
  layer?: number | undefined;
}
type PushArguments<V extends ViewName> = undefined extends Views[V]
  ? [data?: Views[V], opened?: Opened, layer?: number]
  : [data: Views[V], opened?: Opened, layer?: number];
type TranslateArguments<V extends ViewName, S extends ViewName> = undefined extends Views[V]
  ? [data?: Views[V], second?: S, secondData?: Views[S], layer?: number, done?: () => void]
  : [data: Views[V], second?: S, secondData?: Views[S], layer?: number, done?: () => void];

export type GlobalEventHandler = {
  [E in EventName]: { type: (typeof game.evts)[E]; handler: (data: EventData<E>) => void };
}[EventName];

/** Screens that stay when the others make room. */
const RESIDENT: readonly string[] = ['GuideView', 'HomeView'];

/** Where the busy sign stands while the connection is lost. */
const BELOW_REASON = -490;
/** No request takes longer. */
const LONGEST = 20_000;
/** Milliseconds between two great moments: what the first has brought flies home. */
const BREATH = 1200;

/** Opens and closes screens by name, and hands game events to them. */
export class ViewMan {
  static readonly share = service(() => new ViewMan());

  /** The host is a phone with a notch at the top. */
  isIphoneX = false;

  /** In the order in which they first opened; a closed screen keeps its place. */
  private readonly opened = new Map<string, Node | null>();
  private readonly loaded = new Map<string, Node>();
  private readonly closing = new WeakSet<Node>();
  /** Great moments that come after the present one. */
  private moments: Opening[] = [];
  /** All who hold the busy sign, each that of its scene. */
  private readonly busy = new Set<{ sign: Node | null }>();
  private endBusy = () => {};
  private maintenance = { begins: 0, stop: () => {} };
  private globalHandlers: GlobalEventHandler[] = [];

  // Screens

  /** Opens a screen above the others; one that is open already stays as it is. */
  pushView<V extends ViewName>(name: V, ...[data, opened, layer]: PushArguments<V>) {
    this.open({ name, data, opened, layer });
  }

  /** Changes the screen: all but the resident ones go, then this one opens, and a second one on top of it. */
  translateView<V extends ViewName, S extends ViewName = ViewName>(
    name: V | '',
    ...[data, second, secondData, layer, done]: TranslateArguments<V, S>
  ) {
    if (!name) return;
    this.clear();
    const opened = () => {
      if (second) this.open({ name: second, data: secondData });
      done?.();
    };
    this.open({ name, data, opened, layer });
  }

  /**
   * Takes all screens out of the scene but the resident ones. They are not destroyed: figures that services keep for
   * the next screen may still hang on them.
   */
  clear() {
    for (const views of [this.opened, this.loaded]) {
      for (const [name, node] of [...views]) {
        if (RESIDENT.includes(name)) continue;
        node?.removeFromParent();
        views.delete(name);
      }
    }
    this.showNextMoment();
  }

  /** Closes a screen, after its closing clip if it has one. With `keep`, its actions and timers go on until then. */
  popView(node: Node | null | undefined, keep = false) {
    if (!node || this.activedView(node.name) !== node) return false;
    if (this.closing.has(node)) return true;
    this.closing.add(node);
    // The second half of a double tap, or another finger, is not meant for a screen that is on its way out.
    for (const type of ['touchstart', 'touchend'] as const) {
      node.on(type, (event) => event.stopPropagation(), this, true);
    }
    const close = () => this.close(node, keep);
    const animation = animationOf(node);
    if (animation?.node.live) animation.play('WindowActionClose', { onEnd: close });
    else close();
    return true;
  }

  popViewByName(name: ViewName) {
    return this.popView(this.activedView(name));
  }

  /** The screen of that name, when it is open. */
  activedView(name: string) {
    return this.opened.get(name) ?? null;
  }

  /** The screen of that name, open or not. */
  getView(name: string) {
    return this.loaded.get(name) ?? null;
  }

  /** What all screens hang on. */
  layer() {
    return seekNode('Canvas');
  }

  private open(opening: Opening) {
    const { name } = opening;
    if (this.isOpen(opening)) return;
    const ready = this.getView(name);
    if (ready) return this.enter(ready, opening);
    const letGo = this.holdNetBusy();
    loadPrefab(`widget/${name}`, 10, (prefab) => {
      if (!prefab) return this.missed(opening, letGo);
      if (!this.isOpen(opening)) this.enter(this.getView(name) ?? this.make(name, prefab), opening);
      letGo();
    });
  }

  /** A moment that comes twice is shown twice. */
  private isOpen(opening: Opening) {
    const node = this.activedView(opening.name);
    if (node && isMoment(node)) this.moments.push(opening);
    return !!node;
  }

  private make(name: string, prefab: Parameters<typeof instantiate>[0]) {
    const node = instantiate(prefab);
    node.name = name;
    tell(node, (view) => view.init?.());
    this.loaded.set(name, node);
    return node;
  }

  /** A screen did not come. With no other one the player would be left before nothing, so it is asked for again. */
  private missed(opening: Opening, letGo: () => void) {
    const isAlone = ![...this.opened.values()].some((node) => node);
    const again = () => {
      this.open(opening);
      letGo();
    };
    if (isAlone) return host.after(1000, again);
    letGo();
    this.showNextMoment();
  }

  private enter(node: Node, opening: Opening) {
    const { name, data, opened, layer } = opening;
    if (isMoment(node) && this.hasMoment()) {
      this.moments.push(opening);
      return;
    }
    if (isMoment(node)) game.fade?.close();
    node.removeFromParent(false);
    if (data !== undefined) tell(node, (view) => view.setViewPreData?.(data));
    this.layer()?.addChild(node, layer || ZIndex.Secondary);
    node.active = true;
    animationOf(node)?.play('WindowActionOpen');
    this.opened.set(name, node);
    attempt(`opening ${name}`, () => opened?.(node));
    this.notifyViewOpened(node);
  }

  private close(node: Node, keep: boolean) {
    if (this.activedView(node.name) === node) this.opened.set(node.name, null);
    if (this.getView(node.name) === node) this.loaded.delete(node.name);
    node.removeFromParent(!keep);
    releasePrefab(`widget/${node.name}`);
    node.destroy();
    this.showNextMoment();
  }

  private hasMoment() {
    return [...this.opened.values()].some((node) => node && isMoment(node));
  }
  private showNextMoment() {
    if (!this.moments.length) return;
    host.after(BREATH, () => {
      const next = this.hasMoment() ? undefined : this.moments.shift();
      if (next) this.open(next);
    });
  }
  /** Logout: they were another player's. */
  forgetMoments() {
    this.moments = [];
  }

  // Overlays

  /** Shows the busy sign until the result is called, whoever else holds it: `request.ended(views.holdNetBusy())`. */
  holdNetBusy() {
    const holder = { sign: overlayOf('NetPromptView') };
    this.busy.add(holder);
    this.showBusy();
    return () => {
      this.busy.delete(holder);
      this.showBusy();
    };
  }

  /**
   * For those who end it by `closeNetBusy`, which leaves the signs of all others alone. Forgotten, it ends by itself. With
   * the name of a screen it shows only while that screen is not there.
   */
  openNetBusy(name?: string) {
    if (name && (this.activedView(name) || this.getView(name))) return;
    this.closeNetBusy();
    const letGo = this.holdNetBusy();
    const stop = host.after(LONGEST, letGo);
    this.endBusy = () => {
      stop();
      letGo();
    };
  }
  closeNetBusy() {
    this.endBusy();
  }

  private showBusy() {
    const sign = overlayOf('NetPromptView');
    if (!sign) return;
    sign.active = [...this.busy].some((holder) => holder.sign === sign);
    // Whatever is under way: who has lost the connection can read why, and try again.
    const isLost = this.isOpenNetError();
    const shield = sign.getComponent(BlockInput);
    if (shield) shield.enabled = !isLost;
    const balls = sign.child('sign');
    if (balls) balls.y = isLost ? BELOW_REASON : 0;
  }

  /** Tells the player that the connection is lost, and why. */
  openNetError(reason = 'TID_NET_ERROR_DESC') {
    const overlay = this.showOverlay('NetErrorView', true);
    if (!overlay) return;
    tell(overlay, (view) => view.setViewPreData?.(reason));
    this.showBusy();
    this.notifyViewOpened(overlay);
  }
  closeNetError() {
    this.showOverlay('NetErrorView', false);
    this.showBusy();
  }
  isOpenNetError() {
    return !!overlayOf('NetErrorView')?.active;
  }

  private showOverlay(name: string, active: boolean) {
    const overlay = overlayOf(name);
    if (overlay) overlay.active = active;
    return overlay;
  }

  // Events

  /**
   * Hands an event to all open screens and then to the global handlers, before it returns. A screen that closes
   * meanwhile is left out, and so is one that opens.
   */
  responseEvent(event: GameEvent) {
    for (const [name, node] of [...this.opened]) {
      if (!node || this.activedView(name) !== node) continue;
      tell(node, (view) => view.responseEvent?.(event));
    }
    for (const { type, handler } of this.globalHandlers) {
      if (type === event.type) attempt('global handler', () => (handler as (data: unknown) => void)(event.data));
    }
  }

  registeGlobalEvent(handler?: GlobalEventHandler) {
    if (handler) this.globalHandlers.push(handler);
  }
  clearGlobalEvent() {
    this.globalHandlers = [];
  }

  notifyViewOpened(node: Node) {
    console.log(`notifyViewOpened: ${node.name}`);
    eachRoom(`opening ${node.name}`, (room) => room.opened?.(node));
  }

  // Common openings

  /** Says what an item is, beside the node that shows it. */
  showTipsView(item: number | string, pos?: Node) {
    const isWorn = Item.rows[item]?.pageType === game.PageType.Equipment;
    this.pushView(isWorn ? 'EquInfoView' : 'ItemInfoView', { item, pos });
  }

  /**
   * Says that maintenance begins in `ms` milliseconds, and again after 5 minutes, then every 3, at last every minute. Each
   * new connection brings the same announcement once more.
   */
  showServerPause(mt: number, ms: number) {
    const begins = host.now() + ms;
    if (Math.abs(begins - this.maintenance.begins) < MINUTE) return;
    this.maintenance.stop();
    this.pushView('ServerPauseView', { mt, ms });
    const clock = this.layer()?.getComponent('Main');
    let left = ms;
    let minutesToWait = 5;
    const remind = () => {
      left -= MINUTE;
      minutesToWait--;
      if (left <= 0) return clock?.unschedule(remind);
      if (minutesToWait > 0 && left > 5 * MINUTE) return;
      minutesToWait = 3;
      this.pushView('ServerPauseView', { mt, ms: left });
    };
    clock?.schedule(remind, 60);
    this.maintenance = { begins, stop: () => clock?.unschedule(remind) };
  }
}

/** The part of a screen that springs open and shut. */
const animationOf = (node: Node) => node.child('back')?.child('root')?.getComponent(Animation);

/** Without a scene, as before the first one, there is nothing to show it on. */
const overlayOf = (name: string) => director.scene && seekNode(`PreloadView.${name}`);

/** The screen's own component, if it has one. */
const componentOf = (node: Node) => node.getComponent<Component & ViewComponent<unknown>>(node.name);

const isMoment = (node: Node) => !!componentOf(node)?.isMoment;

function tell(node: Node, call: (view: ViewComponent<unknown>) => void) {
  const view = componentOf(node);
  if (view) attempt(node.name, () => call(view));
}
