import { PageType } from '../core/tables/Enum';
import { Item } from '../core/tables/Item';
import { ItemId } from '../core/tables/ItemId';
import { gainOf } from '../equipment/gain';
import { entriesOf, type Piece } from '../equipment/pages';
import { Refining } from '../equipment/Refining';
import { canWear, levelsFor } from '../equipment/rules';
import type { Charactar } from '../hero/Charactar';
import type { Bag } from '../net/bag';
import { SLOTS } from '../net/records';
import type { Prospect } from '../pets/prospects';
import { Battle_CE } from './Battle_CE';
import { Battle_Global } from './Battle_Global';
import { Skill } from './Skill';

/** What a player can do at once for a hero that has lost a fight. */
export interface Remedy {
  /** The screen where it is done. */
  view: 'BackpackView' | 'EquView' | 'PetsView' | 'PropView' | 'SkillView' | 'TalentView';
  /** About how much it would help, in combat power. */
  gain: number;
  /** What the player is told of it: power, the damage of a skill, or points. */
  brings: number;
}

/** What a point for an attribute adds to the combat power; all of them are worth about as much as strength. */
const POINT = Battle_Global.strengthToClose * Battle_CE.closePower;
/** A slot gains four points or more by each level. */
const SLOT_LEVEL = 4 * POINT;
/** As much power as a level of a talent is worth in fights, as a share of what the hero has. */
const TALENT = 0.002;
/** How often the first skill strikes, and how much its damage is worth beside that of all blows. */
const STRIKES = 7;
const SHARE = 0.1;
const TRIED = 3;
/** Whoever gains less than this share of his power loses again. */
const LEAST = 0.02;
/** When nothing brings that much, small things can decide all the same: from so much power on. */
const SMALL = 200;

/** Everything that would help, the best first. `pets`: what can be done for those that go along. */
export function remedies(hero: Charactar, bag: Bag, pets: readonly Prospect[]): readonly Remedy[] {
  const power = hero.propertyByName('combat_power') ?? 0;
  const points = (kind: 'PropertyPoints' | 'SkillComponent' | 'TalentComponent') => {
    const component = hero.componentByName(kind);
    return component?.count() ? component.restPoint() : 0;
  };
  const strength = (view: Remedy['view'], gain: number): Remedy => ({ view, gain, brings: Math.floor(gain) });
  const damage = ofSkills(hero, points('SkillComponent'));
  const talents = points('TalentComponent');
  const found: readonly Remedy[] = [
    strength('BackpackView', betterPieces(hero, bag)),
    strength('PropView', points('PropertyPoints') * POINT),
    strength('EquView', slotLevels(hero, bag) * SLOT_LEVEL),
    strength('PetsView', pets[0]?.gain ?? 0),
    { view: 'SkillView', gain: SHARE * damage * Battle_CE.closePower, brings: damage },
    { view: 'TalentView', gain: talents * TALENT * power, brings: talents },
  ];
  const isMuch = found.some(({ gain }) => gain > LEAST * power);
  const least = isMuch ? LEAST * power : SMALL;
  return found.filter(({ gain }) => gain > least).sort((a, b) => b.gain - a.gain);
}

/** What the hero would gain by the best pieces that he could wear. For each slot only the first few are tried on. */
function betterPieces(hero: Charactar, bag: Bag) {
  const worn = hero.componentByName('EquComponent')?.pieces() ?? [];
  const attributes = hero.componentByName('PropertyPoints')?.attributes() ?? [];
  const fits = ({ id }: Piece) => canWear(Refining.rows[id]?.limit ?? [], attributes);
  const worth = ({ id }: Piece) => Refining.rows[id]?.prop1[0]?.nm ?? 0;
  const own = entriesOf(PageType.Equipment, bag, worn, Item.rows).filter(fits);
  own.sort((a, b) => worth(b) - worth(a));
  const best = SLOTS.map((_, slot) => {
    const tried = own.filter(({ id }) => Item.rows[id]?.equip === slot + 1).slice(0, TRIED);
    return Math.max(0, ...tried.map((piece) => gainOf(piece, hero)));
  });
  return best.reduce((sum, gain) => sum + gain, 0);
}

/** How much harder the skill would strike that every hero learns first, if all points went into it. */
function ofSkills(hero: Charactar, points: number) {
  const { id, maxlv, normalAdd } = Skill[0]!;
  const level = hero.componentByName('SkillComponent')?.pointById(id) ?? 0;
  const damage = (at: number) => normalAdd[Math.min(at, maxlv) - 1] ?? 0;
  return STRIKES * (damage(level + points) - damage(level));
}

/** How often slots could be strengthened. */
function slotLevels(hero: Charactar, { items }: Bag) {
  const equipment = hero.componentByName('EquComponent');
  const levels = SLOTS.map((_, slot) => equipment?.partInfoByIndex(slot)[0] ?? 0);
  return levelsFor(items[ItemId.StrengtheningStone] ?? 0, levels);
}
