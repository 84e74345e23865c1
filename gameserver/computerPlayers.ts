import { amountOf } from '../src/core/tables/ItemAmount';
import { ItemId } from '../src/core/tables/ItemId';
import { levelRow } from '../src/core/tables/Level';
import { ATTRIBUTES, type HeroRecord, type OtherUserHero } from '../src/net/records';
import { newHero } from './Player';

const names = [
  ...['小满', '阿福', '青禾', '石头', '豆包', '晚风', '麦子', '团子', '阿九', '松果', '南星', '米粒'],
  ...['木木', '云朵', '大山', '铃铛', '栗子', '半夏', '阿布', '小鹿', '老胡', '星野', '糯米', '长安'],
];
const FIRST_ID = 1001;
const LAST_OUTFIT = 15;

/** All that a level has brought, spent evenly. */
function grown(level: number) {
  const earned = (point: number) =>
    Array.from({ length: level }, (_, i) => amountOf(levelRow(i + 1).gifts, point)).reduce((sum, nm) => sum + nm, 0);
  const [attribute, skill] = [ItemId.AttributePoint, ItemId.SkillPoint].map((point) => Math.floor(earned(point) / 5));
  return {
    ...Object.fromEntries(ATTRIBUTES.map((key) => [key, attribute])),
    ss: skill ? [1, 2, 3, 4, 5].map((id) => ({ id, va: skill })) : [],
  };
}

export type WholeHero = OtherUserHero & { ho: HeroRecord };

/** People who are always there: each a few levels above the one before. */
export const computerPlayers: readonly WholeHero[] = names.map((na, i) => {
  const uid = FIRST_ID + i;
  const level = 2 + 3 * i;
  const looks = { hid: 1 + (i % 2), h: 1 + (i % 6), e: 1 + (i % 7), m: 1 + ((3 * i) % 7) };
  const slots = { me: level, di: level, sh: level, ha: level, dr: level, so: level };
  const ho = {
    ...newHero(looks, { na, cd: uid }, Math.min(LAST_OUTFIT, 1 + Math.floor(i / 2))),
    ...slots,
    ...grown(level),
    lv: level,
  };
  return { uid, suid: uid, na, ca: level, ps: [], hd: 1 + (i % 6), hul: '', ho };
});
