import texts from '../resources/texts/common';
import titles from '../resources/texts/events';
import { ActColId } from '../src/core/tables/Enum';
import type { ItemAmount } from '../src/core/tables/ItemAmount';
import { ItemId } from '../src/core/tables/ItemId';
import { dayStart, daysBetween, isWelfare } from '../src/events/rules';
import { dayOfSeven, firstMidnight, goalsOf } from '../src/rewards/rules';
import type { Act } from './Act';
import { activities } from './activityTable';
import { isSettled } from './features/account';
import { signGifts } from './features/rewards';
import { mails, sendMail } from './mails';
import type { Player } from './Player';
import { part } from './part';
import { nameOf, treatOn } from './roadside';

/*
 * Newcomers read in the evening what waits for them the next day.
 */

/** So many days long somebody is new. */
const NEW = 14;
/** The hour with which an evening begins. */
const EVENING = 18;
/** A mail names so many things. */
const MOST = 4;

const gift = ({ id, nm }: ItemAmount) =>
  `${id === ItemId.Stamina ? texts.TID_VIT : nameOf(id)}${nm > 1 ? `×${nm}` : ''}`;

const LAST_DAY = '最后一天：';
const isEnd = (words: string) => words.startsWith(LAST_DAY);

/** What begins or ends that day, and what a festival brings to whoever comes. */
function eventsOn(day: number, player: Player): string[] {
  return activities.flatMap(({ id, runs, slots }) => {
    const run = isWelfare(id) && runs?.(day, player.born);
    if (!run) return [];
    const title = titles[`ACT_COL_TITLE_${id}` as keyof typeof titles];
    // Each of its days has a gift of its own.
    const [present] = id === ActColId.FestivalLanding ? slots(player, run)[daysBetween(run.st, day)]!.items : [];
    if (present) return `${title}：${gift(present)}`;
    if (run.st === day) return `新活动：${title}`;
    return run.ed === dayStart(day, 1) ? `${LAST_DAY}${title}` : [];
  });
}

/** What that day has and the one before had not, the rarest first. */
function newsOf(player: Player, day: number): string[] {
  const { newcomer, daily } = signGifts(player, day > player.day ? 1 : 0);
  const events = eventsOn(day, player);
  const [goal] = goalsOf(dayOfSeven(firstMidnight(player.born), day));
  return [
    ...(newcomer ? [`新手签到：${gift(newcomer)}`] : []),
    ...events.filter((words) => !isEnd(words)),
    ...(goal ? [`七天乐新目标：${gift(goal.items.at(-1)!)}`] : []),
    `大路上捡到：${nameOf(treatOn(player, day).id)}`,
    ...events.filter(isEnd),
    `签到：${gift(daily)}`,
  ];
}

/** A kind of mail that only brings words. */
const NEWS_MAIL = 16;

/** The midnight of the last day that the player has read about, and the mail that said so. */
const told = part('news', () => ({ day: 0, mail: 0 }));

/** The day that he should hear of now: the next one in the evening, and when he has played for the first time. */
function dueDay(player: Player, now: number) {
  const today = dayStart(now);
  const age = daysBetween(dayStart(player.born), today);
  if (!isSettled(player) || age >= NEW) return 0;
  const isLate = !age || new Date(now).getHours() >= EVENING;
  return dayStart(today, isLate ? 1 : 0);
}

export const isNewsDue = (player: Player, now: number) => dueDay(player, now) > told.of(player).day;

export function tellNews(act: Act) {
  const { player, now } = act;
  const day = dueDay(player, now);
  const own = told(act);
  const box = mails(act);
  box.list = box.list.filter(({ id }) => id !== own.mail);
  const when = `${day > now ? '明天' : '今天'}等着你的`;
  sendMail(act, { tp: NEWS_MAIL, cn: [when, ...newsOf(player, day).slice(0, MOST)].join('\n') });
  Object.assign(own, { day, mail: box.last });
}
