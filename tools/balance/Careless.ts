import { itemRow } from '../../gameserver/tables';
import { SLOTS } from '../../src/net/records';
import { Adventurer } from './Adventurer';
import { careForPets, train } from './pets';
import { growStronger } from './progress';
import { spendOn } from './spending';
import { remediesOf } from './wardrobe';

/**
 * Spends no points, and wears in each place what he finds first. When that is not enough, he does the one thing that the
 * game tells him.
 */
export class Careless extends Adventurer {
  /** The places for which he has found something. */
  private readonly dressed = new Set<number>();

  protected tend() {
    growStronger(this);
    const found = Object.keys(this.player.items).map(Number);
    const worn = SLOTS.map(([, item]) => this.player.hero![item]);
    for (const id of found.filter((item) => !worn.includes(item))) {
      const slot = (itemRow(id)?.equip ?? 0) - 1;
      if (slot >= 0 && !this.dressed.has(slot) && this.ask('use_item', { id })) this.dressed.add(slot);
    }
  }

  recover() {
    const [best] = remediesOf(this.player);
    if (!best || best.view === 'PetsView') {
      careForPets(this);
      train(this);
    } else spendOn[best.view](this);
    growStronger(this);
    return !!best;
  }
}
