import { PageType } from '../core/tables/Enum';
import type { ItemRow } from '../core/tables/Item';
import type { Bag } from '../net/bag';

/** What one cell of the bag holds. Of each item there is at most one refined piece, which is a thing of its own. */
export interface BagEntry {
  id: number;
  nm: number;
  refined: boolean;
}
/** A piece that the hero wears, and whether it is the refined one. */
export type Piece = Omit<BagEntry, 'nm'>;

type Rows = Readonly<Record<number, Pick<ItemRow, 'pageType' | 'quality'>>>;

export const isWorn = ({ id, refined }: Piece, worn: readonly Piece[]) =>
  worn.some((piece) => piece.id === id && piece.refined === refined);

/**
 * What a page of the bag shows: all that the player owns and does not wear. Equipment stands from the best to the
 * plainest, refined pieces before others; `first` comes before all.
 */
export function entriesOf(page: number, bag: Bag, worn: readonly Piece[], rows: Rows, first?: number): BagEntry[] {
  const refined = Object.keys(bag.refined).map((id) => ({ id: Number(id), nm: 1, refined: true }));
  const plain = Object.entries(bag.items).map(([id, nm]) => ({ id: Number(id), nm, refined: false }));
  const entries = [...refined, ...plain]
    .map((entry) => ({ ...entry, nm: entry.nm - Number(isWorn(entry, worn)) }))
    .filter(({ id, nm }) => nm > 0 && rows[id]?.pageType === page);
  if (page !== PageType.Equipment) return entries;
  const rank = ({ id }: BagEntry) => (id === first ? Number.POSITIVE_INFINITY : (rows[id]?.quality ?? 0));
  return entries.sort((a, b) => (rank(a) === rank(b) ? 0 : rank(b) - rank(a)));
}

/**
 * The same entries, each where it stood before, so that nothing moves under the finger: what has come in takes the places
 * of what is gone, and then the end.
 */
export function inPlace(entries: readonly BagEntry[], before: readonly BagEntry[]) {
  const same = (one: Piece) => (other: Piece) => one.id === other.id && one.refined === other.refined;
  const fresh = entries.filter((entry) => !before.some(same(entry)));
  const kept = before.flatMap((old) => entries.find(same(old)) ?? fresh.shift() ?? []);
  return [...kept, ...fresh];
}

/** What could be melted down, from the plainest to the best; refined pieces come last. */
export const materialsIn = (bag: Bag, worn: readonly Piece[], rows: Rows): BagEntry[] => {
  const quality = ({ id }: BagEntry) => rows[id]?.quality ?? 0;
  return entriesOf(PageType.Equipment, bag, worn, rows).sort(
    (a, b) => Number(a.refined) - Number(b.refined) || quality(a) - quality(b),
  );
};
