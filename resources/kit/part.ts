import { atlasOf } from '../../src/core/zorv/atlasOf';
import type { NodeData, Ref } from '../../src/engine/prefab';
import type { Track } from '../../src/engine/widgets';

/** Adds a screen's own values to a part: place and name, further properties, components and children. */
export function part(base: NodeData, own: NodeData = {}): NodeData {
  const components: Record<string, object> = { ...base.components };
  for (const [name, properties] of Object.entries(own.components ?? {})) {
    components[name] = { ...components[name], ...properties };
  }
  return { ...base, ...own, components, children: [...(base.children ?? []), ...(own.children ?? [])] };
}

/** A picture of the kit's own atlas. */
export const ui = (name: string): { $frame: string } => ({ $frame: `texture/ui#${name}` });

/**
 * A picture by the name that the code uses for it: "texture/sky_1" is a path, "texture/item#item1001" a frame of an
 * atlas, and for a bare name ("062", "skill1", "item1001") the name tells the atlas.
 */
export const frame = (name: string): { $frame: string } => ({
  $frame: name.includes('/') ? name : `${atlasOf(name)}#${name}`,
});

/** The method that a tap, a tick or a slide calls, on the nearest component that has it, at or above the node. */
export const call = (handler: string, data?: string | number): Call => ({
  target: { $node: '' },
  component: '',
  handler,
  ...(data === undefined ? {} : { data: data as never }),
});
export interface Call {
  target: Ref;
  component: string;
  handler: string;
  data?: never;
}

/** A plain picture. Without a size it is as large as it was drawn. */
export function picture(source: { $frame: string } | string, own: NodeData = {}): NodeData {
  const ownSize = own.width === undefined && own.height === undefined;
  return part({ components: { Sprite: { frame: typeof source === 'string' ? frame(source) : source, ownSize } } }, own);
}

/** A picture of the kit whose middle stretches to the node's size. */
export const sliced = (name: string, own: NodeData): NodeData =>
  part({ components: { Sprite: { frame: ui(name), mode: 'sliced' } } }, own);

/** Keeps a node at the edges of the window, whatever its shape: `edges({ top: 20 })`. */
export const edges = (distances: { left?: number; right?: number; top?: number; bottom?: number }) => ({
  Align: { ...distances, toWindow: true },
});

/** Always as large as the parent. */
export const STRETCHED = { Align: { left: 0, right: 0, top: 0, bottom: 0 } } as const;

type Key = readonly [seconds: number, value: number | boolean, goesOn?: Track['keys'][number][2]];
/** One property of a clip over time: `track('scale', [0, 0.7, 'back'], [0.28, 1])`. */
export const track = (property: Track['property'], ...keys: Key[]) => ({ property, keys }) as const;
