import { Container } from 'pixi.js';
import { stopActions } from './actions';
import { type Component, type ComponentClass, classOf } from './component';
import { director } from './director';
import type { TouchEvent } from './touch';

export interface Vec {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

export type TouchType = 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel';
export type TouchHandler = (event: TouchEvent) => void;

interface Listener {
  handler: TouchHandler;
  owner: unknown;
  capture: boolean;
}

/** Siblings are drawn by `z` and then by arrival; both fit into the one number that the renderer sorts by. */
const ARRIVALS = 2 ** 32;

/**
 * A place in the scene: position, size and looks, children, and the components that give it behaviour.
 * y points up, a position counts from the parent's anchor, rotation is in degrees and clockwise.
 */
export class Node {
  /** What the renderer draws. Only the engine touches it. */
  readonly view = new Container();
  /** In order of adding; the draw order is `z`. */
  readonly children: Node[] = [];
  readonly components: Component[] = [];
  parent: Node | null = null;
  tag = 0;
  /** False once destroyed. Whatever comes late asks this before it touches the node. */
  valid = true;
  /** True while this node and all above it are active in the running scene. */
  live = false;
  /** Set by a mask: touches outside the box miss the children. */
  clipsTouches = false;

  private isActive = true;
  private sizer: { measure(): void } | null = null;
  private box = { width: 0, height: 0, anchorX: 0.5, anchorY: 0.5 };
  private stretch = { x: 1, y: 1 };
  private give = 1;
  private angle = 0;
  private tint = 0xffffff;
  private alpha = 255;
  private order = 0;
  private arrival = 0;
  private arrivals = 0;
  private listeners = new Map<TouchType, readonly Listener[]>();

  constructor(public name = '') {}

  // Place and looks

  get x() {
    return this.view.x;
  }
  set x(value: number) {
    this.view.x = value;
  }
  get y() {
    return 0 - this.view.y;
  }
  set y(value: number) {
    this.view.y = 0 - value;
  }
  setPosition(x: number, y: number) {
    this.view.position.set(x, 0 - y);
  }
  get position(): Vec {
    return { x: this.x, y: this.y };
  }

  get width() {
    this.settleSize();
    return this.box.width;
  }
  set width(value: number) {
    this.setSize(value, this.box.height);
  }
  get height() {
    this.settleSize();
    return this.box.height;
  }
  set height(value: number) {
    this.setSize(this.box.width, value);
  }
  setSize(width: number, height: number) {
    if (width === this.box.width && height === this.box.height) return;
    this.box.width = width;
    this.box.height = height;
    this.changed();
  }

  /** The size is out of date: `sizer` will set it as soon as someone reads it. */
  sizeLater(sizer: { measure(): void }) {
    this.sizer = sizer;
    this.parent?.childrenChanged();
  }

  private settleSize() {
    const { sizer } = this;
    this.sizer = null;
    sizer?.measure();
  }

  /** 0 to 1 from the lower left corner. */
  get anchorX() {
    return this.box.anchorX;
  }
  get anchorY() {
    return this.box.anchorY;
  }
  setAnchor(x: number, y: number) {
    this.box.anchorX = x;
    this.box.anchorY = y;
    this.changed();
  }

  get scaleX() {
    return this.stretch.x;
  }
  set scaleX(value: number) {
    this.setScale(value, this.stretch.y);
  }
  get scaleY() {
    return this.stretch.y;
  }
  set scaleY(value: number) {
    this.setScale(this.stretch.x, value);
  }
  get scale() {
    return this.stretch.x;
  }
  set scale(value: number) {
    this.setScale(value, value);
  }
  setScale(x: number, y: number) {
    this.stretch.x = x;
    this.stretch.y = y;
    this.view.scale.set(x * this.give, y * this.give);
  }

  /** How far a button gives under the finger. It shrinks what is seen, and not where it is hit. */
  get squeeze() {
    return this.give;
  }
  set squeeze(value: number) {
    this.give = value;
    this.setScale(this.stretch.x, this.stretch.y);
  }

  get rotation() {
    return this.angle;
  }
  set rotation(degrees: number) {
    this.angle = degrees;
    this.view.angle = degrees;
  }

