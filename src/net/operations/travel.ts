import type { Id } from '../../core/tables/Id';
import { anId, type Filled, kept } from '../blanks';
import { command, question } from '../operation';
import { itemAmount } from '../records';
import { codeless, reply, statusAndReply } from '../shapes';

const travelEvent = { s: 0, st: 0, ed: 0 };
export type TravelEvent = Filled<typeof travelEvent>;

/** A pet on its way through the world. */
const travelRecord = {
  /** 0 ready, 1 under way, 2 none. */
  s: 2 as 0 | 1 | 2,
  st: 0,
  ed: 0,
  is: [travelEvent],
  nm: 0,
};

const travelMail = {
  id: anId,
  /** May be read from then on. */
  ct: 0,
  /** 1 to be claimed, 2 claimed. */
  cl: 0 as 0 | 1 | 2,
  rw: [itemAmount],
};
export type TravelMail = Filled<typeof travelMail>;

/** Pets that travel through the world, and the letters that they write. */
export const travel = {
  sysncTravel: question('travel_info', statusAndReply(travelRecord)),
  readyTravel: command('travel_ready', statusAndReply({ st: 0, s: kept(travelRecord.s) })),
  startTravel: command(
    'travel_begin',
    statusAndReply({ nm: 0, ed: 0, s: kept(travelRecord.s), is: [travelEvent], ms: [travelMail] }),
    undefined,
    (vd?: number) => ({ vd }),
  ),
  finishTravel: command('travel_finish', statusAndReply(codeless)),
  /** Sends a pet on its way or calls it back. */
  useTravelItem: command(
    'travel_op',
    reply(),
    (gid: number, use: boolean) => ({ gid, use: use ? 1 : 0 }),
    (tp?: number) => ({ tp }),
  ),
  travelMailList: question('mail_info', statusAndReply({ is: [travelMail] })),
  travelMailreceive: command('mail_get', statusAndReply(), (id: Id) => ({ id })),
};
