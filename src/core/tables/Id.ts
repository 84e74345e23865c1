/**
 * What the server calls somebody or something that it alone counts, such as a player, a mail or a fight. It gets it back
 * as it came, so two of them are compared by `isSame`. 0 is nobody.
 */
export type Id = number | bigint | string;

/** Whether both are the same one, also when one came as a number and the other as text. */
export const isSame = (one: Id | null | undefined, other: Id | null | undefined) => String(one) === String(other);

/** Whether it is among them. */
export const isAmong = (ids: readonly Id[], one: Id) => ids.some((id) => isSame(id, one));

/** Places that are free have the id 0 or -1. */
export const isSomebody = (id: Id) => !(Number(id) <= 0);

/** Chooses one of `count` things by an id, from 0 on, and always the same. */
export function choiceBy(id: Id, count: number) {
  const number = Number(id);
  if (Number.isSafeInteger(number)) return ((number % count) + count) % count;
  return [...String(id)].reduce((rest, sign) => (10 * rest + sign.charCodeAt(0)) % count, 0);
}
