import { config } from '../../gameserver/config';
import type { Player } from '../../gameserver/Player';
import { SkillType } from '../../src/core/tables/Enum';
import type { ItemAmount } from '../../src/core/tables/ItemAmount';
import { ItemId } from '../../src/core/tables/ItemId';
import { Make } from '../../src/equipment/Make';
import { strengtheningCost } from '../../src/equipment/rules';
import { assignPoints, LEARNT, type LearntKind, learn, levelOf } from '../../src/hero/rules';
import type { CastleRecord } from '../../src/net/operations/stage';
import { ATTRIBUTES, type HeroRecord, SLOTS } from '../../src/net/records';
import { castlesOf } from '../../src/stage/income.server';
import { oreFor } from '../../src/stage/rules';
import { type Adventurer, mean } from './Adventurer';
import { dress, gainOf } from './wardrobe';

/** All ways to spend points and finds on the hero. */
export const expenses: readonly ((adventurer: Adventurer) => void)[] = [
  ({ player }) => giveToAttributes(player.hero!),
  ({ player }) => learnAll(player.hero!, 1),
  ({ player }) => learnAll(player.hero!, 2),
  ({ player }) => dress(player),
  ({ player }) => strengthen(player, player.hero!),
];

/** The same, and ore and materials for the smith too. */
export function spend(adventurer: Adventurer) {
  for (const expense of expenses) expense(adventurer);
  raiseCastles(adventurer);
  forge(adventurer);
}

const lowest = <T>(list: readonly T[], value: (one: T) => number) => [...list].sort((a, b) => value(a) - value(b))[0];

const EQUIPMENT = 1;

/** As most players prefer: strength gets as much as all other attributes, and attacks come before protection. */
const STRENGTH = 4;
const HELP: readonly number[] = [SkillType.Health, SkillType.Shield];

function giveToAttributes(hero: HeroRecord) {
  const wanted = () => lowest(ATTRIBUTES, (key) => hero[key] / (key === 'sth' ? STRENGTH : 1))!;
  const next = () => assignPoints(hero, { [wanted()]: 1 }, config.props_max);
  for (let raised = next(); raised; raised = next()) Object.assign(hero, raised);
}

/** Raises the lowest skill or talent again and again. */
function learnAll(hero: HeroRecord, kind: LearntKind) {
  const { levels, table } = LEARNT[kind];
  const ids = table.map(({ id }) => id);
  const isHelp = (id: number) => kind === 1 && HELP.includes(id);
  const wanted = () => lowest(ids, (id) => levelOf(hero[levels], id) * (isHelp(id) ? 2 : 1))!;
  const next = () => learn(hero, kind, wanted());
  for (let raised = next(); raised; raised = next()) Object.assign(hero, raised);
}

function strengthen({ items }: Player, hero: HeroRecord) {
  const costOf = (slot: number) => strengtheningCost(slot, hero[SLOTS[slot]![0]])?.nm ?? Infinity;
  for (;;) {
    const slot = lowest([0, 1, 2, 3, 4, 5], costOf)!;
    const stones = items[ItemId.StrengtheningStone] ?? 0;
    if (stones < costOf(slot)) return;
    items[ItemId.StrengtheningStone] = stones - costOf(slot);
    hero[SLOTS[slot]![0]]++;
  }
}

function raiseCastles(adventurer: Adventurer) {
  const costOf = (castle: CastleRecord) => oreFor(castle) || Infinity;
  for (;;) {
    const castle = lowest(castlesOf(adventurer), costOf);
    if (!castle || (adventurer.player.items[ItemId.Ore] ?? 0) < costOf(castle)) return;
    if (!adventurer.ask('castle_new_upgrade', { id: castle.cid })) return;
  }
}

/** The least gain, as a share of his power, for which he forges. */
const WORTHWHILE = 0.005;

/** Forges the best equipment if it is likely to be worn, and buys drawings for it. Other things whenever he can. */
function forge(adventurer: Adventurer) {
  for (const { draw, gid, items, castlelv, itemType } of [...Make.values()].sort((a, b) => b.castlelv - a.castlelv)) {
    const { player, level } = adventurer;
    const isMissing = ({ id, nm }: ItemAmount) => id !== draw && (player.items[id] ?? 0) < nm;
    if (castlelv > level || items.some(isMissing)) continue;
    if (itemType !== EQUIPMENT) adventurer.ask('make_item', { did: draw });
    else if (mean(gid.map((id) => gainOf(player, id))) > WORTHWHILE) {
      if (!player.items[draw]) adventurer.ask('buy_travel_item', { gid: draw });
      const made = adventurer.ask<{ gid: number }>('make_item', { did: draw });
      if (made) adventurer.forged.push({ level: castlelv, gain: gainOf(player, made.gid!) });
    }
  }
}
