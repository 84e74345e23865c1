import type { Figure, Joint, Part, Point } from './figure';
import { fights, type Manner } from './manner';
import { dot, oval, put } from './paint';
import { moods } from './wear/faces';

/**
 * The joints that all monsters have in common. `go` moves them on the ground and `lift` off it. `body` carries
 * everything above the feet, and the part `eyes` shows their mood.
 */
export const standing = (ground: Point, body: Point, top: number): Record<string, Joint> => ({
  go: { at: ground },
  lift: { at: ground, on: 'go' },
  body: { at: body, on: 'lift' },
  puff: { at: [ground[0], ground[1] - 40] },
  // Where effects hang.
  hudun: { at: [ground[0], (ground[1] + top) / 2], on: 'go' },
  stun: { at: [ground[0], top - 20] },
  shadow: { at: ground },
  zhimang: { at: [ground[0], top + 50] },
});

/** A monster on the usual plane, 200 wide and with the ground at 246. */
export const monster = (
  joints: Record<string, Joint>,
  parts: readonly Part[],
  manner: Manner,
  clips = fights(manner),
): Figure => ({
  scale: 1.5,
  sharpness: 1.6,
  ground: [100, 246],
  joints,
  parts: [...parts, puff([100, 246])],
  clips,
});

export const part = (name: string, on: string, art: string, more: Partial<Part> = {}): Part => ({
  name,
  on,
  art,
  ...more,
});

/** A foot on the ground and the leg that reaches down to it. */
export const leg = (side: string, hip: Point, foot: Point, on = 'body'): Record<string, Joint> => ({
  [`foot${side}`]: { at: foot, on: 'lift' },
  [`leg${side}`]: { at: hip, to: foot, on, reaches: `foot${side}` },
});

export const shadowUnder = ([x, y]: Point, width: number): Part => ({
  name: 'ground',
  on: 'go',
  art: `<g opacity=".2">${oval(x, y + 1, width, width / 6, '#2b1d14')}</g>`,
});

/** The little cloud in which beaten fighters disappear. */
export const puff = ([x, y]: Point): Part => ({
  name: 'puff',
  on: 'puff',
  at: [x, y - 40],
  art:
    dot(-42, 14, 26, '#EDE6DA') +
    dot(40, 16, 28, '#DDD3C4') +
    dot(-16, -18, 32, '#FFFFFF') +
    dot(22, -14, 28, '#F4EFE6') +
    dot(0, 20, 34, '#FFFFFF'),
  hidden: true,
});

/** Eyes at a place on a joint, with all their moods. `size` 1 is that of heroes. */
export const eyes = (on: string, at: Point, art: string, size = 1, ink?: string): Part => ({
  name: 'eyes',
  on,
  at,
  art,
  looks: Object.fromEntries(Object.entries(moods(ink)).map(([look, face]) => [look, put(face, 0, 0, 0, size)])),
});
