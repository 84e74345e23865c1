import { part, picture, SIZE, text } from '../../resources/kit';
import type { NodeData } from '../engine';

interface PlaceOptions {
  /** The pictures of the background and of the road. */
  far: string;
  road: string;
  /** The distance from the horizon to the place. */
  near?: number;
  building: string;
  /** How much lower its threshold is drawn than those of other buildings. */
  sunk?: number;
  /** The things around the building: a picture, how far it is to the right, and how much nearer than the building. */
  things?: readonly (readonly [name: string, x: number, near: number, scale?: number])[];
  /** The figure in front of the building. */
  npc?: { name: string; label: string; children?: readonly NodeData[] };
}

const skeleton = (name: string, own: NodeData = {}): NodeData =>
  part({ name, components: { Skeleton: { source: { $skeleton: `spines/${name}` }, defaultAnimation: 'idle' } } }, own);

/** Places a thing upright on the round ground. */
const thing = (name: string, x: number, near: number, scale = 1): NodeData => {
  const radius = SIZE.wheel - 30 - near;
  const angle = Math.asin(x / radius);
  return picture(`texture/texture3#${name}`, {
    ...sign,
    name,
    anchor: [0.5, 0],
    x,
    y: radius * Math.cos(angle),
    // Things lean less than the ground, or they would seem to fall over.
    rotation: (angle * 90) / Math.PI,
    scale,
  });
};

const tapBox = (width: number, height: number, own: NodeData = {}): NodeData =>
  part({ name: 'hittest', width, height, anchor: [0.5, 0] }, own);

/** Lifts a node above the shade of the night. */
const lit = { components: { Lifted: { to: 'lit' } } };
/** Lifts a node in front of all heroes. */
const sign = { components: { Lifted: { to: 'signs' } } };

/** The layout of a place on the home wheel. Its origin is the middle of the wheel, and everything stands on the rim. */
export function placeOnWheel({ far, road, near = 0, building, sunk = 0, things = [], npc }: PlaceOptions): NodeData {
  const standing = { y: SIZE.wheel - 60 };
  return {
    children: [
      picture(far, { name: 'far', anchor: [0.5, 0], y: SIZE.wheel - 160 }),
      picture(road, { name: 'road', anchor: [0.5, 1], y: SIZE.wheel - near }),
      { ...lit, name: 'building', y: standing.y + sunk, scale: 1.2, children: [skeleton(building), tapBox(560, 480)] },
      ...things.map(([name, x, near, scale]) => thing(name, x, near, scale)),
      ...(npc
        ? [
            {
              ...sign,
              name: 'npc',
              ...standing,
              children: [
                skeleton(npc.name, {
                  children: [text(npc.label, { name: 'label', kind: 'number', size: 80, y: 270 })],
                }),
                tapBox(220, 300, { x: -300, y: -110 }),
                ...(npc.children ?? []),
              ],
            },
          ]
        : []),
    ],
  };
}
