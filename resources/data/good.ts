/** Where an item comes from; the texts `TID_GET_WAY_n` name the places. */
export const Way = {
  Adventure: 1,
  Forge: 2,
  ArenaShop: 3,
  Mine: 4,
  PetCall: 5,
  Recharge: 6,
  FruitMachine: 7,
  Tasks: 8,
  Shop: 9,
  Stages: 10,
  BlueprintShop: 11,
  Dungeons: 12,
  SignIn: 13,
  Friends: 14,
  Events: 15,
  Arena: 16,
} as const;

/** An item that is not worn. */
export interface Good {
  id: number;
  name: string;
  description: string;
  /** 1 white, 2 green, 3 blue, 4 purple, 5 orange. */
  quality: number;
  /** The group: see `Group`. */
  group: number;
  /** The page of the bag: 2 travel, 3 props, 4 others; 0 for items that are not kept there. */
  page: number;
  /** Ways to the item that do not follow from the game's tables. */
  ways: readonly number[];
  /** What its picture shows. */
  shows: string;
  /** The item whose picture it borrows; its own by default. */
  looksLike?: number;
  /** The outfit of which this is one of nine scraps. */
  scrapOf?: number;
  /** For pet food, the experience that one piece gives. */
  value?: number;
}

/** Screens pick items by these groups: 7 to 9 go on adventures, 12 is never marked as new, eggs hatch, food feeds. */
export const Group = {
  Equipment: 1,
  Battle: 2,
  Points: 3,
  Tickets: 4,
  Outfit: 5,
  Mystery: 6,
  Food: 7,
  Gear: 8,
  Charm: 9,
  Blueprint: 10,
  Material: 11,
  Cards: 12,
  Egg: 13,
  Star: 14,
  PetFood: 15,
} as const;

/** One line of a list of goods. */
export type Row = [
  id: number,
  name: string,
  quality: number,
  description: string,
  shows: string,
  ways?: number[],
  value?: number,
];

/** Lines of one group that lie on one page of the bag. */
export function list(group: number, page: number, rows: readonly Row[]): Good[] {
  return rows.map(([id, name, quality, description, shows, ways = [], value]) => {
    return { id, name, description, quality, group, page, ways, shows, value };
  });
}
