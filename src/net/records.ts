import type { ItemAmount } from '../core/tables/ItemAmount';
import type { UserBlock } from '../core/tables/User_base';

/** What the client and the game server tell each other about, as it stands on the wire. Times are milliseconds. */

export type Flag = 0 | 1;

/** A list, or its JSON text: read it with `listed`. */
export type Listed<T> = readonly T[] | string;

export function listed<T>(list: Listed<T> | null | undefined): readonly T[] {
  if (typeof list !== 'string') return list ?? [];
  try {
    const parsed: unknown = JSON.parse(list);
    return Array.isArray(parsed) ? parsed : [];
  } catch {
    return [];
  }
}

/** A level or a value by id: skills, talents, pet skills. */
export interface Level {
  id: number;
  va: number;
}

/** The one refined copy of an equipment item, with its refining experience. */
export interface RefinedItem {
  id: number;
  ep: number;
}

export interface PetRecord {
  id: number;
  /** 1 to 300. */
  lv: number;
  /** 1 to 91. */
  star: number;
  /** 1 to 20. */
  gd: number;
  /** Further copies of the pet. */
  nm: number;
  /** Within the level. */
  exp: number;
  /** A skill that is not listed is at level 1. */
  sk: Level[];
}

/** A hero, whole or only what changed. */
export interface HeroRecord {
  /** 1 male, 2 female. */
  hid: number;
  lv: number;
  exp: number;
  /** Combat power. */
  ft: number;
  /** The owner's name and public number. */
  na: string;
  cd: number;
  /** The pets that stand and fight beside the hero. */
  pets?: Partial<PetRecord>[];
  /** On the ground, in the air. */
  pids: number[];
  /** Away on travel; digging in the mine. */
  tpid: number[];
  ppid: number[];

  /** Free attribute points, and those given to strength, accuracy, block, dodge and crit. */
  p: number;
  sth: number;
  prn: number;
  blk: number;
  doe: number;
  crt: number;
  /** Free skill points and the skills; free talent points and the talents. */
  s: number;
  ss: Level[];
  t: number;
  ts: Level[];

  /** The level of each equipment slot, 0 to 89: close weapon, ranged weapon, shield, hat, armour, shoes. */
  me: number;
  di: number;
  sh: number;
  ha: number;
  dr: number;
  so: number;
  /** The item worn in each. */
  mei: number;
  dii: number;
  shi: number;
  hai: number;
  dri: number;
  soi: number;
  /** Whether it is the refined copy. */
  ds: Flag[];

  /** Hair, eyes and mouth, each counted from 1. */
  h: number;
  e: number;
  m: number;
  /** The fashion dress; whether it and the hat are shown. */
  fh: number;
  fhs: Flag;
  has: Flag;
}

/** Where a hero's record has what was given to strength, accuracy, block, dodge and crit. */
export const ATTRIBUTES = ['sth', 'prn', 'blk', 'doe', 'crt'] as const satisfies readonly (keyof HeroRecord)[];

/** Where it has the level of each equipment slot, and the item that is worn there. */
export const SLOTS = [
  ['me', 'mei'],
  ['di', 'dii'],
  ['sh', 'shi'],
  ['ha', 'hai'],
  ['dr', 'dri'],
  ['so', 'soi'],
] as const satisfies readonly (readonly [level: keyof HeroRecord, item: keyof HeroRecord])[];

/** Another player with the hero. */
export interface OtherUserHero {
  ho: Partial<HeroRecord>;
  uid?: number;
  suid?: number;
  na: string;
  ca: number;
  /** Castle components. */
  ps: readonly unknown[];
  hd: number;
  hul: string;
  /** Rank in the arena. */
  ra?: number;
  /** How long a search result stays usable. */
  lst?: number;
}

/** Somebody in a list of players: a friend, a request, a recommendation. */
export interface PlayerCard {
  fuid: number;
  na: string;
  hd: number;
  hul: string;
  /** Stage and player level. */
  lv: number;
  ca: number;
  vip: number;
  /** Combat power. */
  ft?: number;
}

export interface MailRecord {
  id: number;
  tp: number;
  ct: number;
  cn?: string;
  ps?: Listed<string | number>;
  auid?: number;
  ana?: string;
  hul?: string;
  hd?: number;
  rw?: Listed<ItemAmount | number>;
  /** 1 attachments to be claimed, 2 claimed. */
  cl?: 1 | 2;
}

// Sync blocks

/** What has changed of the player's hero. The client marks a new figure itself. */
export type HeroBlock = Partial<HeroRecord> & { hid_dirty?: boolean };

/** How far a player has come in the dungeons. */
export interface DungeonProgress {
  /** The highest stage won of each type of the daily ones. */
  dd: Record<string, number>;
  /** The highest floor won of the tower. */
  dt: number;
}

/** What a reply may carry beside its own fields: everything that it has changed for the player. */
export interface SyncBlocks {
  su?: UserBlock & Partial<DungeonProgress>;
  sh?: HeroBlock;
  /** New counts, not differences. */
  sg?: ItemAmount[];
  stgs?: ItemAmount[];
  spet?: PetRecord[];
  /** Refined equipment that was changed, and with it the ids of what is gone. */
  sss?: RefinedItem[];
  ss?: number[];
  /** Since when the player idles on the stage. */
  gt?: number;
  /** Quick battles today. */
  yn?: number;
}

// Pushes

export interface MarqueeRecord {
  /** Its text is the template of `tp` with `ps`, or else `cn`. */
  tp: number;
  ps: Listed<string | number>;
  cn: string;
  /** Lower ones first; `co` times each. */
  so: number;
  co: number;
}
/** A line of the world chat. */
export interface ChatContent {
  sid: number;
  snm: string;
  lv: number;
  vip: number;
  hul: string;
  hd: number;
  cn: string;
  /** A distinguished line. */
  mon: Flag;
  /** 1 chat, 2 bullet comment, 3 luxury bullet comment. */
  mtp: number;
}
/** A line between friends, from `sid` to `rid`. */
export interface PrivateLine {
  sid: number;
  rid: number;
  cn: string;
  ct: number;
}
/** How far a task is: `id` its kind, `sc` the new count. */
export interface TaskProgress {
  tp: number;
  id: number;
  sc: number;
}
export interface GameHelpRequest {
  id: number;
  po: number;
  auid: number;
  st: number;
  ct: number;
}
export interface PieceRequest {
  id: number;
  gid: number;
  auid: number;
  lat: number;
}
