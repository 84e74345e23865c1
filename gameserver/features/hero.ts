/*
 * Answers with heroes: the player's own, that of another by id, or a random handful for the home
 * scene. Real players are brought into the same shape as the computer's, so that both can stand in
 * one list and be looked up in one way.
 */
import type { OtherUserHero } from '../../src/net/records';
import type { Act } from '../Act';
import { Code, refuse } from '../codes';
import { computerPlayers } from '../computerPlayers';
import type { Player } from '../Player';
import type { Feature } from './index';

const VISITORS = 10;

const asOther = ({ id, user, hero, pets }: Player): OtherUserHero => {
  const { na, ca, ps, hd, hul } = user;
  // An id with no pet behind it drops out, because flatMap swallows the empty array.
  const beside = hero?.pids.flatMap((pet) => pets[pet] ?? []);
  return { uid: id, suid: id, na, ca, ps, hd, hul, ho: { ...hero, pets: beside } };
};

/** Another player, or one of the computer's. */
const other = ({ server }: Act, id: number) => {
  const player = server.players.get(id);
  // A real player who has no hero yet counts as not found here, and an id that the computer's
  // players do not have either is refused.
  return player?.hero ? asOther(player) : (computerPlayers.find(({ uid }) => uid === id) ?? refuse(Code.noSuchPlayer));
};

/** The player's hero, and those of others. */
export const hero: Feature = {
  hero_info(act) {
    if (act.has('i')) return other(act, act.whole('i')).ho;
    return act.player.hero ?? refuse(Code.noSuchPlayer);
  },
  /** Visitors of the home scene. */
  rand_hero_info(act) {
    const players = [...act.server.players.all()].filter(({ id, hero }) => hero && id !== act.player.id);
    const visitors = [...players.map(asOther), ...computerPlayers].map(({ ho }) => ho);
    // Strikes out one at a time until ten are left: 14 candidates take four rounds, while ten or
    // fewer all come.
    while (visitors.length > VISITORS) visitors.splice(act.between(0, visitors.length - 1), 1);
    return { r: visitors };
  },
  get_base_and_hero: (act) => other(act, act.whole('i')),
  /** The hero's combat power, as the client reckons it. */
  up_hero_fight(act) {
    if (act.player.hero) act.player.hero.ft = act.whole('ft');
  },
};
