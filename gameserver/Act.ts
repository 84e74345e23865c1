import type { ItemAmount } from '../src/core/tables/ItemAmount';
import { ItemId, POINTS } from '../src/core/tables/ItemId';
import { LAST_LEVEL, levelRow } from '../src/core/tables/Level';
import { Sundry } from '../src/core/tables/Sundry';
import { grow } from '../src/hero/rules';
import { type Bag, hasRoomFor, kindsIn } from '../src/net/bag';
import { Code, refuse } from './codes';
import { did } from './deeds';
import type { GameServer } from './GameServer';
import { enter } from './ledger';
import type { Player } from './Player';
import { itemRows } from './tables';

/** Some rewards call experience by this id. */
const EXPERIENCE_TOO = 3;
/** Where the hero has its points, in the order of `POINTS`. */
const KEPT = ['p', 's', 't'] as const;

/** The fields of a message that can hold such a value. */
type FieldOf<Sent, Value> = {
  [Key in keyof Sent]: Extract<Sent[Key], Value> extends never ? never : Key;
}[keyof Sent];

/**
 * One act of one player, as a handler sees it. Whatever it changes in `player` is kept and told to the client, unless
 * it ends in a refusal: then nothing of it stays.
 */
export class Act<Sent extends object = object> {
  constructor(
    readonly server: GameServer,
    readonly player: Player,
    private readonly message: Partial<Sent> = {},
  ) {}

  get now() {
    return this.server.now();
  }

  // What the client has sent; what cannot be meant is refused

  has(field: keyof Sent) {
    return this.message[field] !== undefined && this.message[field] !== null;
  }
  whole(field: FieldOf<Sent, number>, least = 0, most = Number.MAX_SAFE_INTEGER) {
    const value = Number(this.message[field] ?? 0);
    return Number.isInteger(value) && value >= least && value <= most ? value : refuse(Code.badArgument);
  }
  /** What stands inside a field, to be read in the same way. */
  within<Field extends FieldOf<Sent, object>>(field: Field) {
    const value: unknown = this.message[field];
    if (!value || typeof value !== 'object') return refuse(Code.badArgument);
    return new Act<Extract<Sent[Field], object>>(this.server, this.player, value);
  }
  /** The entries of a list, each to be read in the same way. */
  entries<Field extends FieldOf<Sent, readonly object[]>>(field: Field) {
    const value: unknown = this.message[field];
    if (!Array.isArray(value) || value.some((entry) => !entry || typeof entry !== 'object')) refuse(Code.badArgument);
    type Entry = Extract<Sent[Field], readonly object[]>[number];
    return (value as Partial<Entry>[]).map((entry) => new Act<Entry>(this.server, this.player, entry));
  }
  text(field: FieldOf<Sent, string>, longest: number) {
    const value: unknown = this.message[field];
    if (typeof value !== 'string') return refuse(Code.badArgument);
    return value.length <= longest ? value : refuse(Code.tooLong);
  }
  /** Ids, without repetition. */
  ids(field: FieldOf<Sent, readonly number[]>): number[] {
    const value: unknown = this.message[field];
    const good = Array.isArray(value) && value.every((id) => Number.isInteger(id) && id > 0);
    return good ? [...new Set<number>(value)] : refuse(Code.badArgument);
  }
  /** So many whole numbers from 0 on. */
  wholes(field: FieldOf<Sent, readonly number[]>, count: number): number[] {
    const value: unknown = this.message[field];
    const good =
      Array.isArray(value) && value.length === count && value.every((one) => Number.isInteger(one) && one >= 0);
    return good ? value : refuse(Code.badArgument);
  }
  /** Things, and how many of each. */
  amounts(field: FieldOf<Sent, readonly ItemAmount[]>): ItemAmount[] {
    const value: unknown = this.message[field];
    if (!Array.isArray(value)) return refuse(Code.badArgument);
    return value.map((entry: unknown) => {
      const { id, nm } = Object(entry) as Partial<ItemAmount>;
      const good = Number.isSafeInteger(id) && id! > 0 && Number.isSafeInteger(nm) && nm! > 0;
      return good ? { id: id!, nm: nm! } : refuse(Code.badArgument);
    });
  }

  // What the player has

  count(id: number) {
    return this.player.items[id] ?? 0;
  }

  pay(...costs: readonly ItemAmount[]) {
    const { user, items } = this.player;
    for (const { id, nm } of costs) {
      if (id === ItemId.Gold) {
        user.gd = user.gd >= nm ? user.gd - nm : refuse(Code.noGold);
        enter(this, { gold: nm });
      } else if (id === ItemId.Gem) {
        user.gm = user.gm >= nm ? user.gm - nm : refuse(Code.noGems);
        enter(this, { gems: nm });
      } else if (id === ItemId.Stamina) {
        user.ht = user.ht >= nm ? user.ht - nm : refuse(Code.noItem);
        did(this, 'stamina', nm);
      } else items[id] = this.count(id) >= nm ? this.count(id) - nm : refuse(Code.noItem);
    }
  }

  /** Refused when the bag has no room for a new kind of item. */
  give(...rewards: readonly ItemAmount[]) {
    const { user, hero, items } = this.player;
    for (const { id, nm } of rewards) {
      if (id === ItemId.Gold) {
        user.gd += nm;
        did(this, 'gold', nm);
      } else if (id === ItemId.Gem) user.gm += nm;
      else if (id === ItemId.Stamina) user.ht += nm;
      else if (id === ItemId.Experience || id === EXPERIENCE_TOO) this.gainExperience(nm);
      else if (hero && POINTS.includes(id)) hero[KEPT[POINTS.indexOf(id)]!] += nm;
      else {
        if (!this.hasRoomFor(id)) refuse(Code.bagFull);
        items[id] = this.count(id) + nm;
      }
    }
  }

  /** What the bag has no room for is left behind; gives the rest. */
  giveWhatFits(...rewards: readonly ItemAmount[]) {
    return rewards.filter((reward) => {
      const fits = this.hasRoomFor(reward.id);
      if (fits) this.give(reward);
      return fits;
    });
  }

  hasRoomFor(...ids: readonly number[]) {
    return hasRoomFor(ids, this.player, itemRows);
  }
  /** Whether the bag could hold this in place of what it holds now. */
  fits(bag: Bag) {
    const kinds = kindsIn(bag, itemRows);
    return kinds <= kindsIn(this.player, itemRows) || kinds <= Sundry.knapsackMax.value;
  }

  private gainExperience(amount: number) {
    const { user, hero } = this.player;
    user.dm += amount;
    while (user.ca < LAST_LEVEL && user.dm >= levelRow(user.ca).exp) {
      user.dm -= levelRow(user.ca).exp;
      user.ca++;
      const { growth, gifts } = levelRow(user.ca);
      if (hero) Object.assign(hero, grow(hero, growth), { lv: user.ca });
      this.give(...gifts);
    }
  }

  // Chance

  /** Uniform in [0, 1). */
  random() {
    return this.server.random();
  }
  between(least: number, most: number) {
    return least + Math.floor(this.random() * (most - least + 1));
  }
  pick<T>(list: readonly T[]) {
    return list[Math.floor(this.random() * list.length)] as T;
  }
  /** By weight. */
  pickWeighed<T extends { ht: number }>(list: readonly T[]) {
    let left = this.random() * list.reduce((sum, { ht }) => sum + ht, 0);
    return (list.find(({ ht }) => {
      left -= ht;
      return left < 0;
    }) ?? list[0]) as T;
  }
}
