import { Code, refuse } from '../../gameserver/codes';
import { feature } from '../../gameserver/feature';
import { hand } from '../../gameserver/mails';
import { daily } from '../../gameserver/perPlayer';
import { ItemId } from '../core/tables/ItemId';
import { DAILY_TYPES, DungeonDaily } from './DungeonDaily';
import { DungeonTrial } from './DungeonTrial';
import { canClimb, meetsLimit, passedOf, stateOf, sweeps } from './rules';

/** How often each type of the daily dungeons was swept today. */
const swept = daily('sweeps', () => ({ counts: DAILY_TYPES.map(() => 0) }));

/** The daily dungeons and the tower of trials. */
export default feature({
  dungeon_daily_mod_up: (act) => ({ nm: swept(act).counts }),

  dungeon_daily_finish(act) {
    const { user, hero } = act.player;
    const sid = act.whole('sid');
    const stage = DungeonDaily.find(({ id, tp }) => id === sid && tp === act.whole('tp')) ?? refuse(Code.notInTable);
    const { tp } = stage;
    const passed = passedOf(user.dd, tp);
    const state = stateOf(stage, passed);
    if (!meetsLimit(stage, { level: user.ca, power: hero?.ft ?? 0 })) refuse(Code.levelTooLow);
    if (act.whole('way', 0, 1)) {
      if (state !== 'won') refuse(Code.failed);
      const { counts } = swept(act);
      const { left, price } = sweeps(tp, counts[tp - 1]!);
      if (!left) refuse(Code.failed);
      act.pay({ id: ItemId.Gem, nm: price });
      act.give(...stage.items);
      return { nm: ++counts[tp - 1]! };
    }
    // A client that reports the same win again has missed the answer, and gets no second reward.
    if (sid === passed) return { su: { dd: user.dd } };
    if (state !== 'next') refuse(Code.failed);
    user.dd = { ...user.dd, [tp]: sid };
    hand(act, ...stage.items);
    return {};
  },

  dungeon_trial_finish(act) {
    const { user } = act.player;
    const floor = act.whole('sid', 1, DungeonTrial.length);
    if (floor === user.dt) return { su: { dt: floor } };
    if (floor !== user.dt + 1) refuse(Code.failed);
    if (!canClimb(user.dt, user.ca)) refuse(Code.levelTooLow);
    user.dt = floor;
    hand(act, ...DungeonTrial[floor - 1]!.items);
    return {};
  },
});
