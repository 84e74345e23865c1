import { part, picture, SIZE, text } from '../../resources/kit';
import type { NodeData } from '../engine';

export interface PlaceOptions {
  /** What lies behind it, and what it stands on. */
  far: string;
  road: string;
  building: string;
  /** Where the building can be tapped, from its foot. */
  tap?: { width: number; height: number };
  /** Who stands before it. */
  npc?: { name: string; label: string; children?: readonly NodeData[] };
}

const skeleton = (name: string, own: NodeData = {}): NodeData =>
  part({ name, components: { Skeleton: { source: { $skeleton: `spines/${name}` }, defaultAnimation: 'idle' } } }, own);

const tapBox = (width: number, height: number, own: NodeData = {}): NodeData =>
  part({ name: 'hittest', width, height, anchor: [0.5, 0] }, own);

/** A place of the home wheel. Its middle is that of the wheel, and everything stands on the wheel's rim. */
export function placeOnWheel({ far, road, building, tap = { width: 620, height: 520 }, npc }: PlaceOptions): NodeData {
  const standing = { y: SIZE.wheel - 60 };
  return {
    children: [
      picture(far, { name: 'far', anchor: [0.5, 0], y: SIZE.wheel - 200 }),
      picture(road, { name: 'road', anchor: [0.5, 1], y: SIZE.wheel + 30 }),
      { name: 'building', ...standing, children: [skeleton(building), tapBox(tap.width, tap.height)] },
      ...(npc
        ? [
            {
              name: 'npc',
              ...standing,
              children: [
                skeleton(npc.name, { children: [text(npc.label, { name: 'label', kind: 'number', y: -34 })] }),
                tapBox(220, 300, { x: -300, y: -110 }),
                ...(npc.children ?? []),
              ],
            },
          ]
        : []),
    ],
  };
}
