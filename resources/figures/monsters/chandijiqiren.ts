/*
 * Builds a robot figure from a table of joints, a list of painted parts running from the shadow
 * forward, and a set of poses. Joint names tie the three together, so renaming one means changing
 * its part and its poses too. The shovel hangs on the boom and the boom on the body, so leaning
 * the body carries the whole crane along. Limbs are drawn around their own origin and placed with
 * `at`, while cab, pipe and smoke use figure coordinates directly.
 */
import { eyes, leg, monster, part, shadowUnder, standing } from '../fighter';
import { box, dot, fill, halves, line } from '../paint';
import { darkIron, gold, iron, steel } from '../wear/colours';

const green = '#4E9A57';
/**
 * Placed at y 198, the shin ends at 198 + 40 = 238, just short of the foot joint at 239.
 */
const shin = halves('M-8-6H8V40H-8z', iron) + dot(0, 0, 10, darkIron);
/**
 * The sole lies 7 below the origin, so a foot placed at 239 stands on 246, the ground line the
 * shadow uses.
 */
const foot = halves('M-18-8Q0-18 18-8L24 7H-20z', '#3B4350') + box(-20, 2, 44, 5, gold, 1);
/**
 * Drawn hanging down and then turned by 180, so the end dot at y 66 lands at 122 - 66 = 56,
 * exactly the shovel's joint. A new length has to move that joint as well.
 */
const boom =
  halves('M-10-10H10V66H-10z', gold) + dot(0, 0, 14, darkIron) + dot(0, 0, 6, gold) + dot(0, 66, 11, darkIron);
/**
 * The four teeth span 16 + 14 + 14 + 16 = 60 units, from x 30 back to -30, which keeps both sides
 * of the blade alike.
 */
const shovel =
  halves('M-7-6H7V34H-7z', iron) +
  halves('M-34 30H34L30 78q-8 10-16 0-7 10-14 0-7 10-14 0-8 10-16 0z', steel) +
  fill('M-34 30H34l-1 9h-66z', darkIron);
const claw =
  halves('M-6-6H6V30H-6z', darkIron) + dot(0, 0, 9, gold) + halves('M-14 28H14V38L8 52H3V40H-3V52H-8L-14 38z', iron);
/**
 * Starts hidden above the pipe; poses bring it in through `alpha`, then let it rise and grow while
 * fading.
 */
const smoke = dot(62, 66, 11, '#D8D4CC') + dot(50, 52, 8, '#EDEAE4') + dot(70, 48, 7, '#D8D4CC');

/** The digging robot: a square cab on thin legs, and a shovel on a crane high above it. */
export const chandijiqiren = monster(
  {
    ...standing([100, 246], [92, 196], 40),
    ...leg('L', [72, 196], [62, 239]),
    ...leg('R', [112, 196], [122, 239]),
    boom: { at: [142, 122], on: 'body' },
    shovel: { at: [142, 56], on: 'boom' },
    claw: { at: [42, 160], on: 'body' },
    smoke: { at: [62, 76], on: 'body' },
  },
  [
    shadowUnder([96, 246], 62),
    part('smoke', 'smoke', smoke, { hidden: true }),
    part('pipe', 'body', halves('M55 76H69V100H55z', darkIron, 62) + halves('M52 72H72V81H52z', '#3B4350', 62)),
    part('claw', 'claw', claw, { at: [42, 160], tint: '#DADADA' }),
    part('legL', 'legL', shin, { at: [72, 198] }),
    part('legR', 'legR', shin, { at: [112, 198], tint: '#D6D6D6' }),
    part('footL', 'footL', foot, { at: [62, 239] }),
    part('footR', 'footR', foot, { at: [122, 239], tint: '#D6D6D6' }),
    part(
      'cab',
      'body',
      halves('M42 108Q42 92 58 92H126Q144 92 144 110L148 196Q148 206 138 206H50Q40 206 40 196z', green, 94) +
        halves('M62 104H130Q136 104 136 112V148H56V112Q56 104 62 104z', '#26323A', 999) +
        fill('M62 110h16l-16 22zM84 110h8l-26 34h-8z', '#3D4E59') +
        halves('M40 168H148V184H40z', gold, 94) +
        line('M56 194h24M56 200h24', '#2F6B38', 3.5) +
        dot(124, 196, 6, '#FFF6C9') +
        line('M84 156Q98 166 114 156', '#2F6B38', 6),
    ),
    eyes('body', [100, 126], box(-28, -9, 18, 16, '#FFD84A', 8) + box(12, -9, 18, 16, '#FFD84A', 8), 0.8, '#FFD84A'),
    part('shovel', 'shovel', shovel, { at: [142, 56], turn: 96 }),
    part('boom', 'boom', boom, { at: [142, 122], turn: 180 }),
  ],
  {
    weight: 1.15,
    reach: 88,
    breath: { boom: -3, shovel: 5, claw: -5 },
    ready: { boom: -26, shovel: 30, claw: 30, body: { turn: -8 } },
    strike: { boom: 70, shovel: 110, claw: -30, body: { turn: 6 }, smoke: { alpha: 1, y: -10 } },
    ready2: { boom: -40, shovel: 130, claw: 90, smoke: { alpha: 1 } },
    strike2: { boom: 60, shovel: 70, claw: 20, body: { turn: 12 }, smoke: { alpha: 0, y: -30, size: 1.4 } },
    hurt: { boom: -24, shovel: 20, claw: 40, smoke: { alpha: 1, y: -10 } },
    fallen: { body: { x: -8, y: 32, turn: -12 }, boom: 100, shovel: 60, claw: 30, footL: { x: -20 }, footR: { x: 26 } },
    dizzy: [
      { boom: 14, shovel: 20, claw: 14, smoke: { alpha: 1, y: -10 } },
      { boom: -12, shovel: 4, claw: -10, smoke: { alpha: 0, y: -34, size: 1.4 } },
    ],
    airborne: { footL: { x: 6, turn: 14 }, footR: { x: -6, turn: -10 } },
  },
);