  /** 0 to 255; children fade with their parent. */
  get opacity() {
    return this.alpha;
  }
  set opacity(value: number) {
    this.alpha = value;
    this.view.alpha = Math.min(1, Math.max(0, value / 255));
  }

  /** 0xRRGGBB; colours this node's own picture or text, not its children. */
  get color() {
    return this.tint;
  }
  set color(value: number) {
    this.tint = value;
    this.changed();
  }

  /** Draw order among siblings: higher is in front, equal ones in order of adding. */
  get z() {
    return this.order;
  }
  set z(value: number) {
    this.order = value;
    this.view.zIndex = value * ARRIVALS + this.arrival;
  }

  private changed() {
    for (const component of this.components) component.onNodeChanged?.();
    this.parent?.childrenChanged();
  }

  private childrenChanged() {
    for (const component of this.components) component.onChildrenChanged?.();
  }

  /** Puts the look of a component behind the children. */
  addLook<T extends Container>(look: T): T {
    look.zIndex = Number.MIN_SAFE_INTEGER;
    return this.view.addChild(look);
  }

  // The tree

  get active() {
    return this.isActive;
  }
  set active(value: boolean) {
    if (value === this.isActive) return;
    this.isActive = value;
    this.view.visible = value;
    this.refresh();
    this.parent?.childrenChanged();
  }

  addChild(child: Node, z = child.z) {
    if (!this.valid || !child.valid) return child;
    child.leave();
    child.parent = this;
    child.arrival = ++this.arrivals;
    child.z = z;
    this.children.push(child);
    this.view.addChild(child.view);
    child.refresh();
    this.childrenChanged();
    return child;
  }

  /** Takes the node out of the tree. With `cleanup`, actions, timers and listeners of the whole branch end. */
  removeFromParent(cleanup = true) {
    this.leave();
    this.refresh();
    if (cleanup) this.cleanup();
  }

  removeAllChildren(cleanup = true) {
    for (const child of [...this.children]) child.removeFromParent(cleanup);
  }

  destroyAllChildren() {
    for (const child of [...this.children]) child.destroy();
  }

  /** Ends the node and all below it for good. */
  destroy() {
    if (!this.valid) return;
    this.removeFromParent();
    this.end();
  }

  child(name: string) {
    return this.children.find((child) => child.name === name) ?? null;
  }

  isWithin(ancestor: Node) {
    for (let node: Node | null = this; node; node = node.parent) if (node === ancestor) return true;
    return false;
  }

  /** Scrolled out of sight, alone or with one of those above it. */
  get hidden() {
    for (let node: Node | null = this; node; node = node.parent) if (node.view.culled) return true;
    return false;
  }

  /** The children from back to front. */
  drawOrder(): readonly Node[] {
    const mixed = this.children.some((child) => child.order !== 0);
    return mixed ? [...this.children].sort((a, b) => a.view.zIndex - b.view.zIndex) : this.children;
  }

  /** Leaves the parent without a word to the components. */
  private leave() {
    const { parent } = this;
    if (!parent) return;
    parent.children.splice(parent.children.indexOf(this), 1);
    parent.view.removeChild(this.view);
    this.view.culled = false;
    this.parent = null;
    parent.childrenChanged();
  }

  private cleanup() {
    stopActions(this);
    this.listeners.clear();
    for (const component of this.components) {
      component.unscheduleAll();
      component.onCleanup?.();
    }
    for (const child of this.children) child.cleanup();
  }

  private end() {
    this.valid = false;
    this.live = false;
    for (const component of [...this.components]) component.end();
    for (const child of [...this.children]) child.end();
  }

  /** Wakes or rests the branch when its place or its own flag has changed that. */
  refresh() {
    const live = this.valid && this.isActive && (this.parent ? this.parent.live : director.scene === this);
    if (live === this.live) return;
    if (!live) return this.rest();
    const woken: Component[] = [];
    this.wake(woken);
    for (const component of woken) if (component.node.live) component.load();
    for (const component of woken) component.refresh();
  }

  private wake(woken: Component[]) {
    this.live = true;
    woken.push(...this.components);
    for (const child of this.children) if (child.isActive) child.wake(woken);
  }

  private rest() {
    this.live = false;
    for (const component of [...this.components]) component.refresh();
    for (const child of [...this.children]) if (child.live) child.rest();
  }

  // Components

