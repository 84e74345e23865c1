import { PageType } from '../core/tables/Enum';
import { Item } from '../core/tables/Item';
import { ItemId } from '../core/tables/ItemId';
import { gainOf } from '../equipment/gain';
import { entriesOf, type Piece } from '../equipment/pages';
import { Refining } from '../equipment/Refining';
import { canWear, strengtheningCost } from '../equipment/rules';
import type { Charactar } from '../hero/Charactar';
import type { Bag } from '../net/bag';
import { SLOTS } from '../net/records';
import { Battle_CE } from './Battle_CE';
import { Battle_Global } from './Battle_Global';
import { Skill } from './Skill';

/** What a player can do at once for a hero that has lost a fight: on which screen, and about how much power it brings. */
export interface Remedy {
  view: 'BackpackView' | 'EquView' | 'PropView' | 'SkillView' | 'TalentView';
  gain: number;
}

/** What a point for an attribute adds to the combat power; all of them are worth about as much as strength. */
const POINT = Battle_Global.strengthToClose * Battle_CE.closePower;
/** A slot gains four points or more by each level. */
const SLOT_LEVEL = 4 * POINT;
/** The share of its power that a hero gains by a level of a talent. */
const TALENT = 0.01;
/** How often the first skill strikes. */
const STRIKES = 7;

/** Everything that would help, the best first. */
export function remedies(hero: Charactar, bag: Bag): readonly Remedy[] {
  const power = hero.propertyByName('combat_power') ?? 0;
  const points = (kind: 'PropertyPoints' | 'TalentComponent') => {
    const component = hero.componentByName(kind);
    return component?.count() ? component.restPoint() : 0;
  };
  const found: readonly Remedy[] = [
    { view: 'BackpackView', gain: bestPiece(hero, bag) },
    { view: 'PropView', gain: points('PropertyPoints') * POINT },
    { view: 'SkillView', gain: skillPoints(hero) },
    { view: 'TalentView', gain: points('TalentComponent') * TALENT * power },
    { view: 'EquView', gain: slotLevels(hero, bag) * SLOT_LEVEL },
  ];
  return found.filter(({ gain }) => gain > 0).sort((a, b) => b.gain - a.gain);
}

/** What the hero could wear, and would gain most by. */
function bestPiece(hero: Charactar, bag: Bag) {
  const worn = hero.componentByName('EquComponent')?.pieces() ?? [];
  const attributes = hero.componentByName('PropertyPoints')?.attributes() ?? [];
  const fits = ({ id }: Piece) => canWear(Refining.rows[id]?.limit ?? [], attributes);
  const own = entriesOf(PageType.Equipment, bag, worn, Item.rows).filter(fits);
  return Math.max(0, ...own.map((piece) => gainOf(piece, hero)));
}

/** As much as a blow would gain if all points went into the skill that every hero learns first. */
function skillPoints(hero: Charactar) {
  const skills = hero.componentByName('SkillComponent');
  const { id, maxlv, normalAdd, cooltime } = Skill[0]!;
  if (!skills?.count()) return 0;
  const level = skills.pointById(id);
  const damage = (at: number) => normalAdd[Math.min(at, maxlv) - 1] ?? 0;
  const more = damage(level + skills.restPoint()) - damage(level);
  return ((more * STRIKES) / cooltime[0]!) * Battle_CE.closePower;
}

/** How often the cheapest slot could be strengthened. */
function slotLevels(hero: Charactar, bag: Bag) {
  const equipment = hero.componentByName('EquComponent');
  const prices = SLOTS.map(
    (_, slot) => strengtheningCost(slot, equipment?.partInfoByIndex(slot)[0] ?? 0)?.nm ?? Infinity,
  );
  return Math.floor((bag.items[ItemId.StrengtheningStone] ?? 0) / Math.min(...prices));
}
