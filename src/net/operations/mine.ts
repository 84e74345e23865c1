import type { Id } from '../../core/tables/Id';
import { anId, changesOf, type Filled, kept, maybe, must } from '../blanks';
import { busy, command, sn } from '../operation';
import { itemAmount, no, otherUserHero } from '../records';
import { codeless, done, reply, statusAndReply, statusAndReplyIfOk } from '../shapes';

/** What is left of the day in the mine: captures, rescues, interactions, free squeezes; and the attacks made. */
const mineCounters = { cnum: 0, rnum: 0, inum: 0, fnum: 0, fatk: 0, gold: 0 };
export type MineCounters = Filled<typeof mineCounters>;

/** Who digs in a pit of the mine, or has dug there and left the goods. */
export const slaveRecord = {
  pos: must(0),
  /** A player or, with `tp`, one of the player's own pets. */
  id: anId,
  tp: no,
  st: no,
  na: '',
  /** When the shift is over, and what it brings by then. */
  et: 0,
  pro: [itemAmount],
};
export type SlaveRecord = Filled<typeof slaveRecord>;

/** What a talk with whoever digs in the pit `pos` has changed. */
const talked = { inum: 0, fnum: 0, gold: 0, pos: 0, pro: [itemAmount] };
export type Talked = Filled<typeof talked>;

/** A slingshot raid. */
export const raidRecord = {
  // Whose castle it is, and how the player has come there: this stays as it was told first.
  wid: maybe(anId),
  /** 1 search, 2 revenge, 3 bounty. */
  way: maybe(0 as 0 | 1 | 2 | 3),
  suid: maybe(anId),
  na: maybe(''),
  hd: maybe(0),
  hul: maybe(''),
  ca: maybe(0),
  d: maybe(0),
  mid: maybe(0),
  hp: maybe(0),
  // How far the raid is
  /** The marks still standing. */
  pp: [0],
  fn: 0,
  nm: 0,
  tnm: 0,
  tgd: 0,
  ldr: 0,
  gd: 0,
  sd: 0,
};
export type RaidRecord = Filled<typeof raidRecord>;
/** What a shot has changed, and the gold that it alone has won. */
const shotReply = { ...changesOf(raidRecord), gd: raidRecord.gd };

const revengeEntry = { ouid: anId, ona: '', hul: '', hd: 0, rgn: 0 };
export type RevengeEntry = Filled<typeof revengeEntry>;

const bountyEntry = { ouid: anId, ona: '', hul: '', hd: 0, ct: 0, st: no, nm: 0, duid: anId, dna: '', pt: 0 };
export type BountyEntry = Filled<typeof bountyEntry>;

/** The mine with its captives, slingshot raids, bounties and revenge. */
export const mine = {
  friendSlave: command('friend_slave_info', statusAndReply({ p2: no, p3: no, inm: 0, tnm: 0, is: [slaveRecord] })),
  friendSlaveInfo: command('friend_slave_op_info', statusAndReply(mineCounters)),
  /** `op` 0 ends the shift in the pit `pos` at once. */
  friendSlaveInteract: command('friend_slave_interact', statusAndReply(talked), (op: number, pos: number) => ({
    op,
    pos,
  })),
  getSlaveDrop: command('friend_slave_get_drop', statusAndReply({ gold: 0 }), (pos: number) => ({ pos })),
  /** Unlocks the third pit. */
  unlockFriendSlave: command('friend_slave_pos_unlock', statusAndReply()),
  friendSlaveRelease: command('friend_release', done, (sid: Id) => ({ sid })),
  /** Players to capture; `f` 1 draws new ones, `yn` counts the draws. */
  slaveSearch: command('pvp_search', reply({ is: [otherUserHero], yn: kept(0) }), (f: number) => ({ f, sn })),
  /** Puts one of the player's pets into a pit. */
  slavePet: command('pvp_pet_pit', reply(), (p: number, pid: number, ft: number) => ({ p: String(p), pid, ft, sn })),
  /** Starts a capture fight. */
  requestSlaveWrestle: command('pvp_begin', reply({ wid: anId }), (fid: Id, p: number | undefined, ft: number) => ({
    fid,
    p: String(p ?? 0),
    ft,
  })),
  finishCastleFight: busy(
    command('pvp_finish', reply(codeless), (wid: Id, won: boolean) => ({ wid, st: won ? 1 : 0 })),
  ),

  /** A raid that was not finished, if there is one: its `pp` is not empty. */
  restoreBySligshot: command('castle_war_info', reply({ ...raidRecord, pp: maybe([0]) }), () => ({ tp: 1 })),
  searchBySligshot: command('castle_war_info', reply(raidRecord), (suid: Id | null, d: number | null) => ({
    tp: 0,
    way: 1,
    suid,
    d,
  })),
  revengeBySligshot: command('castle_war_info', reply(raidRecord), (suid: Id, d: number | null) => ({
    tp: 0,
    way: 2,
    suid,
    d,
  })),
  /** `duid` posted the bounty on `suid`. */
  wantedBySligshot: command('castle_war_info', reply(raidRecord), (suid: Id, duid: Id, d?: number) => ({
    tp: 0,
    way: 3,
    suid,
    duid,
    d: d ?? 1,
  })),
  /** One shot, and the tower `cp` that it has hit. */
  attackBySligshot: command(
    'castle_war_atk',
    reply(shotReply),
    (wid: Id, cp: number | undefined, hp: number | null) => ({ wid, cp, hp }),
  ),
  finishBySligshot: command('castle_war_atk', reply(shotReply), (wid: Id) => ({ wid, f: 1 })),

  wantedInfo: command('pvp_wanted_info', statusAndReplyIfOk({ is: [bountyEntry] })),
  /** Posts a bounty on an offender. */
  wantedUser: command('pvp_wanted', reply({ pt: 0 }), (ouid: Id) => ({ ouid })),
  revengeInfo: command('pvp_revenge_info', reply({ is: [revengeEntry] })),
};