  /** Adds a component by class or registered name; the `properties` are there before its first hook. */
  addComponent<T extends Component>(kind: ComponentClass<T> | string, properties?: Partial<T>): T {
    const component = new (classOf(kind) as ComponentClass<T>)();
    component.node = this;
    if (properties) Object.assign(component, properties);
    this.components.push(component);
    if (this.live) {
      component.load();
      component.refresh();
    }
    return component;
  }

  getComponent<T extends Component>(kind: ComponentClass<T> | string): T | null {
    const wanted = typeof kind === 'string' ? classOf(kind, false) : kind;
    if (!wanted) return null;
    return (this.components.find((component) => component instanceof wanted) as T | undefined) ?? null;
  }

  removeComponent(component: Component) {
    const index = this.components.indexOf(component);
    if (index < 0) return;
    this.components.splice(index, 1);
    component.end();
  }

  // Listeners

  /**
   * `owner` is `this` to the handler, and lets one call of `offOwner` drop all that belongs together. A capturing
   * listener hears a touch before the nodes below do.
   */
  on(type: TouchType, handler: TouchHandler, owner?: unknown, capture = false) {
    this.listeners.set(type, [...(this.listeners.get(type) ?? []), { handler, owner, capture }]);
  }

  off(type: TouchType, handler: TouchHandler) {
    this.keepListeners(type, (listener) => listener.handler !== handler);
  }

  offOwner(owner: unknown) {
    for (const type of [...this.listeners.keys()]) this.keepListeners(type, (listener) => listener.owner !== owner);
  }

  private keepListeners(type: TouchType, keep: (listener: Listener) => boolean) {
    const kept = (this.listeners.get(type) ?? []).filter(keep);
    if (kept.length) this.listeners.set(type, kept);
    else this.listeners.delete(type);
  }

  /** Calls this node's own listeners; `dispatch` goes up and down the tree. */
  emit(type: TouchType, event: TouchEvent, capture = false) {
    for (const listener of this.listeners.get(type) ?? []) {
      // The one before may have taken it off.
      if (listener.capture !== capture || !this.listeners.get(type)?.includes(listener)) continue;
      listener.handler.call(listener.owner, event);
    }
  }

  /** True when someone listens to touches here. */
  get touchable() {
    return this.listeners.size > 0;
  }

  // Geometry

  /** From this node's space into its parent's. */
  toParent({ x, y }: Vec): Vec {
    const radians = (this.angle * Math.PI) / 180;
    const [cos, sin] = [Math.cos(radians), Math.sin(radians)];
    const [sx, sy] = [x * this.scaleX, y * this.scaleY];
    return { x: this.x + sx * cos + sy * sin, y: this.y - sx * sin + sy * cos };
  }

  /** From the parent's space into this node's. */
  fromParent({ x, y }: Vec): Vec {
    const radians = (this.angle * Math.PI) / 180;
    const [cos, sin] = [Math.cos(radians), Math.sin(radians)];
    const [dx, dy] = [x - this.x, y - this.y];
    return { x: (dx * cos - dy * sin) / this.scaleX, y: (dx * sin + dy * cos) / this.scaleY };
  }

  /** A point given from this node's anchor, in the scene's space. */
  toWorld(point: Vec = { x: 0, y: 0 }): Vec {
    let result = point;
    for (let node: Node | null = this; node; node = node.parent) result = node.toParent(result);
    return result;
  }

  /** A point of the scene's space, counted from this node's anchor. */
  toLocal(point: Vec): Vec {
    return this.fromParent(this.parent ? this.parent.toLocal(point) : point);
  }

  /** The unrotated box in the parent's space, from its lower left corner. */
  get boundingBox() {
    const [width, height] = [this.width * Math.abs(this.scaleX), this.height * Math.abs(this.scaleY)];
    return { x: this.x - width * this.anchorX, y: this.y - height * this.anchorY, width, height };
  }

  /** Does a point, counted from the anchor, lie in this node's box? */
  holds({ x, y }: Vec) {
    const left = -this.width * this.anchorX;
    const bottom = -this.height * this.anchorY;
    return x >= left && y >= bottom && x < left + this.width && y < bottom + this.height;
  }

  /** Does a point of the scene lie in this node's box? */
  contains(world: Vec) {
    return this.holds(this.toLocal(world));
  }
}
