/*
 * Builds two working scenes with place(): a hammer on an anvil and a building site. Fixed parts
 * follow the whole building, while moving parts follow a joint of their own name, which `joints`
 * must declare. The movements in `life` run in the idle clip and, for a shorter time, while the
 * building rises. The hammer and its sparks write their own keys and share a beat of 0.8 seconds,
 * so a change to one needs the same change in the other.
 */
import type { Key } from '../figure';
import { beat } from '../motion';
import { dot, fill, halves, line, put } from '../paint';
import { darkIron, darkWood, iron, steel, wood } from '../wear/colours';
import { fixed, moving, onIt, place } from './place';

/** A hammer that works by itself. */
export const chuizi = place({
  width: 70,
  joints: { hammer: onIt([276, 300]), sparks: onIt([178, 262]) },
  parts: [
    fixed(
      'anvil',
      halves('M116 262H234L216 286H196V312L214 340H136L156 312V290Q128 286 116 262z', darkIron, 176) +
        halves('M108 254H236V266H108z', iron, 176),
    ),
    moving(
      'hammer',
      [276, 296],
      put(
        halves('M-6 0V-112H6V0z', wood) + halves('M-24-140H24V-100H-24z', steel) + line('M-24-120H24', iron, 5),
        0,
        0,
        -76,
      ),
    ),
    {
      ...moving(
        'sparks',
        [178, 254],
        [-70, -40, -10, 20, 50, 80].map((turn) => put(fill('M-3-14L0-40 3-14z', '#FFB53A'), 0, 0, turn)).join('') +
          dot(0, -4, 9, '#FFF1B8'),
      ),
      hidden: true,
    },
  ],
  life: [
    (seconds) => {
      // Rounded because 2.4 / 0.8 comes out just below 3 in floating point; cutting off the
      // fraction would lose a blow.
      const blows = Math.round(seconds / 0.8);
      // Each blow starts at 0, bounces to 8 and lifts to 52, and the next blow's first key brings
      // the hammer down again. The last blow has no successor, so for 2.4 seconds the one at 1.6
      // adds a closing key at 2.4, and the loop ends where it began. The 0.01 allows for rounding.
      return Array.from({ length: blows }, (_, index) => index * 0.8).flatMap((at): Key[] => [
        [at, { hammer: 0 }, 'in'],
        [at + 0.1, { hammer: 8 }, 'out'],
        [at + 0.5, { hammer: 52 }, 'out'],
        ...((at + 0.8 >= seconds - 0.01 ? [[seconds, { hammer: 0 }, 'in']] : []) as Key[]),
      ]);
    },
    (seconds) =>
      Array.from({ length: Math.round(seconds / 0.8) }, (_, index) => index * 0.8).flatMap((at): Key[] => [
        [at, { sparks: { alpha: 1, size: 0.6 } }, 'step'],
        [at + 0.26, { sparks: { alpha: 0, size: 1.4 } }, 'out'],
        [at + 0.79, {}, 'step'],
      ]),
  ],
});

/**
 * (x, y) is the left end, halfway up the thickness of 10: plank(74, 258, 252) runs from x = 74 to
 * 326.
 */
const plank = (x: number, y: number, length: number, turn = 0) =>
  put(halves(`M0-5H${length}V5H0z`, wood, length / 2), x, y, turn);

/** A building site: scaffolding goes up, hammers work, and dust covers it in the end. */
export const shengji = place({
  width: 160,
  joints: {
    crane: onIt([286, 130]),
    load: { at: [170, 130], on: 'crane' },
    hammer: onIt([132, 262]),
  },
  parts: [
    fixed(
      'shell',
      halves('M96 338V216H168V180H236V216H304V338z', '#CFC6B8', 200) +
        line('M112 244h24M180 210h26M250 250h24M126 292h24M250 300h24', '#B5AB9B', 6) +
        fill('M176 338V296Q176 272 200 272T224 296V338z', '#8E857A'),
    ),
    fixed(
      'scaffold',
      [84, 150, 250, 316].map((x) => line(`M${x} 338V${x > 100 && x < 300 ? 130 : 170}`, darkWood, 7)).join('') +
        plank(74, 258, 252) +
        plank(74, 190, 252) +
        line('M84 258L150 190M250 258L316 190', '#8A5A2E', 5),
    ),
    moving(
      'load',
      [170, 130],
      line('M0 0V50', darkIron, 3) +
        halves('M-20 50H20V76H-20z', '#C9693F') +
        line('M-20 63H20M0 50V63M-10 63V76M10 63V76', '#A34F2B', 3),
    ),
    moving(
      'crane',
      [286, 130],
      line('M0 0H-126M0 0L-60-28-126 0M0 0H36', '#F2A93B', 7) + halves('M20-8H44V16H20z', darkIron, 32),
    ),
    fixed('mast', line('M286 130V338', '#D9822B', 10)),
    moving('hammer', [126, 246], put(halves('M-4 0V-44H4V0z', wood) + halves('M-14-56H14V-38H-14z', steel), 0, 0, 20)),
  ],
  life: [
    beat(0.4, {}, { hammer: 50 }),
    beat(2.4, { crane: 0 }, { crane: { wide: 0.8 } }),
    beat(1.2, { load: 4 }, { load: -4 }),
  ],
});
