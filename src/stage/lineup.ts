import { CastlesNew } from './CastlesNew';

const castles = new Set(Object.values(CastlesNew).map(({ sid }) => sid));

/** Whether the boss of a stage is the lord of a castle. */
export const isLords = (stage: number) => castles.has(stage);

/** How many monsters guard a stage; the last of them is the boss. */
export const guards = (stage: number) => (stage <= 6 ? 1 : stage <= 10 ? 2 : 3);
