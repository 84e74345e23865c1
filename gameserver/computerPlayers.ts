import { SkillType } from '../src/core/tables/Enum';
import { amountOf } from '../src/core/tables/ItemAmount';
import { ItemId } from '../src/core/tables/ItemId';
import { levelRow } from '../src/core/tables/Level';
import { grow } from '../src/hero/rules';
import type { HeroRecord, OtherUserHero } from '../src/net/records';
import { newHero } from './Player';

const names = [
  ...['小满', '阿福', '青禾', '石头', '豆包', '晚风', '麦子', '团子', '阿九', '松果', '南星', '米粒'],
  ...['木木', '云朵', '大山', '铃铛', '栗子', '半夏', '阿布', '小鹿', '老胡', '星野', '糯米', '长安'],
];
const FIRST_ID = 1001;
const LAST_OUTFIT = 15;

/** None of them heals: a duel has to end. */
const BLOWS = [SkillType.Double, SkillType.Poison, SkillType.Stun];

/** What the levels have brought. */
function grown(hero: HeroRecord, level: number) {
  const rows = Array.from({ length: level }, (_, i) => levelRow(i + 1));
  const skill = rows.reduce((sum, { gifts }) => sum + amountOf(gifts, ItemId.SkillPoint), 0) / BLOWS.length;
  const growth = rows.reduce((sum, row) => sum + row.growth, 0);
  return { ...grow(hero, growth), ss: BLOWS.map((id) => ({ id, va: Math.floor(skill) })).filter(({ va }) => va > 0) };
}

export type WholeHero = OtherUserHero & { ho: HeroRecord };

/** People who are always there: each a few levels above the one before. */
export const computerPlayers: readonly WholeHero[] = names.map((na, i) => {
  const uid = FIRST_ID + i;
  const level = 2 + 3 * i;
  const looks = { hid: 1 + (i % 2), h: 1 + (i % 6), e: 1 + (i % 7), m: 1 + ((3 * i) % 7) };
  const slots = { me: level, di: level, sh: level, ha: level, dr: level, so: level };
  const hero = newHero(looks, { na, cd: uid }, Math.min(LAST_OUTFIT, 1 + Math.floor(i / 2)));
  const ho = { ...hero, ...slots, ...grown(hero, level), lv: level };
  return { uid, suid: uid, na, ca: level, ps: [], hd: 1 + (i % 6), hul: '', ho };
});
