import type { RaidRecord } from '../../src/net/operations/raid';
import { ASKED_FROM } from '../../src/tasks/rules';
import { TaskType } from '../../src/tasks/TaskType';
import type { Adventurer } from './Adventurer';

/** Two of three stones hit, as with some practice. */
const HITS = [true, false, true];

/** Raids one castle, if attacks are left. */
export function raid(adventurer: Adventurer) {
  if (adventurer.level < ASKED_FROM[TaskType.Raid]!) return;
  const { wid, pp = [], fn = 0 } = adventurer.ask<RaidRecord>('castle_war_info', { tp: 0, way: 1 }) ?? {};
  const towers = [...pp];
  for (let shot = 0; shot < fn && towers.length; shot++) {
    adventurer.ask('castle_war_atk', { wid, cp: HITS[shot % HITS.length] ? towers.shift() : undefined });
  }
  if (towers.length) adventurer.ask('castle_war_atk', { wid, f: 1 });
}
