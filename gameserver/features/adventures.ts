import { feature } from '../feature';

/** Adventures. */
export const adventures = feature({
  adv_field: () => ({ is: [], nm: 0 }),
  adv_title: () => ({ is: [] }),
});
