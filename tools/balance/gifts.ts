import { mails } from '../../gameserver/mails';
import { ActColId } from '../../src/core/tables/Enum';
import { LEVEL_GIFT } from '../../src/events/rules';
import type { SevenDayTask } from '../../src/net/operations/rewards';
import { goalsOf } from '../../src/rewards/rules';
import type { Adventurer } from './Adventurer';

/** The most days of a festival. */
const WEEK = 7;

/** Claims the rewards for logins, for levels, and for the goals of the first days. */
export function claimGifts(adventurer: Adventurer) {
  for (const tp of [0, 1]) adventurer.ask('sign/get', { tp });
  const { day = 0 } = adventurer.ask<{ day: number; is: SevenDayTask[] }>('new_server_task_info') ?? {};
  for (const { ftype } of goalsOf(day)) adventurer.ask('new_server_task_claim', { ftp: ftype, day });
  while (adventurer.ask('activity/get', { id: LEVEL_GIFT, idx: adventurer.levelGifts })) adventurer.levelGifts++;
  for (let idx = 0; idx < WEEK; idx++) adventurer.ask('activity/get', { id: ActColId.FestivalLanding, idx });
  adventurer.ask('message_get_all');
  // Deleted, so that the server has less to copy.
  mails(adventurer).list = [];
}
