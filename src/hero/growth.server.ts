/*
 * Answers the requests that spend a hero's points or take them back, and the one for the hat. The
 * handlers for points read checked numbers from the request, let the rules work out the changed
 * fields and merge these into the hero's record. A rule that gives nothing back means that the
 * request is refused.
 */
import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { config, known } from '../../gameserver/config';
import { did } from '../../gameserver/deeds';
import { feature } from '../../gameserver/feature';
import { ItemId } from '../core/tables/ItemId';
import type { AttributePoints } from '../net/operations/hero';
import { ATTRIBUTES, type HeroRecord } from '../net/records';
import { assignPoints, forget, type LearntKind, learn, resetPrice, takePointsBack } from './rules';

const heroOf = (act: Act): HeroRecord => act.player.hero ?? refuse(Code.noSuchPlayer);
/**
 * 1 stands for skills, 2 for talents.
 */
const kindOf = (act: Act<{ tp: number }>) => act.whole('tp', 1, 2) as LearntKind;

/** How the hero's points are spent. */
export default feature({
  hero_assign_prop(act) {
    const hero = heroOf(act);
    // 1 takes all points back, 0 spends some.
    if (act.whole('op', 0, 1)) {
      Object.assign(hero, takePointsBack(hero) ?? refuse(Code.failed));
      act.pay({ id: ItemId.Gem, nm: resetPrice('attributes', known) });
      return;
    }
    const wanted = act.within('pr');
    // Only the keys in `ATTRIBUTES` are read, so no other field of the request gets into the
    // record.
    const points = Object.fromEntries(ATTRIBUTES.map((key) => [key, wanted.whole(key)])) as Required<AttributePoints>;
    Object.assign(hero, assignPoints(hero, points, config.props_max) ?? refuse(Code.badArgument));
  },

  hero_assign_skill_talent(act) {
    const hero = heroOf(act);
    const [kind, levels] = [kindOf(act), act.whole('va', 1)];
    Object.assign(hero, learn(hero, kind, act.whole('id'), levels) ?? refuse(Code.badArgument));
    // Comes after the refusal above, so only levels really learnt count as a deed; talents count
    // for none.
    if (kind === 1) did(act, 'skill', levels);
  },

  hero_reset_skill_or_talent(act) {
    const hero = heroOf(act);
    const kind = kindOf(act);
    Object.assign(hero, forget(hero, kind) ?? refuse(Code.failed));
    act.pay({ id: ItemId.Gem, nm: resetPrice(kind, known) });
  },

  /** Whether the hero shows the hat or the hair. */
  hero_fashion(act) {
    heroOf(act).has = act.whole('hs', 0, 1) as 0 | 1;
  },
});
