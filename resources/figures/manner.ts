/*
 * Turns the few limb poses of a monster or pet into its full set of clips. movesOf lays the
 * movement of the whole body, made by go, low and high, over those poses with mix, and stretches
 * many of the times by weight. fights and accompanies each choose from that set, and accompanies
 * adds clips that pets alone need. Both pass their result through finish, which appends the
 * movement that never stops.
 */
import { type Clip, type Layer, mix, type Pose } from './figure';
import { during, forFights, type Motion } from './motion';

/** How a monster or pet fights: the poses of its own limbs for the moments of every fight. */
export interface Manner {
  /** 1 is nimble; heavier ones are slower. */
  weight: number;
  /** How far it moves forward with a blow. */
  reach: number;
  /** At the deepest breath. */
  breath?: Pose;
  /**
   * Held while drawing back for the first attack, and also while leaping in at the start of a
   * fight.
   */
  ready: Pose;
  /**
   * Reached at the moment of the hit in the first attack and kept a little beyond it. The entrance
   * ends with it too, and pets fire in it.
   */
  strike: Pose;
  /** The second attack comes from above. */
  ready2: Pose;
  /**
   * Reached at the hit of the second attack and kept through the key after it, so it has to look
   * right standing still.
   */
  strike2: Pose;
  /**
   * Used for a blow taken and for the first part of dying, before fallen takes over.
   */
  hurt: Pose;
  /**
   * Kept from the fall to the end of dying. Pets also begin their revival in it.
   */
  fallen: Pose;
  /** To one side and to the other. */
  dizzy: readonly [Pose, Pose];
  /** In the air. */
  airborne?: Pose;
  /** Walking: one side forward, then the other. */
  steps?: readonly [Pose, Pose];
  /** A movement that goes on in all clips but that of its end, like the beat of wings. */
  always?: Motion;
}

/**
 * Presses the body down and makes it wider and flatter: 13 gives y 13, wide 1.1 and high about
 * 0.88.
 */
const low = (by: number): Pose => ({ body: { y: by, wide: 1 + by / 130, high: 1 - by / 110 } });
/**
 * Raises lift and leaves the y of body to the poses mixed with it. The ground shrinks with height,
 * to about 0.73 at 70, so by must stay well below 260.
 */
const high = (by: number): Pose => ({
  lift: { y: -by },
  body: { wide: 0.97, high: 1.03 },
  ground: { size: 1 - by / 260 },
});
const go = (x: number, y = 0): Pose => ({ go: { x, y } });

const feeling = (eyes: string, from: number, to: number, end: number) => during({ eyes }, from, to, end);

function movesOf(manner: Manner): Record<string, Layer[]> {
  // The empty defaults let the optional poses go into mix without a check.
  const { reach, breath = {}, ready, strike, ready2, strike2, hurt, fallen, dizzy, airborne = {} } = manner;
  // Stretches a time by weight and rounds it to milliseconds: at weight 1.25 an attack of 0.92
  // seconds takes 1.15.
  const t = (seconds: number) => Math.round(seconds * manner.weight * 1000) / 1000;
  const [left, right] = dizzy;
  // Hit, dodge, stun and die use plain seconds and last equally long at each weight, while idle,
  // enter and the attacks go through t. In dying, the puff is at its fullest at 1.14, just before
  // the body has shrunk to almost nothing at 1.16, and so covers its disappearance.
  return {
    idle: [
      [
        [0, {}],
        [t(1.1), mix({ body: { y: 3, wide: 1.02, high: 0.97 } }, breath)],
        [t(2.2), {}],
      ],
      feeling('shut', t(1.5), t(1.5) + 0.12, t(2.2)),
    ],
    enter: [
      [
        [0, mix(go(-260), high(60), airborne, ready)],
        [t(0.24), mix(go(-120), high(90), airborne, ready), 'out'],
        [t(0.44), mix(go(0), low(16)), 'in'],
        [t(0.56), mix(go(0), high(8), ready), 'out'],
        [t(0.74), mix(go(0), low(6), strike), 'in'],
        [t(0.98), mix(go(0), low(4), strike)],
        [t(1.2), {}],
      ],
    ],
    attack1: [
      [
        [0, {}],
        [t(0.2), mix(go(-10), low(10), ready), 'out'],
        [t(0.31), mix(go(reach * 0.6), high(14), ready, airborne), 'in'],
        [t(0.39), mix(go(reach), low(9), strike), 'in', 'hit'],
        [t(0.52), mix(go(reach * 1.04), low(11), strike), 'out'],
        [t(0.66), mix(go(reach * 0.5), high(14), airborne), 'in'],
        [t(0.76), low(10), 'out'],
        [t(0.92), {}],
      ],
    ],
    attack2: [
      [
        [0, {}],
        [t(0.18), low(16), 'out'],
        [t(0.4), mix(go(reach * 0.55), high(70), ready2, airborne), 'out'],
        [t(0.48), mix(go(reach * 0.7), high(72), ready2, airborne)],
        [t(0.56), mix(go(reach), low(14), strike2), 'in', 'hit'],
        [t(0.76), mix(go(reach), low(10), strike2), 'back'],
        [t(0.9), mix(go(reach * 0.45), high(16), airborne), 'in'],
        [t(1), low(10), 'out'],
        [t(1.16), {}],
      ],
    ],
    hit: [
      [
        [0, {}],
        [0.07, mix(go(-14), { body: { turn: -10, wide: 0.94, high: 1.04 } }, hurt), 'out'],
        [0.2, mix(go(-18), { body: { turn: -5, y: 4 } }, hurt)],
        [0.42, {}, 'back'],
      ],
      feeling('hurt', 0, 0.32, 0.42),
    ],
    dodge: [
      [
        [0, {}],
        [0.08, low(10), 'out'],
        [0.22, mix(go(-62), high(24), { body: { turn: -8 } }, airborne), 'out'],
        [0.34, mix(go(-70), low(10)), 'in'],
        [0.46, go(-70)],
        [0.6, mix(go(-28), high(14), airborne), 'in'],
        [0.74, {}, 'out'],
      ],
    ],
    stun: [
      [
        [0, mix({ body: { turn: 5, x: 4, y: 4 } }, left)],
        [0.8, mix({ body: { turn: -5, x: -4, y: 4 } }, right)],
        [1.6, mix({ body: { turn: 5, x: 4, y: 4 } }, left)],
      ],
      [
        [0, { eyes: 'dizzy' }],
        [1.6, { eyes: 'dizzy' }, 'step'],
      ],
    ],
    die: [
      [
        [0, {}],
        [0.1, mix(go(-14), { body: { turn: -12 } }, hurt), 'out'],
        [0.32, mix(go(-16), low(10), hurt)],
        [0.56, mix(go(-24), fallen), 'in'],
        [0.64, mix(go(-26), fallen, { body: { y: -8 } }), 'out'],
        [0.74, mix(go(-26), fallen), 'in'],
        [1.02, mix(go(-26), fallen)],
        [1.16, mix(go(-26), fallen, { go: { size: 0.001 } }), 'in'],
        [1.4, mix(go(-26), fallen, { go: { size: 0.001 } })],
      ],
      [
        [0, { eyes: 'hurt' }],
        [0.56, { eyes: 'dead' }, 'step'],
        [1.4, { eyes: 'dead' }, 'step'],
      ],
      [
        [0, {}],
        [1.06, { puff: { alpha: 0, size: 0.3 } }, 'step'],
        [1.14, { puff: { alpha: 1, size: 1 } }, 'out'],
        [1.4, { puff: { alpha: 0, size: 1.35, y: -26 } }, 'out'],
      ],
    ],
  };
}

