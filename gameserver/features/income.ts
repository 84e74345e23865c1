import type { ItemAmount } from '../../src/core/tables/ItemAmount';
import { ItemId } from '../../src/core/tables/ItemId';
import { levelRow } from '../../src/core/tables/Level';
import { Sundry } from '../../src/core/tables/Sundry';
import { CastleBuffType, CastlesNew } from '../../src/stage/CastlesNew';
import type { Find } from '../../src/stage/finds';
import { type StageRow, Stages } from '../../src/stage/Stages';
import type { Act } from '../Act';
import { Code, refuse } from '../codes';
import { part } from '../part';
import type { Feature } from './index';

/** The idle stage pays its rates once in this time. */
const PORTION = Sundry.stageGetParam.value[0] * 1000;
const QUICK_BATTLE = Sundry.stageGetParam.value[1] * 1000;
const [FREE_BATTLES, PAID_BATTLES, PRICE] = Sundry.stageGetFast.value;
/** The road fills no more than a day's bags. */
const LONGEST = 24 * 60 * 60 * 1000;
/** Who is away finds something at most once in this time; who looks on may do so with every portion. */
const UNSEEN = 10 * 60 * 1000;

const FOUND_EQUIPMENT = 20000;
const BLUE = 3;
const LAST_GRADE = 9;
const LUCK = 0.25;

const ONLINE = 0;
const QUICK = 2;

/** Up to when the player's income has been paid. */
const income = part('income', () => ({ paid: 0 }));

/** The levels of raised map castles. */
export const raised = part<Record<number, number>>('castles', () => ({}));

/** What the player's map castles add to an income, as a share of it. */
function castleBonus(act: Act, type: CastleBuffType) {
  const levels = raised(act);
  return Object.values(CastlesNew)
    .filter((castle) => castle.type === type && castle.sid <= act.player.user.lv)
    .reduce((sum, { id, buffs }) => sum + Number(buffs[(levels[id] ?? 1) - 1]), 0);
}

/** What comes in at the idle stage within a time. Between two stages the last one goes on paying. */
function earn(act: Act, time: number, seen: boolean): ItemAmount[] {
  const { user, idle } = act.player;
  const row = Stages[idle.gt ? user.lv : user.lv - 1] ?? Stages.at(-1)!;
  const portions = Math.floor(time / PORTION);
  const most: Record<number, number> = { [ItemId.Stamina]: Math.max(0, levelRow(user.ca).maxVit - user.ht) };
  const bonus: Record<number, number> = {
    [ItemId.Experience]: castleBonus(act, CastleBuffType.Server1),
    [ItemId.Gold]: castleBonus(act, CastleBuffType.Server2),
  };
  const rates = row.proItems.map(({ id, nm }) => ({
    id,
    nm: Math.min(most[id] ?? Infinity, Math.floor(nm * portions * (1 + (bonus[id] ?? 0)))),
  }));
  const tries = seen ? portions : Math.floor(time / UNSEEN);
  const earned = [...rates.filter(({ nm }) => nm > 0), ...findAll(act, row, tries, seen ? row.rate : row.rateOffline)];
  act.give(...earned);
  return earned;
}

/** What lies along the road. A full bag takes no more kinds of things. */
function findAll(act: Act, row: StageRow, tries: number, chance: number): ItemAmount[] {
  const found = new Map<number, number>();
  for (let i = 0; i < tries; i++) {
    if (act.random() >= chance) continue;
    const { id: first, nm } = pick(act, row.ranItems);
    const id = polish(act, first);
    if (act.hasRoomFor(id)) found.set(id, (found.get(id) ?? 0) + nm);
  }
  return [...found].map(([id, nm]) => ({ id, nm }));
}

/** One of them, by weight. */
function pick(act: Act, finds: readonly Find[]) {
  let left = act.random() * finds.reduce((sum, { ht }) => sum + ht, 0);
  for (const find of finds) {
    left -= find.ht;
    if (left < 0) return find;
  }
  return finds[0]!;
}

/** Equipment can be better than it looked at first: in its colour, which stands for the hundreds, and by a grade. */
function polish(act: Act, id: number) {
  if (id < FOUND_EQUIPMENT) return id;
  let better = id;
  while (Math.floor(better / 100) % 10 < BLUE && act.random() < LUCK) better += 100;
  if (better % 10 < LAST_GRADE && act.random() < LUCK) better++;
  return better;
}

/**
 * Every second is paid once: what is less than a portion stays for the next time. Who looks on asks often, so a long time
 * counts as an absence.
 */
export function collect(act: Act, seen = true) {
  const own = income(act);
  own.paid ||= act.player.idle.gt || act.now;
  const time = Math.min(LONGEST, act.now - own.paid);
  const gs = earn(act, time, seen && time < UNSEEN);
  own.paid = act.now - (time % PORTION);
  return { gs, time };
}

function quickBattle(act: Act) {
  const { idle } = act.player;
  if (idle.yn >= FREE_BATTLES + PAID_BATTLES) refuse(Code.failed);
  if (idle.yn >= FREE_BATTLES) act.pay({ id: ItemId.QuickBattleTicket, nm: PRICE });
  idle.yn++;
  return earn(act, QUICK_BATTLE, false);
}

/** What the idle stage brings in: while the player looks on, while the player is away, and in a quick battle. */
export const idleIncome: Feature = {
  stage_pro_get(act) {
    const kind = act.whole('tp', ONLINE, QUICK);
    if (kind === QUICK) return { gs: quickBattle(act) };
    const { gs, time } = collect(act, kind === ONLINE);
    return { gs, pt: act.now, olt: Math.floor(time / 1000) };
  },
};
