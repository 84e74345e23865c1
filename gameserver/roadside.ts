import { goods } from '../resources/data/goods';
import titles from '../resources/texts/events';
import type { ItemAmount } from '../src/core/tables/ItemAmount';
import { ItemId } from '../src/core/tables/ItemId';
import { DAY, HOUR } from '../src/core/time';
import { materialFor } from '../src/equipment/Make';
import { dayStart, isWelfare } from '../src/events/rules';
import { chapterOf } from '../src/stage/Chapters';
import type { Act } from './Act';
import { activities } from './activityTable';
import { Weekday } from './calendar';
import { GIFT_MAIL, sendMail } from './mails';
import type { Player } from './Player';

/*
 * Each day of the week something else lies along the road, and newcomers are told the day before.
 */

/** So much of it once in so many hours; `grows` with the chapters of the road. */
interface Treat {
  id: number;
  nm: number;
  hours: number;
  grows?: true;
}

const SAVOURY = 3302;
const treats: Readonly<Record<number, (player: Player) => Treat>> = {
  [Weekday.Monday]: () => ({ id: ItemId.StrengtheningStone, nm: 50, hours: 1, grows: true }),
  [Weekday.Tuesday]: ({ user }) => ({ id: materialFor(user.ca), nm: 20, hours: 1, grows: true }),
  [Weekday.Wednesday]: () => ({ id: ItemId.EvolutionStone, nm: 2, hours: 1 }),
  [Weekday.Thursday]: () => ({ id: ItemId.Ore, nm: 150, hours: 1, grows: true }),
  [Weekday.Friday]: () => ({ id: ItemId.LifeDust, nm: 10, hours: 1 }),
  [Weekday.Saturday]: () => ({ id: SAVOURY, nm: 3, hours: 1, grows: true }),
  [Weekday.Sunday]: () => ({ id: ItemId.CallTicket, nm: 1, hours: 4 }),
};
const treatOf = (player: Player, time: number) => treats[new Date(time).getDay()]!(player);

/** What lies there between two times, the later one being today. */
export function treatBetween({ player }: Pick<Act, 'player'>, from: number, to: number): ItemAmount {
  const { id, nm, hours, grows } = treatOf(player, to);
  const past = (time: number) => Math.floor(time / (hours * HOUR));
  return { id, nm: nm * (past(to) - past(from)) * (grows ? chapterOf(player.user.lv + 1) : 1) };
}

/** So many days long somebody is new. */
const NEW = 14;

const nameOf = (item: number) => goods.find(({ id }) => id === item)!.name;

/** What begins that day for everybody who comes. */
const beginning = (day: number, { born }: Player) =>
  activities
    .filter(({ id, runs }) => isWelfare(id) && runs?.(day, born)?.st === day)
    .map(({ id }) => `「${titles[`ACT_COL_TITLE_${id}` as keyof typeof titles]}」`);

/** A newcomer's day begins: he reads what it brings, and what the next one will. */
export function tellNews(act: Act, today: number) {
  const { player } = act;
  const age = Math.round((today - dayStart(player.born)) / DAY);
  if (!player.hero || age < 1 || age >= NEW) return;
  const tomorrow = dayStart(today, 1);
  const events = beginning(tomorrow, player).join('和');
  const cn = [
    `今天的大路上藏着${nameOf(treatOf(player, today).id)}，英雄出门就能捡到。`,
    `明天换成${nameOf(treatOf(player, tomorrow).id)}${events && `，${events}也要开始了`}。`,
  ];
  sendMail(act, { tp: GIFT_MAIL, cn: cn.join('') });
}
