import type { ArenaState } from '../../src/net/operations/arena';
import { ASKED_FROM } from '../../src/tasks/rules';
import { TaskType } from '../../src/tasks/TaskType';
import type { Adventurer } from './Adventurer';

/** Fights for a better rank as often as the day allows: with the strongest whom he can expect to beat. */
export function climb(adventurer: Adventurer) {
  if (adventurer.level < ASKED_FROM[TaskType.Arena]!) return;
  const look = () => adventurer.ask<ArenaState>('arena_info', { way: 0 }) ?? {};
  const power = adventurer.powerOf();
  for (let { nm = 0, is = [] } = look(); nm > 0; { nm = 0, is = [] } = look()) {
    const beatable = is.filter(({ ho }) => (ho.ft ?? 0) < power).sort((a, b) => a.ra! - b.ra!);
    const opponent = beatable[0] ?? is.at(-1);
    const { wid } =
      (opponent && adventurer.ask<{ wid: number }>('arena_begin', { uid: opponent.uid, ra: opponent.ra })) ?? {};
    if (!wid) return;
    adventurer.ask('arena_finish', { wid, st: Number(beatable.length > 0) });
  }
}
