import type { NodeData } from '../../src/engine/prefab';
import { SIZE } from './look';
import { edges, part, picture } from './part';

/** The largest part of a land that any window can show. */
export const LAND = { width: 1440, height: 2640 };

/** A land behind a whole screen. Every window shows its middle, at the same scale. */
export const land = (source: string, own: NodeData = {}): NodeData =>
  picture(source, part({ ...LAND, name: 'land' }, own));

/** A picture behind a whole screen. It keeps its shape, so some windows show less of its sides. */
export function backdrop(source: string, own: NodeData = {}): NodeData {
  const components = { ...edges({ left: 0, right: 0, top: 0, bottom: 0 }), Sprite: { mode: 'cover' } } as const;
  return picture(source, part({ ...SIZE.screen, name: 'background', components }, own));
}
