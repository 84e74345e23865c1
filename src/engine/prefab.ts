import { type AssetType, readAssets } from './assets';
import { type Component, type ComponentClass, classOf, importComponents } from './component';
import { Node } from './node';
import { readJson } from './reader';

/**
 * Stands in a layout for something that exists only later: a node or component by dotted path from the root, or an
 * asset by path ("texture/texture2#062" is a frame of an atlas, "texture/none" a single picture).
 */
export type Ref =
  | { $node: string }
  | { $component: string; of: string }
  | { $frame: string }
  | { $prefab: string }
  | { $font: string }
  | { $skeleton: string };

/**
 * The properties of each component that layouts can set, by its name. Components that take more than their nodes from a
 * layout add themselves by declaration merging.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface ComponentTypes {}

type Plain<T> = T extends string | number | boolean | null | undefined
  ? T
  : T extends Component | Node
    ? Ref
    : T extends readonly (infer E)[]
      ? readonly Plain<E>[]
      : T extends (...args: never[]) => unknown
        ? never
        : Ref | { readonly [K in keyof T]?: Plain<T[K]> };

/** The properties of a component in a layout, with references in place of nodes and assets. */
export type Properties<T> = {
  readonly [K in Exclude<keyof T, keyof Component> as T[K] extends (...args: never[]) => unknown ? never : K]?: Plain<
    T[K]
  >;
};

/** A node as plain data. What is left out has the value of a new node. */
export interface NodeData {
  name?: string;
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  /** [x, y], each 0 to 1; the middle when left out. */
  anchor?: readonly [number, number];
  scale?: number | readonly [number, number];
  rotation?: number;
  opacity?: number;
  /** 0xRRGGBB */
  color?: number;
  active?: boolean;
  z?: number;
  tag?: number;
  /** Components by name with their properties, in the order in which they are added. */
  components?: { readonly [K in keyof ComponentTypes]?: Properties<ComponentTypes[K]> } & {
    readonly [other: string]: object;
  };
  children?: readonly NodeData[];
}

/** A layout in memory, with everything it needs loaded, ready to be copied into the scene. */
export class Prefab {
  constructor(
    readonly path: string,
    readonly data: NodeData,
    /** The assets that the layout names, by type and path. */
    readonly assets: ReadonlyMap<string, unknown>,
  ) {}
}

/** The fields of a node that a layout sets and a copy takes over without conversion. */
const PLAIN = ['x', 'y', 'rotation', 'opacity', 'color', 'active', 'z', 'tag'] as const;

const REFS = { $frame: 'frame', $prefab: 'prefab', $font: 'font', $skeleton: 'skeleton' } as const;

/** Calls back for every value in the layout's component properties, however deep. */
function visit(value: unknown, found: (entry: Record<string, unknown>) => void) {
  if (!value || typeof value !== 'object') return;
  if (!Array.isArray(value)) found(value as Record<string, unknown>);
  for (const inner of Object.values(value)) visit(inner, found);
}

function componentNames(data: NodeData): string[] {
  return [...Object.keys(data.components ?? {}), ...(data.children ?? []).flatMap(componentNames)];
}

readAssets('prefab', {
  async read(path, need) {
    const data = (await readJson(path)) as NodeData;
    const assets = new Map<string, unknown>();
    // A picture that is missing leaves its place empty; the screen must open all the same.
    const load = async (type: AssetType, name: string) => {
      const key = `${type}:${name}`;
      if (assets.has(key)) return;
      assets.set(key, null);
      await need(type, name).then(
        (asset) => assets.set(key, asset),
        (error) => console.error(`${path}: there is no ${type} "${name}":`, error),
      );
    };
    const loading: Promise<void>[] = [importComponents(componentNames(data))];
    visit(data, (entry) => {
      for (const [key, type] of Object.entries(REFS)) {
        const name = entry[key];
        if (typeof name === 'string') loading.push(load(type, name));
      }
    });
    await Promise.all(loading);
    return new Prefab(path, data, assets);
  },
});

