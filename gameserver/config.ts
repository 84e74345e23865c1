import { BasicConfig, type Config } from '../src/core/tables/BasicConfig';
import { ItemId } from '../src/core/tables/ItemId';
import { chainOf } from '../src/tasks/MainTask';
import { TaskType } from '../src/tasks/TaskType';

/** What a whole collection of cards brings: gems, and something else each month. */
const cardPrizes = [
  [3208, 1],
  [ItemId.CallTicket, 3],
  [3209, 1],
  [ItemId.EvolutionStone, 60],
  [3203, 1],
  [ItemId.CallTicket, 3],
  [3202, 1],
  [ItemId.LifeDust, 600],
  [3204, 1],
  [ItemId.CallTicket, 3],
  [3209, 1],
  [3205, 1],
].map(([id, nm]) => [
  { id: ItemId.Gem, nm: 200 },
  { id: id!, nm: nm! },
]);

/** The settings that clients are sent, by their keys on the wire. For all others the client's defaults hold. */
export const config = {
  /** From which level on iPhones invite to the players' group instead of selling gems, and its number. */
  sdm_prams: '15|100010001',
  sdm_text: '加入玩家QQ群<color=#d8402f><b>100010001</b></color>，就能找群管理员领取<b>专属礼包</b>。',
  /** Attribute points that a hero can have in all: more than a year brings. */
  props_max: 10_000,
  /** Stamina for one turn of the fruit machine. */
  turn_healt: 1200,
  /** As many as the last main task about friends asks for. */
  friend_limit: chainOf(TaskType.AddFriend).at(-1)!.schedule,
  /** Stamina that a friend's gift brings, and how much a day all of them can. */
  give_get_max_num: [600, 12_000],
  /**
   * Rewarded videos, by kind. Sign-in: how many times the reward is given. Stamina and gems: how many a day, and the
   * minutes between two. Eggs: the minutes in which a video counts, and the minutes that it saves.
   */
  activity_video_param: [[], [2], [], [3, 30], [3, 60], [], [30, 10]],
  activity_exchange_reward: cardPrizes,
  /** Shares: the minutes between two, how many are rewarded in all, and how many a day count for the great gifts. */
  share_gift: [10, 50, 3],
  share_gift_reward: [
    { id: ItemId.Gem, nm: 10 },
    { id: ItemId.Gold, nm: 10_000 },
  ],
  /** What the cards give on the day when they are bought, and on each that follows. */
  month_reward: [{ id: 2, nm: 120 }],
  month2_reward: [{ id: 2010, nm: 1 }],
  week_reward: [{ id: 2, nm: 80 }],
  /**
   * The arena: challenges a day, and how many more can be bought; points for a won duel and for a lost one; and at the end
   * the redraws of opponents a day, how many of them cost gems, and how many gems.
   */
  arena_param: [5, 5, 20, 5, 0, 0, 0, 0, 10, 5, 20],
  /** Gems for each of the challenges that can be bought on a day. */
  arena_buy: [10, 20, 30, 40, 50],
  /** The arena's shop: so many goods at a time, and the gems for new ones before the day is over. */
  arena_store: [9, 30],
  /** Gems for those who dig in the mine: an early end of their shift, and a treat. */
  friend_operate_price: [20, 10],
  /** What the mine tells of its goods needs no factor. */
  friend_produce_hour: [1],
  /** Tickets for calling one pet, and ten, come second and third. */
  luck_draw: [0, 1, 10],
  /** Food for pets with a ticket as a gift, and the gems for both. */
  luck_draw_item_buy: [ItemId.PetFood, 5, ItemId.CallTicket, 1, 20],
} as const satisfies Partial<Config>;

/** The settings as a client has them, defaults and all. */
export const known = new BasicConfig();
known.sysncContent({ is: config });
