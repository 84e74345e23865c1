import { SHORTEST } from '../../gameserver/duelling';
import { ItemId } from '../../src/core/tables/ItemId';
import type { ArenaOffer, ArenaState } from '../../src/net/operations/arena';
import { ASKED_FROM } from '../../src/tasks/rules';
import { TaskType } from '../../src/tasks/TaskType';
import type { Adventurer } from './Adventurer';

/** Fights all duels of the day for a better rank, each with the best opponent whom he expects to beat. */
export function climb(adventurer: Adventurer) {
  if (adventurer.level < ASKED_FROM[TaskType.Arena]!) return;
  const look = () => adventurer.ask<ArenaState>('arena_info', { way: 0 }) ?? {};
  for (let { nm = 0, is = [] } = look(); nm > 0; { nm = 0, is = [] } = look()) {
    const beatable = is.filter(({ ho }) => adventurer.beats(ho)).sort((a, b) => a.ra! - b.ra!);
    const opponent = beatable[0] ?? is.at(-1);
    const { wid } =
      (opponent && adventurer.ask<{ wid: number }>('arena_begin', { uid: opponent.uid, ra: opponent.ra })) ?? {};
    if (!wid) return;
    adventurer.now += SHORTEST;
    adventurer.ask('arena_finish', { wid, st: Number(beatable.length > 0) });
  }
}

/** The items that he wants, the most wanted first. */
const WANTED: readonly number[] = [ItemId.TalentPoint, 8104, 8103, 8102, 8101];

/** Spends his points on the items that are rare elsewhere. */
export function buyInArena(adventurer: Adventurer) {
  if (adventurer.level < ASKED_FROM[TaskType.Arena]!) return;
  const { go = [] } = adventurer.ask<{ go: ArenaOffer[] }>('arena_store_info', { f: 0 }) ?? {};
  for (const wanted of WANTED) {
    const offer = go.find(({ gid }) => gid === wanted);
    while (offer && adventurer.ask('arena_store_buy', { id: offer.id }));
  }
}
