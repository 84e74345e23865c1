import { type Clip, type Key, type Layer, layersOf, type Pose } from './figure';

/** Something that goes on for as long as a clip lasts. */
export type Motion = (seconds: number) => Layer;

/** Clips of fights are shortened to this share of their time, since fights are played a little slower. */
const PACE = 0.8;

export const forFights = (clips: Record<string, Clip>): Record<string, Clip> =>
  Object.fromEntries(
    Object.entries(clips).map(([name, clip]) => [
      name,
      layersOf(clip).map((layer) =>
        layer.map(([time, ...rest]): Key => [Math.round(time * PACE * 1000) / 1000, ...rest]),
      ),
    ]),
  );

/** There and back again, about as often as a round of the given seconds fits in. */
export const beat =
  (round: number, there: Pose, back: Pose): Motion =>
  (seconds) => {
    const count = Math.max(1, Math.round(seconds / round));
    const half = seconds / count / 2;
    return Array.from({ length: count * 2 + 1 }, (_, index): Key => [index * half, index % 2 ? back : there]);
  };

/** Round and round, whole turns only. */
export const spin =
  (name: string, round: number): Motion =>
  (seconds) => [
    [0, {}],
    [seconds, { [name]: Math.round(seconds / round || 1) * 360 }, 'linear'],
  ];

/** Away from where it began, fading, and again from the start, like smoke; `late` of a round behind the others. */
export const drift =
  (name: string, round: number, way: { x?: number; y?: number; size?: number }, late = 0): Motion =>
  (seconds) => {
    const length = seconds / Math.max(1, Math.round(seconds / round));
    const at = (progress: number): Pose => {
      const part = (whole = 0) => whole * progress;
      const alpha = Math.min(progress * 5, (1 - progress) * 1.25);
      return { [name]: { x: part(way.x), y: part(way.y), size: 1 + part((way.size ?? 1) - 1), alpha } };
    };
    const keys: Key[] = [[0, at(late)]];
    for (let start = -late * length; start < seconds; start += length) {
      for (const progress of [0, 0.2, 0.999]) {
        const time = start + progress * length;
        if (time > 0 && time < seconds) keys.push([time, at(progress), progress ? 'linear' : 'step']);
      }
    }
    return [...keys, [seconds, at(late || 1), 'linear']];
  };

/** A pose that is kept from one moment of a clip to another. */
export const during = (look: Pose, from: number, to: number, end: number): Layer => [
  [0, from ? {} : look],
  ...(from ? [[from, look, 'step'] as Key] : []),
  [to, {}, 'step'],
  [end, {}, 'step'],
];

/** Out of the ground with a spring, after `wait` seconds. */
export const rise = (name: string, wait = 0, end = 1.2): Layer => [
  [0, { [name]: { high: 0.02, wide: 0.7 } }],
  [wait + 0.05, { [name]: { high: 0.02, wide: 0.7 } }],
  [wait + 0.3, { [name]: { high: 1.14, wide: 0.94 } }, 'out'],
  [wait + 0.42, { [name]: { high: 0.95, wide: 1.03 } }],
  [wait + 0.54, {}],
  [end, {}],
];
