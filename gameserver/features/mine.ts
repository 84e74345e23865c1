/*
 * Answers for the mine with zeros and an empty list, except for the day's attacks.
 */
import { feature } from '../feature';
import { attacksToday } from './raids';

/** The mine. */
export const mine = feature({
  friend_slave_info: () => ({ p2: 0, p3: 0, inm: 0, tnm: 0, is: [] }),
  friend_slave_op_info: (act) => ({ cnum: 0, rnum: 0, inum: 0, fnum: 0, fatk: attacksToday(act), gold: 0 }),
});
