import { ItemId } from '../../src/core/tables/ItemId';
import { CastleBuffType, CastlesNew, type MapCastle } from '../../src/stage/CastlesNew';
import { Stages } from '../../src/stage/Stages';
import type { Act } from '../Act';
import { Code, refuse } from '../codes';
import { collect, raised } from './income';
import type { Feature } from './index';

/** The items that stand for points follow this one. */
const BEFORE_POINTS = 2002;

/** Castles that give points do so once for each level. */
function grantPoints(act: Act, { type, buffs }: MapCastle, level: number) {
  if (type !== CastleBuffType.Points) return;
  const [before, now] = [buffs[level - 2], buffs[level - 1]];
  if (typeof now !== 'object') return;
  act.give({ id: BEFORE_POINTS + now.id, nm: now.nm - (typeof before === 'object' ? before.nm : 0) });
}

/** The stage map and its castles. */
export const stage: Feature = {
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
    if (act.now - idle.gt < (row.num - 1) * row.cdTime * 1000) refuse(Code.failed);
    if (user.ca < row.castle) refuse(Code.levelTooLow);
    const { gs } = collect(act);
    // A win is worth more than a tidy bag.
    act.give(...row.items.filter(({ id }) => act.hasRoomFor(id)));
    user.lv = sid;
    idle.gt = 0;
    const castle = CastlesNew[row.cid]!;
    if (castle.sid === sid) grantPoints(act, castle, 1);
    return { gs };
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
    // Who begins again has missed the answer, and goes on from where the hero is by now
    if (!idle.gt) {
      collect(act);
      idle.gt = act.now;
    }
    return { gt: idle.gt };
  },

  /** Every castle that the player has passed. */
  castle_new_info(act) {
    const levels = raised(act);
    const passed = Object.values(CastlesNew).filter(({ sid }) => sid <= act.player.user.lv);
    return { is: passed.map(({ id }) => ({ cid: id, lv: levels[id] ?? 1 })) };
  },

  castle_new_upgrade(act) {
    const id = act.whole('id', 1, Object.keys(CastlesNew).length);
    const castle = CastlesNew[id]!;
    const levels = raised(act);
    const level = levels[id] ?? 1;
    const cost = castle.upItem[level];
    if (castle.sid > act.player.user.lv || !cost) return refuse(Code.failed);
    // The client has its own word for too little ore.
    if (act.count(ItemId.Ore) < cost) refuse(Code.notInTable);
    act.pay({ id: ItemId.Ore, nm: cost });
    levels[id] = level + 1;
    grantPoints(act, castle, level + 1);
    return { id, lv: level + 1 };
  },
};
