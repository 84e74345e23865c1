import { PageType } from '../core/tables/Enum';
import type { ItemRow } from '../core/tables/Item';
import type { Bag } from '../net/bag';

/** The content of one cell of the bag. The refined piece of an item, of which there is at most one, has its own cell. */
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

/** The things of a page that the player owns and does not wear: refined pieces first, then by id. */
function ownedOf(page: number, bag: Bag, worn: readonly Piece[], rows: Rows): BagEntry[] {
  const refined = Object.keys(bag.refined).map((id) => ({ id: Number(id), nm: 1, refined: true }));
  const plain = Object.entries(bag.items).map(([id, nm]) => ({ id: Number(id), nm, refined: false }));
  return [...refined, ...plain]
    .map((entry) => ({ ...entry, nm: entry.nm - Number(isWorn(entry, worn)) }))
    .filter(({ id, nm }) => nm > 0 && rows[id]?.pageType === page);
}

/** The entries of a page of the bag. Equipment is sorted from the best to the plainest; `first` comes before all. */
export function entriesOf(page: number, bag: Bag, worn: readonly Piece[], rows: Rows, first?: number): BagEntry[] {
  const entries = ownedOf(page, bag, worn, rows);
  if (page !== PageType.Equipment) return entries;
  const rank = ({ id }: BagEntry) => (id === first ? Number.POSITIVE_INFINITY : (rows[id]?.quality ?? 0));
  return entries.sort((a, b) => (rank(a) === rank(b) ? 0 : rank(b) - rank(a)));
}

/** The same entries in the order of before: a piece that was taken off takes the place of the one that was put on. */
export function inPlace(entries: readonly BagEntry[], before: readonly BagEntry[]): BagEntry[] {
  const findIn = (list: readonly BagEntry[], { id, refined }: Piece) =>
    list.find((other) => other.id === id && other.refined === refined);
  const fresh = entries.filter((entry) => !findIn(before, entry));
  const gone = before.filter((entry) => !findIn(entries, entry));
  if (fresh.length !== gone.length || fresh.length > 1 || fresh[0]?.refined !== gone[0]?.refined) return [...entries];
  return before.map((entry) => findIn(entries, entry) ?? fresh[0]!);
}

/** The pieces that can be melted down. */
export const materialsIn = (bag: Bag, worn: readonly Piece[], rows: Rows) =>
  ownedOf(PageType.Equipment, bag, worn, rows);
