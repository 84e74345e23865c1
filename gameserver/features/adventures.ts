import { feature } from '../feature';
import { part } from '../part';

/** The highest passed stage of each daily dungeon, and that of the trial; told at the login. */
export const dungeons = part('dungeons', (): { dd: Record<string, number>; dt: number } => ({ dd: {}, dt: 0 }));

/** Adventures, pet travel and dungeons. */
export const adventures = feature({
  adv_field: () => ({ is: [], nm: 0 }),
  adv_title: () => ({ is: [] }),
  travel_info: () => ({ s: 2, st: 0, ed: 0, is: [], nm: 0 }),
  mail_info: () => ({ is: [] }),
  dungeon_daily_mod_up: () => ({ nm: {} }),
});
