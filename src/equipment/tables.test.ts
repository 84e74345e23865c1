/*
 * Checks the tables of strengthening and of sets, partly against known values and partly against
 * rules that have to hold for every row.
 */
import { expect, test } from 'vitest';
import { Equs1, Equs5, Equs6, strengthening } from './Equs';
import { strengtheningCost } from './rules';
import { Suits } from './Suits';

test('a slot adds to the stats from its first level on, and most at its last', () => {
  expect([Equs1[0]?.strength?.[0], Equs5[0]?.healt?.[0], Equs1[0]?.upgradeitems[0]?.nm]).toEqual([4, 40, 300]);
  // Level 89 is grade 15, star 5, hence row 14 and entry 5.
  expect([Equs6[14]?.dodge?.[5], Equs5[14]?.healt?.[5]]).toEqual([811, 7989]);
});

test('every level costs more and gives more than the one before', () => {
  for (const grades of strengthening) {
    const costs = grades.flatMap(({ upgradeitems }) => upgradeitems.map(({ nm }) => nm));
    // The gains of a row are its first list of numbers; `upgradeitems` holds objects and is passed
    // over.
    const gains = grades.flatMap((row) => Object.values(row).find((list) => typeof list?.[0] === 'number') ?? []);
    // A list equals its sorted self without duplicates only if it rises strictly.
    for (const rising of [costs, gains]) expect(rising).toEqual([...new Set(rising)].sort((a, b) => a - b));
    // 15 grades of 6 stars make the levels 0 to 89.
    expect(gains).toHaveLength(90);
  }
});

test('sets have the bonuses of their line, quality and model', () => {
  expect(Object.keys(Suits)).toHaveLength(262);
  expect(Suits[249]).toMatchObject({
    name: '寒光野蛮套装',
    p2: [{ id: 2, nm: 222 }],
    p4: [{ id: 4, nm: 278 }],
    p6: [{ id: 1, nm: 444 }],
  });
  expect(Suits[359]).toMatchObject({ p2: [{ id: 3, nm: 324 }], p4: [{ id: 4, nm: 405 }], p6: [{ id: 3, nm: 648 }] });
  expect(Suits[110]).toMatchObject({
    p2: [{ id: 1, nm: 4 }],
    p4: null,
    parts: [11110, 11120, 11130, 11140, 11150, 11160],
  });
});

test('no set asks for more pieces than it has, and no piece belongs to two', () => {
  const sets = Object.values(Suits);
  // A bonus in `p4` takes four pieces, so a set of three parts could never reach it.
  const impossible = sets.filter((set) => ([2, 3, 4, 5, 6] as const).some((n) => set[`p${n}`] && n > set.parts.length));
  expect(impossible.map(({ id }) => id)).toEqual([]);
  const parts = sets.flatMap((set) => set.parts);
  expect(new Set(parts).size).toBe(parts.length);
});

test('a slot costs stones up to its last level', () => {
  // The price at 88 is for the step to 89, after which there is none.
  expect([0, 88, 89].map((level) => strengtheningCost(0, level))).toEqual([
    { id: 3703, nm: 300 },
    { id: 3703, nm: 2690 },
    undefined,
  ]);
});
