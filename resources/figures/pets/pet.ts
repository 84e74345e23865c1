/*
 * Assembles a complete figure from the few drawings in which pets differ. pet() first fixes the
 * joints, then hangs the parts on them, and last describes the poses from which accompanies()
 * makes the clips. One height offset runs through joints and parts alike, so a flying pet rises as
 * a whole while its ground point and shadow stay put. The face pieces at the end are strings on
 * the same plane, meant to be joined into a head.
 */
import { eyes, part, puff, shadowUnder, standing } from '../fighter';
import { type Figure, type Joint, mix, type Part, type Pose } from '../figure';
import { accompanies, type Manner } from '../manner';
import { beat } from '../motion';
import { fill, halves, line, mirror, oval, shade } from '../paint';

/** The parts in which pets differ. All are drawn on the usual plane, with the head around (104, 104). */
export interface Pet {
  coat: string;
  belly: string;
  /** Without its ears and eyes. */
  head: string;
  /**
   * Drawn around (0, 0), which is placed at (110, 102) on the plane, so a left eye needs a
   * negative x.
   */
  eyes: string;
  /** How large the eyes' moods are drawn, and in which colour. */
  mood?: readonly [size: number, ink?: string];
  /** Both ears are drawn on the right, from (x, y). */
  ear?: { art: string; at: readonly [number, number] };
  /** Drawn from (0, 0) to the left. */
  tail?: string;
  /** Drawn from (0, 0) to the right. Pets with wings can fly. */
  wing?: string;
  foot?: string;
  /** Replaces the round body. */
  body?: string;
  /** Drawn over everything else that belongs to the body. */
  front?: string;
  /** Behind the head. */
  mane?: string;
  /**
   * Raises the pet by 30, hangs its feet on the body and replaces walking steps with a slight
   * forward tilt. It does not add wings.
   */
  flies?: boolean;
  weight?: number;
}

const wings = (turn: number): Pose => ({ wingL: turn, wingR: -turn });

