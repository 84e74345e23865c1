import { SHORTEST } from '../../gameserver/duelling';
import { MINE_LEVEL, PITS } from '../../src/mine/rules';
import type { OtherUserHero } from '../../src/net/records';
import type { Adventurer } from './Adventurer';

/** Fetches the ore, and fills the pits again, with the strongest opponents whom he expects to beat. */
export function dig(adventurer: Adventurer) {
  if (adventurer.level < MINE_LEVEL) return;
  for (const pos of PITS) {
    adventurer.ask('friend_slave_get_drop', { pos });
    const { is = [] } = adventurer.ask<{ is: OtherUserHero[] }>('pvp_search') ?? {};
    const guest = is.findLast(({ ho }) => adventurer.beats(ho));
    const { wid } = (guest && adventurer.ask<{ wid: number }>('pvp_begin', { fid: guest.suid, p: pos })) ?? {};
    if (!wid) continue;
    adventurer.now += SHORTEST;
    adventurer.ask('pvp_finish', { wid, st: 1 });
  }
}
