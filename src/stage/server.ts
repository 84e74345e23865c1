import { Code, refuse } from '../../gameserver/codes';
import { did } from '../../gameserver/deeds';
import { feature } from '../../gameserver/feature';
import { hand } from '../../gameserver/mails';
import { announce } from '../chat/announce.server';
import { ItemId } from '../core/tables/ItemId';
import { chapterOf } from './Chapters';
import { castlesOf, collect, raised } from './income.server';
import { bossAt, castleBy, isStrongEnough, oreFor, pointsOf } from './rules';
import { Stages } from './Stages';

/** The stage map and its castles. */
export default feature({
  /** Tells how long the hero has been on the stage. The first stage begins by itself. */
  stage_info({ player: { user, idle }, now }) {
    if (!user.lv && !idle.gt) idle.gt = now;
    return idle;
  },

  /** A win counts when the stage has begun, its nodes are behind the hero, and the player's level allows it. */
  stage_finish(act) {
    const { user, idle } = act.player;
    const sid = act.whole('sid', 1, Stages.length);
    const row = Stages[sid - 1]!;
    // A client that reports the same win again has missed the answer, and gets no second reward.
    if (sid === user.lv && !idle.gt) return { su: user };
    if (sid !== user.lv + 1 || !idle.gt) refuse(Code.failed);
    if (idle.gt <= act.now && act.now < bossAt(row, idle.gt)) refuse(Code.failed);
    if (!isStrongEnough(row, user.ca)) refuse(Code.levelTooLow);
    hand(act, ...row.items);
    user.lv = sid;
    idle.gt = 0;
    did(act, 'boss');
    if (castleBy(row.cid)?.sid === sid) act.give(...pointsOf({ cid: row.cid, lv: 1 }));
    if (sid === Stages.length || chapterOf(sid + 1) > chapterOf(sid)) announce(act, 'land', chapterOf(sid));
    return {};
  },

  /**
   * `sid` may also name the stage just won: the client does so from the second stage on. No level is needed here, only
   * for the boss.
   */
  stage_begin(act) {
    const { user, idle } = act.player;
    const sid = act.whole('sid', 1, Stages.length);
    const isNext = sid === user.lv || sid === user.lv + 1;
    if (!isNext || user.lv >= Stages.length) refuse(Code.failed);
    // A client that begins again has missed the answer: the hero walks on from where he is.
    if (!idle.gt) {
      collect(act);
      idle.gt = act.now;
    }
    return { gt: idle.gt };
  },

  /** Every castle that the player has passed. */
  castle_new_info: (act) => ({ is: castlesOf(act) }),

  castle_new_upgrade(act) {
    const id = act.whole('id', 1);
    const castle = castlesOf(act).find(({ cid }) => cid === id);
    const ore = castle && oreFor(castle);
    if (!ore) return refuse(Code.failed);
    // The code for which the client tells that there is too little ore.
    if (act.count(ItemId.Ore) < ore) refuse(Code.notInTable);
    act.pay({ id: ItemId.Ore, nm: ore });
    did(act, 'castleOre', ore);
    const lv = castle.lv + 1;
    raised(act)[id] = lv;
    act.give(...pointsOf({ cid: id, lv }));
    return { id, lv };
  },
});
