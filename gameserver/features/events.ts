import type { Act } from '../Act';
import { feature } from '../feature';

const DAY = 24 * 60 * 60 * 1000;
const WEEK = 7 * DAY;

/** The cards are exchanged month by month. */
function monthOf({ now }: Act) {
  const date = new Date(now);
  return { pt: new Date(date.getFullYear(), date.getMonth() + 1).getTime(), cm: date.getMonth() + 1 };
}

/** Sign-in, recharge offers and timed activities. */
export const events = feature({
  'sign/info': () => ({ get: 0, id: 0, get1: 0, id1: 1 }),
  'activity/list': () => ({ is: [], dt: [0, 0, 0, 0] }),
  'vip/first/recharge/info': ({ player }) => ({ pt: player.born + WEEK, cl: 0, rw: [] }),
  test_recharge_reward: () => ({}),
  new_server_task_info: ({ player, now }) => ({
    ct: player.born,
    day: Math.min(7, 1 + Math.floor((now - player.born) / DAY)),
    is: [],
  }),
  turn_gold_info: () => ({ cl: 0, nm: 0, gd: 0 }),
  activity_info: monthOf,
});
