import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { feature, progress } from '../../gameserver/feature';
import { sendMail } from '../../gameserver/mails';
import type { Player } from '../../gameserver/Player';
import { perPlayer } from '../../gameserver/perPlayer';
import { taskProgress } from '../../gameserver/progress';
import { rankingOf } from '../arena/ranks.server';
import { HappySevenDays } from './HappySevenDays';
import { dayOfSeven, firstMidnight, goalsOf, isGoalReached } from './rules';
import { SevenDays } from './SevenDays';

/** In the push of a task's progress. */
const SEVEN_DAYS = 5;
const LAST_DAY = 7;

/** The boards' names in mails. */
const BOARDS = ['推图', '战斗力', '角色等级'];
const BOARD_MAIL = 22;

const KINDS = [...new Set(SevenDays.map(({ ftype }) => ftype))];

/** The rows that were claimed, and whether the boards have paid. */
const claimed = perPlayer('sevenDays', () => ({ ids: [] as number[], isOver: false }));

const dayOf = ({ born, day }: Player) => dayOfSeven(firstMidnight(born), day);
const isOn = (player: Player) => goalsOf(dayOf(player)).length > 0;

/** The progress of each kind of goal, and whether the day's goal of that kind was claimed. */
function tasksOf(act: Act) {
  const rows = goalsOf(dayOf(act.player));
  const { ids } = claimed(act);
  return KINDS.map((ftp) => {
    const row = rows.find(({ ftype }) => ftype === ftp);
    return { ftp, sc: taskProgress(act.player, ftp), st: row && ids.includes(row.id) ? 2 : 0 };
  });
}

/** After the last day each board pays by rank. The rewards come by mail, since the bag may be full. */
function payBoards(act: Act) {
  const own = claimed(act);
  if (own.isOver || dayOf(act.player) <= LAST_DAY) return;
  own.isOver = true;
  for (const [index, name] of BOARDS.entries()) {
    const rank = rankingOf(act.server, index + 1).find(({ uid }) => uid === act.player.id)?.ra;
    const rw = rank && HappySevenDays.find(({ max }) => rank <= max)?.danItems[index];
    if (rw) sendMail(act, { tp: BOARD_MAIL, ps: [name, rank], rw });
  }
}

/** The goals of a new player's first seven days. */
export default feature({
  [progress](before, after) {
    if (!isOn(after)) return [];
    const news = KINDS.map((id) => ({ tp: SEVEN_DAYS, id, sc: taskProgress(after, id) }));
    return news.filter(({ id, sc }) => sc !== taskProgress(before, id));
  },

  new_server_task_info(act) {
    const { player } = act;
    payBoards(act);
    const is = isOn(player) ? tasksOf(act) : [];
    return { ct: firstMidnight(player.born), day: dayOf(player), is };
  },

  new_server_task_claim(act) {
    const day = dayOf(act.player);
    const row = goalsOf(day).find(({ ftype }) => ftype === act.whole('ftp'));
    const task = row && tasksOf(act).find(({ ftp }) => ftp === row.ftype);
    if (!task || act.whole('day') !== day || !isGoalReached(row, task)) return refuse(Code.failed);
    claimed(act).ids.push(row.id);
    act.give(...row.items);
    return { gs: row.items };
  },
});
