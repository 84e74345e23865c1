import {
  type Calendar,
  firstDays,
  fromFirstDay,
  monthly,
  type Run,
  secondWeekOr,
  Weekday,
  weekly,
  weekOf,
} from '../../gameserver/calendar';
import { config } from '../../gameserver/config';
import { entriesSince } from '../../gameserver/ledger';
import type { Player } from '../../gameserver/Player';
import { askedFor } from '../../gameserver/worth';
import { ActColId, ActvityId } from '../core/tables/Enum';
import { amounts, type ItemAmount, type Pair } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { levelRow } from '../core/tables/Level';
import { Sundry } from '../core/tables/Sundry';
import { dayStart } from '../core/time';
import { LevelGifts } from '../rewards/LevelGifts';
import { Cards } from '../shop/cards';
import { type DailyOffer, LEVEL_GIFT, ONLINE_GIFT } from './rules';

/** What one reward of an activity waits for, and what it is. */
interface Slot {
  cond: number;
  items: ItemAmount[];
  /** What is handed in for it, or for how many minutes it can be had. */
  att?: number | ItemAmount;
}

export interface Activity {
  id: number;
  /** Left out: always. */
  runs?: Calendar;
  slots(player: Player, run: Run): readonly Slot[];
  /** How far the player is. A slot is reached with its `cond`; left out when that means something else. */
  reached?(player: Player, run: Run): number;
  /** All rewards can be claimed again each day. */
  daily?: true;
  /** The client is told how often a slot was used, not whether it was. */
  counts?: true;
  offer?: DailyOffer;
}

const slot = (cond: number, ...items: readonly Pair[]): Slot => ({ cond, items: amounts(...items) });
/** The same for everybody. */
const always =
  (...slots: readonly Slot[]) =>
  () =>
    slots;
/** An exchange: these for their worth in another thing, and so often. */
const swap = (times: number, id: number, ...items: readonly Pair[]): Slot => ({
  ...slot(times, ...items),
  att: askedFor(id, ...items),
});

const {
  Gem,
  Gold,
  Ore,
  QuickBattleTicket,
  CallTicket,
  PetFood,
  EvolutionStone,
  LifeDust,
  StrengtheningStone,
  StoneChip,
} = ItemId;
const LUCKY_TICKET = 2008;
const [DRIED_MEAT, FISH, DRUMSTICK] = [3302, 3303, 3304];
const [SPOTTED_EGG, FOREST_EGG, GOLDEN_PIG_EGG, KING_EGG, BLUE_EGG, VIOLET_EGG] = [3201, 3202, 3205, 3206, 3208, 3209];
const [BADGE] = Sundry.stageGetIdActivity109.value;
const [BLACK_GEM, BLUE_GEM, VIOLET_GEM] = [8101, 8102, 8103];
const [GOLDEN_CRYSTAL, GOLDEN_ESSENCE] = [3405, 3505];
/** Festive outfits. */
const [ASSASSIN, WIZARD] = [2100, 2110];
/** An outfit has nine pieces. Each run offers the next ones. */
const piece = (outfit: number, turn: number): Pair => [outfit + 1 + (turn % 9), 1];

// How far the player is

const sum = (key: 'gems' | 'gold' | 'yuan') => (player: Player, run: Run) =>
  entriesSince(player, run.st).reduce((total, entry) => total + entry[key], 0);
const largestPayment = (player: Player, run: Run) =>
  Math.max(0, ...entriesSince(player, run.st).map(({ largest }) => largest));
const daysPaid = (player: Player, run: Run) => entriesSince(player, run.st).filter(({ yuan }) => yuan > 0).length;

const { Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday } = Weekday;

/** In the second week, when the goals of the first days have ended, each day has a gift. */
const SECOND_WEEK: readonly Pair[] = [
  [CallTicket, 10],
  [BLACK_GEM, 1500],
  [BLUE_EGG, 1],
  [StrengtheningStone, 8000],
  [LifeDust, 1000],
  [VIOLET_EGG, 1],
  [KING_EGG, 1],
];
/** In that week more can be exchanged as well. */
const secondWeek = [swap(1, BADGE, [VIOLET_EGG, 1]), swap(5, Gold, [CallTicket, 10]), swap(1, Gold, [KING_EGG, 1])];

