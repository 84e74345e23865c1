import { format, get } from '../core/texts/LocalizeService';
import { type SlotBonus, strengthening } from './Equs';
import { Refining, type StatValue } from './Refining';
import { Suits } from './Suits';
import { propertiesOf, rankOf } from './stats';

// The texts about equipment, in colours for a paper ground.

const NAME = '#a83c08';
const VALUE = '#74380d';
const GOOD = '#267324';

const colored = (color: string, text: string) => `<color=${color}>${text}</color>`;

/** At most three decimals. */
const rounded = (value: number) => String(Number(value.toFixed(3)));

/** Pets and castles use the numbers from 10 on for other stats. */
export const statName = (id: number) => get(id < 10 ? `SUIT_PROPERIES_${id}` : `TID_SUIT_PROPERTY_${id}`);

/** The stats of a piece, one on each line, with what refining adds. */
export const propertyLines = (item: number, experience?: number) =>
  propertiesOf(Refining.rows[item], experience)
    .map(({ id, nm, bonus }) => {
      const more = bonus ? colored(GOOD, ` +${rounded(bonus)}`) : '';
      return `${colored(NAME, statName(id))} ${colored(VALUE, `+${rounded(nm)}`)}${more}`;
    })
    .join('\n');

/** The names of what strengthened slots raise, by the column of their tables. */
const RAISED: Readonly<Record<SlotBonus, string>> = {
  healt: 'TID_HP_VALUE',
  close_power: 'TID_CLOSE_HURT',
  ranged_power: 'TID_RANGE_HURT',
  ranged_chance: 'TID_RANGE_VALUE',
  block_power: 'TID_BLOCK_HURT',
  block_chance: 'TID_BLOCK_VALUE',
  dodge_chance: 'TID_DODGE_VALUE',
  crit_chance: 'TID_CRIT_VALUE',
  strength: 'TID_PROP_1',
  accuracy: 'TID_PROP_2',
  block: 'TID_PROP_3',
  dodge: 'TID_PROP_4',
  crit: 'TID_PROP_5',
};

/** What a slot, from 0, adds at a level: the name of the stat, and the amount. */
export function slotBonus(slot: number, level: number): [name: string, value: number] {
  const columns = Object.keys(RAISED) as SlotBonus[];
  const [, grade, star] = rankOf(level);
  const row = strengthening[slot]?.[grade - 1];
  const raised = columns.find((column) => row?.[column]);
  return raised ? [get(RAISED[raised]), row?.[raised]?.[star] ?? 0] : ['', 0];
}

/** The stats that the wearer must have. */
export const limitLines = (limits: readonly StatValue[], isMet: (limit: StatValue) => boolean) =>
  limits
    .map((limit) => {
      const asked = colored(isMet(limit) ? GOOD : NAME, String(limit.nm));
      return `${colored(VALUE, `${get('TID_BAG_1')}${statName(limit.id)} `)}${asked}`;
    })
    .join('\n');

/** The set of a piece: which of its pieces are worn, and its bonuses by the number of pieces. */
export function suitLines(item: number, worn: readonly number[]) {
  const suit = Suits[Refining.rows[item]?.suitId ?? 0];
  if (!suit) return '';
  const pieces = worn.filter((id) => Refining.rows[id]?.suitId === suit.id).length;
  const tiers = [suit.p2, suit.p3, suit.p4, suit.p5, suit.p6].flatMap((stats, index) =>
    (stats ?? []).slice(0, 1).map(({ id, nm }) => {
      const text = format('TID_BAG_2', index + 2, statName(id), nm);
      return colored(pieces >= index + 2 ? GOOD : VALUE, text);
    }),
  );
  return [
    colored(VALUE, `<b>${format('TID_SUIT_NAME', get(`TID_SUIT_NAME_${suit.id}`), pieces, suit.parts.length)}</b>`),
    ...suit.parts.map((part) => colored(worn.includes(part) ? GOOD : VALUE, get(`TID_ITEM_${part}`))),
    ...tiers,
  ].join('\n');
}
