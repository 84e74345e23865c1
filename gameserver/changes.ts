import { isDeepStrictEqual } from 'node:util';
import type { ItemAmount } from '../src/core/tables/ItemAmount';
import type { SyncBlocks } from '../src/net/records';
import type { Player } from './Player';

type Fields = Readonly<Record<string, unknown>>;

const changedKeys = (before: object | null, after: object) =>
  Object.keys(after).filter((key) => !isDeepStrictEqual((before as Fields | null)?.[key], (after as Fields)[key]));

const changedFields = (before: object | null, after: object | null) =>
  Object.fromEntries(changedKeys(before, after ?? {}).map((key) => [key, (after as Fields)[key]]));

export const amounts = (counts: Record<number, number>): ItemAmount[] =>
  Object.entries(counts).map(([id, nm]) => ({ id: Number(id), nm }));

const changedAmounts = (before: Record<number, number>, after: Record<number, number>) =>
  amounts(changedFields(before, after) as Record<number, number>);

/** A player's data as far as a client knows it. */
type Known = Pick<Player, 'items' | 'travelItems' | 'refined' | 'pets'> & {
  user: object;
  hero: object | null;
  idle: Partial<Player['idle']>;
};
const nothing: Known = { user: {}, hero: null, items: {}, travelItems: {}, refined: {}, pets: {}, idle: {} };

/** All that a player has, as sync blocks. */
export const everything = (player: Player) => changes(nothing, player);

/** The sync blocks that tell the client of everything that has changed for it. */
export function changes(before: Known, after: Player): SyncBlocks {
  const lostPieces = Object.keys(before.refined).filter((id) => !(id in after.refined));
  const pieces = changedAmounts(before.refined, after.refined).map(({ id, nm }) => ({ id, ep: nm }));
  // Clients calculate the combat power of their heroes themselves.
  const { ft, ...heroFields } = changedFields(before.hero, after.hero);
  const blocks: Required<SyncBlocks> = {
    su: changedFields(before.user, after.user),
    sh: heroFields,
    sg: changedAmounts(before.items, after.items),
    stgs: changedAmounts(before.travelItems, after.travelItems),
    spet: changedKeys(before.pets, after.pets).map((id) => after.pets[Number(id)]!),
    sss: pieces,
    ss: lostPieces.map(Number),
    ...after.idle,
  };
  const told = Object.entries(blocks).filter(([name, block]) => {
    // The client reads lost pieces only together with changed ones.
    if (name === 'sss' || name === 'ss') return pieces.length + lostPieces.length > 0;
    if (name === 'gt' || name === 'yn') return before.idle[name] !== after.idle[name];
    return Object.keys(block).length > 0;
  });
  return Object.fromEntries(told);
}
