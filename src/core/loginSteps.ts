import type { Work } from './loading/LoaderBase';

/** The way into the game after a login. What stands in one list runs side by side. */
export const LOGIN_ORDER = [
  ['castleTable'],
  ['itemTable'],
  ['refiningTable'],
  ['bannedWords'],
  ['petSkillTable'],
  ['skinTable'],
  ['hero', 'bag'],
  ['assistSlots'],
  ['pets'],
  ['heroFigures'],
  ['world'],
  ['homeScene'],
  ['mapCastles'],
  ['ownHero'],
  ['raid'],
  ['configuration'],
  [
    'travel',
    'achievements',
    'debrisExchange',
    'slaves',
    'activities',
    'piggyBank',
    'mainTask',
    'firstRecharge',
    'hatching',
    'petCall',
    'sevenDays',
    'rebate',
  ],
  ['likelyScreens'],
  ['socket'],
  ['offlineIncome'],
  ['signIn'],
  ['firstRechargeNews'],
  ['dailyTaskNews'],
  ['noviceGoalNews'],
  ['friendChat'],
] as const;

export type LoginStep = (typeof LOGIN_ORDER)[number][number];

/**
 * What is done at each step. Features enter theirs when they join: `loginSteps.pets = (done) => ...`; every end must
 * be told, also a bad one. A step that nobody has entered is over at once.
 */
export const loginSteps: { [Name in LoginStep]?: Work } = {};
