import { itemRow } from '../../gameserver/tables';
import { SLOTS } from '../../src/net/records';
import { Adventurer } from './Adventurer';
import { careForPets, train } from './pets';
import { growStronger } from './progress';
import { expenses } from './spending';

/** Pets come first, since the screen after a defeat suggests them. */
const raisePets = (adventurer: Adventurer) => {
  careForPets(adventurer);
  train(adventurer);
};

/** A player who spends no points, and wears the first find of each slot. After each defeat he tries the next remedy. */
export class Careless extends Adventurer {
  private remedies = [raisePets, ...expenses];
  /** The slots for which he has found something. */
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
    const [next, ...others] = this.remedies;
    this.remedies = [...others, next!];
    next!(this);
    growStronger(this);
    return false;
  }
}
