import { stopActions } from './actions';
import { type Component, type ComponentClass, classOf } from './component';
import { director } from './director';
import { Place } from './place';
import type { TouchEvent } from './touch';

export type TouchType = 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel';
export type TouchHandler = (event: TouchEvent) => void;

interface Listener {
  handler: TouchHandler;
  owner: unknown;
  capture: boolean;
}

/** Siblings are drawn by `z` and then by arrival; both fit into the one number that the renderer sorts by. */
const ARRIVALS = 2 ** 32;

/** A place in the scene with children, and with components that give it looks and behaviour. */
export class Node extends Place {
  /** In order of adding; the draw order is `z`. */
  readonly children: Node[] = [];
  readonly components: Component[] = [];
  parent: Node | null = null;
  tag = 0;
  /** False once destroyed. Callbacks that can come late check this before they touch the node. */
  valid = true;
  /** True while this node and all above it are active in the running scene. */
  live = false;
  /** Set by a mask: touches outside the box miss the children. */
  clipsTouches = false;

  private isActive = true;
  private order = 0;
  private arrival = 0;
  private arrivals = 0;
  private listeners = new Map<TouchType, readonly Listener[]>();

  constructor(public name = '') {
    super();
  }

  // The tree

  /** Draw order among siblings: higher is in front, equal ones in order of adding. */
  get z() {
    return this.order;
  }
  set z(value: number) {
    this.order = value;
    this.view.zIndex = value * ARRIVALS + this.arrival;
  }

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

  /** The node at a dotted path below this one; the empty path is this node itself. */
  at(path: string): Node | null {
    let node: Node | null = this;
    for (const name of path ? path.split('.') : []) node = node?.child(name) ?? null;
    return node;
  }

  /**
   * Whether this node or one above it is out of sight: scrolled away, or behind a screen that fills the window. It
   * stays active, but is not drawn. A new parent puts the node itself in sight again.
   */
  get hidden() {
    for (let node: Node | null = this; node; node = node.parent) if (node.view.culled) return true;
    return false;
  }
  set hidden(value: boolean) {
    this.view.culled = value;
  }

  /** The children from back to front. */
  drawOrder(): readonly Node[] {
    const mixed = this.children.some((child) => child.order !== 0);
    return mixed ? [...this.children].sort((a, b) => a.view.zIndex - b.view.zIndex) : this.children;
  }

  protected changed() {
    for (const component of this.components) component.onNodeChanged?.();
    this.parent?.childrenChanged();
  }

  childrenChanged() {
    for (const component of this.components) component.onChildrenChanged?.();
  }

  /** Leaves the parent without calling any component. */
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
    this.leaveRenderer();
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

  /** Wakes or rests the branch after its parent or its `active` has changed. */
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
    component.valid = this.valid;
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

  // Listeners

  /**
   * `owner` is `this` in the handler, and `offOwner` removes all listeners of one owner. A capturing listener is called
   * before those of the nodes below.
   */
  on(type: TouchType, handler: TouchHandler, owner?: unknown, capture = false) {
    this.listeners.set(type, [...(this.listeners.get(type) ?? []), { handler, owner, capture }]);
  }

  offOwner(owner: unknown) {
    for (const [type, listeners] of [...this.listeners]) {
      const kept = listeners.filter((listener) => listener.owner !== owner);
      if (kept.length) this.listeners.set(type, kept);
      else this.listeners.delete(type);
    }
  }

  /** Calls this node's own listeners; `dispatch` goes up and down the tree. */
  emit(type: TouchType, event: TouchEvent, capture = false) {
    for (const listener of this.listeners.get(type) ?? []) {
      // The listener before may have removed this one.
      if (listener.capture !== capture || !this.listeners.get(type)?.includes(listener)) continue;
      listener.handler.call(listener.owner, event);
    }
  }

  /** True for the outer node itself too. */
  isWithin(outer: Node) {
    for (let at: Node | null = this; at; at = at.parent) if (at === outer) return true;
    return false;
  }

  /** True when someone listens to touches here. */
  get touchable() {
    return this.listeners.size > 0;
  }
}
