import { feature } from '../feature';

/** The mine and slingshot raids. */
export const mine = feature({
  friend_slave_info: () => ({ p2: 0, p3: 0, inm: 0, tnm: 0, is: [] }),
  friend_slave_op_info: () => ({ cnum: 0, rnum: 0, inum: 0, fnum: 0, fatk: 0, gold: 0 }),
  /** No raid is open. */
  castle_war_info: () => ({ pp: [] }),
  /** Nobody has attacked the player. */
  pvp_wanted_info: () => ({ is: [] }),
  pvp_revenge_info: () => ({ is: [] }),
});
