import { feature } from '../feature';

export const pets = feature({
  pet_info: ({ player }) => ({ is: Object.values(player.pets) }),
  /** The eggs being hatched. */
  task_info: () => ({ ts: [] }),
  /** The first summon is free at once. */
  luck_draw_info: () => ({ lft: 0, nm: 0 }),
});
