import type { ItemAmount } from '../../core/tables/ItemAmount';
import { busy, command, sn } from '../operation';
import type { Flag, OtherUserHero } from '../records';
import { done, type Plain, reply, statusAndReply, statusAndReplyIfOk } from '../shapes';

/** What is left of the day in the mine: captures, rescues, interactions, free squeezes; and the attacks made. */
export interface MineCounters {
  cnum: number;
  rnum: number;
  inum: number;
  fnum: number;
  fatk: number;
  gold: number;
}

/** Who digs in a pit of the mine, or has dug there and left the goods. */
export interface SlaveRecord {
  pos: number;
  id: number;
  /** Set for one of the player's own pets. */
  tp?: Flag;
  st: Flag;
  na?: string;
  /** When the shift is over, and what it brings by then. */
  et: number;
  pro: ItemAmount[];
}

/** A slingshot raid. */
export interface RaidRecord {
  wid: number;
  /** 1 search, 2 revenge, 3 bounty. */
  way: 1 | 2 | 3;
  suid: number;
  na: string;
  hd: number;
  hul: string;
  ca: number;
  d: number;
  /** The marks still standing. */
  pp: number[];
  fn: number;
  mid: number;
  hp: number;
  nm: number;
  tnm: number;
  tgd: number;
  ldr: number;
  gd: number;
  sd: number;
}

export interface RevengeEntry {
  ouid: number;
  ona: string;
  hul: string;
  hd: number;
  rgn: number;
}

export interface BountyEntry {
  ouid: number;
  ona: string;
  hul: string;
  hd: number;
  ct: number;
  st: Flag;
  nm: number;
  duid: number;
  dna: string;
  pt: number;
}

/** The mine with its captives, slingshot raids, bounties and revenge. */
export const mine = {
  friendSlave: command(
    'friend_slave_info',
    statusAndReply<{ p2: Flag; p3: Flag; inm: number; tnm: number; is: SlaveRecord[] }>,
  ),
  friendSlaveInfo: command('friend_slave_op_info', statusAndReply<MineCounters>),
  /** `op` 0 ends the shift in the pit `pos` at once. */
  friendSlaveInteract: command(
    'friend_slave_interact',
    statusAndReply<{ inum: number; fnum: number; gold: number; pos: number; pro: ItemAmount[] }>,
    (op: number, pos: number) => ({ op, pos }),
  ),
  getSlaveDrop: command('friend_slave_get_drop', statusAndReply<{ gold: number }>, (pos: number) => ({ pos })),
  /** Unlocks the third pit. */
  unlockFriendSlave: command('friend_slave_pos_unlock', statusAndReply<Plain>),
  friendSlaveRelease: command('friend_release', done, (sid: number) => ({ sid })),
  /** Players to capture; `f` 1 draws new ones, `yn` counts the draws. */
  slaveSearch: command('pvp_search', reply<{ is: OtherUserHero[]; yn: number }>, (f: number) => ({ f, sn })),
  /** Puts one of the player's pets into a pit. */
  slavePet: command('pvp_pet_pit', reply<Plain>, (p: number, pid: number, ft: number) => ({
    p: String(p),
    pid,
    ft,
    sn,
  })),
  /** Starts a capture fight. */
  requestSlaveWrestle: command(
    'pvp_begin',
    reply<{ wid: number }>,
    (fid: number, p: number | undefined, ft: number) => ({ fid, p: String(p ?? 0), ft }),
  ),
  finishCastleFight: busy(
    command('pvp_finish', reply<Plain>, (wid: number, won: boolean) => ({ wid, st: won ? 1 : 0 })),
  ),

  /** A raid that was not finished, if there is one: its `pp` is not empty. */
  restoreBySligshot: command('castle_war_info', reply<Partial<RaidRecord>>, () => ({ tp: 1 })),
  searchBySligshot: command('castle_war_info', reply<RaidRecord>, (suid: number | null, d: number | null) => ({
    tp: 0,
    way: 1,
    suid,
    d,
  })),
  revengeBySligshot: command('castle_war_info', reply<RaidRecord>, (suid: number, d: number | null) => ({
    tp: 0,
    way: 2,
    suid,
    d,
  })),
  /** `duid` posted the bounty on `suid`. */
  wantedBySligshot: command('castle_war_info', reply<RaidRecord>, (suid: number, duid: number, d?: number) => ({
    tp: 0,
    way: 3,
    suid,
    duid,
    d: d ?? 1,
  })),
  /** One shot, and the tower `cp` that it has hit. */
  attackBySligshot: command(
    'castle_war_atk',
    reply<RaidRecord>,
    (wid: number, cp: number | undefined, hp: number | null) => ({ wid, cp, hp }),
  ),
  finishBySligshot: command('castle_war_atk', reply<RaidRecord>, (wid: number) => ({ wid, f: 1 })),

  wantedInfo: command('pvp_wanted_info', statusAndReplyIfOk<{ is: BountyEntry[] }>),
  /** Posts a bounty on an offender. */
  wantedUser: command('pvp_wanted', reply<{ pt: number }>, (ouid: number) => ({ ouid })),
  revengeInfo: command('pvp_revenge_info', reply<{ is: RevengeEntry[] }>),
};
