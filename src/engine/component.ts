import { director } from './director';
import type { Node } from './node';

export type ComponentClass<T extends Component = Component> = new () => T;
type Import = () => Promise<ComponentClass>;

/**
 * Behaviour on a node. Life: made, given its properties, `onLoad` when the node first wakes in the scene, `onEnable`,
 * `start` once before the first `update`, `onDisable` and `onEnable` as the node rests and wakes, `onDestroy`.
 */
export abstract class Component {
  /** Properties that a copy of the node takes over, beside those that its layout gave. */
  static readonly copied: readonly string[] = [];

  node!: Node;
  /** The names of the properties that the layout gave. */
  given: readonly string[] = [];
  private isEnabled = true;
  private loaded = false;
  private started = false;
  /** The value of `director.letters` at the last call of `onLetters`. */
  private heardOf = 0;
  /** True between `onEnable` and `onDisable`. */
  awake = false;
  /** False once the node is destroyed. */
  valid = true;

  onLoad?(): void;
  onEnable?(): void;
  start?(): void;
  /** Each frame; `dt` in seconds. */
  update?(dt: number): void;
  onDisable?(): void;
  onDestroy?(): void;
  /** The node's size, anchor or colour has changed. */
  onNodeChanged?(): void;
  /** A child has come, gone, been shown or hidden, or has another size. */
  onChildrenChanged?(): void;
  /** Letters have loaded, so texts can have other sizes: lay out anew what depends on them. */
  onLetters?(): void;
  /** The node has left the tree with clean-up: what was kept for a quick return can go. */
  onCleanup?(): void;

  get enabled() {
    return this.isEnabled;
  }
  set enabled(value: boolean) {
    this.isEnabled = value;
    this.refresh();
  }

  getComponent<T extends Component>(kind: ComponentClass<T> | string) {
    return this.node.getComponent<T>(kind);
  }

  /** Calls back every `interval` seconds, `repeat` more times after the first, while the component is awake. */
  schedule(callback: (dt: number) => void, interval: number, repeat = Number.POSITIVE_INFINITY, delay = interval) {
    if (this.valid) director.schedule({ owner: this, callback, interval, repeat, left: delay, passed: 0 });
  }
  scheduleOnce(callback: (dt: number) => void, delay: number) {
    this.schedule(callback, 0, 0, delay);
  }
  unschedule(callback: (dt: number) => void) {
    director.unschedule(this, callback);
  }
  unscheduleAll() {
    director.unschedule(this);
  }

  // Driven by the node and the director

  load() {
    if (this.loaded) return;
    this.loaded = true;
    this.heardOf = director.letters;
    this.hook('onLoad');
  }

  refresh() {
    const awake = this.loaded && this.isEnabled && this.node.live;
    if (awake === this.awake) return;
    this.awake = awake;
    if (awake) director.join(this);
    else director.leave(this);
    this.hook(awake ? 'onEnable' : 'onDisable');
  }

  tick(dt: number) {
    if (!this.started) {
      this.started = true;
      this.hook('start');
    }
    if (this.heardOf !== director.letters) {
      this.heardOf = director.letters;
      this.hook('onLetters');
    }
    if (this.awake && this.update) this.hook('update', dt);
  }

  end() {
    this.valid = false;
    if (this.awake) {
      this.awake = false;
      director.leave(this);
      this.hook('onDisable');
    }
    this.unscheduleAll();
    if (this.loaded) this.hook('onDestroy');
  }

  private hook(name: 'onLoad' | 'onEnable' | 'start' | 'onLetters' | 'update' | 'onDisable' | 'onDestroy', dt = 0) {
    try {
      this[name]?.(dt);
    } catch (error) {
      blame(this, name, error);
    }
  }
}

const known = new Map<string, ComponentClass | Import>();
/** The classes that have been imported, so that a component that is registered again need not load again. */
const imported = new Map<ComponentClass | Import, ComponentClass>();

const isClass = (entry: ComponentClass | Import): entry is ComponentClass => entry.prototype instanceof Component;

/** Makes components known by name; an entry that imports its class is called when a layout first needs it. */
export function registerComponents(table: Record<string, ComponentClass | Import>) {
  for (const [name, entry] of Object.entries(table)) known.set(name, imported.get(entry) ?? entry);
}

/** For tests that begin anew: the engine and the rooms register theirs again. */
export const forgetComponents = () => known.clear();

/** Whether there is a component of that name, loaded or not. */
export const isComponent = (name: string) => known.has(name);

/** Imports the code of all these components that is not there yet; an unknown name is left to `classOf`. */
export async function importComponents(names: Iterable<string>) {
  await Promise.all(
    [...new Set(names)].map(async (name) => {
      const entry = known.get(name);
      if (!entry || isClass(entry)) return;
      const component = await entry();
      imported.set(entry, component);
      known.set(name, component);
    }),
  );
}

/** The class registered under a name. Without one: an error, or nothing when the caller does not insist. */
export function classOf(kind: ComponentClass | string): ComponentClass;
export function classOf(kind: string, insist: false): ComponentClass | undefined;
export function classOf(kind: ComponentClass | string, insist = true): ComponentClass | undefined {
  if (typeof kind !== 'string') return kind;
  const entry = known.get(kind);
  if (entry && isClass(entry)) return entry;
  if (insist) throw new Error(`no component named "${kind}"`);
  return undefined;
}

/** Logs the error of a component. The caller has caught it, so that the frame goes on for all others. */
export function blame(component: Component, part: string, error: unknown) {
  console.error(`${nameOf(component)} ${part} on "${component.node.name}" failed:`, error);
}

/** The name a component is registered under; class names do not survive minification. */
export function nameOf(component: Component) {
  for (const [name, entry] of known) if (entry === component.constructor) return name;
  return component.constructor.name;
}
