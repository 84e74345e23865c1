import type { Feature } from './index';

const DAY = 24 * 60 * 60 * 1000;

/** Sign-in, recharge offers and timed activities. */
export const events: Feature = {
  'sign/info': () => ({ get: 0, id: 0, get1: 0, id1: 1 }),
  'activity/list': () => ({ is: [], dt: [0, 0, 0, 0] }),
  'vip/first/recharge/info': ({ now }) => ({ pt: now + DAY, cl: 0, rw: [] }),
  test_recharge_reward: () => ({}),
  new_server_task_info: ({ now }) => ({ ct: now, day: 1, is: [] }),
  turn_gold_info: () => ({ cl: 0, nm: 0, gd: 0 }),
  activity_info: ({ now }) => ({ pt: now + DAY, cm: 1 }),
};
