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

/** What a player can do at once for a hero that has lost a fight. */
export interface Remedy {
  /** The screen where it is done. */
  view: 'BackpackView' | 'EquView' | 'PropView' | 'SkillView' | 'TalentView';
  /** How much there is to do it with: points, levels, or a better piece. */
  count: number;
  /** About how much combat power it would bring. */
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
const TRIED = 3;

/** Everything that would help, the best first. */
export function remedies(hero: Charactar, bag: Bag): readonly Remedy[] {
  const power = hero.propertyByName('combat_power') ?? 0;
  const points = (kind: 'PropertyPoints' | 'SkillComponent' | 'TalentComponent') => {
    const component = hero.componentByName(kind);
    return component?.count() ? component.restPoint() : 0;
  };
  const [props, skills, talents] = [points('PropertyPoints'), points('SkillComponent'), points('TalentComponent')];
  const levels = slotLevels(hero, bag);
  const found: readonly Remedy[] = [
    { view: 'BackpackView', count: 1, gain: bestPiece(hero, bag) },
    { view: 'PropView', count: props, gain: props * POINT },
    { view: 'SkillView', count: skills, gain: ofSkills(hero, skills) },
    { view: 'TalentView', count: talents, gain: talents * TALENT * power },
    { view: 'EquView', count: levels, gain: levels * SLOT_LEVEL },
  ];
  return found.filter(({ gain }) => gain > 0).sort((a, b) => b.gain - a.gain);
}

/** What the hero would gain by the best piece that he could wear. For each slot only the first few are tried on. */
function bestPiece(hero: Charactar, bag: Bag) {
  const worn = hero.componentByName('EquComponent')?.pieces() ?? [];
  const attributes = hero.componentByName('PropertyPoints')?.attributes() ?? [];
  const fits = ({ id }: Piece) => canWear(Refining.rows[id]?.limit ?? [], attributes);
  const worth = ({ id }: Piece) => Refining.rows[id]?.prop1[0]?.nm ?? 0;
  const own = entriesOf(PageType.Equipment, bag, worn, Item.rows).filter(fits);
  own.sort((a, b) => worth(b) - worth(a));
  const tried = SLOTS.flatMap((_, slot) => own.filter(({ id }) => Item.rows[id]?.equip === slot + 1).slice(0, TRIED));
  return Math.max(0, ...tried.map((piece) => gainOf(piece, hero)));
}

/** As much as his blows would gain if all points went into the skill that every hero learns first. */
function ofSkills(hero: Charactar, points: number) {
  const { id, maxlv, normalAdd, cooltime } = Skill[0]!;
  const level = hero.componentByName('SkillComponent')?.pointById(id) ?? 0;
  const damage = (at: number) => normalAdd[Math.min(at, maxlv) - 1] ?? 0;
  const more = damage(level + points) - damage(level);
  return ((more * STRIKES) / cooltime[0]!) * Battle_CE.closePower;
}

/** How often the cheapest slot could be strengthened. */
function slotLevels(hero: Charactar, bag: Bag) {
  const equipment = hero.componentByName('EquComponent');
  const levelOf = (slot: number) => equipment?.partInfoByIndex(slot)[0] ?? 0;
  const prices = SLOTS.map((_, slot) => strengtheningCost(slot, levelOf(slot))?.nm ?? Infinity);
  return Math.floor((bag.items[ItemId.StrengtheningStone] ?? 0) / Math.min(...prices));
}
