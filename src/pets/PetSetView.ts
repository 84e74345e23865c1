import { accompany } from '../companion/accompany';
import { deedDone } from '../core/room';
import { game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import type { Views } from '../core/views/ViewMan';
import type { ListView } from '../core/widgets/ListView';
import type { Node, TouchEvent } from '../engine';
import { NetProtocol } from '../net/NetProtocol';
import { OneByOne, outcome } from '../net/OneByOne';
import { tellRefusal } from '../net/refusal';
import { busyWith } from './busyWith';
import type { PetLine } from './PetLine';
import { PetMan } from './PetMan';
import { PetType } from './Pets';
import { byPower } from './showPet';

/** Chooses the pet of one type that goes along with the hero. */
export class PetSetView extends Screen<Views['PetSetView']> {
  tablelist!: ListView;
  templete!: PetLine;
  empty!: Node;

  private readonly oneByOne = new OneByOne();

  /** The type that it serves. */
  private get mIndex() {
    return this.data === PetType.FLY ? PetType.FLY : PetType.GROUND;
  }

  override onLoad() {
    this.redraw();
  }

  private redraw() {
    if (!this.valid) return;
    const pets = byPower(PetMan.share().pets(this.mIndex));
    this.empty.active = !pets.length;
    this.tablelist.show(pets, this.templete, (line, pet, index) => {
      line.node.name = String(index);
      line.show(pet, busyWith(pet.id));
    });
  }

  doSelect({ currentTarget }: TouchEvent) {
    const { tag: id } = currentTarget;
    const pets = PetMan.share();
    const isFly = this.mIndex === PetType.FLY;
    const ids = isFly ? [pets.groundPet(), id] : [id, pets.flyPet()];
    this.oneByOne.ask(() => {
      const call = NetProtocol.share().petSet(ids, tellRefusal);
      const areThere = () => String([pets.groundPet(), pets.flyPet()]) === String(ids);
      outcome(call, areThere, (isDone) => {
        if (isDone) {
          pets.syncHero({ pids: ids });
          accompany();
          game.toast?.show('PET_SET_TS');
          deedDone();
        }
        this.redraw();
      });
      return call;
    });
  }
}
