/*
 * Builds a broad club-bearer from joints, painted parts and poses. The club hangs on the right
 * arm, so its turns come on top of the arm's: in `ready` the arm goes -150 and the club 130, which
 * leaves it only 20 off its resting angle. Left arm, legs and mane are painted before the chest
 * and the club before the right arm, so the fist closes over the grip.
 */
import { eyes, leg, monster, part, shadowUnder, standing } from '../fighter';
import { box, dot, fill, halves, line, mirror, oval, put } from '../paint';
import { bone, fur } from '../wear/colours';

/**
 * A local tone for arms, legs, chest and head. The shared colours have a `skin` too, so importing
 * that one here would clash with this name.
 */
const skin = '#D98E5F';
/**
 * Serves three shapes: the mane behind the chest, the hair on the skull and the beard. The mane is
 * a part of its own because it swings on its own joint.
 */
const hair = '#B5482A';
/**
 * Shoulder at (0, 0), knuckles at y 68. The right arm is placed at (152, 124) and the club's joint
 * lies at (154, 186), 62 below the shoulder and so inside the fist. A longer or shorter arm needs
 * that joint moved with it.
 */
const arm = halves('M-15-8Q0-20 15-8L17 40Q20 66 0 68-20 66-17 40z', skin) + line('M-13 44H13', bone, 6);
/**
 * Runs down to y 40, which is 242 in the figure, behind the foot that is painted after it.
 */
const thigh = halves('M-13-6H13V40H-13z', skin);
/**
 * The toes point right on both feet, since the figure faces that way and neither foot is flipped.
 * The sole at y 8 meets the ground: 238 + 8 = 246.
 */
const foot = halves('M-17-8Q0-16 14-8 26-4 26 8H-18z', skin) + dot(10, 4, 3, bone) + dot(18, 5, 3, bone);
/**
 * The grip is at (0, 0), with 26 units of handle below it and the head reaching up to y -98, so
 * the club turns in the fist. `mirror` draws the knob at x 17 a second time at -17.
 */
const club =
  halves('M-7 26L-9-20-19-74q2-24 19-24t19 24L9-20 7 26z', bone) +
  mirror(dot(17, -78, 8, bone)) +
  line('M-12-60L8-52M-10-40L6-34', '#C9BC9C', 4);

/** A hulk in furs: all shoulders, with a bone for a club. */
export const yemanren = monster(
  {
    ...standing([100, 246], [100, 204], 40),
    ...leg('L', [80, 200], [78, 238]),
    ...leg('R', [120, 200], [122, 238]),
    armL: { at: [48, 124], on: 'body' },
    armR: { at: [152, 124], on: 'body' },
    club: { at: [154, 186], on: 'armR' },
    head: { at: [106, 112], on: 'body' },
    mane: { at: [100, 84], to: [60, 150], on: 'head', swings: 0.4 },
  },
  [
    shadowUnder([100, 246], 74),
    part('armL', 'armL', arm, { at: [48, 124], tint: '#DCD2D2' }),
    part('legL', 'legL', thigh, { at: [80, 202] }),
    part('legR', 'legR', thigh, { at: [120, 202], tint: '#DCD2D2' }),
    part('footL', 'footL', foot, { at: [78, 238] }),
    part('footR', 'footR', foot, { at: [122, 238], tint: '#DCD2D2' }),
    part('mane', 'mane', halves('M60 74Q40 120 52 160 84 176 118 168 150 120 140 74z', hair, 110)),
    part(
      'chest',
      'body',
      halves('M36 118Q44 96 100 98t64 20Q158 168 134 206 100 218 66 206 42 168 36 118z', skin, 102) +
        line('M76 150Q90 162 102 152 114 162 130 150M102 152V190', '#B06C43', 4) +
        halves('M58 186Q100 200 142 186l6 26-12 10-10-8-12 12-14-10-14 10-12-12-10 8-12-10z', fur, 100) +
        put(halves('M-12-6q0-8 12-8t12 8-4 8v6H-8V2q-4-2-4-8z', bone) + mirror(dot(5, -4, 3, '#3A2A2A')), 100, 200) +
        line('M48 110L132 192', '#6E4326', 9),
    ),
    part('club', 'club', club, { at: [154, 186], turn: 24 }),
    part('armR', 'armR', arm, { at: [152, 124] }),
    part(
      'head',
      'head',
      halves('M68 84q0-34 38-34t38 34-14 42H82Q68 118 68 84z', skin, 108) +
        halves('M66 92q-8-50 40-52 50 0 42 52-6-12-10-24-14 6-32 2-16 4-30-2-6 12-10 24z', hair, 108) +
        halves('M72 104q8 4 14-4 20 8 42 0 8 8 14 4 2 28-14 40-10 0-16 8-8-6-14 0-6-8-14-8-14-12-12-40z', hair, 108) +
        oval(112, 106, 8, 6, '#C4744A') +
        box(96, 116, 30, 9, '#7A2A1E', 5) +
        fill('M98 117l4-9 4 9zM116 117l4-9 4 9z', bone),
    ),
    eyes(
      'head',
      [110, 92],
      mirror(dot(14, 0, 6, '#FFFFFF') + dot(15, 0, 3.6, '#2B1D14')) + line('M-26-12L-6-6M26-12L6-6', '#7C2E18', 7),
      0.62,
    ),
  ],
  {
    weight: 1.2,
    reach: 96,
    breath: { armL: 5, armR: -5, club: 4, head: { y: 2 } },
    ready: { armR: { turn: -150, y: -8 }, club: 130, armL: 30, head: 4 },
    strike: { armR: -64, club: 164, armL: 50, head: -6 },
    ready2: { armR: { turn: -160, y: -8 }, club: 150, armL: { turn: 160, y: -8 } },
    strike2: { armR: -50, club: 158, armL: -50, head: -8 },
    hurt: { armL: 50, armR: -50, head: -16 },
    fallen: {
      body: { x: -30, y: 4, turn: -82 },
      armL: -50,
      armR: -30,
      club: 160,
      footL: { x: 16, y: -8, turn: -70 },
      footR: { x: 14, y: -20, turn: -80 },
    },
    dizzy: [
      { head: 10, armL: 14, armR: -4, club: 30 },
      { head: -10, armL: -4, armR: 10, club: 34 },
    ],
    airborne: { footL: { x: -8, y: 4, turn: 20 }, footR: { x: 8, turn: -12 } },
  },
);
