import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { did } from '../../gameserver/deeds';
import { beginDuel, duelsOfOthers, finishDuel } from '../../gameserver/duelling';
import { feature } from '../../gameserver/feature';
import { everybody } from '../../gameserver/people';
import { strengthOf } from '../../gameserver/strength';
import { fightersOf } from '../arena/ladder.server';
import { ItemId } from '../core/tables/ItemId';
import { accompanied, other } from '../hero/server';
import { beginShift, freePit, guestsOf, mineOf, mineToday, needMine } from './pits.server';
import { drawPrice, OPPONENTS, PITS } from './rules';

/** Why there is no duel now, each with a text of its own. */
const Busy = { caught: 53, fights: 54 } as const;

/** The opponents' strengths as shares of the player's: one is easy to beat, one about equal, one stronger. */
const STRENGTHS = [0.65, 0.9, 1.1];
/** How far an opponent's share may differ from these. */
const ABOUT = 0.08;

/** Draws opponents, the weakest first: neither those shown before nor guests who dig here already. */
function drawOpponents(act: Act) {
  const { server, player } = act;
  const today = mineToday(act);
  const away = new Set([player.id, ...guestsOf(act), ...today.opponents]);
  const own = strengthOf(accompanied(player.hero!, player), player.refined);
  const people = everybody(server).map(({ fuid }) => ({ id: fuid, share: strengthOf(other(act, fuid).ho) / own }));
  today.opponents = STRENGTHS.map((wanted) => {
    const near = people.filter(({ id, share }) => Math.abs(share - wanted) <= ABOUT && !away.has(id));
    const stranger = act.pick(fightersOf(wanted * own).filter((fighter) => !away.has(fighter)));
    const id = act.pick([...near.map((person) => person.id), stranger]);
    away.add(id);
    return id;
  });
}

/** Guests for the mine: whom the player can win, and the duels for them. */
export default feature({
  /** The opponents stay the same until the player asks for others, or has won one of them. */
  pvp_search(act) {
    const today = mineToday(act);
    const wantsOthers = act.whole('f', 0, 1) === 1;
    if (wantsOthers) {
      const price = drawPrice(today.draws);
      if (price) {
        needMine(act);
        act.pay({ id: ItemId.Gem, nm: price });
      }
      today.draws++;
    }
    const digging = guestsOf(act);
    const isWhole = today.opponents.filter((id) => !digging.includes(id)).length === OPPONENTS;
    if (wantsOthers || !isWhole) drawOpponents(act);
    return { is: today.opponents.map((id) => other(act, id)), yn: today.draws };
  },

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
