import { Skill } from '../../src/battle/Skill';
import { ItemId } from '../../src/core/tables/ItemId';
import { Talent } from '../../src/hero/Talent';
import { ATTRIBUTES, type HeroRecord, type Level } from '../../src/net/records';
import type { Act } from '../Act';
import { Code, refuse } from '../codes';
import { config } from '../config';
import type { Feature } from './index';

/** For taking back attribute points, skills or talents. */
const RESET = { id: ItemId.Gem, nm: 10 };

/** By the kind that the client names: where a hero keeps the free points and the levels, and what there is to learn. */
const LEARNT = {
  1: { points: 's', levels: 'ss', table: Skill.filter(({ attackType }) => attackType === 1) },
  2: { points: 't', levels: 'ts', table: Talent },
} as const;

const heroOf = (act: Act): HeroRecord => act.player.hero ?? refuse(Code.noSuchPlayer);
const learntOf = (act: Act) => LEARNT[act.whole('tp', 1, 2) as 1 | 2];
const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);

/** What heroes make of the points that they earn. */
export const growth: Feature = {
  hero_assign_prop(act) {
    const hero = heroOf(act);
    const given = sum(ATTRIBUTES.map((key) => hero[key]));
    if (act.whole('op', 0, 1)) {
      if (!given) refuse(Code.failed);
      act.pay(RESET);
      for (const key of ATTRIBUTES) hero[key] = 0;
      hero.p += given;
      return;
    }
    const wanted = act.within('pr');
    const points = ATTRIBUTES.map((key) => wanted.whole(key));
    const spent = sum(points);
    if (!spent || spent > hero.p || given + spent > config.props_max) refuse(Code.badArgument);
    hero.p -= spent;
    ATTRIBUTES.forEach((key, i) => {
      hero[key] += points[i]!;
    });
  },

  hero_assign_skill_talent(act) {
    const hero = heroOf(act);
    const { points, levels, table } = learntOf(act);
    const [id, raise] = [act.whole('id'), act.whole('va', 1)];
    const row = (table as readonly { id: number; maxlv: number }[]).find((each) => each.id === id);
    const level = (hero[levels].find((each) => each.id === id)?.va ?? 0) + raise;
    if (!row) return refuse(Code.notInTable);
    if (raise > hero[points] || level > row.maxlv) refuse(Code.badArgument);
    hero[points] -= raise;
    hero[levels] = [...hero[levels].filter((each) => each.id !== id), { id, va: level }];
  },

  /** The levels are told as zeros: the client keeps what it is not told. */
  hero_reset_skill_or_talent(act) {
    const hero = heroOf(act);
    const { points, levels } = learntOf(act);
    const bought = sum(hero[levels].map(({ va }) => va));
    if (!bought) refuse(Code.failed);
    act.pay(RESET);
    hero[points] += bought;
    hero[levels] = hero[levels].map(({ id }): Level => ({ id, va: 0 }));
  },

  /** Shows the hat or the hair. */
  hero_fashion(act) {
    heroOf(act).has = act.whole('hs', 0, 1) as 0 | 1;
  },
};
