// The shared id tables of the client and its server. They are on `game` too, where most code reads them.

import { names } from './names';

export { evts } from '../views/evts';
export { User_base } from './User_base';

/** How far a step of a loading queue is. */
export const load_status = { wait_to_load: 1, loading: 2, finish: 3, fail: 4 } as const;

/** What a figure wears (1 to 6) and its face (7 to 9). */
export const role_part_type = {
  closeWeapon: 1,
  rangedWeapon: 2,
  shield: 3,
  hat: 4,
  corselet: 5,
  shoes: 6,
  hair: 7,
  eye: 8,
  mouth: 9,
} as const;

/** The properties of a fighter. */
export const props = {
  ...names('id', 'name', 'lv', 'exp', 'death', 'castle_level', 'fight_index'),
  ...names('base_healt', 'base_close_power', 'base_ranged_chance', 'base_ranged_power'),
  ...names('base_block_chance', 'base_block', 'base_dodge', 'base_crit'),
  ...names('healt', 'close_power', 'ranged_chance', 'ranged_power', 'block_chance', 'block', 'dodge', 'crit'),
  first_strength: 'strength',
  first_accuracy: 'accuracy',
  first_block: 'block',
  first_dodge: 'dodge',
  first_crit: 'crit',
  ...names('cur_healt', 'cur_close_power', 'cur_ranged_chance', 'cur_ranged_power'),
  ...names('cur_block_chance', 'cur_block', 'cur_dodge', 'cur_crit'),
  ...names('lock_ranged', 'shield_value', 'status_stunned', 'status_shielded', 'status_strong', 'status_weak'),
  ...names('status_poison', 'status_cure', 'status_blind'),
  ...names('skill_reduce_time', 'reduce_hit', 'steal', 'steal_chance', 'gold', 'cur_gold'),
  ...names('castle_component', 'combat_power', 'vampire_odds', 'relive_odds', 'skill_cool_time_reduce'),
  ...names('skill_hit_effect_up', 'skill_cure_effect_up', 'character_type'),
} as const;

/** Events inside a figure's animations. */
export const AnimationEvts = names('hit', 'start', 'fire');

/** Offers of the quick-buy popup. */
export const ExchangeType = {
  horn: 1,
  rename: 2,
  avatar: 3,
  wanted: 4,
  bullet: 9,
  vit: 10,
  gold: 11,
  foodPrimary: 12,
  foodMiddle: 13,
  foodSenior: 14,
  foodSuper: 15,
  evolu: 16,
  life: 17,
  sight: 39,
  stonePrimary: 40,
  sweepAway: 41,
} as const;

/** What the "where do I get this" popup can be opened for. */
export const FastEntryType = { gold: 1, forgeDrawing: 2, forgeMaterial: 3, offensivePermission: 4 } as const;

/** Milliseconds between two taps that a screen accepts on the same button. */
export const ClickTime = {
  ActcollView: 500,
  BackpackView: 600,
  EquipmentRefiningView: 400,
  HappySevenDaysView: 600,
  PetsCallView: 500,
  PropView: 600,
  TravelShopView: 500,
} as const;

/** Paid activities. */
export const ActvityId = {
  SingleRecharge: 0,
  PreferentialGift: 1,
  MonthCard: 2,
  DailyGift: 3,
  CumulativeRecharge: 4,
  ContinuousRecharge: 5,
  PingBank: 6,
  NewUserRecharge: 7,
  PetMonthCard: 8,
  SpeMonthCard: 9,
  WeekCard: 10,
} as const;

/** Activities in which the player collects things. */
export const ActColId = {
  Recycling: 101,
  FreeSpirit: 102,
  ExchangeCode: 103,
  FestivalLanding: 104,
  FestivalExchange: 105,
  GemCost: 106,
  GoldCost: 107,
  NewServiceExchang: 109,
} as const;

/** Stats that a suit can raise. */
export const SuitProperties = {
  Power: 1,
  Ranged: 2,
  Block: 3,
  Dodge: 4,
  Crit: 5,
  Close: 6,
  RangedChance: 7,
  RangedPower: 8,
  BlockChance: 9,
  DodgeChance: 10,
  CritChance: 11,
  Healt: 12,
} as const;

/** Stats of pets, their skills, adventure titles and assist slots. */
export const PropertyID = {
  Strength: 1,
  Ranged: 2,
  Block: 3,
  Dodge: 4,
  Crit: 5,
  Health: 10,
  ClosePower: 11,
  RangedPower: 12,
  BlockPower: 13,
  CritChance: 14,
  DodgeChance: 15,
  RangedChance: 16,
  BlockChance: 17,
} as const;

/** The page of the bag that an item lies on. */
export const PageType = { Equipment: 1, Travel: 2, Prop: 3, Other: 4 } as const;

export const QualityType = { White: 1, Green: 2, Blue: 3, Purple: 4 } as const;

export const CharacterType = { Monster: 1, Hero: 2, Other: 3 } as const;

export const SkillType = { Double: 1, Poison: 2, Stun: 3, Health: 4, Shield: 5, Normal: 6, Ranged: 7 } as const;

/** Names of rows of the table of fixed constants. */
export const Sundry = {
  ...names('advFlushNum', 'pitFlush', 'pitAtkCastleParam', 'knapsackMax', 'taskMaxLevel', 'advFailedExpPercent'),
  ...names('advRandomItemIncr', 'failureJumpView', 'dungeonDailyModUpNum', 'dungeonDailyModUpGem', 'petHelpNumGem'),
};
