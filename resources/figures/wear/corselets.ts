/*
 * Draws the clothes for the upper body, arms and legs as strings of art, built once when the
 * module loads. Small helpers make the pieces that styles have in common, and each style joins
 * them with its own shapes. Joined art is layered: what comes first lies underneath, so strips
 * come before the chest that hides their upper ends, and the belt comes after the cloth it
 * crosses. Each piece is drawn around its own (0, 0), such as the shoulder joint for an arm, and
 * must keep to that point to fit the others.
 */
import { box, dot, fill, halves, line, mirror, oval, put } from '../paint';
import * as c from './colours';

/** The pieces of one corselet. */
export interface Corselet {
  /** Around the middle of the chest. */
  body: string;
  /** From the shoulder joint down to the wrist. */
  arm: string;
  /** On the shoulder joint. */
  shoulder?: string;
  /** From the hip down to the ankle. */
  leg: string;
  /** From the neck down. */
  cape?: string;
}

/**
 * A short front. Its lower edge runs from y = 14 at the sides to 20 in the middle, because a curve
 * reaches only halfway to its control point at 26. That leaves room for the strips below, and a
 * belt at the usual height covers the edge.
 */
const chest = 'M-35-29Q0-41 35-29L42 14Q0 26-42 14z';
/**
 * Has the same neck and shoulder line as `chest`, but widens to 46 and reaches y = 28 at the sides
 * and 35 in the middle, so cloth still shows below the belt.
 */
const tunic = 'M-35-29Q0-41 35-29L46 28Q0 42-46 28z';
/**
 * `y` is the upper edge at both ends; the middle hangs 6 lower. With the usual 8, the belt covers
 * y = 14 to 24.5 in the middle, and the buckle, from 12 to 26, stands out a little above and
 * below. The small box in the belt's own colour makes the buckle look open.
 */
const belt = (colour: string, buckle: string, y = 8) =>
  halves(`M-41 ${y}Q0 ${y + 12} 41 ${y}l2 10Q0 ${y + 23}-43 ${y + 10}z`, colour) +
  box(-8, y + 4, 16, 14, buckle) +
  box(-4, y + 8, 8, 6, colour, 1);
/** Strips below the belt. */
const strips = (colour: string, edge: string) =>
  [-30, -15, 0, 15, 30]
    .map((x) =>
      put(
        halves('M-8 0H8V20L0 25-8 20z', colour) + fill('M-8 17l8 5 8-5v4l-8 5-8-5z', edge),
        x,
        17 - Math.abs(x) / 6,
        -x / 4,
      ),
    )
    .join('');
/**
 * Filled with the colour of skin it reads as an open neck, so it has to come after the tunic.
 */
const collar = (colour: string) => fill('M-20-35Q0-40 20-35 12-20 0-18-12-20-20-35z', colour);
/**
 * Most paths given here are waves: one `q` sets the first curve and each `t` mirrors the one
 * before. 'q5 8 10 0t10 0' therefore dips by 4 and then rises by 4. Straight strokes work too, as
 * in the fringe of the deerskin vest.
 */
const rows = (paths: string, colour: string, width = 3) => line(paths, colour, width);

/**
 * The bare arm comes first, down to y = 36, and the sleeve, 2 wider on each side, covers it as far
 * as `length`. A length of 18 leaves the lower half bare. The cuff goes on top, from 6 above the
 * sleeve's end to 2 below it: for 34, that is 28 to 36 at the sides. Without a cuff colour, or
 * with the sleeve's own, no cuff is drawn.
 */
const arm = (sleeve: string, length = 20, cuff = sleeve) =>
  halves(`M-9 0Q-9-8 0-8T9 0V36H-9z`, c.skin) +
  halves(`M-11 0Q-11-11 0-11T11 0V${length}Q0 ${length + 4}-11 ${length}z`, sleeve) +
  (cuff === sleeve
    ? ''
    : halves(
        `M-12 ${length - 6}Q0 ${length - 2} 12 ${length - 6}V${length + 2}Q0 ${length + 6}-12 ${length + 2}z`,
        cuff,
      ));
