import { PITS } from '../../src/mine/rules';
import { Code, refuse } from '../codes';
import { did } from '../deeds';
import { beginDuel, duelsOfOthers, finishDuel } from '../duelling';
import { feature } from '../feature';
import { beginShift, freePit, guestsOf, mineOf, mineToday } from '../pits';
import { other } from './hero';

/** Why there is no duel now, each with a text of its own. */
const Busy = { caught: 53, fights: 54 } as const;

/** Duels for guests who dig in the mine. */
export const duelling = feature({
  /** Against one of those whom the player was shown. */
  pvp_begin(act) {
    const opponent = act.whole('fid', 1);
    const pit = freePit(act, act.whole('p') || PITS.find((one) => !mineOf(act).shifts[one]) || 0);
    if (!mineToday(act).opponents.includes(opponent)) refuse(Code.noSuchPlayer);
    const others = duelsOfOthers(act);
    const isCaught = guestsOf(act).includes(opponent) || others.some((duel) => duel.pit && duel.opponent === opponent);
    if (isCaught) refuse(Busy.caught);
    if (others.some(({ by }) => by === opponent)) refuse(Busy.fights);
    return beginDuel(act, { opponent, pit });
  },

  pvp_finish: (act) =>
    finishDuel(act, 'pit', ({ opponent: id, prize: pit, won }) => {
      if (!won) return {};
      const { ca: level, na: name, ho } = other(act, id);
      beginShift(act, pit, { id, name, level, power: ho.ft, isPet: false });
      did(act, 'capture');
      return {};
    }),
});
