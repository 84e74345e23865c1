/*
 * Draws a dragon and gives the poses from which its fighting clips are made. Its joints form a
 * chain, with low on the body, middle on low, neck on middle and head on neck, so a turn of one
 * coil carries everything above it. The head therefore turns against the coils: in strike they add
 * up to 54 and the head takes back 44, which leaves it tilted by only 10. The splash starts
 * hidden, appears in ready2 and fades while it grows in strike2. The water shimmers between alpha
 * 1 and 0.86 through always.
 */
import { eyes, monster, part, shadowUnder, standing } from '../fighter';
import { beat } from '../motion';
import { dot, fill, halves, line, mirror, oval } from '../paint';
import { coral, gold } from '../wear/colours';

/**
 * Shared by tail, coils and head, which must match to look like one body. The jaw has a darker
 * blue of its own, which sets it off from the head when the mouth opens.
 */
const hide = '#2F9BD6';
const pale = '#BFEFF5';
/**
 * Joins the mane, the tip of the tail and the crest on the head by one colour.
 */
const fin = '#7A6BE0';
/**
 * Drawn around its own origin, so the place given to the part puts it on the body. The width is
 * half the upper edge, and the lower edge is 6 wider on each side: 22 gives 44 above and 56 below.
 * The widths 22, 28 and 36 make the body thicker towards the water. The pale belly and its lines
 * lie only on the right, the side he faces, and the lowest line starts at 15, so a width must be
 * clearly larger than that.
 */
const coil = (width: number) =>
  halves(`M${-width}-22Q0-40 ${width}-22L${width + 6} 20Q0 44 ${-width - 6} 20z`, hide, 6) +
  fill(`M4-34Q${width - 4}-34 ${width}-22L${width + 6} 20Q${width - 4} 36 10 36 22 4 4-34z`, pale) +
  line(`M10-18H${width - 4}M15-2H${width}M15 14H${width}`, '#8FD3E3', 3.5);
/**
 * Starts at its own origin, where it grows from the snout. Placed at [156, 86] it ends at [200,
 * 102], close to the line of its joint from [152, 84] to [192, 98], so it swings about its root.
 */
const whisker = line('M0 0Q30-6 44 16', coral, 4.5);

/** The azure dragon rises from the water in coils, all neck and mane. */
export const bilanyoulong = monster(
  {
    ...standing([100, 246], [88, 226], 6),
    low: { at: [84, 210], on: 'body' },
    middle: { at: [96, 176], on: 'low' },
    neck: { at: [88, 140], on: 'middle' },
    head: { at: [96, 100], on: 'neck' },
    jaw: { at: [112, 92], on: 'head' },
    whisker: { at: [152, 84], to: [192, 98], on: 'head', swings: 0.7 },
    mane: { at: [84, 76], to: [36, 110], on: 'head', swings: 0.5 },
    tail: { at: [48, 222], to: [10, 160], on: 'body', swings: 0.3 },
    splash: { at: [100, 236], on: 'go' },
  },
  [
    shadowUnder([92, 246], 74),
    part(
      'tail',
      'tail',
      halves('M66 240Q14 232 22 180L4 168 20 160 14 140 34 152 46 138 46 164 54 172 40 184Q40 208 70 212z', hide, 999) +
        fill('M4 168L20 160 14 140 34 152 46 138 46 164 30 174z', fin),
    ),
    part('mane', 'mane', halves('M96 40Q60 40 34 70L52 70 22 96 44 94 24 124 50 114 44 140Q84 126 96 100z', fin, 999)),
    part('neck', 'neck', coil(22), { at: [90, 124] }),
    part('middle', 'middle', coil(28), { at: [94, 160] }),
    part('low', 'low', coil(36), { at: [86, 198] }),
    part(
      'water',
      'go',
      halves(
        'M16 232Q30 216 44 230 58 214 74 229 90 213 106 229 122 214 138 230 154 218 170 232 186 250 92 252 0 250 16 232z',
        '#63C6EC',
        999,
      ) + line('M34 240q10 6 20 0M92 242q10 6 20 0M140 239q8 5 16 0', '#D9F6FF', 4),
    ),
    part(
      'splash',
      'splash',
      [-60, -30, 0, 30, 60].map((x) => halves(`M${96 + x} 232q-8-14 ${x / 8}-30 10 14 8 30z`, '#BFEFFB', 999)).join(''),
      { hidden: true },
    ),
    part(
      'head',
      'head',
      fill('M86 48Q70 26 44 24 62 34 66 46 48 40 38 46 62 54 76 66z', gold) +
        halves('M62 82Q60 44 100 44 128 44 138 62 172 62 174 84 172 104 138 104H96Q62 104 62 82z', hide, 108) +
        fill('M84 46l8-12 10 10 10-10 8 13z', fin) +
        dot(160, 74, 3.5, '#1E5F86'),
    ),
    part('whisker', 'whisker', whisker, { at: [156, 86] }),
    eyes(
      'head',
      [108, 72],
      mirror(oval(16, 0, 9, 11, '#FFFFFF') + oval(18, 1, 4.5, 7.5, '#173F5E')) +
        line('M-28-13l18 4M28-13l-18 4', '#1E5F86', 5),
      0.9,
    ),
    part(
      'jaw',
      'jaw',
      halves('M92 96H166Q162 116 132 117 98 117 92 96z', '#2583B8', 110) +
        fill('M124 96h9l-4 9zM142 96h9l-4 9z', '#FFFFFF'),
    ),
  ],
  {
    weight: 1.05,
    reach: 84,
    breath: { low: 3, middle: -5, neck: 4, head: { turn: -2 } },
    ready: { low: -12, middle: -14, neck: -10, head: 30, jaw: { turn: 4 } },
    strike: { low: 16, middle: 18, neck: 20, head: -44, jaw: { turn: 26 } },
    ready2: { low: 8, middle: -24, neck: -20, head: 34, splash: { alpha: 1 } },
    strike2: { low: 20, middle: 20, neck: 24, head: -52, jaw: { turn: 30 }, splash: { alpha: 0, y: -30, size: 1.2 } },
    hurt: { low: -8, middle: -12, neck: -14, head: -8, jaw: { turn: 20 } },
    fallen: { body: { y: 16 }, low: 34, middle: 34, neck: 26, head: -10, jaw: { turn: 14 }, splash: { alpha: 0.8 } },
    dizzy: [
      { low: 5, middle: 7, neck: 8, head: 8, jaw: { turn: 10 } },
      { low: -5, middle: -7, neck: -8, head: -8, jaw: { turn: 10 } },
    ],
    always: beat(1.1, { water: { alpha: 1 } }, { water: { alpha: 0.86 } }),
  },
);
