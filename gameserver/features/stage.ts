import type { Feature } from './index';

/** The stage map and its castles. */
export const stage: Feature = {
  stage_info: () => ({}),
  castle_new_info: () => ({ is: [] }),
};
