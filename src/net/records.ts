import { User_base, type UserBlock } from '../core/tables/User_base';
import { anId, anything, byId, changesOf, type Filled, fill, Kind, kept, maybe, must } from './blanks';

/*
 * The records that the client and the game server exchange, as blanks (see `blanks.ts`). Times are in milliseconds.
 */

export type Flag = 0 | 1;
export const no = 0 as Flag;

/** An upper limit for counts, so that a damaged one does no harm. */
const MOST = 1e9;

/** A whole number from 0 on. */
const count = new Kind(
  (told) => {
    const value = Math.floor(fill(Number.NaN, told));
    return Number.isNaN(value) ? undefined : Math.min(MOST, Math.max(0, value));
  },
  () => 0,
);

/** What is put into a text: a name, a number, or the id of either. */
const word = new Kind<string | number>(
  (told) => (typeof told === 'number' ? told : fill('', told)),
  () => '',
);
export const words = [word];

/** So many of an item. */
export const itemAmount = { id: must(0), nm: 0 };

/** A level or a value by id: skills, talents, pet skills. */
export const level = { id: must(count), va: count };
export type Level = Filled<typeof level>;

/** The one refined copy of an equipment item, with its refining experience. */
export const refinedItem = { id: must(0), ep: 0 };
export type RefinedItem = Filled<typeof refinedItem>;

export const petRecord = {
  id: must(count),
  /** 1 to 300. */
  lv: count,
  /** 1 to 91. */
  star: count,
  /** 1 to 20. */
  gd: count,
  /** Further copies of the pet. */
  nm: count,
  /** Within the level. */
  exp: count,
  /** A skill that is not listed is at level 1. */
  sk: [level],
};
export type PetRecord = Filled<typeof petRecord>;

/** Strength, accuracy, block, dodge and crit in a hero's record. */
export const ATTRIBUTES = ['sth', 'prn', 'blk', 'doe', 'crt'] as const;

/** The level of each equipment slot there, 0 to 89, and the item worn in it. */
export const SLOTS = [
  // Close weapon, ranged weapon, shield
  ['me', 'mei'],
  ['di', 'dii'],
  ['sh', 'shi'],
  // Hat, armour, shoes
  ['ha', 'hai'],
  ['dr', 'dri'],
  ['so', 'soi'],
] as const;

const counts = <Name extends string>(...names: readonly Name[]) =>
  Object.fromEntries(names.map((name) => [name, count])) as Record<Name, typeof count>;

export const heroRecord = {
  /** 1 male, 2 female. */
  hid: count,
  lv: count,
  exp: count,
  /** Combat power. */
  ft: count,
  /** The owner's name and public number. */
  na: '',
  cd: count,
  /** The pets that stand and fight beside the hero. */
  pets: maybe([changesOf(petRecord)]),
  /** On the ground, in the air. */
  pids: [count],
  /** Away on travel; digging in the mine. */
  tpid: [count],
  ppid: [count],

  /** Free attribute points, and those given. */
  p: count,
  ...counts(...ATTRIBUTES),
  /** Free skill points and the skills; free talent points and the talents. */
  s: count,
  ss: [level],
  t: count,
  ts: [level],

  ...counts(...SLOTS.flat()),
  /** Whether the item worn in each slot is the refined copy. */
  ds: [no],

  /** Hair, eyes and mouth, each counted from 1. */
  h: count,
  e: count,
  m: count,
  /** The fashion dress; whether it and the hat are shown. */
  fh: count,
  fhs: no,
  has: no,
};
export type HeroRecord = Filled<typeof heroRecord>;

/** All that `User_base` names. */
export const userRecord = {
  ...Object.fromEntries(Object.values(User_base).map(({ key, def }) => [key, Array.isArray(def) ? [anything] : def])),
  id: anId,
} as unknown as Required<UserBlock>;

/** What a list shows of a player: the name and the picture, one of the game's or an address. */
export const face = { na: '', hd: 0, hul: '' };

/** Another player with the hero. */
export const otherUserHero = {
  ho: must(changesOf(heroRecord)),
  uid: maybe(anId),
  suid: maybe(anId),
  ...face,
  ca: 0,
  /** Castle components. */
  ps: userRecord.ps,
  /** Rank in the arena. */
  ra: maybe(0),
  /** How long a search result stays usable. */
  lst: maybe(0),
};
export type OtherUserHero = Filled<typeof otherUserHero>;

/** Somebody in a list of players: a friend, a request, a recommendation. */
export const playerCard = {
  fuid: must(anId),
  ...face,
  /** Stage and player level. */
  lv: 0,
  ca: 0,
  vip: 0,
  /** Combat power. */
  ft: 0,
};
export type PlayerCard = Filled<typeof playerCard>;

export const mailRecord = {
  id: must(anId),
  tp: 0,
  ct: 0,
  cn: '',
  ps: words,
  auid: anId,
  ana: '',
  hul: '',
  hd: 0,
  /** Amounts of items, or plain numbers whose meaning depends on their place. */
  rw: [
    new Kind(
      (told) => (typeof told === 'number' ? told : fill(itemAmount, told)),
      () => 0,
    ),
  ],
  /** 1 attachments to be claimed, 2 claimed. */
  cl: 0 as 0 | 1 | 2,
};
export type MailRecord = Filled<typeof mailRecord>;

// Sync blocks

/** How far a player has come in the dungeons. */
export const dungeonProgress = {
  /** The highest stage won of each type of the daily ones. */
  dd: byId(0),
  /** The highest floor won of the tower. */
  dt: 0,
};
export type DungeonProgress = Filled<typeof dungeonProgress>;

/** What has changed of the player's hero. `hid_dirty` is set by the client, when the figure is a new one. */
export type HeroBlock = Partial<HeroRecord> & { hid_dirty?: boolean };

/** The sync blocks of a reply, beside its own fields: all that the request has changed for the player. */
export const syncBlocks = {
  su: maybe(changesOf({ ...userRecord, ...dungeonProgress })),
  sh: maybe(changesOf(heroRecord)),
  /** New counts, not differences. */
  sg: maybe([itemAmount]),
  stgs: maybe([itemAmount]),
  spet: maybe([changesOf(petRecord)]),
  /** Refined equipment that was changed, and with it the ids of what is gone. */
  sss: maybe([refinedItem]),
  ss: maybe([0]),
  /** Since when the player idles on the stage. */
  gt: kept(0),
  /** Quick battles today. */
  yn: kept(0),
};
export type SyncBlocks = Filled<typeof syncBlocks>;

// Pushes

export const marqueeRecord = {
  /** Its text is the template of `tp` with `ps`, or else `cn`. */
  tp: 0,
  ps: words,
  cn: '',
  /** Lower ones first; `co` times each. */
  so: 0,
  co: 0,
};
export type MarqueeRecord = Filled<typeof marqueeRecord>;

/** A line of the world chat. */
export const chatContent = {
  sid: anId,
  snm: '',
  lv: 0,
  vip: 0,
  hul: '',
  hd: 0,
  cn: '',
  /** A distinguished line. */
  mon: no,
  /** 1 chat, 2 bullet comment, 3 luxury bullet comment. */
  mtp: 0,
};
export type ChatContent = Filled<typeof chatContent>;

/** A line between friends, from `sid` to `rid`. */
export const privateLine = { sid: must(anId), rid: must(anId), cn: must(''), ct: 0 };
export type PrivateLine = Filled<typeof privateLine>;

/** How far a task is: `id` its kind, `sc` the new count. */
export const taskProgress = { tp: 0, id: 0, sc: 0 };
export type TaskProgress = Filled<typeof taskProgress>;
