import type { Numbered } from '../src/net/contract';
import type { PlayerCard } from '../src/net/records';
import type { WholeHero } from './computerPlayers';
import { computerPlayers } from './computerPlayers';
import type { GameServer } from './GameServer';
import type { Player } from './Player';

type Person = Numbered<PlayerCard>;

/** About how many stages a player has finished for each level. */
const STAGES_A_LEVEL = 2;

export const isComputer = (id: number) => computerPlayers.some(({ uid }) => uid === id);

export const cardOf = ({ id, hero, user: { na, hd, hul, lv, ca, vp: vip } }: Player): Person => ({
  ...{ fuid: id, na, hd, hul, lv, ca, vip, ft: hero?.ft ?? 0 },
});
export const cardOfComputer = ({ uid, na, hd, hul, ca, ho }: WholeHero): Person => ({
  ...{ fuid: uid!, na, hd, hul, lv: ca * STAGES_A_LEVEL, ca, vip: 0, ft: ho.ft },
});

/** Everybody whom one can meet: players who have made their heroes, and the computer's. */
export const everybody = ({ players }: GameServer): Person[] => [
  ...[...players.all()].filter(({ hero }) => hero).map(cardOf),
  ...computerPlayers.map(cardOfComputer),
];

/** Nothing when there is no such person. */
export function personBy({ players }: GameServer, id: number): Person | undefined {
  const player = players.get(id);
  if (player) return player.hero ? cardOf(player) : undefined;
  const computer = computerPlayers.find(({ uid }) => uid === id);
  return computer && cardOfComputer(computer);
}
