import type { ClaimState } from '../core/widgets/ClaimRow';
import { ActivitySystem } from '../events/ActivitySystem';
import { LEVEL_GIFT, SlotState } from '../events/rules';
import { playerLevel } from '../net/UserSystem';

/** The gifts for the player's levels, with their states. A new level counts before the server has told of it. */
export function levelGifts() {
  const { items = [], cond = [], con = [] } = ActivitySystem.share().getActData(LEVEL_GIFT) ?? {};
  const stateOf = (slot: number): ClaimState => {
    if (con[slot] === SlotState.Taken) return 'claimed';
    return con[slot] === SlotState.Open || playerLevel() >= cond[slot]! ? 'reached' : 'shut';
  };
  return items.map((gift, slot) => ({ slot, level: cond[slot]!, items: gift, state: stateOf(slot) }));
}

/** How many gifts can be claimed. */
export const countLevelGifts = () =>
  levelGifts().filter(({ state, level }) => state === 'reached' && playerLevel() >= level).length;
