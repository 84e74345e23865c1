/** What a list has for a level, from 1: beyond its end the last entry, below its start nothing. */
export const atLevel = <T>(list: readonly T[] | undefined, level: number): T | undefined =>
  list?.[Math.min(level, list.length) - 1];