/** All activities. On each weekday one of them begins, and another one has ended the evening before. */
export const activities: readonly Activity[] = [
  // Special offers: what is paid for brings more
  {
    id: ActvityId.CumulativeRecharge,
    runs: monthly,
    reached: sum('yuan'),
    slots: always(
      slot(6, [Gem, 30], [QuickBattleTicket, 3], [PetFood, 50]),
      slot(30, [CallTicket, 3], [EvolutionStone, 50], [LUCKY_TICKET, 5]),
      slot(98, [BLUE_EGG, 1], [StrengtheningStone, 5000], [CallTicket, 5]),
      slot(198, [VIOLET_EGG, 1], [FISH, 100], [BLACK_GEM, 2000]),
      slot(648, [WIZARD, 1], [KING_EGG, 1], [DRUMSTICK, 100]),
    ),
  },
  {
    id: ActvityId.NewUserRecharge,
    runs: firstDays(7),
    reached: sum('yuan'),
    slots: always(
      slot(1, [CallTicket, 1], [PetFood, 30]),
      slot(6, [SPOTTED_EGG, 1], [StrengtheningStone, 1000], [QuickBattleTicket, 2]),
      slot(30, [GOLDEN_PIG_EGG, 1], [CallTicket, 5], [LifeDust, 300]),
    ),
  },
  ...Cards.map(({ activity, reward }) => ({
    id: activity,
    daily: true as const,
    slots: always({ cond: 0, items: [...config[reward]] }),
  })),
  {
    id: ActvityId.DailyGift,
    daily: true,
    counts: true,
    slots: always(),
    offer: {
      gem: 50,
      buy: 2,
      rw: amounts([QuickBattleTicket, 1], [PetFood, 20], [StrengtheningStone, 1000], [LUCKY_TICKET, 1]),
    },
  },
  { id: ActvityId.PingBank, slots: always() },
  {
    id: 51,
    runs: weekly(Monday, 7),
    reached: daysPaid,
    slots: always(
      slot(1, [QuickBattleTicket, 2], [Gem, 20]),
      slot(2, [StrengtheningStone, 2000], [Gem, 30]),
      slot(3, [CallTicket, 2], [Gem, 40]),
      slot(4, [EvolutionStone, 60], [Gem, 50]),
      slot(5, [FOREST_EGG, 1], [CallTicket, 3], [Gem, 100]),
    ),
  },
  {
    id: 21,
    runs: weekly(Tuesday, 3),
    reached: largestPayment,
    slots: always(
      slot(6, [QuickBattleTicket, 2], [LUCKY_TICKET, 3]),
      slot(30, [CallTicket, 2], [LifeDust, 300], [LUCKY_TICKET, 5]),
      slot(68, [BLUE_EGG, 1], [DRIED_MEAT, 100], [BLACK_GEM, 1000]),
      slot(128, [VIOLET_EGG, 1], [FISH, 60], [CallTicket, 5]),
    ),
  },
  {
    id: 11,
    runs: weekly(Wednesday, 3),
    reached: sum('yuan'),
    slots: always(
      slot(12, [StrengtheningStone, 3000], [BLACK_GEM, 300]),
      slot(30, [StrengtheningStone, 6000], [BLACK_GEM, 800], [CallTicket, 2]),
      slot(68, [StrengtheningStone, 12_000], [BLACK_GEM, 2000], [CallTicket, 4]),
    ),
  },
  {
    id: 12,
    runs: weekly(Sunday, 3),
    reached: sum('yuan'),
    slots: always(
      slot(12, [DRIED_MEAT, 60], [LifeDust, 300]),
      slot(30, [FISH, 40], [EvolutionStone, 80], [LifeDust, 500]),
      slot(68, [DRUMSTICK, 40], [EvolutionStone, 160], [BLUE_EGG, 1]),
    ),
  },

  // Welfare: for visits, and for what the player has and spends
  {
    id: ActColId.FreeSpirit,
    daily: true,
    slots({ user }) {
      const meal = { id: ItemId.Stamina, nm: Math.floor(levelRow(user.ca).maxVit / 5) };
      return [12, 18, 21].map((cond) => ({ cond, items: [meal], att: cond === 21 ? 150 : 120 }));
    },
  },
  { id: ActColId.ExchangeCode, slots: always() },
  {
    id: ActColId.FestivalLanding,
    runs: secondWeekOr(fromFirstDay(weekly(Friday, 3))),
    slots: ({ born }, { st }) =>
      st === dayStart(born, 7)
        ? SECOND_WEEK.map((gift) => slot(0, gift, [Gold, 5_000_000], [Gem, 20]))
        : [20, 30, 50].map((gems, day) =>
            slot(0, piece(ASSASSIN, 3 * weekOf(st) + day), [Gem, gems], [LUCKY_TICKET, 2]),
          ),
  },
  {
    id: ActColId.FestivalExchange,
    runs: weekly(Saturday, 3),
    counts: true,
    slots: (_, { st }) => [
      swap(1, Ore, piece(WIZARD, weekOf(st))),
      swap(5, Gold, [LifeDust, 500]),
      ...[BLACK_GEM, BLUE_GEM, VIOLET_GEM].map((gem) => swap(3, Gold, [gem, 1000])),
      swap(3, Gold, [CallTicket, 5]),
      swap(5, EvolutionStone, [LifeDust, 500]),
      swap(5, PetFood, [FISH, 10]),
    ],
  },
  {
    id: ActColId.GemCost,
    runs: weekly(Thursday, 3),
    reached: sum('gems'),
    slots: always(
      slot(50, [QuickBattleTicket, 1], [LUCKY_TICKET, 1]),
      slot(200, [CallTicket, 1], [StrengtheningStone, 1000]),
      slot(600, [CallTicket, 2], [EvolutionStone, 40]),
      slot(1500, [BLUE_EGG, 1], [LUCKY_TICKET, 10]),
    ),
  },
  {
    id: ActColId.GoldCost,
    runs: weekly(Monday, 3),
    reached: sum('gold'),
    slots: always(
      slot(100_000, [PetFood, 30], [Gem, 10]),
      slot(1_000_000, [DRIED_MEAT, 30], [Gem, 15]),
      slot(5_000_000, [LifeDust, 300], [Gem, 20]),
      slot(20_000_000, [FISH, 40], [CallTicket, 3], [Gem, 25]),
      slot(60_000_000, [DRUMSTICK, 40], [BLUE_EGG, 1], [Gem, 30]),
    ),
  },
  {
    id: ActColId.NewServiceExchang,
    runs: firstDays(14),
    counts: true,
    slots: ({ day, born }) => [
      swap(20, BADGE, [QuickBattleTicket, 1]),
      swap(10, BADGE, [CallTicket, 1]),
      swap(2, BADGE, [FOREST_EGG, 1]),
      swap(1, BADGE, [GOLDEN_PIG_EGG, 1]),
      swap(10, Gold, [LifeDust, 200]),
      swap(10, Gold, [BLACK_GEM, 500]),
      ...(day < dayStart(born, 7) ? [] : secondWeek),
    ],
  },
  {
    id: ActColId.Recycling,
    slots: always(
      { ...slot(StoneChip, [StrengtheningStone, 250]), att: 50 },
      ...[1, 2, 3, 4, 5, 6].map((part) => ({ ...slot(7001 + 100 * part, [BLACK_GEM, 50]), att: 5 })),
      // What the furnace makes at best.
      { ...slot(GOLDEN_CRYSTAL, [EvolutionStone, 30]), att: 1 },
      { ...slot(GOLDEN_ESSENCE, [LifeDust, 150]), att: 1 },
    ),
  },

  {
    id: LEVEL_GIFT,
    reached: ({ user }) => user.ca,
    slots: always(...LevelGifts.map(({ level, items }) => ({ cond: level, items }))),
  },
  {
    id: ONLINE_GIFT,
    daily: true,
    slots: always(
      slot(3, [QuickBattleTicket, 1]),
      slot(10, [PetFood, 20]),
      slot(15, [Gem, 10]),
      slot(20, [StrengtheningStone, 500]),
      slot(30, [LUCKY_TICKET, 3]),
      slot(45, [CallTicket, 1]),
    ),
  },
];
