import { deedDone } from '../core/room';
import { game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import type { Views } from '../core/views/ViewMan';
import type { ListView } from '../core/widgets/ListView';
import type { Node, TouchEvent } from '../engine';
import { NetProtocol } from '../net/NetProtocol';
import { OneByOne } from '../net/OneByOne';
import { ok } from '../net/operation';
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
    const pets = byPower(PetMan.share().pets(this.mIndex));
    this.empty.active = !pets.length;
    this.tablelist.show(pets, this.templete, (line, pet, index) => {
      line.node.name = String(index);
      line.show(pet, PetMan.share().busyWith(pet.id));
    });
  }

  doSelect({ currentTarget }: TouchEvent) {
    const { tag: id } = currentTarget;
    const pets = PetMan.share();
    const isFly = this.mIndex === PetType.FLY;
    const ids = isFly ? [pets.groundPet(), id] : [id, pets.flyPet()];
    this.oneByOne.ask(() =>
      NetProtocol.share().petSet(ids, (reply) => {
        if (!ok(reply)) return;
        game.toast?.show('PET_SET_TS');
        if (this.awake) this.redraw();
        deedDone();
      }),
    );
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    PetSetView: PetSetView;
  }
}
