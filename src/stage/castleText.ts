import { POINTS } from '../core/tables/ItemId';
import { Sundry } from '../core/tables/Sundry';
import { format, get } from '../core/texts/LocalizeService';
import { type CastleBuff, CastleBuffType } from './CastlesNew';

export interface Preview {
  type: CastleBuffType;
  current: CastleBuff | undefined;
  next: CastleBuff | undefined;
}

/** The chance of a card with this weight among all others, in percent. */
export function calculateChipRate(weight: number) {
  const others = Sundry.advDrop.value.reduce((sum, { ht }) => sum + ht, 0);
  return Math.ceil((100 * weight) / (others + weight));
}

function amountOf(type: CastleBuffType, buff: CastleBuff) {
  const amount = typeof buff === 'number' ? buff : buff.nm;
  return type === CastleBuffType.Debris ? calculateChipRate(amount) : amount;
}

/** The number of the text for a bonus, and the names that are put into it. */
function wordsFor(type: CastleBuffType, buff: CastleBuff): [text: number, ...names: string[]] {
  if (typeof buff === 'number') return [type];
  if (type === CastleBuffType.Property) return [1, get(`SUIT_PROPERIES_${buff.id}`)];
  if (type === CastleBuffType.Points) return [buff.id, get(`TID_ITEM_${POINTS[buff.id - 1]}`)];
  return [type, get(`TID_ADVENTURE_TASK_TYPE_${buff.id}`)];
}

/** The text of a castle's bonus, with that after the next upgrade unless `single` is set. */
export function previewText({ type, current, next }: Preview, single: boolean) {
  if (current === undefined) return '';
  const [text, ...names] = wordsFor(type, current);
  const buffs = single || next === undefined ? [current] : [current, next];
  const amounts = buffs.map((buff) => amountOf(type, buff));
  return format(`TID_CASTLE_BUFF_${text}${buffs.length > 1 ? '' : `_${text}`}`, ...names, ...amounts);
}