/**
 * Starts 6 above the hip joint, so the cloth reaches past the point it turns around. `extra` is
 * added last and lies on top, like the knee plates, which are 2 wider than the leg on each side.
 * Passing the colour of skin gives bare legs.
 */
const leg = (colour: string, extra = '') => halves('M-11-6H11V46H-11z', colour) + extra;
/**
 * The rim is not a line but a larger shape underneath: it reaches 17 to each side and the coloured
 * one 14, so 3 of the edge colour stay visible there.
 */
const pad = (colour: string, edge = c.gold) =>
  halves('M-17 8Q-19-13 0-14T17 8Q0 14-17 8z', edge) + halves('M-14 3Q-15-11 0-11T14 3Q0 8-14 3z', colour);
/**
 * The usual edge is worked out when cape() is called, so shadeOf may stand below, as long as it
 * comes before the list that makes the first call. The two folds stop at y = 66, above the points
 * of the hem, which lie between 68 and 82.
 */
const cape = (colour: string, edge = shadeOf(colour)) =>
  halves('M-30 2Q0-8 30 2L66 72 48 68 32 80 16 74 0 82-16 74-32 80-48 68-66 72z', colour) +
  line('M-16 12L-34 66M16 12L34 66', edge, 4);
/**
 * The second value is black at 0x22 of 0xFF, about 13 percent, so it darkens whatever colour lies
 * under it and suits any cape. White gets a solid tone of its own. The test compares strings, so
 * only the exact value of c.white counts as white.
 */
const shadeOf = (colour: string) => (colour === c.white ? '#D5DDEB' : '#00000022');

