import type { ItemAmount } from '../../core/tables/ItemAmount';
import { command, sn } from '../operation';
import type { Flag, Listed } from '../records';
import { type Plain, reply, replyIfAny, replyIfOk, statusAndReply } from '../shapes';

/** One field of the adventure map. */
export interface AdventureRecord {
  fid: number;
  aid: number;
  na: number;
  gd: number;
  /** 0 idle, 1 under way until `ft`, 2 to be claimed. */
  st: 0 | 1 | 2;
  gs?: DispatchSlot[];
  ft: number;
  succ: Flag;
  /** The special food. */
  gid: number;
}

/** Who or what goes along: 0 an item, 1 a ground pet, 2 a friend, 3 a flying pet. */
export interface DispatchSlot {
  tp: 0 | 1 | 2 | 3;
  id: number;
  ft: number;
}

export interface AdventureTitle {
  tp: number;
  lv: number;
  ep: number;
}

/** A pet on its way through the world. */
export interface TravelRecord {
  /** 0 ready, 1 under way, 2 none. */
  s: 0 | 1 | 2;
  st: number;
  ed: number;
  is: TravelEvent[];
  nm: number;
}

export interface TravelEvent {
  s: number;
  st: number;
  ed: number;
}

export interface TravelMail {
  id: number;
  /** May be read from then on. */
  ct: number;
  /** 1 to be claimed, 2 claimed. */
  cl: 1 | 2;
  rw?: Listed<ItemAmount>;
}

/** Adventures and pet travel. */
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
};
