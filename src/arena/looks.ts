import { computerPlayer, computerPlayers } from '../../gameserver/computerPlayers';
import { config } from '../../gameserver/config';
import { BasicConfig } from '../core/tables/BasicConfig';
import { Item } from '../core/tables/Item';
import { HOUR } from '../core/time';
import { type Opening, ViewMan, type ViewName } from '../core/views/ViewMan';
import { haveFriends } from '../friends/looks';
import { grown } from '../hero/looks';
import { looks as home } from '../home/looks';
import { host } from '../host/host';
import { reply } from '../host/test/lookHost';
import type { ArenaState } from '../net/operations/arena';
import { UserSystem } from '../net/UserSystem';

const at = (index: number, ra: number) => ({ ...computerPlayers.at(index)!, ra });

const state = { ra: 286, nm: 4, buy: 5, fl: 7, is: [at(9, 279), at(11, 251), at(13, 230)] };

/** The square of a player of some weeks, and a screen of the arena over it. */
const over =
  (view: ViewName, told: Partial<ArenaState> = {}) =>
  async () => {
    await home['HomeView-arena']();
    await grown();
    await new Promise((done) => Item.loadJSON(done));
    BasicConfig.share().sysncContent({ is: config });
    UserSystem.share()
      .hostUser()!
      .sysncItems([{ id: 2006, nm: 1260 }]);
    reply('arena_info', { rs: 0, ...state, ...told });
    reply('arena_rank_top3', { rs: 0, is: [at(-1, 1), at(-2, 2), at(-3, 3)] });
    const own = { uid: 6, na: '小石头', hul: '', ra: 5, hd: 1, ft: 91_400, sc: 91_400 };
    const others = computerPlayers.toReversed().map(({ uid, na, hul, hd, ho }, index) => ({
      ...{ uid, na, hul, hd, ft: ho.ft, sc: ho.ft, ra: index + 1 + Number(index > 3) },
    }));
    const is = others.toSpliced(4, 0, own);
    reply('arena_rank', { rs: 0, is });
    reply('rank/list', { rs: 0, is, ism: is.slice(2, 9) });
    reply('arena_store_info', { rs: 0, go: goods, bids: { 3: 2, 5: 5 }, lft: host.now() + 5 * HOUR });
    await haveFriends(9);
    const data = { SportsChallengeView: { ...state, ...told }, SportsLeaderboardView: { is } }[view as string];
    host.after(500, () => ViewMan.share().open({ view, data } as Opening));
  };

const goods = [8101, 8102, 2005, 3400, 2003, 2004, 3500, 2010, 3203].map((gid, index) => ({
  ...{ id: index + 1, gid, nm: index < 2 ? 100 : 1 + 4 * index, p: 50 * (index + 1) + (index > 7 ? 1200 : 0) },
  ...{ c: index === 4 ? 5 : 3, d: index === 3 ? 1 : 0 },
}));

const strong = (level: number, ra: number) => ({ ...computerPlayer(2000 + level, '第一次来的小满', level), ra });

export const looks = {
  SportsView: over('SportsView'),
  'SportsView-new': over('SportsView', { ra: -1 }),
  SportsChallengeView: over('SportsChallengeView'),
  'SportsChallengeView-paid': over('SportsChallengeView', { fl: 4, nm: 0, is: [strong(88, 2), strong(90, 1)], ra: 3 }),
  SportsLeaderboardView: over('SportsLeaderboardView'),
  SportsRewardView: over('SportsRewardView'),
  SportsShopView: over('SportsShopView'),
  RankView: over('RankView'),
};
