import { type Filled, maybe } from '../blanks';
import { busy, command, question, session, sn } from '../operation';
import { itemAmount } from '../records';
import { reply, replyIfOk, statusAndReply } from '../shapes';

const castleRecord = { cid: 0, lv: 0 };
export type CastleRecord = Filled<typeof castleRecord>;

export const stage = {
  stageInfo: question('stage_info', statusAndReply()),
  /** Reports a won boss fight; `gd` is gold in addition to that of the table. */
  stageFinish: command('stage_finish', statusAndReply({ gd: maybe(0) }), (sid: number) => ({ sid })),
  /** Starts the idle timer of a stage. */
  hangingBeginTime: command('stage_begin', replyIfOk(), undefined, (sid: number) => ({ sn, sid })),
  /** Collects the idle reward (`tp` 0), the offline income (1) or a quick battle (2). */
  quickStart: command('stage_pro_get', reply({ pt: 0, olt: 0, gs: [itemAmount] }), undefined, (tp: number) => ({
    sn,
    tp,
  })),
  stageCollect: command('stage_pro_get', statusAndReply()),
  castleInfo: question('castle_new_info', reply({ is: [castleRecord] }), session),
  /** Raises a map castle. */
  castleUpgrade: command('castle_new_upgrade', reply({ id: 0, lv: 0 }), undefined, (id: number) => ({ sn, id })),
  upgradeCastle: busy(command('castle_upgrade', statusAndReply())),
  upgradeCastleParts: command('castle_parts_upgrade', statusAndReply(), (id: number) => ({ id })),
};