/**
 * Adds the endless movement as one more layer, cut to the length of each clip. Dying is left out,
 * so that nothing keeps beating on a fallen body.
 */
const finish = (manner: Manner, moves: Record<string, Layer[]>): Record<string, Clip> =>
  Object.fromEntries(
    Object.entries(moves).map(([name, layers]) => {
      // The length is the time of the last key in the first layer, so the body layer must come
      // first and reach the end of the clip.
      const seconds = layers[0]!.at(-1)![0];
      return [name, manner.always && name !== 'die' ? [...layers, manner.always(seconds)] : layers];
    }),
  );

/**
 * Idle and stun go to finish as they are; enter, both attacks, hit, dodge and die pass through
 * forFights first.
 */
export function fights(manner: Manner) {
  const { idle, stun, ...quick } = movesOf(manner) as Record<string, Layer[]>;
  return finish(manner, { idle: idle!, stun: stun!, ...(forFights(quick) as Record<string, Layer[]>) });
}

/** The clips of pets: they follow their owner, shoot from their place, and react to what happens to him. */
export function accompanies(manner: Manner): Record<string, Clip> {
  // Leaves out both attacks and the dodge, because pets get an attack of their own below that
  // stays in place.
  const { idle, enter, hit, die, stun } = movesOf(manner) as Record<'idle' | 'enter' | 'hit' | 'die' | 'stun', Layer[]>;
  // Without steps the walk still bobs up and down, but no limbs move.
  const { ready, strike, ready2, fallen, airborne = {}, steps = [{}, {}] } = manner;
  const t = (seconds: number) => Math.round(seconds * manner.weight * 1000) / 1000;
  const [one, other] = steps;
  // The attack sends 'fire' where the blows of fighters send 'hit'. In enterSkill the body stays
  // at 360 after its somersault; a last key of 0 would spin it back.
  return finish(manner, {
    idle,
    enter,
    hit,
    stun,
    die,
    walk: [
      [
        [0, mix(low(3), one)],
        [t(0.15), high(7), 'linear'],
        [t(0.3), mix(low(3), other), 'linear'],
        [t(0.45), high(7), 'linear'],
        [t(0.6), mix(low(3), one), 'linear'],
      ],
    ],
    attack: [
      [
        [0, {}],
        [t(0.24), mix(low(12), ready), 'out'],
        [t(0.36), mix(high(12), strike), 'in', 'fire'],
        [t(0.5), mix(low(4), strike), 'out'],
        [t(0.8), {}],
      ],
    ],
    enterSkill: [
      [
        [0, {}],
        [0.16, low(14), 'out'],
        [0.42, mix(high(80), ready2, airborne), 'out'],
        [0.66, mix(high(84), ready2, airborne, { body: { turn: 360 } })],
        [0.84, mix(low(14), { body: { turn: 360 } }), 'in'],
        [1.1, { body: { turn: 360 } }, 'back'],
      ],
      feeling('happy', 0.2, 1, 1.1),
    ],
    revive: [
      [
        [0, fallen],
        [0.4, mix(high(40), ready2), 'out'],
        [0.6, high(40)],
        [0.74, low(12), 'in'],
        [1, {}, 'back'],
      ],
      feeling('happy', 0.3, 0.9, 1),
    ],
    win: [
      [
        [0, {}],
        [0.12, low(12), 'out'],
        [0.32, mix(high(46), ready2, airborne), 'out'],
        [0.5, low(12), 'in'],
        [0.7, mix(high(38), ready2, airborne), 'out'],
        [0.88, low(12), 'in'],
        [1.1, {}, 'back'],
      ],
      feeling('happy', 0.06, 1, 1.1),
    ],
    lose: [
      [
        [0, low(14)],
        [0.9, low(18)],
        [1.8, low(14)],
      ],
      feeling('shut', 0, 1.8, 1.8),
    ],
  });
}
