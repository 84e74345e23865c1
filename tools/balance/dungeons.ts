import { DAILY_TYPES } from '../../src/dungeon/DungeonDaily';
import { canClimb, floorAfter, meetsLimit, passedOf, stagesOf, stateOf, sweeps } from '../../src/dungeon/rules';
import type { Adventurer } from './Adventurer';

/** After so many lost fights he leaves the tower for the day. */
const PATIENCE = 2;

/** The dungeons of a day: all open stages, the free sweeps of the best one, and the tower as high as he can. */
export function visitDungeons(adventurer: Adventurer) {
  for (const tp of DAILY_TYPES) {
    const stages = stagesOf(tp);
    const passed = () => passedOf(adventurer.player.user.dd, tp);
    for (const stage of stages) {
      if (stateOf(stage, passed()) !== 'next' || !meetsLimit(stage, { level: adventurer.level, power: 0 })) continue;
      if (!adventurer.meet(stage.easy).won) break;
      adventurer.ask('dungeon_daily_finish', { sid: stage.id, tp, way: 0 });
    }
    if (passed() % 100 === 0) continue;
    for (let used = 0; used < sweeps(tp, 0).free; used++) {
      adventurer.ask('dungeon_daily_finish', { sid: passed(), tp, way: 1 });
    }
  }
  for (let lost = 0; lost < PATIENCE; ) {
    const floor = floorAfter(adventurer.player.user.dt);
    if (!floor || !canClimb(floor.id - 1, adventurer.level)) return;
    if (adventurer.meet(floor.easy).won) adventurer.ask('dungeon_trial_finish', { sid: floor.id });
    else lost++;
  }
}
