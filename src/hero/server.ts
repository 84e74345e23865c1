import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { computerPlayers, type WholeHero } from '../../gameserver/computerPlayers';
import { feature } from '../../gameserver/feature';
import { companionsOf, type Player } from '../../gameserver/Player';
import { fighterBy } from '../arena/ladder.server';
import { areFriends } from '../friends/friendships.server';
import type { HeroRecord } from '../net/records';

const VISITORS = 10;

/** The hero as others meet it, with the pets that go along. */
export const accompanied = (hero: HeroRecord, player: Pick<Player, 'pets'>): HeroRecord => ({
  ...hero,
  pets: companionsOf(hero, player),
});

/** Null before the player has made a hero. */
const asOther = (player: Player): WholeHero | null => {
  const { id, user, hero } = player;
  const { na, ca, ps, hd, hul } = user;
  return hero && { uid: id, suid: id, na, ca, ps, hd, hul, ho: accompanied(hero, player) };
};

/** Another player, or one of the computer's, also of those who fight in the arena. */
export const other = ({ server }: Act, id: number) => {
  const player = server.players.get(id);
  const found = player ? asOther(player) : (computerPlayers.find(({ uid }) => uid === id) ?? fighterBy(id));
  return found ?? refuse(Code.noSuchPlayer);
};

/** The player's hero, and those of others. */
export default feature({
  hero_info(act) {
    if (act.has('i')) return other(act, act.whole('i')).ho;
    return act.player.hero ?? refuse(Code.noSuchPlayer);
  },
  /** Visitors of the home scene: friends before strangers. */
  rand_hero_info(act) {
    const players = [...act.server.players.all()].filter(({ id }) => id !== act.player.id);
    const visitors = [...players.flatMap((player) => asOther(player) ?? []), ...computerPlayers];
    const isFriend = ({ uid }: WholeHero) => areFriends(act, uid!);
    while (visitors.length > VISITORS) {
      const strangers = visitors.filter((visitor) => !isFriend(visitor));
      visitors.splice(visitors.indexOf(act.pick(strangers.length ? strangers : visitors)), 1);
    }
    return { r: visitors.map(({ ho }) => ho) };
  },
  get_base_and_hero: (act) => other(act, act.whole('i')),
  /** The client tells the combat power that it has calculated. The server uses its own: see `gameserver/power.ts`. */
  up_hero_fight: () => undefined,
});
