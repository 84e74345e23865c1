import type { ItemAmount } from '../src/core/tables/ItemAmount';
import { ItemId, POINTS } from '../src/core/tables/ItemId';
import { LAST_LEVEL, levelRow } from '../src/core/tables/Level';
import { Sundry } from '../src/core/tables/Sundry';
import { type Bag, hasRoomFor, kindsIn } from '../src/net/bag';
import { Code, refuse } from './codes';
import { did } from './deeds';
import type { GameServer } from './GameServer';
import { book } from './ledger';
import type { Player } from './Player';
import { SentFields } from './SentFields';
import { itemRows } from './tables';

/** Another id by which some rewards name experience. */
const EXPERIENCE_TOO = 3;
/** The fields of the hero's record that hold points, in the order of `POINTS`. */
const KEPT = ['p', 's', 't'] as const;

/**
 * One request of one player, as a handler sees it. Changes to `player` are kept and told to the client; when the
 * handler refuses, none of them is.
 */
export class Act<Sent extends object = object> extends SentFields<Sent> {
  constructor(
    readonly server: GameServer,
    readonly player: Player,
    message: Partial<Sent> = {},
  ) {
    super(message);
  }

  get now() {
    return this.server.now();
  }

  // What the player has

  count(id: number) {
    return id === ItemId.Gold ? this.player.user.gd : (this.player.items[id] ?? 0);
  }

  pay(...costs: readonly ItemAmount[]) {
    const { user, items } = this.player;
    for (const { id, nm } of costs) {
      if (id === ItemId.Gold) {
        user.gd = user.gd >= nm ? user.gd - nm : refuse(Code.noGold);
        book(this, { gold: nm });
      } else if (id === ItemId.Gem) {
        user.gm = user.gm >= nm ? user.gm - nm : refuse(Code.noGems);
        book(this, { gems: nm });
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

  /** Gives all but what the bag has no room for, and returns what was given. */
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
  /** Whether the bag may hold these items in place of its present ones. */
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
      if (hero) hero.lv = user.ca;
      this.give(...levelRow(user.ca).gifts);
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
