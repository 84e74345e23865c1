import { levelRow } from '../src/core/tables/Level';
import { User_base, type UserBlock } from '../src/core/tables/User_base';
import { Origin, outfit, pieceId } from '../src/equipment/ids';
import type { ServerReply } from '../src/net/operation';
import type { DungeonProgress, HeroRecord, PetRecord } from '../src/net/records';
import { FIRST_PET, gained } from '../src/pets/rules';

type Counts = Record<number, number>;

/** The session and the socket's address are told at each login. */
type PlayerFields = Omit<Required<UserBlock>, 'sn' | 'sk'>;

/** All that the server keeps of one player; one file each. */
export interface Player {
  readonly id: number;
  /** The device or the platform's user that logs in with it. */
  readonly account: string;
  /** The first login. */
  readonly born: number;
  session: string | null;
  /** The player record, as the client reads it. */
  user: PlayerFields & DungeonProgress;
  /** Null until the player has chosen a figure. */
  hero: HeroRecord | null;
  items: Counts;
  travelItems: Counts;
  /** Refining experience by item. */
  refined: Counts;
  pets: Record<number, PetRecord>;
  idle: {
    /** Since when the hero has been on the stage, 0 between stages. */
    gt: number;
    /** Quick battles today. */
    yn: number;
  };
  /** The day of the last visit, as its midnight. */
  day: number;
  /** What features keep besides; see `perPlayer`. */
  parts: Record<string, unknown>;
  /** How often all this has changed, which tells the newer of two answers. */
  revision: number;
  /** What was answered to the latest requests that changed something, by their marks. */
  answers: { mark: string; reply: ServerReply }[];
}

const FIRST_EGG = 3207;

export function newPlayer(id: number, account: string, now: number): Player {
  const { session, socket_address, ...kept } = User_base;
  const user = Object.fromEntries(Object.values(kept).map(({ key, def }) => [key, def])) as PlayerFields;
  return {
    id,
    account,
    born: now,
    session: null,
    // Half of the highest stamina: each victory of the first evening brings more.
    user: { ...user, id, cd: id, na: '', gd: 200, gm: 100, ca: 1, ht: levelRow(1).maxVit / 2, ms: 0, dd: {}, dt: 0 },
    hero: null,
    items: { [FIRST_EGG]: 1 },
    travelItems: {},
    refined: {},
    pets: { [FIRST_PET]: gained(undefined, FIRST_PET) },
    idle: { gt: 0, yn: 0 },
    day: 0,
    parts: {},
    revision: 0,
    answers: [],
  };
}

/** The pets that go along with a hero. */
export const companionsOf = ({ pids }: HeroRecord, { pets }: Pick<Player, 'pets'>) =>
  pids.flatMap((id) => pets[id] ?? []);

/** The looks that a player chooses. */
export type Looks = Pick<HeroRecord, 'hid' | 'h' | 'e' | 'm'>;

/**
 * A new hero's weapons and shirt are worn out, so that the first boss takes some blows. There is no hat: it would hide
 * the hair that was just chosen, and the first task brings one.
 */
const rag = (slot: number) => pieceId({ origin: Origin.Road, line: 1, colour: 1, slot, grade: 0 });
const rags = { mei: rag(0), dii: rag(1), hai: 0, dri: rag(4) };

/** A hero as it begins, or one that wears a later set of equipment. */
export const newHero = (looks: Looks, { na, cd }: Pick<HeroRecord, 'na' | 'cd'>, style = 1): HeroRecord => ({
  ...{ ...looks, na, cd, lv: 1, exp: 0, ft: 0, pids: [0, 0], tpid: [], ppid: [] },
  ...{ p: 0, sth: 0, prn: 0, blk: 0, doe: 0, crt: 0, s: 0, ss: [], t: 0, ts: [] },
  ...{ me: 0, di: 0, sh: 0, ha: 0, dr: 0, so: 0, ds: [0, 0, 0, 0, 0, 0], fh: 0, fhs: 0, has: 1 },
  ...outfit(style),
  ...(style === 1 && rags),
});
