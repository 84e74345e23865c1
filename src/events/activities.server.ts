import type { Act } from '../../gameserver/Act';
import { ledger } from '../../gameserver/ledger';
import { GIFT_MAIL, sendMail } from '../../gameserver/mails';
import type { Player } from '../../gameserver/Player';
import { perPlayer } from '../../gameserver/perPlayer';
import { timeOnline } from '../../gameserver/presence';
import { dayStart } from '../core/time';
import type { ActivityRecord } from '../net/operations/events';
import { type Activity, activities } from './activityTable.server';
import { ONLINE_GIFT, SlotState } from './rules';

/** How often each reward was claimed in the run that began at `round`. */
interface Claims {
  round: number;
  times: number[];
}
const claims = perPlayer<Record<number, Claims>>('activities', () => ({}));

const ALWAYS = { st: 0, ed: 0 };
const runOf = ({ runs }: Activity, now: number, born: number) => (runs ? runs(now, born) : ALWAYS);
const roundOf = (activity: Activity, now: number, st: number) => (activity.daily ? dayStart(now) : st);

/** An activity as the player sees it; nothing while it does not run. */
function recordOf(activity: Activity, player: Player, now: number): ActivityRecord[] {
  const run = runOf(activity, now, player.born);
  if (!run) return [];
  const { id, runs, counts, offer } = activity;
  const slots = activity.slots(player, run);
  const kept = claims.of(player)[id];
  const times = kept?.round === roundOf(activity, now, run.st) ? kept.times : [];
  const sc = activity.reached?.(player, run) ?? 0;
  const stateOf = (cond: number, claimed = 0) => {
    if (counts) return claimed;
    if (claimed) return SlotState.Taken;
    return activity.reached && sc >= cond ? SlotState.Open : SlotState.Unmet;
  };
  const more = offer ?? (slots.some(({ att }) => att) ? slots.map(({ att }) => att) : undefined);
  return [
    {
      ...{ id, op: 1, ever: runs ? 0 : 1, ...run, sort: activities.length - activities.indexOf(activity), sc },
      con: offer ? [times[0] ?? 0] : slots.map(({ cond }, slot) => stateOf(cond, times[slot])),
      cond: slots.map(({ cond }) => cond),
      items: slots.map(({ items }) => items),
      ...(more && { att: more }),
    },
  ];
}

export const isOn = (id: number, { player, now }: Pick<Act, 'player' | 'now'>) =>
  activities.some((activity) => activity.id === id && !!runOf(activity, now, player.born));

/** All that runs for the player at this moment. */
export const recordsOf = (player: Player, now: number) =>
  activities.flatMap((activity) => recordOf(activity, player, now));

/** The same for the player who asks now, with his time online. */
export const activitiesOf = (act: Act) =>
  recordsOf(act.player, act.now).map((record) => {
    if (record.id !== ONLINE_GIFT) return record;
    const { since, before } = timeOnline(act);
    return { ...record, st: since, sc: before / 1000 };
  });

export function countClaim(act: Act, id: number, slot: number) {
  const activity = activities.find((each) => each.id === id)!;
  const round = roundOf(activity, act.now, runOf(activity, act.now, act.player.born)?.st ?? 0);
  const own = claims(act);
  if (own[id]?.round !== round) own[id] = { round, times: [] };
  const { times } = own[id]!;
  for (let other = times.length; other <= slot; other++) times.push(0);
  times[slot]!++;
}

/** At the player's first visit after an activity: what he had reached there and not claimed comes by mail. */
export function sendUnclaimed(act: Act) {
  const { player, now } = act;
  for (const activity of activities) {
    const run = activity.reached && activity.runs?.(player.day, player.born);
    if (!run || now < run.ed) continue;
    const rw = recordOf(activity, player, player.day).flatMap(({ con, items }) =>
      items.filter((_, slot) => con[slot] === SlotState.Open).flat(),
    );
    if (rw.length) sendMail(act, { tp: GIFT_MAIL, cn: '活动结束了，这些奖励你还没有领。', rw });
  }
}

const areEqual = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** The activities in which spending or paying has just reached a reward, for a push to the client. */
export function slotsReached(before: Player, after: Player, now: number) {
  if (areEqual(ledger.of(before), ledger.of(after))) return [];
  return activities.flatMap((activity) => {
    const [was] = activity.reached ? recordOf(activity, before, now) : [];
    const [is] = was ? recordOf(activity, after, now) : [];
    return is && !areEqual(was!.con, is.con) ? [{ id: is.id, con: is.con }] : [];
  });
}
