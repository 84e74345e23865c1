import { config } from '../../gameserver/config';
import { book } from '../../gameserver/ledger';
import { newPlayer, type Player } from '../../gameserver/Player';
import { BasicConfig } from '../core/tables/BasicConfig';
import { Item } from '../core/tables/Item';
import { ItemId } from '../core/tables/ItemId';
import { DAY } from '../core/time';
import { ViewMan } from '../core/views/ViewMan';
import { grown } from '../hero/looks';
import { HomeButtons } from '../home/HomeButtons';
import { looks as home } from '../home/looks';
import { host } from '../host/host';
import { reply } from '../host/test/lookHost';
import { Network } from '../net/Network';
import { UserSystem } from '../net/UserSystem';
import { ActivitySystem } from './ActivitySystem';
import { recordsOf } from './activities.server';
import { ONLINE_GIFT } from './rules';

interface Visit {
  /** Has paid and spent so much today. */
  yuan?: number;
  gems?: number;
  /** The day of the week, 1 is Monday, and the hour. */
  day?: number;
  /** In days: how long ago the player has begun. */
  age?: number;
  hour?: number;
  cards?: boolean;
  bank?: { cl: number; nm: number; gd: number };
}

/** Home on that day, after so many payments. */
async function come({ yuan = 0, gems = 0, day = 4, age = 1, hour = 12.5, cards, bank }: Visit = {}) {
  const { now } = host;
  const begin = new Date(now());
  begin.setDate(begin.getDate() + ((day - begin.getDay() + 7) % 7));
  begin.setHours(Math.floor(hour), (hour % 1) * 60);
  const later = begin.getTime() - now();
  host.now = () => now() + later;
  await home.HomeView();
  await grown();
  await new Promise((done) => Item.loadJSON(done));
  const user = UserSystem.share().hostUser()!;
  Object.assign(user, { mItems: { [ItemId.Ore]: 700, [ItemId.LifeDust]: 130, 3702: 61, 3901: 6, 7101: 7 } });
  const player: Player = newPlayer(1, '', host.now() - age * DAY);
  player.user.ca = user.contentBy({ key: 'ca', def: 1 });
  book({ player, now: host.now() }, { yuan, gems, gold: 3_400_000 });
  Network.setSession('look');
  BasicConfig.share().sysncContent({ is: config });
  const ends = cards ? [host.now() + 23.4 * DAY, 0, 0, 0] : [0, 0, 0, 0];
  reply('activity/list', { rs: 0, is: recordsOf(player, host.now()), dt: ends });
  reply('turn_gold_info', { rs: 0, ...(bank ?? { cl: 0, nm: 0, gd: 18_400 }) });
  ActivitySystem.share().pigBankData();
  await new Promise<void>((done) => ActivitySystem.share().getActInfo(done));
}

/** At the activity with this id. */
const at = (view: 'ActivityView' | 'ActCollView', id: number, visit?: Visit) => async () => {
  await come(visit);
  host.after(500, () => ViewMan.share().pushView(view, id));
};

/** The gift for the time online hangs there, after so many minutes. */
const gift = (minutes: number) => async () => {
  await come();
  const record = ActivitySystem.share().onlineGift() ?? ActivitySystem.share().getActData(ONLINE_GIFT);
  if (record) record.st = host.now() - minutes * 60_000;
  host.after(300, () => ViewMan.share().activedView('HomeView')?.getComponent(HomeButtons)?.onWelfareClick());
};

export const looks = {
  OnlineView: gift(1),
  'OnlineView-ripe': gift(3),
  ActivityView: at('ActivityView', 4, { yuan: 36 }),
  'ActivityView-days': at('ActivityView', 51, { yuan: 6 }),
  'ActivityView-month': at('ActivityView', 2),
  'ActivityView-active': at('ActivityView', 2, { cards: true }),
  'ActivityView-week': at('ActivityView', 10),
  'ActivityView-daily': at('ActivityView', 3),
  'ActivityView-bank': at('ActivityView', 6),
  'ActivityView-bankPaid': at('ActivityView', 6, { bank: { cl: 1, nm: 2, gd: 2_000_000_000 } }),
  ActCollView: at('ActCollView', 102),
  'ActCollView-gems': at('ActCollView', 106, { gems: 230 }),
  'ActCollView-festival': at('ActCollView', 104, { day: 6 }),
  'ActCollView-secondWeek': at('ActCollView', 104, { age: 9 }),
  'ActCollView-swaps': at('ActCollView', 105, { day: 6 }),
  'ActCollView-newcomer': at('ActCollView', 109, { day: 1 }),
  'ActCollView-recycling': at('ActCollView', 101),
  'ActCollView-code': at('ActCollView', 103),
};
