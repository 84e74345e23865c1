import { type Id, isSame } from '../core/tables/Id';
import type { DispatchSlot } from '../net/operations/adventure';
import { type AdventureTaskRow, Companion } from './AdventureTask';
import { placesOf } from './rules';

/** The team: a kind and an id for each place, 0 while it is free. */
export type Staff = readonly Pick<DispatchSlot, 'tp' | 'id'>[];

/** The places that a task asks for, and at last one for a thing. */
export const staffFor = (task: AdventureTaskRow): Staff =>
  [...placesOf(task), Companion.Item].map((tp) => ({ tp, id: 0 }));

/** The place of a member; -1 for none. Pets, friends and things can have the same id. */
export const placeOf = (staff: Staff, kind: Companion, id: Id) =>
  staff.findIndex((slot) => slot.tp === kind && isSame(slot.id, id));

export const put = (staff: Staff, at: number, id: Id): Staff =>
  staff.map((slot, index) => (index === at ? { ...slot, id } : slot));

/** The next place that is free, from one place on and around; that place itself when there is no other. */
export function nextFree(staff: Staff, from: number) {
  const order = staff.map((_, index) => (from + 1 + index) % staff.length);
  return order.find((index) => !staff[index]!.id) ?? from;
}

export const idsOf = (staff: Staff, ...kinds: Companion[]) =>
  staff.filter(({ tp, id }) => id && kinds.includes(tp)).map(({ id }) => id);

/** All places but that for a thing must be filled. */
export const isStaffed = (staff: Staff) => staff.every(({ tp, id }) => id || tp === Companion.Item);

/** A share in percent, always with one decimal: "95.0". */
export const percent = (share: number) => (Math.floor(1000 * share + 0.5) / 10).toFixed(1);
