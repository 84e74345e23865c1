import { beforeAll, expect, test } from 'vitest';
import { i18n } from '../core/texts/i18n';
import { CastlesNew } from './CastlesNew';
import { calculateChipRate, previewText } from './castleText';

beforeAll(() => {
  i18n.curLang = 'zh';
  i18n.languages = {
    zh: {
      ...{ TID_CASTLE_BUFF_1: '%s %d > %d', TID_CASTLE_BUFF_1_1: '%s %d', TID_CASTLE_BUFF_4: '%d > %d' },
      ...{ TID_CASTLE_BUFF_6: '%d > %d', TID_CASTLE_BUFF_8_8: '%s %d' },
      ...{ SUIT_PROPERIES_10: 'health', TID_ITEM_2003: 'points', TID_ADVENTURE_TASK_TYPE_6: 'fishing' },
    },
  };
});

test.each([
  ['a property', 1, false, 'health 66 > 188'],
  ['a property that is only promised', 1, true, 'health 66'],
  ['points', 14, false, 'points 5 > 10'],
  ['cards, as their chance', 12, false, '2 > 3'],
  ['a discount', 10, false, '0.025 > 0.05'],
  ['a kind of adventure', 8, true, 'fishing 0.025'],
])('a castle tells of %s', (_, id, single, text) => {
  const { type, buffs } = CastlesNew[id]!;
  expect(previewText({ type, current: buffs[0], next: buffs[1] }, single)).toBe(text);
});

test('heavier cards drop more often', () => {
  expect([110, 230, 340, 470, 590].map(calculateChipRate)).toEqual([2, 3, 4, 5, 6]);
});
