import type { ItemAmount } from '../../core/ItemAmount';
import { command, sn } from '../operation';
import type {
  AdventureRecord,
  AdventureTitle,
  DispatchSlot,
  Listed,
  TravelEvent,
  TravelMail,
  TravelRecord,
} from '../records';
import { type Plain, reply, replyIfAny, replyIfOk, statusAndReply } from '../shapes';

export const adventures = {
  adventureInfo: command('adv_field', replyIfOk<{ is: AdventureRecord[]; nm: number }>, () => ({ sn })),
  /** The friends that are away on adventures. */
  adventureFriends: command('adv_friend', replyIfOk<{ is: number[] }>, () => ({ sn })),
  adventureBegin: command('adv_begin', replyIfAny<AdventureRecord>, (id: number, gs: readonly DispatchSlot[]) => ({
    id,
    gs,
    sn,
  })),
  /** `f` 1 ends the mission at once for gems. */
  adventureFinish: command('adv_finish', replyIfAny<Plain>, (id: number, f?: number) => ({ id, f: f ?? 0, sn })),
  /** `tp` 1 claims the reward, 2 replaces the mission; 72: the bag is full. */
  adventureClaim: command(
    'adv_claim',
    replyIfAny<{
      ts: AdventureTitle & { gep: number };
      is: AdventureRecord;
      nm: number;
      gs: Listed<ItemAmount>;
      succ: number;
    }>,
    (id: number, tp: number) => ({ id, tp, sn }),
  ),
  adventureTitle: command('adv_title', replyIfOk<{ is: AdventureTitle[] }>, () => ({ sn })),

  sysncTravel: command('travel_info', statusAndReply<TravelRecord>),
  readyTravel: command('travel_ready', statusAndReply<{ st: number; s: number }>),
  startTravel: command(
    'travel_begin',
    statusAndReply<{ nm: number; ed: number; s: number; is: TravelEvent[]; ms: TravelMail[] }>,
    undefined,
    (vd?: number) => ({ vd }),
  ),
  finishTravel: command('travel_finish', statusAndReply<Plain>),
  /** Sends a pet on its way or calls it back. */
  useTravelItem: command(
    'travel_op',
    reply<Plain>,
    (gid: number, use: boolean) => ({ gid, use: use ? 1 : 0 }),
    (tp?: number) => ({ tp }),
  ),
  travelMailList: command('mail_info', statusAndReply<{ is: TravelMail[] }>),
  travelMailreceive: command('mail_get', statusAndReply<Plain>, (id: number) => ({ id })),

  /** How often each daily dungeon was swept today. */
  dailyModUp: command('dungeon_daily_mod_up', statusAndReply<{ nm: Record<string, number> }>),
  /** `way` 1 sweeps a stage that was cleared before. */
  dailyStageFinish: command(
    'dungeon_daily_finish',
    statusAndReply<{ nm: Record<string, number>; gs: Listed<ItemAmount> }>,
    (sid: number, tp: number, way: number) => ({ sid, tp, way }),
  ),
  trialStageFinish: command('dungeon_trial_finish', statusAndReply<{ gs: Listed<ItemAmount> }>, (sid: number) => ({
    sid,
  })),
};
