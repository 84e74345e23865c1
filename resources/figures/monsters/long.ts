/*
 * Builds a dragon whose wings beat all the time while the other joints follow the poses. Jaw and
 * fire hang on the head, so a turn of the head aims the flame too, and the tail's tip hangs on the
 * tail. The flame is listed after the head but before the jaw, so it comes out from behind the
 * lower jaw. It starts hidden; `ready2` keeps it invisible and shrinks it to 0.2, and `strike2`
 * then brings it to full `alpha` at 1.1, which makes it burst out of the mouth.
 */
import { eyes, leg, monster, part, shadowUnder, standing } from '../fighter';
import { beat } from '../motion';
import { dot, fill, halves, line, mirror, oval } from '../paint';
import { bone, gold } from '../wear/colours';

/**
 * Joins the separate pieces into one skin: belly, head, tail, tip, arms and shins. The jaw is
 * darker so that it stands out from the head.
 */
const hide = '#D2453B';
const pale = '#FFC98A';
/**
 * Drawn as the left wing with the shoulder at the origin; the right one is flipped. The ribs end
 * within about 2 units of the membrane's points, for example -102, -72 against -104, -74, so move
 * both together. As the wings are mirrored, `always` gives them opposite signs: 8 and -8, then -20
 * and 20.
 */
const wing =
  halves('M0 0Q-30-66-104-74-92-50-98-26-78-34-72-8-54-20-46 8-28-4-16 20z', '#F08A3C', 999) +
  line('M0 4Q-34-62-102-72M-24-34L-46 6M-50-56L-72-10M-76-66L-98-28', '#A32F2B', 6);
/**
 * Meets the foot joint exactly: 212 + 26 = 238.
 */
const shin = halves('M-16-8Q0-18 16-8L14 26H-14z', hide);
/**
 * The sole is at y 8, not 7, because these feet are placed at 238, and 238 + 8 = 246 is the
 * ground. The claws are added after the foot so that they lie on top.
 */
const foot =
  halves('M-18-8Q0-16 16-8 30-6 30 8H-20z', '#A32F2B') + dot(12, 5, 4, bone) + dot(21, 5, 4, bone) + dot(3, 5, 4, bone);
/**
 * Three bone dots at the lower end stand for claws; nothing is held, so no other joint depends on
 * this arm's length.
 */
const arm =
  halves('M-9-6Q0-14 9-6L8 24Q0 32-8 24z', hide) + dot(-4, 30, 4, bone) + dot(3, 32, 4, bone) + dot(9, 28, 4, bone);
/**
 * The root is at the origin and the flame reaches right to x 104, so scaling it stretches it away
 * from the mouth. At size 1.1 the tip is about 114 units from the joint. The yellow core comes
 * second to lie over the orange.
 */
const flame =
  halves('M0-8Q40-44 96-30 84-16 104-6 88 0 98 18 50 34 0 8z', '#FF8A2B', 999) +
  fill('M4-4Q38-22 74-14 66-4 76 4 40 16 4 4z', '#FFD84A');

