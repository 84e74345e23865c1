import type { ItemAmount } from '../../core/tables/ItemAmount';
import { busy, command, sn } from '../operation';
import type { Listed } from '../records';
import { type Plain, reply, replyIfOk, statusAndReply } from '../shapes';

export interface CastleRecord {
  cid: number;
  lv: number;
}

/** The stage map and its castles. */
export const stage = {
  stageInfo: command('stage_info', statusAndReply<Plain>),
  /** Reports a won boss fight; the reply holds the rewards. */
  stageFinish: command('stage_finish', statusAndReply<Record<string, unknown>>, (sid: number) => ({ sid })),
  /** Starts the idle timer of a stage. */
  hangingBeginTime: command('stage_begin', replyIfOk<Plain>, undefined, (sid: number) => ({ sn, sid })),
  /** Collects the idle reward (`tp` 0), the offline income (1) or a quick battle (2). */
  quickStart: command(
    'stage_pro_get',
    reply<{ pt: number; olt: number; gs: Listed<ItemAmount> }>,
    undefined,
    (tp: number) => ({ sn, tp }),
  ),
  stageCollect: command('stage_pro_get', statusAndReply<Plain>),
  castleInfo: command('castle_new_info', reply<{ is: CastleRecord[] }>, () => ({ sn })),
  /** Raises a map castle. */
  castleUpgrade: command('castle_new_upgrade', reply<{ id: number; lv: number }>, undefined, (id: number) => ({
    sn,
    id,
  })),
  upgradeCastle: busy(command('castle_upgrade', statusAndReply<Plain>)),
  upgradeCastleParts: command('castle_parts_upgrade', statusAndReply<Plain>, (id: number) => ({ id })),
};
