import { config } from '../../gameserver/config';
import { raised } from '../../gameserver/features/income';
import type { Player } from '../../gameserver/Player';
import { Skill } from '../../src/battle/Skill';
import { ItemId } from '../../src/core/tables/ItemId';
import { strengthening } from '../../src/equipment/Equs';
import { Talent } from '../../src/hero/Talent';
import { ATTRIBUTES, type HeroRecord, type Level, SLOTS } from '../../src/net/records';
import { CastlesNew } from '../../src/stage/CastlesNew';
import type { Adventurer } from './Adventurer';
import { dress } from './wardrobe';

const STARS = 6;

/** Points, equipment, stones and ore, all spent as evenly as they come. */
export function spend(adventurer: Adventurer) {
  const { player } = adventurer;
  const { hero, user } = player;
  if (!hero) return;
  assignPoints(hero);
  const skills = Skill.filter(({ attackType, unlock }) => attackType === 1 && unlock <= user.ca);
  hero.s = learn(hero.s, hero.ss, skills);
  hero.t = learn(hero.t, hero.ts, Talent);
  dress(player);
  strengthen(player, hero);
  raiseCastles(adventurer);
}

const lowest = <T>(list: readonly T[], value: (one: T) => number) => [...list].sort((a, b) => value(a) - value(b))[0];

function assignPoints(hero: HeroRecord) {
  const given = () => ATTRIBUTES.reduce((sum, key) => sum + hero[key], 0);
  for (; hero.p > 0 && given() < config.props_max; hero.p--) hero[lowest(ATTRIBUTES, (key) => hero[key])!]++;
}

/** Raises the lowest of them one by one; returns the points that are left. */
function learn(points: number, known: Level[], rows: readonly { id: number; maxlv: number }[]) {
  const levelOf = ({ id }: { id: number }) => known.find((each) => each.id === id)?.va ?? 0;
  for (let left = points; left > 0; left--) {
    const row = lowest(
      rows.filter((each) => levelOf(each) < each.maxlv),
      levelOf,
    );
    if (!row) return left;
    const level = known.find(({ id }) => id === row.id);
    if (level) level.va++;
    else known.push({ id: row.id, va: 1 });
  }
  return 0;
}

function strengthen({ items }: Player, hero: HeroRecord) {
  const costOf = (slot: number) => {
    const level = hero[SLOTS[slot]![0]];
    return strengthening[slot]?.[Math.floor(level / STARS)]?.upgradeitems[level % STARS]?.nm ?? Infinity;
  };
  for (;;) {
    const slot = lowest([0, 1, 2, 3, 4, 5], costOf)!;
    const stones = items[ItemId.StrengtheningStone] ?? 0;
    if (stones < costOf(slot)) return;
    items[ItemId.StrengtheningStone] = stones - costOf(slot);
    hero[SLOTS[slot]![0]]++;
  }
}

function raiseCastles(adventurer: Adventurer) {
  for (;;) {
    const { player } = adventurer;
    const levels = raised({ player });
    const costOf = ({ id, upItem }: { id: number; upItem: readonly number[] }) => upItem[levels[id] ?? 1] ?? Infinity;
    const castle = lowest(
      Object.values(CastlesNew).filter(({ sid }) => sid <= player.user.lv),
      costOf,
    );
    if (!castle || (player.items[ItemId.Ore] ?? 0) < costOf(castle)) return;
    if (!adventurer.ask('castle_new_upgrade', { id: castle.id })) return;
  }
}
