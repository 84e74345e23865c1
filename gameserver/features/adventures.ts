import { feature } from '../feature';

/** Adventures and pet travel. */
export const adventures = feature({
  adv_field: () => ({ is: [], nm: 0 }),
  adv_title: () => ({ is: [] }),
  travel_info: () => ({ s: 2, st: 0, ed: 0, is: [], nm: 0 }),
  mail_info: () => ({ is: [] }),
});
