import type { ItemAmount } from '../../src/core/ItemAmount';
import { Sundry } from '../../src/core/Sundry';
import { CastlesNew } from '../../src/stage/CastlesNew';
import { levelRow } from '../../src/stage/Level';
import { Stages } from '../../src/stage/Stages';
import { type Act, STAMINA } from '../Act';
import { Code, refuse } from '../codes';
import { part } from '../part';
import type { Feature } from './index';

/** The idle stage pays its rates once in this time. */
const PORTION = Sundry.stageGetParam.value[0] * 1000;
const QUICK_BATTLE = Sundry.stageGetParam.value[1] * 1000;
const [FREE_BATTLES, PAID_BATTLES, PRICE] = Sundry.stageGetFast.value;
/** The road fills no more than a day's bags. */
const LONGEST = 24 * 60 * 60 * 1000;

const TICKET = 2009;
const ORE = 2007;
const ONLINE = 0;
const QUICK = 2;

/** Up to when the player's income has been paid. */
const income = part('income', () => ({ paid: 0 }));
/** The levels of raised map castles. */
const raised = part<Record<number, number>>('castles', () => ({}));

/** What comes in within a time. Between two stages the last one goes on paying. */
function earn(act: Act, time: number): ItemAmount[] {
  const { user, idle } = act.player;
  const row = Stages[idle.gt ? user.lv : user.lv - 1] ?? Stages.at(-1)!;
  const portions = Math.floor(time / PORTION);
  const room = Math.max(0, levelRow(user.ca).maxVit - user.ht);
  const items = row.proItems.map(({ id, nm }) => ({
    id,
    nm: Math.min(nm * portions, id === STAMINA ? room : Infinity),
  }));
  const earned = items.filter(({ nm }) => nm > 0);
  act.give(...earned);
  return earned;
}

/** Every second is paid once: what is less than a portion stays for the next time. */
function collect(act: Act) {
  const own = income(act);
  own.paid ||= act.player.idle.gt || act.now;
  const time = Math.min(LONGEST, act.now - own.paid);
  const gs = earn(act, time);
  own.paid = act.now - (time % PORTION);
  return { gs, time };
}

function quickBattle(act: Act) {
  const { idle } = act.player;
  if (idle.yn >= FREE_BATTLES + PAID_BATTLES) refuse(Code.failed);
  if (idle.yn >= FREE_BATTLES) act.pay({ id: TICKET, nm: PRICE });
  idle.yn++;
  return earn(act, QUICK_BATTLE);
}

/** The stage map and its castles. */
export const stage: Feature = {
  /** The first stage begins by itself. */
  stage_info({ player, now }) {
    if (!player.user.lv && !player.idle.gt) player.idle.gt = now;
    return {};
  },

  /** A win counts when the stage has begun, its nodes are behind the hero, and the player's level allows it. */
  stage_finish(act) {
    const { user, idle } = act.player;
    const sid = act.whole('sid', 1, Stages.length);
    const row = Stages[sid - 1]!;
    if (sid !== user.lv + 1 || !idle.gt) refuse(Code.failed);
    if (act.now - idle.gt < (row.num - 1) * row.cdTime * 1000) refuse(Code.failed);
    if (user.ca < row.castle) refuse(Code.levelTooLow);
    const { gs } = collect(act);
    act.give(...row.items);
    user.lv = sid;
    idle.gt = 0;
    return { gs };
  },

  /** The client still counts the stage just won from the second stage on, and so may name it. */
  stage_begin(act) {
    const { user, idle } = act.player;
    const sid = act.whole('sid', 1, Stages.length);
    const isNext = sid === user.lv || sid === user.lv + 1;
    if (!isNext || idle.gt || user.lv >= Stages.length) refuse(Code.failed);
    if (user.ca < Stages[user.lv]!.castle) refuse(Code.levelTooLow);
    collect(act);
    idle.gt = act.now;
    return {};
  },

  stage_pro_get(act) {
    const kind = act.whole('tp', ONLINE, QUICK);
    if (kind === QUICK) return { gs: quickBattle(act) };
    const { gs, time } = collect(act);
    return { gs, pt: act.now, olt: Math.floor(time / 1000) };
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
    if (act.count(ORE) < cost) refuse(Code.notInTable);
    act.pay({ id: ORE, nm: cost });
    levels[id] = level + 1;
    return { id, lv: level + 1 };
  },
};
