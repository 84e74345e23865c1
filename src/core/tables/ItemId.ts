/**
 * Items that the code knows by name. Currencies are counted in the player's record, points in the hero's; all else lies
 * in the bag.
 */
export const ItemId = {
  Gold: 1,
  Gem: 2,
  Stamina: 5,
  Experience: 9,
  AttributePoint: 2003,
  SkillPoint: 2004,
  TalentPoint: 2005,
  ArenaPoint: 2006,
  Ore: 2007,
  QuickBattleTicket: 2009,
  CallTicket: 2010,
  RenameCard: 3004,
  FigureCard: 3005,
  PetFood: 3301,
  EvolutionStone: 3400,
  LifeDust: 3500,
  StoneChip: 3702,
  StrengtheningStone: 3703,
} as const;

/** What the hero earns on every stage of the road while time passes. */
export const INCOME: readonly number[] = [ItemId.Gold, ItemId.Stamina, ItemId.Experience];

/** Points for attributes, skills and talents: kept with the hero, not in the bag. */
export const POINTS: readonly number[] = [ItemId.AttributePoint, ItemId.SkillPoint, ItemId.TalentPoint];
