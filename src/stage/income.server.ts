import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { feature, newDay } from '../../gameserver/feature';
import { perPlayer } from '../../gameserver/perPlayer';
import { itemRow } from '../../gameserver/tables';
import { ActColId } from '../core/tables/Enum';
import { amountOf, type ItemAmount, merged } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { levelRow } from '../core/tables/Level';
import { Sundry } from '../core/tables/Sundry';
import { HOUR, MINUTE } from '../core/time';
import { pieceId, pieceOf } from '../equipment/ids';
import { isOn } from '../events/activities.server';
import { CastleBuffType } from './CastlesNew';
import { BLUE, LAST_GRADE } from './finds';
import { treatsBetween } from './roadside.server';
import { castleBonus, castlesUpTo, payingStage, QUICK_BATTLE, quickBattles } from './rules';
import type { StageRow } from './Stages';

/** The idle stage pays its rates once in this time. */
const PORTION = Sundry.stageGetParam.value[0] * 1000;
/** An absent player has one chance to find something in this time; a present one has a chance with every portion. */
const UNSEEN = 10 * MINUTE;

const LUCK = 0.25;

const ONLINE = 0;
const QUICK = 2;

/** The time up to which the player's income was paid. */
const income = perPlayer('income', () => ({ paid: 0 }));

/** The levels of raised map castles. */
export const raised = perPlayer<Record<number, number>>('castles', () => ({}));

/** The map castles that the player has passed. */
export const castlesOf = (act: Pick<Act, 'player'>) => castlesUpTo(act.player.user.lv, raised.of(act.player));

/** How much of an item the hero's stage earns in a time, without any bonus. */
export function incomeOf({ player: { user, idle } }: Pick<Act, 'player'>, item: number, time: number) {
  const row = payingStage({ lv: user.lv, gt: idle.gt });
  return Math.floor(time / PORTION) * amountOf(row?.proItems ?? [], item);
}

/** Gives all that the road earns in a time. */
function earn(act: Act, time: number, seen: boolean): ItemAmount[] {
  const { user, idle } = act.player;
  const row = payingStage({ lv: user.lv, gt: idle.gt });
  if (!row) return [];
  const castles = castlesOf(act);
  const portions = Math.floor(time / PORTION);
  const bonus: Record<number, number> = {
    [ItemId.Experience]: castleBonus(castles, CastleBuffType.Server1),
    [ItemId.Gold]: castleBonus(castles, CastleBuffType.Server2),
  };
  const [stamina, ...rates] = row.proItems;
  const earned = rates.map(({ id, nm }) => ({ id, nm: Math.floor(nm * portions * (1 + (bonus[id] ?? 0))) }));
  const tries = seen ? portions : Math.floor(time / UNSEEN);
  const found = findAll(act, row, tries, seen ? row.rate : row.rateOffline);
  const besides = [...badges(act, time), ...treatsBetween(act, act.now - time, act.now - (time % PORTION))];
  const given = act.giveWhatFits(...merged([earned, besides, found]).filter(({ nm }) => nm > 0));
  // After the experience, since a new level has room for more.
  return [...refill(act, stamina.nm * portions), ...given];
}

/** Gives as much stamina as the player still has room for. */
function refill(act: Act, most: number): ItemAmount[] {
  const { ca, ht } = act.player.user;
  const nm = Math.min(most, levelRow(ca).maxVit - ht);
  return nm > 0 ? act.giveWhatFits({ id: ItemId.Stamina, nm }) : [];
}

/** One badge for each full hour in the time that is paid, while the exchange for badges runs. */
function badges(act: Act, time: number): ItemAmount[] {
  if (!isOn(ActColId.NewServiceExchang, act)) return [];
  const nm = Math.floor((act.now - (time % PORTION)) / HOUR) - Math.floor((act.now - time) / HOUR);
  return Sundry.stageGetIdActivity109.value.map((id) => ({ id, nm }));
}

/** What the hero finds on the road, the best first. */
function findAll(act: Act, row: StageRow, tries: number, chance: number): ItemAmount[] {
  const found = new Map<number, number>();
  for (let i = 0; i < tries; i++) {
    if (act.random() >= chance) continue;
    const { id: first, nm } = act.pickWeighed(row.ranItems);
    const id = polish(act, first);
    found.set(id, (found.get(id) ?? 0) + nm);
  }
  const quality = ({ id }: ItemAmount) => itemRow(id)?.quality ?? 0;
  return [...found].map(([id, nm]) => ({ id, nm })).sort((one, other) => quality(other) - quality(one));
}

/** Raises the colour and the grade of found equipment by chance. */
function polish(act: Act, id: number) {
  const piece = pieceOf(id);
  if (!piece) return id;
  while (piece.colour < BLUE && act.random() < LUCK) piece.colour++;
  if (piece.grade < LAST_GRADE && act.random() < LUCK) piece.grade++;
  return pieceId(piece);
}

/**
 * Pays the income since the last time. The rest below a whole portion is paid next time. A present player asks often,
 * so a long time counts as an absence in any case.
 */
export function collect(act: Act, seen = true) {
  const own = income(act);
  own.paid ||= act.player.idle.gt || act.now;
  const away = act.now - own.paid;
  const gs = earn(act, away, seen && away < UNSEEN);
  own.paid = act.now - (away % PORTION);
  return { gs, away };
}

function quickBattle(act: Act) {
  const { idle } = act.player;
  const { left, price } = quickBattles(idle.yn);
  if (!left) refuse(Code.failed);
  if (price) act.pay({ id: ItemId.QuickBattleTicket, nm: price });
  idle.yn++;
  return { gs: earn(act, QUICK_BATTLE, false), away: QUICK_BATTLE };
}

/** The income of the road: of a present player, of an absence, and of a quick battle. */
export default feature({
  [newDay]({ player }) {
    player.idle.yn = 0;
  },
  stage_pro_get(act) {
    const kind = act.whole('tp', ONLINE, QUICK);
    const { gs, away } = kind === QUICK ? quickBattle(act) : collect(act, kind === ONLINE);
    return { gs, pt: act.now, olt: Math.floor(away / 1000) };
  },
});
