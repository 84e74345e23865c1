import type { ClaimState } from '../core/widgets/ClaimRow';
import { ActivitySystem } from '../events/ActivitySystem';
import { LEVEL_GIFT, SlotState } from '../events/rules';
import { playerLevel } from '../net/UserSystem';

/** The gifts for the player's levels, and how each stands. He may have risen since the server told of them. */
export function levelGifts() {
  const { items = [], cond = [], con = [] } = ActivitySystem.share().getActData(LEVEL_GIFT) ?? {};
  const stateOf = (slot: number): ClaimState => {
    if (con[slot] === SlotState.Taken) return 'claimed';
    return con[slot] === SlotState.Open || playerLevel() >= cond[slot]! ? 'reached' : 'shut';
  };
  return items.map((gift, slot) => ({ slot, level: cond[slot]!, items: gift, state: stateOf(slot) }));
}

/** Those whose level the player has. */
export const countLevelGifts = () =>
  levelGifts().filter(({ state, level }) => state === 'reached' && playerLevel() >= level).length;
