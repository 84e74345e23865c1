import { ItemId } from '../../src/core/tables/ItemId';
import { chapterOf } from '../../src/stage/Chapters';
import { bossAt, castleBy, isStrongEnough, oreFor, pointsOf } from '../../src/stage/rules';
import { Stages } from '../../src/stage/Stages';
import { announce } from '../announce';
import { Code, refuse } from '../codes';
import { did } from '../deeds';
import { feature } from '../feature';
import { hand } from '../mails';
import { castlesOf, collect, raised } from './income';

/** The stage map and its castles. */
export const stage = feature({
  /** Tells a client that has just begun how long the hero has been idling. The first stage begins by itself. */
  stage_info({ player, now }) {
    if (!player.user.lv && !player.idle.gt) player.idle.gt = now;
    return { ...player.idle };
  },

  /** A win counts when the stage has begun, its nodes are behind the hero, and the player's level allows it. */
  stage_finish(act) {
    const { user, idle } = act.player;
    const sid = act.whole('sid', 1, Stages.length);
    const row = Stages[sid - 1]!;
    // Who tells of the same win again has missed the answer, and is not paid again.
    if (sid === user.lv && !idle.gt) return { su: user };
    if (sid !== user.lv + 1 || !idle.gt) refuse(Code.failed);
    if (act.now < bossAt(row, idle.gt)) refuse(Code.failed);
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
   * The client still counts the stage just won from the second stage on, and so may name it. Every player may walk on: it
   * is the boss that asks for a level.
   */
  stage_begin(act) {
    const { user, idle } = act.player;
    const sid = act.whole('sid', 1, Stages.length);
    const isNext = sid === user.lv || sid === user.lv + 1;
    if (!isNext || user.lv >= Stages.length) refuse(Code.failed);
    // Who begins again has missed the answer, and goes on from where the hero is by now.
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
    // The client has its own word for too little ore.
    if (act.count(ItemId.Ore) < ore) refuse(Code.notInTable);
    act.pay({ id: ItemId.Ore, nm: ore });
    did(act, 'castleOre', ore);
    const lv = castle.lv + 1;
    raised(act)[id] = lv;
    act.give(...pointsOf({ cid: id, lv }));
    return { id, lv };
  },
});
