import { dayStart } from '../src/core/time';
import type { Act } from './Act';
import type { Player } from './Player';
import { perPlayer } from './perPlayer';

/** What a player has spent and paid in one day. */
interface Entry {
  gems: number;
  gold: number;
  yuan: number;
  /** The largest payment. */
  largest: number;
}

const BLANK: Entry = { gems: 0, gold: 0, yuan: 0, largest: 0 };
/** Longer than any activity lasts. */
const DAYS_KEPT = 40;

/** By day. */
export const ledger = perPlayer<Record<number, Entry>>('ledger', () => ({}));

/** Notes what a player spends or pays, day by day, so that each activity can sum up its own days. */
export function book(act: Pick<Act, 'player' | 'now'>, spent: Partial<Entry>) {
  const own = ledger(act);
  const today = dayStart(act.now);
  for (const day of Object.keys(own)) if (Number(day) < dayStart(today, -DAYS_KEPT)) delete own[Number(day)];
  const entry = { ...BLANK, ...own[today] };
  for (const key of ['gems', 'gold', 'yuan'] as const) entry[key] += spent[key] ?? 0;
  entry.largest = Math.max(entry.largest, spent.yuan ?? 0);
  own[today] = entry;
}

/** The entries of all days from the one on which a time began. */
export const entriesSince = (player: Player, from: number): Entry[] =>
  Object.entries(ledger.of(player)).flatMap(([day, entry]) => (Number(day) >= dayStart(from) ? [entry] : []));
