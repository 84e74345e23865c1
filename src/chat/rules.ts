import type { BasicConfig } from '../core/tables/BasicConfig';

/** Lines to all: plain ones, those that fly over the sky, and those that do so on a golden ground. */
export const Mode = { world: 1, bullet: 2, luxury: 3 } as const;
export type Mode = (typeof Mode)[keyof typeof Mode];

/** The item that pays for flying lines. */
export const TRUMPET = 3003;
/** Characters of one line. */
export const LONGEST_LINE = 60;

/** The level that plain lines ask for, and for each mode its trumpets and the milliseconds until the next line. */
export function chatRules(config: BasicConfig) {
  const [level = 0, bullet = 0, luxury = 0, ...pauses] = config.contentBy(config.getData().chat_param) ?? [];
  const trumpets = { [Mode.world]: 0, [Mode.bullet]: bullet, [Mode.luxury]: luxury };
  return { level, trumpets: (mode: Mode) => trumpets[mode], pause: (mode: Mode) => 1000 * (pauses[mode - 1] ?? 0) };
}
