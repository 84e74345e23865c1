import { SuitProperties } from '../core/tables/Enum';
import { type PowersVector, powers } from '../hero/PowersVector';
import { attributesAdd } from '../hero/power';
import { ATTRIBUTES, type HeroRecord, SLOTS } from '../net/records';
import { type SlotBonus, strengthening } from './Equs';
import { Fashion } from './Fashion';
import type { RefiningRow } from './Refining';
import { Suits } from './Suits';

/*
 * What equipment adds to heroes, for the screens and for the game server.
 */

export type PieceRows = Readonly<Record<number, RefiningRow>>;

/** The equipment of a hero, slot by slot from 0. */
export interface Wearing {
  items: readonly number[];
  /** The refining experience of each piece, 0 for a plain one. */
  experience: readonly number[];
  /** The levels of the slots. */
  levels: readonly number[];
}

export const wearingOf = (hero: HeroRecord, refined: Readonly<Record<number, number>>): Wearing => ({
  items: SLOTS.map(([, item]) => hero[item]),
  experience: SLOTS.map(([, item], slot) => (hero.ds[slot] ? (refined[hero[item]] ?? 0) : 0)),
  levels: SLOTS.map(([level]) => hero[level]),
});

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);

/** The level that a refined piece has reached, and the experience that it has on top of it. */
export function refiningOf(row: RefiningRow | undefined, experience = 0): [level: number, rest: number] {
  const steps = row?.upExp ?? [];
  let [level, rest] = [0, experience];
  while (level < steps.length && rest >= steps[level]!) rest -= steps[level++]!;
  return [level, rest];
}

/** The columns of a piece's stats, and of what refining adds to each. */
const PROPERTIES = [
  ['prop1', 'refining1'],
  ['prop2', 'refining2'],
  ['prop3', 'refining3'],
] as const;

/** The stats that a piece adds to, and by how much; `bonus` is what its refining has added. */
export function propertiesOf(row: RefiningRow | undefined, experience = 0) {
  if (!row) return [];
  const [level] = refiningOf(row, experience);
  return PROPERTIES.flatMap(([own, refined]) =>
    row[own]?.[0] ? { ...row[own][0], bonus: row[refined]?.[level - 1] ?? 0 } : [],
  );
}

/** What a piece adds to a stat, with what its refining has added. Fights ask this thousands of times a second. */
export function pieceAdds(row: RefiningRow | undefined, stat: number, experience = 0) {
  if (!row || !PROPERTIES.some(([own]) => row[own]?.[0]?.id === stat)) return 0;
  return sum(propertiesOf(row, experience).map(({ id, nm, bonus }) => (id === stat ? nm + bonus : 0)));
}

export const piecesAdd = ({ items, experience }: Wearing, stat: number, rows: PieceRows) =>
  sum(items.map((item, slot) => pieceAdds(rows[item], stat, experience[slot])));

/** What the sets of the worn pieces add to a stat: all tiers up to the number of pieces. */
export function suitsAdd({ items }: Pick<Wearing, 'items'>, stat: number, rows: PieceRows) {
  const suits = items.flatMap((item) => rows[item]?.suitId || []);
  const bonuses = [...new Set(suits)].flatMap((suit) => {
    const pieces = suits.filter((other) => other === suit).length;
    const tiers = (['p2', 'p3', 'p4', 'p5', 'p6'] as const).slice(0, pieces - 1);
    return tiers.flatMap((tier) => Suits[suit]?.[tier] ?? []);
  });
  return sum(bonuses.map(({ id, nm }) => (id === stat ? nm : 0)));
}

const STARS = 6;
export const LAST_SLOT_LEVEL = 89;

/** A slot's level as its grade, from 1, and its star, from 0. */
export function rankOf(level: number): [level: number, grade: number, star: number] {
  const known = Math.min(level, LAST_SLOT_LEVEL);
  return [known, Math.floor(known / STARS) + 1, known % STARS];
}

/** What the strengthening of the slots adds to an attribute or a derived stat. */
export const slotsAdd = ({ levels }: Pick<Wearing, 'levels'>, column: SlotBonus) =>
  sum(
    strengthening.map((grades, slot) => {
      const [, grade, star] = rankOf(levels[slot] ?? 0);
      return grades[grade - 1]?.[column]?.[star] ?? 0;
    }),
  );

/** The columns of the attributes for strengthened slots; pieces and sets number them from 1, in the same order. */
const COLUMNS = ['strength', 'accuracy', 'block', 'dodge', 'crit'] as const;

/** The five attributes of a hero with all that the equipment adds to them. */
export const attributesOf = (given: Pick<HeroRecord, (typeof ATTRIBUTES)[number]>, wearing: Wearing, rows: PieceRows) =>
  ATTRIBUTES.map(
    (key, i) =>
      given[key] + piecesAdd(wearing, i + 1, rows) + suitsAdd(wearing, i + 1, rows) + slotsAdd(wearing, COLUMNS[i]!),
  );

/** For each derived stat in order: its column for strengthened slots, and its id in items and sets. */
const { Healt, Close, RangedChance, RangedPower, BlockChance, DodgeChance, CritChance } = SuitProperties;
const SOURCES = [
  ['healt', Healt],
  ['close_power', Close],
  ['ranged_chance', RangedChance],
  ['ranged_power', RangedPower],
  ['block_power', 0],
  ['block_chance', BlockChance],
  ['dodge_chance', DodgeChance],
  ['crit_chance', CritChance],
] as const;

/** The value of a stat, by its id in items and sets, for a hero with these attributes. */
export const statOf = (attributes: readonly number[], stat: number) =>
  attributes[stat - 1] ?? attributesAdd(attributes)[SOURCES.findIndex(([, id]) => id === stat)] ?? 0;

/** What all equipment and the outfit add to the derived stats. */
export function equipmentAdds(wearing: Wearing, outfit: number, rows: PieceRows) {
  const dress = Fashion.find(({ id }) => id === outfit);
  return powers.map(({ key, whole }, i) => {
    const [column, id] = SOURCES[i]!;
    const fashion = dress?.property.find((bonus) => bonus.id === key)?.va ?? 0;
    const value = piecesAdd(wearing, id, rows) + suitsAdd(wearing, id, rows) + fashion + slotsAdd(wearing, column);
    return whole && key !== 'block' ? Math.floor(value) : value;
  }) as PowersVector;
}
