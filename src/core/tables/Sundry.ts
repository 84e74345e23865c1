const rates = [
  { ft: 30000, add: 1.1 },
  { ft: 50000, add: 1.5 },
  { ft: 80000, add: 2 },
] as const;

const values = {
  /** Adventure refreshes a day before they cost something. */
  advFlushNum: 3,
  /** What the chapter map drops, by weight: nothing, or one of the nine cards. */
  advDrop: [
    { id: 0, ht: 9000 },
    ...[9001, 9002, 9003, 9004, 9005, 9006, 9007, 9008, 9009].map((id) => ({ id, ht: 110 })),
  ],
  /** The mine's capture list: free refreshes a day, and the gems that one more costs. */
  pitFlush: [5, 50],
  /** Castle raids a day come first. */
  pitAtkCastleParam: [10, 20],
  /** Skills that the hero uses on the stage map, by weight. */
  skillOdds: [1, 2, 3, 6, 7].map((id) => ({ id, nm: 20 })),
  /** Hits that a monster of the stage map takes: from the first up to, but without, the second. */
  monsterBlood: [3, 5],
  /** Seconds between two idle rewards come first. */
  stageGetParam: [6, 7200, 10],
  stageGetOffline: [6, 60, 60],
  /** Free quick battles a day come first. */
  stageGetFast: [2, 8, 1],
  pitUserAdd: rates,
  pitPetAdd: rates,
  /** Kinds of items that the bag holds. */
  knapsackMax: 500,
  /** The highest title level, by kind of adventure. */
  taskMaxLevel: { 1: 20, 2: 20, 3: 20, 4: 20, 5: 20, 6: 20 },
  advDrop2: [8, 2008, 1],
  /** Added to the odds of the item that an adventure favours. */
  advRandomItemIncr: 0.05,
  /** The share of its experience that a failed adventure still gives. */
  advFailedExpPercent: 0.8,
  advStepsRewardGid: 21310,
  luckDraw10Rate: [
    [80, 95, 99, 100],
    [40, 70, 85, 100],
  ],
  /** Screens offered after a lost fight. */
  failureJumpView: [
    { icon: 0, view: 'PetsView' },
    { icon: 1, view: 'AdventureView' },
  ],
  /** For each of the four daily dungeons: free sweeps a day, paid sweeps a day, then what each paid one costs. */
  dungeonDailyModUpNumGem: [
    [2, 3, 20, 30, 50],
    [2, 3, 20, 30, 50],
    [2, 3, 20, 30, 50],
    [2, 3, 20, 30, 50],
  ],
  /** Free polishes of the pet assist slots, and the gems of those after them. */
  petHelpNumGem: [2, 8, 10, 12, 15, 20],
  stageGetRateActivity109: [90, 900],
  stageGetIdActivity109: [3901],
} as const;

type Values = typeof values;

/** The game's fixed constants, each as `Sundry.pitFlush.value`. */
export const Sundry = Object.fromEntries(Object.entries(values).map(([name, value]) => [name, { name, value }])) as {
  readonly [N in keyof Values]: { readonly name: N; readonly value: Values[N] };
};
