import type { Id } from '../../core/tables/Id';
import { anId, type Filled, kept, must } from '../blanks';
import { busy, command, question, sn } from '../operation';
import { itemAmount, no, otherUserHero } from '../records';
import { codeless, done, reply, statusAndReply } from '../shapes';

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

export const mine = {
  friendSlave: question('friend_slave_info', statusAndReply({ p2: no, p3: no, inm: 0, tnm: 0, is: [slaveRecord] })),
  friendSlaveInfo: question('friend_slave_op_info', statusAndReply(mineCounters)),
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
  slaveSearch: question('pvp_search', reply({ is: [otherUserHero], yn: kept(0) }), (f: number) => ({ f, sn })),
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
};
