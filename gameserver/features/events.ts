/*
 * Answers what the client asks about sign-in and the first week, partly with fixed values and
 * partly reckoned from the time the player was born.
 */
import { feature } from '../feature';
import { hasOneYuanPack } from './payments';

const DAY = 24 * 60 * 60 * 1000;
const WEEK = 7 * DAY;

/** Sign-in and the seven days. */
export const events = feature({
  'sign/info': () => ({ get: 0, id: 0, get1: 0, id1: 1 }),
  'vip/first/recharge/info': (act) => ({ pt: act.player.born + WEEK, cl: Number(hasOneYuanPack(act)), rw: [] }),
  test_recharge_reward: () => ({}),
  // Days are spans of 24 hours since birth, not calendar days: 30 hours make day 2, and after six
  // full days it stays at 7.
  new_server_task_info: ({ player, now }) => ({
    ct: player.born,
    day: Math.min(7, 1 + Math.floor((now - player.born) / DAY)),
    is: [],
  }),
});