/** The dragon of the old tales: a fat red belly, small wings, and fire. */
export const long = monster(
  {
    ...standing([100, 246], [96, 204], 14),
    ...leg('L', [74, 208], [68, 238]),
    ...leg('R', [118, 208], [120, 238]),
    tail: { at: [66, 204], on: 'body' },
    tip: { at: [22, 196], to: [2, 150], on: 'tail', swings: 0.4 },
    wingL: { at: [68, 130], on: 'body' },
    wingR: { at: [120, 122], on: 'body' },
    armL: { at: [66, 156], on: 'body' },
    armR: { at: [134, 156], on: 'body' },
    head: { at: [108, 118], on: 'body' },
    jaw: { at: [116, 100], on: 'head' },
    fire: { at: [168, 96], on: 'head' },
  },
  [
    shadowUnder([96, 246], 78),
    part('wingR', 'wingR', wing, { at: [120, 122], flip: true, tint: '#D8CCCC' }),
    part(
      'tip',
      'tip',
      halves('M30 214Q4 206 6 168L-6 156 10 150 18 138 26 152 34 160 22 168Q24 190 44 196z', hide, 999) +
        fill('M-6 156L10 150 18 138 26 152 34 160 16 166z', gold),
    ),
    part(
      'tail',
      'tail',
      halves('M84 178Q60 176 28 190 12 200 24 218 56 238 100 226z', hide, 999) +
        fill('M40 186l4-12 8 9zM60 180l5-13 9 10z', gold),
    ),
    part('wingL', 'wingL', wing, { at: [68, 130] }),
    part('armL', 'armL', arm, { at: [66, 156], tint: '#DCD0D0' }),
    part('legL', 'legL', shin, { at: [74, 212] }),
    part('legR', 'legR', shin, { at: [118, 212], tint: '#DCD0D0' }),
    part('footL', 'footL', foot, { at: [68, 238] }),
    part('footR', 'footR', foot, { at: [120, 238], tint: '#DCD0D0' }),
    part(
      'belly',
      'body',
      halves('M48 168Q50 106 98 106t48 64Q146 222 96 224 50 222 48 168z', hide, 104) +
        halves('M68 176Q70 128 106 128t34 46Q138 214 106 216 72 212 68 176z', pale, 110) +
        line('M74 152Q106 162 136 150M71 170Q106 182 139 168M74 190Q106 202 136 188', '#E59B5A', 4),
    ),
    part(
      'head',
      'head',
      mirror(halves('M20-34Q24-66 54-74 50-52 58-44 46-32 36-24z', bone, 999), 104, 76) +
        halves('M60 76Q58 34 102 34 134 34 142 60 172 62 174 84 172 104 140 104H92Q60 106 60 76z', hide, 112) +
        fill('M84 40l6-14 10 12 8-14 8 14 10-8 2 14z', gold) +
        mirror(oval(7, 0, 3.5, 5, '#7E1F1C'), 158, 74),
    ),
    eyes(
      'head',
      [108, 68],
      mirror(oval(17, 0, 10, 12, '#FFF4B8') + oval(19, 1, 4.5, 9, '#2B1D14')) +
        line('M-32-14l22 6M32-14l-22 6', '#8A2622', 6),
      0.9,
    ),
    part('fire', 'fire', flame, { at: [168, 96], hidden: true }),
    part(
      'jaw',
      'jaw',
      halves('M90 98H168Q166 118 134 120 96 120 90 98z', '#B93A32', 112) +
        fill('M112 98h10l-5 10zM130 98h10l-5 10zM148 98h10l-5 10z', bone),
    ),
    part('armR', 'armR', arm, { at: [134, 156] }),
  ],
  {
    weight: 1.2,
    reach: 78,
    breath: { head: { y: 3 }, tail: 4, armL: 6, armR: -6 },
    ready: { head: { turn: -20, x: -10 }, armR: -130, armL: 60, body: { turn: -8 }, tail: -14 },
    strike: { head: { turn: 10, x: 16 }, jaw: { turn: 20 }, armR: -50, armL: -20, body: { turn: 14 }, tail: 16 },
    ready2: {
      head: { turn: -28, x: -12 },
      jaw: { turn: 6 },
      tail: -10,
      armL: 30,
      armR: -40,
      fire: { alpha: 0, size: 0.2 },
    },
    strike2: {
      head: { turn: 14, x: 12 },
      jaw: { turn: 26 },
      tail: 12,
      body: { turn: 8 },
      fire: { alpha: 1, size: 1.1 },
    },
    hurt: { head: -18, jaw: { turn: 18 }, armL: 40, armR: -50, tail: -10 },
    fallen: {
      body: { x: -10, y: -4, turn: 78 },
      wingR: { turn: -64, size: 0.8 },
      head: 8,
      jaw: { turn: 16 },
      armL: -60,
      armR: -80,
      tail: -20,
      footL: { x: -24, y: -30, turn: 70 },
      footR: { x: -20, y: -8, turn: 70 },
    },
    dizzy: [
      { head: 12, jaw: { turn: 10 }, tail: 8 },
      { head: -12, jaw: { turn: 10 }, tail: -8 },
    ],
    airborne: { footL: { x: -6, turn: 26 }, footR: { x: 0, turn: 10 } },
    always: beat(0.9, { wingL: 8, wingR: -8 }, { wingL: -20, wingR: 20 }),
  },
);
