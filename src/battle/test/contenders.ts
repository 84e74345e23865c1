import { outfit } from '../../equipment/ids';
import type { HeroRecord } from '../../net/records';
import { Chance } from '../Chance';
import type { Contender } from '../simulate';

/** Someone of any level, with points, skills, talents and clothes as players of that level may have them. */
export function randomContender(seed: number): Contender {
  const chance = new Chance(seed);
  const level = chance.randomInt(1, 101);
  const upTo = (most: number) => chance.randomInt(0, most + 1);
  const style = chance.randomInt(1, 16);
  const points = level * 12;
  const hero: Partial<HeroRecord> = {
    hid: chance.randomInt(1, 3),
    ...{ sth: upTo(points), prn: upTo(points), blk: upTo(points), doe: upTo(points), crt: upTo(points) },
    ss: [1, 2, 3, 4, 5].map((id) => ({ id, va: upTo(Math.min(80, level)) })),
    ts: [2, 3, 4].map((id) => ({ id, va: upTo(Math.min(30, level)) })),
    ...{ me: upTo(level), di: upTo(level), sh: upTo(level), ha: upTo(level), dr: upTo(level), so: upTo(level) },
    ...outfit(style),
  };
  return { hero, level };
}
