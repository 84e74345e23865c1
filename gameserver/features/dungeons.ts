import { feature } from '../feature';
import { part } from '../part';

/** The highest passed stage of each daily dungeon, and that of the trial; told at the login. */
export const progress = part('dungeons', (): { dd: Record<string, number>; dt: number } => ({ dd: {}, dt: 0 }));

/** The daily dungeons and the tower of trials. */
export const dungeons = feature({
  dungeon_daily_mod_up: () => ({ nm: {} }),
});