/** By style, 1 to 15. */
export const corselets: readonly Corselet[] = [
  // linen shirt
  {
    body:
      halves(tunic, c.linen) + collar(c.skin) + line('M-5-20l10 8M5-20l-10 8', c.wood, 2.5) + belt(c.leather, c.wood),
    arm: arm(c.linen, 18),
    leg: leg('#C7A06C'),
  },
  // leather apron
  {
    body:
      halves(tunic, '#D9735B') +
      halves('M-24-20H24L32 32Q0 42-32 32z', c.leather) +
      line('M-24-20l-6-12M24-20l6-12', c.darkLeather, 5) +
      box(-12, 4, 24, 15, c.darkLeather) +
      line('M-6 4v-12M4 4v-9', c.iron, 4),
    arm: arm('#D9735B', 16),
    leg: leg('#6B6F86'),
  },
  // wool coat
  {
    body:
      halves(tunic, '#D8CDBB') +
      fill('M-4-30H4V34H-4z', '#B9AA92') +
      [-18, -4, 10].map((y) => dot(0, y, 3.5, c.darkWood)).join('') +
      belt('#7D9B57', c.wood, 12),
    arm: arm('#D8CDBB', 26, '#B9AA92'),
    leg: leg('#8E7A5C'),
  },
  // deerskin vest
  {
    body:
      halves(tunic, '#7FA650') +
      halves('M-35-29L-14-37-8 22-44 22zM35-29L14-37 8 22 44 22z', '#B77B45') +
      rows('M-40 20l-2 12M-30 22l-1 12M-20 23v12M20 23v12M30 22l1 12M40 20l2 12', '#B77B45', 4) +
      belt(c.darkLeather, c.bone, 6),
    arm: arm('#7FA650', 18),
    shoulder: halves('M-15 7Q-17-12 0-13T15 7l-5 5-5-5-5 6-5-6-5 5z', '#B77B45'),
    leg: leg('#8A5B34'),
  },
  // leather armour
  {
    body:
      strips(c.leather, c.darkLeather) +
      halves(chest, c.leather) +
      line('M-28-14Q0-4 28-14M-32 0Q0 10 32 0', c.darkLeather, 4) +
      mirror(dot(22, -22, 2.6, c.gold)) +
      belt(c.darkLeather, c.gold),
    arm: arm('#C9B38A', 20),
    shoulder: pad(c.leather, c.darkLeather),
    leg: leg('#6E5A4A'),
  },
  // chain mail
  {
    body:
      halves(tunic, c.iron) +
      rows(
        'M-30-20q5 5 10 0t10 0 10 0 10 0 10 0M-34-8q6 5 11 0t11 0 12 0 11 0 11 0M-38 22q6 6 12 0t13 0 13 0 13 0 13 0',
        c.steel,
      ) +
      halves('M-20-34Q0-38 20-34V34Q0 40-20 34z', c.blue) +
      fill('M-4-24h8v10h10v8H4V8h-8V-6h-10v-8h10z', c.white) +
      belt(c.darkLeather, c.steel),
    arm: arm(c.iron, 24, c.steel),
    shoulder: pad(c.steel, c.darkIron),
    leg: leg('#5A6478'),
  },
  // scale armour
  {
    body:
      strips(c.red, c.gold) +
      halves(chest, c.steel) +
      rows(
        'M-30-20q5 8 10 0t10 0 10 0 10 0 10 0M-33-10q6 8 11 0t11 0 11 0 11 0 11 0M-36 0q6 8 12 0t12 0 12 0 12 0 12 0',
        c.iron,
      ) +
      belt(c.red, c.gold),
    arm: arm(c.red, 20, c.gold),
    shoulder: pad(c.steel),
    leg: leg('#7A3B38'),
    cape: cape(c.red),
  },
  // plate armour
  {
    body:
      halves('M-44 14Q0 28 44 14l6 16Q0 46-50 30z', c.iron) +
      halves('M-37-30Q0-42 37-30L43 10 0 22-43 10z', c.steel) +
      halves('M-4-38H4V20H-4z', c.gold) +
      line('M-30-12Q-16-2-6-4M30-12Q16-2 6-4', c.iron, 4) +
      belt(c.darkIron, c.gold, 10),
    arm: arm(c.steel, 34, c.gold),
    shoulder:
      halves('M-22 12Q-26-18 2-19T21 10Q0 18-22 12z', c.gold) + halves('M-18 5Q-20-14 2-15T17 4Q0 10-18 5z', c.steel),
    leg: leg(c.iron, box(-13, 14, 26, 12, c.steel, 6)),
  },
  // rib armour
  {
    body:
      halves(tunic, '#4B3B52') +
      mirror(line('M3-20Q30-26 30-10M3-8Q28-12 30 2M3 4Q24 2 28 12', c.bone, 7)) +
      box(-4.5, -28, 9, 42, c.bone) +
      belt(c.darkLeather, c.bone, 14),
    arm: arm('#4B3B52', 22, c.bone),
    shoulder: halves('M-17 8Q-19-15 0-16T17 8q-4 4-8 4H-9q-4 0-8-4z', c.bone) + mirror(oval(6, -3, 4, 5, '#4B3B52')),
    leg: leg('#3D3146'),
    cape: cape('#5E3F66', '#4B3B52'),
  },
  // golden breastplate
  {
    body:
      strips(c.leather, c.gold) +
      halves(chest, c.gold) +
      line('M-26-16Q-12-4 0-12 12-4 26-16M0-12V6M-14 2q6 5 12 2M14 2q-6 5-12 2', c.darkGold, 4) +
      belt(c.red, c.gold),
    arm: arm(c.red, 14, c.gold),
    shoulder: pad(c.gold, c.red),
    leg: leg(c.skin),
    cape: cape(c.red),
  },
  // white armour
  {
    body:
      halves('M-44 14Q0 28 44 14l7 18Q24 36 0 46-24 36-51 32z', '#6FB7F2') +
      halves('M-37-30Q0-42 37-30L43 12 0 24-43 12z', c.white) +
      line('M-34-26Q0-12 34-26M0-18V20', c.gold, 5) +
      dot(0, -16, 8, '#4FB4F0') +
      dot(-2, -18, 2.5, c.white) +
      belt(c.gold, c.white, 12),
    arm: arm(c.white, 34, c.gold),
    shoulder:
      halves('M-23 12Q-27-19 2-20T21 10Q0 18-23 12z', c.gold) + halves('M-19 5Q-21-15 2-16T17 4Q0 10-19 5z', c.white),
    leg: leg(c.white, box(-13, 14, 26, 12, c.gold, 6)),
    cape: cape('#4F93E3', '#3F78C9'),
  },
  // captain's coat
  {
    body:
      halves('M-36-30Q0-41 36-30L50 36Q28 44 12 34L0-10-12 34Q-28 44-50 36z', c.red) +
      halves('M-14-35Q0-39 14-35L12 24Q0 30-12 24z', c.white) +
      line('M-15-34L-12 30M15-34L12 30', c.gold, 5) +
      fill('M-10-36H10L4-22 8-12 0-6-8-12-4-22z', '#37364F') +
      belt('#37364F', c.gold, 6),
    arm: arm(c.red, 30, c.gold),
    shoulder: halves('M-17 4Q-17-12 0-12T17 4z', c.gold) + line('M-14 6v7M-7 7v7M0 7v7M7 7v7M14 6v7', c.darkGold, 3.5),
    leg: leg('#37364F'),
  },
  // scales of the deep
  {
    body:
      halves(tunic, c.teal) +
      rows(
        'M-30-18q5 8 10 0t10 0 10 0 10 0 10 0M-34-7q6 8 11 0t11 0 12 0 11 0 11 0M-38 4q6 8 13 0t13 0 12 0 13 0 12 0M-41 24q7 8 14 0t14 0 13 0 13 0 14 0',
        '#7FDCC9',
      ) +
      halves('M-24-34Q0-40 24-34 14-20 0-16-14-20-24-34z', c.coral) +
      [-16, -6, 6, 16].map((x) => dot(x, -24 + Math.abs(x) / -3, 3.6, c.white)).join('') +
      belt(c.coral, c.white, 10),
    arm: arm(c.teal, 26, c.coral),
    shoulder: halves('M-18 9q-2-22 18-25 20 3 18 25-6-6-9 0-4-6-9 0-4-6-9 0-4-6-9 0z', c.coral),
    leg: leg('#237E78'),
    cape: cape('#3AA6B9', '#2A8796'),
  },
  // laced lacquer armour
  {
    body:
      [-30, -10, 10, 30]
        .map((x) =>
          put(
            halves('M-10 0H10V24H-10z', '#B9332E') + fill('M-10 7h20v3h-20zM-10 15h20v3h-20z', '#3A3340'),
            x,
            14,
            -x / 5,
          ),
        )
        .join('') +
      halves(chest, '#B9332E') +
      fill('M-32-18Q0-28 32-18v4Q0-24-32-14zM-35-6Q0-16 35-6v4Q0-12-35-2z', '#3A3340') +
      line('M-14-34V8M14-34V8', c.gold, 3) +
      belt('#3A3340', c.gold, 4),
    arm: arm('#3A3340', 28, c.red),
    shoulder:
      halves('M-20-12H18L24 18H-24z', '#B9332E') +
      fill('M-22-3h42l1 4h-44zM-24 8h46l1 4h-48z', '#3A3340') +
      line('M-20-12H18', c.gold, 4),
    leg: leg('#3A3340', box(-12, 16, 24, 5, c.red, 1) + box(-12, 28, 24, 5, c.red, 1)),
    cape: cape('#F1EFEA', '#CFC8BC'),
  },
  // furs
  {
    body:
      halves('M-35-29Q0-41 35-29L46 26l-8 8-8-6-8 10-8-8-7 10-8-10-8 8-8-10-8 6-6-8z', c.fur) +
      halves('M-36-30Q0-42 36-30L20-8 8-14 0-4-8-14-20-8z', '#C6C8D2') +
      belt(c.darkLeather, c.darkLeather, 6) +
      put(
        halves('M-11-4q0-9 11-9T11-4q0 6-4 8v6H-7V4q-4-2-4-8z', c.bone) + mirror(dot(4.5, -3, 2.8, '#3A2A2A')),
        0,
        18,
      ),
    arm: arm(c.fur, 12, '#C6C8D2'),
    shoulder: halves('M-21 10l3-8-6-4 8-6 0-8 10 2 8-7 6 8 9-1-1 9 6 5-6 5 2 8-9-3-7 6-8-6-7 5z', '#C6C8D2'),
    leg: leg('#6B4A33'),
    cape: cape('#8C8F9C', '#6E707D'),
  },
];
