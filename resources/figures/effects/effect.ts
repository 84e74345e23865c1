import type { Clip, Figure, Joint, Key, Layer, Part, Point } from '../figure';
import { fill, put } from '../paint';

const CENTRE: Point = [0, 0];

/** A picture that an effect moves. Each has a joint of its own and is hidden at rest. */
export interface Spark {
  at?: Point;
  art: string;
  on?: string;
  glows?: boolean;
  /** Seen at rest. */
  shown?: boolean;
  sharpness?: number;
}

/** An effect around (0, 0), y downwards: its pictures, from back to front, and its clips. */
export function effect(
  scale: number,
  sharpness: number,
  sparks: Record<string, Spark>,
  clips: Record<string, Clip>,
): Figure {
  const entries = Object.entries(sparks);
  return {
    scale,
    sharpness,
    ground: [0, 0],
    joints: Object.fromEntries(
      entries.map(([name, { at = CENTRE, on }]): [string, Joint] => [name, { at, ...(on && { on }) }]),
    ),
    parts: entries.map(
      ([name, { at = CENTRE, art, glows, shown, sharpness }]): Part => ({
        name,
        on: name,
        at,
        art,
        hidden: !shown,
        ...(glows && { glows }),
        ...(sharpness && { sharpness }),
      }),
    ),
    clips,
  };
}

/** The same art several times, under numbered names. */
export const several = (name: string, count: number, spark: (index: number) => Spark): Record<string, Spark> =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [`${name}${index}`, spark(index)]));

export const star = (colour: string, size = 1) =>
  put(fill('M0-15l4.5 9.5 10.5 1.5-7.5 7.5 2 10.5-9.5-5-9.5 5 2-10.5-7.5-7.5 10.5-1.5z', colour), 0, 0, 0, size);

/** Light from the ground, brighter towards its middle. */
export const beam = (colour: string) =>
  [48, 36, 22]
    .map((x) => `<path d="M${-x} 92L${-x * 0.72}-112H${x * 0.72}L${x} 92z" fill="${colour}" opacity=".26"/>`)
    .join('');

/** A picture that appears, moves and disappears between [start, end] of a clip that takes `seconds`. */
export function flight(
  name: string,
  [start, end]: readonly [number, number],
  way: { x?: number; y?: number; turn?: number; from?: number; to?: number },
  seconds: number,
): Layer {
  const { x = 0, y = 0, turn = 0, from = 0.4, to = 1 } = way;
  const keys: Key[] = [
    [start, { [name]: { alpha: 0, size: from } }, 'step'],
    [
      start + (end - start) * 0.25,
      { [name]: { alpha: 1, x: x * 0.45, y: y * 0.45, turn: turn * 0.3, size: (from + to) / 2 } },
      'out',
    ],
    [
      start + (end - start) * 0.7,
      { [name]: { alpha: 1, x: x * 0.9, y: y * 0.9, turn: turn * 0.8, size: to } },
      'linear',
    ],
    [end, { [name]: { alpha: 0, x, y, turn, size: to } }, 'linear'],
  ];
  return [...(start > 0 ? [[0, {}] as Key] : []), ...keys, ...(end < seconds ? [[seconds, {}, 'step'] as Key] : [])];
}

/** Round an ellipse, the near half in front; `offset` of a round ahead of the others. */
export function orbit(name: string, [wide, high]: Point, offset: number, seconds: number): Layer {
  const steps = 12;
  return Array.from({ length: steps + 1 }, (_, index): Key => {
    const angle = (index / steps + offset) * Math.PI * 2;
    const near = Math.sin(angle);
    return [
      (index / steps) * seconds,
      { [name]: { x: Math.cos(angle) * wide, y: near * high, size: 0.85 + near * 0.25, alpha: 0.8 + near * 0.2 } },
      'linear',
    ];
  });
}
