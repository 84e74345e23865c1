import type { Feature } from './index';

/** The stage map and its castles. */
export const stage: Feature = {
  stage_info: () => ({}),
  /** Nothing comes in before the first stage has begun. */
  stage_pro_get: ({ now }) => ({ pt: now, olt: 0, gs: [] }),
  castle_new_info: () => ({ is: [] }),
};
