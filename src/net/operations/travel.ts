import type { ItemAmount } from '../../core/tables/ItemAmount';
import { command } from '../operation';
import type { Listed } from '../records';
import { type Plain, reply, statusAndReply } from '../shapes';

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

/** Pets that travel through the world, and the letters that they write. */
export const travel = {
  sysncTravel: command('travel_info', statusAndReply<TravelRecord>),
  readyTravel: command('travel_ready', statusAndReply<{ st: number; s: number }>),
  startTravel: command(
    'travel_begin',
    statusAndReply<{ nm: number; ed: number; s: TravelRecord['s']; is: TravelEvent[]; ms: TravelMail[] }>,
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
