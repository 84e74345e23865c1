import { BasicConfig, type Config } from '../src/core/tables/BasicConfig';

/** What the server tells clients of its rules, by the key on the wire. What is not here is as the client assumes. */
export const config = {
  /** Attribute points that a hero can be given in all. */
  props_max: 5000,
  /** The last one is for eggs: minutes for which a video counts, and minutes that it takes off. */
  activity_video_param: [[], [], [], [], [], [], [30, 10]],
} as const satisfies Partial<Config>;

/** The same as a client will know it, with what that assumes. */
export const known = new BasicConfig();
known.sysncContent({ is: config });
