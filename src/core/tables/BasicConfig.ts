import { service } from '../service';
import type { ItemAmount } from './ItemAmount';

/** One thing that the server can tune: its key on the wire, what holds until the server has sent it, and an example. */
export interface ConfigDescriptor<T = unknown> {
  readonly id: string;
  readonly def: T;
  readonly like: unknown;
}

const descriptor = <T>(id: string, def: T, like: unknown = def): ConfigDescriptor<T> => ({ id, def, like });
type Numbers = readonly number[];
type Items = readonly ItemAmount[];
const numbers: Numbers = [0];
const items: Items = [{ id: 0, nm: 0 }];

/** Gems for taking points back, unless the server names another price. */
export const RESET_PRICE = 10;

const descriptors = {
  /** Gems for a new name, and for a new figure. */
  cost_of_modify_name: descriptor<Numbers>('up_name_image', [20, 20]),
  times_of_free_ball: descriptor('castle_free', 5),
  /** Gems for taking back attribute points, talents and skills. */
  cost_of_reset: descriptor<Numbers>('reset_skill_talent', [RESET_PRICE, RESET_PRICE, RESET_PRICE]),
  /** Gold purchases a day come second. */
  times_of_resources: descriptor<Numbers>('buy_limit', [1, 10]),
  /** Stamina for one turn of the fruit machine. */
  cost_of_vit: descriptor('turn_healt', 1),
  num_of_give_vit: descriptor<Numbers>('give_get_num', [1, 100]),
  /** Stamina that a friend's gift brings; how much a day all of them can comes second. */
  give_get_max_num: descriptor<Numbers>('give_get_max_num', [1, 100]),
  wanted_reward_gold: descriptor('wanted_reward_gold', 50000),
  friend_limit: descriptor('friend_limit', 20),
  invite_info: descriptor<Numbers>('invite', [5, 35]),
  share_info: descriptor<Numbers>('share', [5, 35]),
  limit_of_damage: descriptor('castle_damage_level', 5),
  /** Gems for one more pit of the mine come second. */
  unlock_slave_pos: descriptor<Numbers>('unlock_slave_pos', [2, 200]),
  /** The level that an invited friend has to reach. */
  invite_castle: descriptor('invite_castle', 5),
  travel_ready_gem: descriptor('travel_ready_gem', 50),
  share_switch: descriptor('share_switch', 1),
  channel: descriptor('channel', 3),
  /** Prices of what can be done to a captured player. */
  friend_operate_price: descriptor<Numbers>('friend_operate_price', [20, 10000]),
  /** By kind of rewarded video: how many a day, minutes between two, and the like. */
  activity_video_param: descriptor<readonly Numbers[]>('activity_video_param', [], [numbers]),
  /** Prices of calling pets. */
  luck_draw: descriptor<Numbers>('luck_draw', [0, 400, 600]),
  /** What the cards for a month or a week give each day. */
  month_reward: descriptor<Items>('month_reward', [], items),
  week_reward: descriptor<Items>('week_reward', [], items),
  month2_reward: descriptor<Items>('month2_reward', [], items),
  /** The item for calling pets, and its price. */
  luck_draw_item_buy: descriptor<Numbers>('luck_draw_item_buy', [], numbers),
  /** The invitation to the players' group. */
  sdm_text: descriptor('sdm_text', ''),
  /** Fields parted by "|"; the first is the level from which that invitation stands in for purchases. */
  sdm_prams: descriptor<string | null>('sdm_prams', null, ''),
  /** The price of new goods in the arena's shop comes second. */
  arena_store: descriptor<Numbers | null>('arena_store', null, numbers),
  /** What the nine cards give, by month. */
  activity_exchange_reward: descriptor<readonly Items[]>('activity_exchange_reward', [], [items]),
  /** The level for speaking, the prices of the two louder ways, and the seconds between two lines of each way. */
  chat_param: descriptor<Numbers>('chat_param', [5, 1, 5, 5, 5, 5]),
  adv_flush: descriptor<Numbers>('adv_flush', [3, 5]),
  /** The factor of what a captive yields. */
  friend_produce_hour: descriptor<Numbers>('friend_produce_hour', [0]),
};

/** What the server sends beside these, under its own keys. */
const serverKeys = {
  /** Attribute points that a hero can be given in all. */
  props_max: 0,
  healt: numbers,
  turn_healt: 0,
  dan: numbers,
  arena_param: numbers,
  arena_buy: numbers,
  share_gift: numbers,
  share_gift_reward: items,
};

type Descriptors = typeof descriptors;
export type Config = Partial<typeof serverKeys> & {
  readonly [N in keyof Descriptors]: Descriptors[N] | Descriptors[N]['def'];
};

const known = new Set<unknown>(Object.values(descriptors));
const isDescriptor = <T>(entry: ConfigDescriptor<T> | T): entry is ConfigDescriptor<T> => known.has(entry);

/** What each value is like, by its key on the wire. */
export const examples: Readonly<Record<string, unknown>> = {
  ...serverKeys,
  ...Object.fromEntries(Object.values(descriptors).map(({ id, like }) => [id, like])),
};
const defaults = new Map<string, unknown>(Object.values(descriptors).map(({ id, def }) => [id, def]));

/** The default has what a list of the server lacks in its midst. */
function whole(id: string, sent: unknown) {
  const def = defaults.get(id);
  return Array.isArray(sent) && Array.isArray(def) ? sent.map((entry, index) => entry ?? def[index]) : sent;
}

/** The server's configuration over the built-in defaults. */
export class BasicConfig {
  static readonly share = service(() => new BasicConfig());

  private readonly sent: Record<string, unknown> = {};
  private readonly data: Config = { ...descriptors };

  /** Takes over the values of a configuration reply. */
  sysncContent(reply?: { is?: Readonly<Record<string, unknown>> } | null) {
    for (const [id, value] of Object.entries(reply?.is ?? {}))
      for (const all of [this.sent, this.data]) Object.assign(all, { [id]: whole(id, value) });
  }

  /** Each entry is a value that the server has sent, or a descriptor: `contentBy` makes a value of both. */
  getData(): Readonly<Config> {
    return this.data;
  }

  /**
   * The value of an entry of `getData`. After an empty one from the server only entries that have another name here
   * than on the wire have their default again.
   */
  contentBy<T>(entry: ConfigDescriptor<T> | T): T | undefined {
    if (!entry) return undefined;
    return isDescriptor(entry) ? (this.sent[entry.id] as T) || entry.def : entry;
  }
}
