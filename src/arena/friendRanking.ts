import { User_base } from '../core/tables/User_base';
import { FriendSystem } from '../friends/FriendSystem';
import { Charactar } from '../hero/Charactar';
import type { RankEntry } from '../net/operations/arena';
import { UserSystem } from '../net/UserSystem';

/** The boards by the server's number, each with the field of a friend's record that it ranks by. */
export const Board = { stage: 1, power: 2, level: 3 } as const;
export type BoardId = (typeof Board)[keyof typeof Board];
const FIELDS = { 1: 'lv', 2: 'ft', 3: 'ca' } as const;

/** The player and his friends by their score; of two with the same score the earlier one stands higher. */
export function friendRanking(board: BoardId): RankEntry[] {
  const user = UserSystem.share().hostUser();
  if (!user) return [];
  const scores = {
    lv: user.contentBy(User_base.stageLevel),
    ft: Charactar.main?.propertyByName('combat_power') ?? 0,
    ca: user.contentBy(User_base.castle_level),
  };
  const own = {
    fuid: user.contentBy(User_base.id),
    na: user.contentBy(User_base.name),
    hul: user.contentBy(User_base.avatar_url),
  };
  return [...FriendSystem.share().friends(), { ...own, ...scores }]
    .map(({ fuid: uid, na, hul, ...person }) => ({ uid, na, hul, sc: person[FIELDS[board]] }))
    .sort((a, b) => b.sc - a.sc || Number(a.uid) - Number(b.uid))
    .map((entry, index) => ({ ...entry, ra: index + 1 }));
}