/** Makes the nodes of a layout. Nothing of their components runs until they are active in the scene. */
export function instantiate(prefab: Prefab): Node {
  const late: (() => void)[] = [];
  const root = build(prefab.data);
  for (const setProperties of late) setProperties();
  return root;

  function build(data: NodeData): Node {
    const node = new Node(data.name);
    const { width = 0, height = 0, anchor = [0.5, 0.5], scale = 1 } = data;
    node.setSize(width, height);
    node.setAnchor(anchor[0], anchor[1]);
    if (typeof scale === 'number') node.scale = scale;
    else node.setScale(scale[0], scale[1]);
    for (const key of PLAIN) if (data[key] !== undefined) Reflect.set(node, key, data[key]);
    for (const child of data.children ?? []) node.addChild(build(child));
    for (const [name, properties] of Object.entries(data.components ?? {})) {
      const kind = classOf(name, false);
      if (!kind) {
        console.error(`${prefab.path}: unknown component "${name}" on "${data.name ?? ''}"`);
        continue;
      }
      const component = node.addComponent(kind);
      component.given = Object.keys(properties);
      // The nodes that the properties point at may not exist yet.
      late.push(() => Object.assign(component, resolve(properties)));
    }
    return node;
  }

  function resolve(value: unknown): unknown {
    if (!value || typeof value !== 'object') return value;
    if (Array.isArray(value)) return value.map(resolve);
    const entry = value as Record<string, unknown>;
    for (const [key, type] of Object.entries(REFS)) {
      if (typeof entry[key] === 'string') return prefab.assets.get(`${type}:${entry[key]}`) ?? null;
    }
    if (typeof entry.$node === 'string') return seek(root, entry.$node, prefab.path);
    if (typeof entry.$component === 'string') {
      return seek(root, String(entry.of ?? ''), prefab.path)?.getComponent(entry.$component) ?? null;
    }
    return Object.fromEntries(Object.entries(entry).map(([key, inner]) => [key, resolve(inner)]));
  }
}

/** The node that a layout points at. */
function seek(root: Node, path: string, layout: string): Node | null {
  const node = root.at(path);
  if (!node) console.error(`${layout}: no node at "${path}"`);
  return node;
}

/** A deep copy. References to nodes and components inside the copied branch point into the copy. */
export const cloneNode = (source: Node): Node => copyOf({ node: source }).node;

/** Copies the node of a component, or of parts by name, and returns the same of the copy: `copyOf(this.cell).name`. */
export function copyOf<T extends { node: Node }>(source: T): T {
  const twins = new Map<unknown, unknown>();
  copyNode(source.node);
  for (const [from, to] of twins) {
    if (from instanceof Node) continue;
    copyProperties(from as Component, to as Component);
  }
  return twin(source) as T;

  function copyNode(from: Node): Node {
    const to = new Node(from.name);
    twins.set(from, to);
    to.setSize(from.width, from.height);
    to.setAnchor(from.anchorX, from.anchorY);
    to.setScale(from.scaleX, from.scaleY);
    for (const key of PLAIN) Reflect.set(to, key, from[key]);
    for (const child of from.children) to.addChild(copyNode(child));
    for (const component of from.components) {
      twins.set(component, to.addComponent(component.constructor as ComponentClass));
    }
    return to;
  }

  function copyProperties(from: Component, to: Component) {
    const { copied } = from.constructor as typeof Component;
    to.given = from.given;
    to.enabled = from.enabled;
    for (const name of new Set([...copied, ...from.given])) {
      Reflect.set(to, name, twin(Reflect.get(from, name)));
    }
  }

  function twin(value: unknown): unknown {
    if (Array.isArray(value)) return value.map(twin);
    if (value && Object.getPrototypeOf(value) === Object.prototype) {
      return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, twin(inner)]));
    }
    return twins.get(value) ?? value;
  }
}