/** A pet: a big head on a small round body. */
export function pet(looks: Pet): Figure {
  const { coat, belly, ear, tail, wing, flies = false } = looks;
  const dark = shade(coat, 0.82);
  // Subtracted from every height except those of the ground, shadow and puff. Leaving it out of a
  // new joint or part would put that piece 30 too low on flying pets.
  const air = flies ? 30 : 0;
  // The left ear mirrors the right one around x 104: an ear at 146 gives 208 - 146 = 62, and its
  // end at 194 gives 160 - 146 = 14. Without an ear the spread adds nothing.
  const joints: Record<string, Joint> = {
    ...standing([100, 246], [100, 214 - air], 24 - air),
    fire: { at: [170, 150 - air] },
    footL: { at: [80, 236 - air], on: flies ? 'body' : 'lift' },
    footR: { at: [122, 236 - air], on: flies ? 'body' : 'lift' },
    tail: { at: [64, 204 - air], to: [20, 170 - air], on: 'body', swings: 0.35 },
    wingL: { at: [66, 178 - air], on: 'body' },
    wingR: { at: [134, 178 - air], on: 'body' },
    armL: { at: [66, 176 - air], on: 'body' },
    armR: { at: [134, 176 - air], on: 'body' },
    head: { at: [102, 158 - air], on: 'body' },
    ...(ear && {
      earL: {
        at: [208 - ear.at[0], ear.at[1] - air],
        to: [160 - ear.at[0], ear.at[1] - 50 - air],
        on: 'head',
        swings: 0.25,
      },
      earR: { at: [ear.at[0], ear.at[1] - air], to: [ear.at[0] + 48, ear.at[1] - 50 - air], on: 'head', swings: 0.25 },
    }),
  };
  // Only a missing foot gets the default; an empty string is kept, which is how a pet goes without
  // feet.
  const foot = looks.foot ?? oval(3, 0, 19, 11, dark);
  const paw = halves('M-10-4Q-12-14 0-14T10-4L9 20Q0 30-9 20z', coat);
  // Listed from back to front: tail, wings, feet and mane come before the body, the head and eyes
  // after it. Wings take the place of arms, so a pet has one pair or the other. Pieces that are
  // absent leave falsy entries, which are filtered out on return.
  const parts: (Part | false | undefined | '')[] = [
    shadowUnder([100, 246], flies ? 40 : 56),
    tail && part('tail', 'tail', tail, { at: [64, 204 - air] }),
    wing && part('wingL', 'wingL', wing, { at: [70, 178 - air], flip: true }),
    wing && part('wingR', 'wingR', wing, { at: [130, 178 - air], tint: '#DDDDDD' }),
    part('footL', 'footL', foot, { at: [80, 236 - air] }),
    part('footR', 'footR', foot, { at: [122, 236 - air], tint: '#DDDDDD' }),
    looks.mane && part('mane', 'head', looks.mane, { at: [0, -air] }),
    part(
      'body',
      'body',
      looks.body ??
        halves('M54 190Q54 148 100 148t46 42Q146 234 100 234T54 190z', coat, 102) + oval(104, 196, 27, 28, belly),
      { at: [0, -air] },
    ),
    !wing && part('armL', 'armL', paw, { at: [62, 176 - air] }),
    !wing && part('armR', 'armR', paw, { at: [140, 176 - air], tint: '#DDDDDD' }),
    ear && part('earL', 'earL', ear.art, { at: [208 - ear.at[0], ear.at[1] - air], flip: true }),
    ear && part('earR', 'earR', ear.art, { at: [ear.at[0], ear.at[1] - air], tint: '#DDDDDD' }),
    part('head', 'head', looks.head, { at: [0, -air] }),
    eyes('head', [110, 102 - air], looks.eyes, ...(looks.mood ?? [1])),
    looks.front && part('front', 'body', looks.front, { at: [0, -air] }),
    puff([100, 246]),
  ];
  const legs: Pose = flies ? {} : { footL: { x: -10, turn: 20 }, footR: { x: 6, turn: -10 } };
  // The two steps mirror each other: stride(1) moves the left foot by 12 and the right by -12, and
  // stride(-1) swaps them.
  const stride = (way: 1 | -1): Pose =>
    flies
      ? { body: { turn: 6 } }
      : { footL: { x: 12 * way, turn: -8 * way }, footR: { x: -12 * way, turn: 8 * way }, body: { turn: 3 * way } };
  // Arm angles are mixed in only when there is no wing, because winged pets have no arm parts to
  // move.
  const manner: Manner = {
    weight: looks.weight ?? 1,
    reach: 70,
    breath: flies ? { lift: { y: -12 }, head: { y: 2 } } : { head: { y: 3 }, armL: 6, armR: -6 },
    ready: mix({ head: -12, body: { turn: -6 } }, wing ? {} : { armL: 30, armR: 40 }),
    strike: mix({ head: 14, body: { turn: 8 } }, wing ? {} : { armL: -50, armR: -80 }),
    ready2: wing ? { head: -8 } : { armL: 140, armR: -140, head: -6 },
    strike2: { head: 16 },
    hurt: mix({ head: -16 }, wing ? {} : { armL: 40, armR: -50 }),
    fallen: flies
      ? { lift: { y: 40 }, body: { turn: -84 } }
      : { body: { x: -26, y: -6, turn: -82 }, footL: { x: 22, y: -16, turn: -70 }, footR: { x: 8, y: -30, turn: -80 } },
    dizzy: [{ head: 12 }, { head: -12 }],
    airborne: legs,
    steps: [stride(1), stride(-1)],
    ...(wing && { always: beat(flies ? 0.4 : 0.8, wings(-12), wings(30)) }),
  };
  return {
    scale: 3,
    sharpness: 1.3,
    ground: [100, 246],
    joints,
    parts: parts.filter((one) => !!one),
    clips: accompanies(manner),
  };
}

/** The outline of a round head. */
export const skull = 'M46 104Q44 54 104 54t58 50Q160 156 104 158T46 104z';

/** Two round dark eyes with a light in them. */
export const round = (ink = '#2B1D14', r = 9, apart = 20) =>
  mirror(oval(apart, 0, r, r * 1.25, ink)) +
  oval(-apart + 3, -4, r / 3, r / 3, '#fff') +
  oval(apart + 3, -4, r / 3, r / 3, '#fff');

export const blush = `<g opacity=".55">${oval(66, 122, 9, 6, '#FF9E8A')}${oval(150, 122, 8, 6, '#FF9E8A')}</g>`;

export const smile = (y = 124, colour = '#5A2F22') =>
  `<path d="M100 ${y}Q105 ${y + 7} 110 ${y} 115 ${y + 7} 120 ${y}" fill="none" stroke="${colour}" stroke-width="4.5" stroke-linecap="round"/>`;

/**
 * Spans y - 5 to y + 5, so the default covers 111 to 121, with its point at x 110 where the two
 * arcs of the smile meet.
 */
export const nose = (y = 116, colour = '#2B1D14') => fill(`M102 ${y - 5}h16q2 8-8 10-10-2-8-10z`, colour);

/** A feathered wing, with lines between its feathers. */
export const feathers = (colour: string, lines: string) =>
  halves('M0-8Q44-56 96-40 84-28 90-16 70-14 72 2 40 14 0 12z', colour, 999) +
  line('M20-4Q46-28 74-28M20 4Q44-8 62-8', lines, 4);
