import type { Act } from '../Act';
import { Code, refuse } from '../codes';
import { computerPlayers } from '../computerPlayers';
import { did } from '../deeds';
import { beginDuel, duelsOfOthers, finishDuel } from '../duelling';
import { feature } from '../feature';
import { part } from '../part';

const PITS = 3;

/** Why there is no duel now, each with a text of its own. */
const Busy = { caught: 53, fights: 54 } as const;

/** Who sits in which pit of a player's mine, and since when. */
export const captives = part<Record<number, { id: number; since: number }>>('captives', () => ({}));

/** Another player, or one of the computer's. */
function opponentOf(act: Act, id: number) {
  const exists = act.server.players.get(id)?.hero || computerPlayers.some(({ uid }) => uid === id);
  return exists && id !== act.player.id ? id : refuse(Code.noSuchPlayer);
}

/** Duels for the mine. */
export const duelling = feature({
  pvp_begin(act) {
    const opponent = opponentOf(act, act.whole('fid', 1));
    const others = duelsOfOthers(act);
    if (others.some((duel) => duel.pit && duel.opponent === opponent)) refuse(Busy.caught);
    if (others.some(({ by }) => by === opponent)) refuse(Busy.fights);
    return beginDuel(act, { opponent, pit: Math.max(1, act.whole('p', 0, PITS)) });
  },
  pvp_finish: (act) =>
    finishDuel(act, 'pit', ({ opponent, prize: pit, won }) => {
      if (won) {
        captives(act)[pit] = { id: opponent, since: act.now };
        did(act, 'capture');
      }
      return {};
    }),
});
