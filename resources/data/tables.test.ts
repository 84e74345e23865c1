import { readdirSync, readFileSync } from 'node:fs';
import { describe, expect, test } from 'vitest';
import { strengthening } from '../../src/equipment/Equs';
import { Fashion, FashionPiece } from '../../src/equipment/Fashion';
import { Suits } from '../../src/equipment/Suits';
import { Stages } from '../../src/stage/Stages';
import itemTexts from '../texts/items';
import { items } from './items';
import { itemPictures } from './pictures';
import { refining } from './refining';
import { skins } from './skins';

const rows = new Map(items.map((item) => [item.id, item]));

/** The ids in amounts like `{ id: 3703, nm: 50 }` in the code. Smaller numbers are no items. */
function named(folder: string): Record<string, number[]> {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' });
  return Object.fromEntries(
    files
      .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
      .map((file) => {
        const code = readFileSync(`${folder}/${file}`, 'utf8');
        return [
          `${folder}/${file}`,
          [...code.matchAll(/\b(?:id|gid): (\d{4,5}), nm:/g)].map((found) => Number(found[1])),
        ];
      }),
  );
}

test('every item that is named anywhere has its row', () => {
  const naming: Record<string, readonly number[]> = {
    ...named('src'),
    ...named('gameserver'),
    Stages: Stages.flatMap((stage) => stage.items.map(({ id }) => id)).filter((id) => id > 100),
    Equs: strengthening.flatMap((slot) => slot.flatMap((grade) => grade.upgradeitems.map(({ id }) => id))),
    Suits: Object.values(Suits).flatMap(({ parts }) => parts),
    Fashion: [...Fashion, ...FashionPiece].map(({ id }) => id),
  };
  const missing = Object.entries(naming).flatMap(([where, ids]) =>
    [...new Set(ids)].filter((id) => !rows.has(id)).map((id) => `${id} (${where})`),
  );
  expect(missing).toEqual([]);
});

test('every item has one row, a name and a picture', () => {
  expect(rows.size).toBe(items.length);
  const pictures = new Set(itemPictures.map(({ name }) => name));
  expect(pictures.size).toBe(itemPictures.length);
  expect(items.filter(({ id, icon }) => !itemTexts[`TID_ITEM_${id}`] || !pictures.has(icon))).toEqual([]);
});

test('everything that can be worn dresses a figure and can be refined', () => {
  const worn = items.filter(({ equip }) => equip).map(({ id }) => id);
  expect(skins.map(({ id }) => id)).toEqual(worn);
  expect(refining.map(({ itemId }) => itemId)).toEqual(worn);
});

describe('refining', () => {
  const row = (id: number) => refining.find(({ itemId }) => itemId === id);

  test.each([
    [5001, { prop1: [{ id: 1, nm: 29 }], upExp: [13, 15, 18, 20, 23, 25, 28, 30, 33, 35], expMax: 240, suitId: 0 }],
    [5301, { prop1: [{ id: 5, nm: 29 }], prop2: null, limit: [{ id: 5, nm: 8 }] }],
    [5005, { suitId: 2 }],
    [5306, { suitId: 3 }],
    [11110, { prop1: [{ id: 1, nm: 33 }], limit: [{ id: 1, nm: 4 }], exp: 500, suitId: 110 }],
    [11119, { prop1: [{ id: 1, nm: 778 }], exp: 5400 }],
    [11166, { prop1: [{ id: 5, nm: 162 }], expMax: 1306500 }],
    [21310, { suitId: 0 }],
  ])('of %d', (id, expected) => {
    expect(row(id)).toMatchObject(expected);
  });

  test('needs as much experience in all as its levels do one by one', () => {
    const wrong = refining.filter(({ upExp, expMax }) => upExp.reduce((sum, exp) => sum + exp) !== expMax);
    expect(wrong.map(({ itemId }) => itemId)).toEqual([]);
  });
});
