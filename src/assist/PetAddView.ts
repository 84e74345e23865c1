import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { Screen } from '../core/views/Screen';
import { ViewMan, type Views } from '../core/views/ViewMan';
import type { ListView } from '../core/widgets/ListView';
import type { Node, TouchEvent } from '../engine';
import { Charactar } from '../hero/Charactar';
import { OneByOne } from '../net/OneByOne';
import { ok } from '../net/operation';
import { busyWith } from '../pets/busyWith';
import type { PetLine } from '../pets/PetLine';
import { PetMan } from '../pets/PetMan';
import type { PetType } from '../pets/Pets';
import { byPower } from '../pets/showPet';
import { AssistSystem } from './AssistSystem';

/** Chooses the pet that helps from a place. */
export class PetAddView extends Screen<Views['PetAddView']> {
  tablelist!: ListView;
  templete!: PetLine;
  empty!: Node;

  private readonly oneByOne = new OneByOne();

  override onLoad() {
    this.redraw();
  }

  private redraw() {
    if (!this.valid) return;
    const pets = byPower(PetMan.share().pets(this.data.type));
    this.empty.active = !pets.length;
    this.tablelist.show(pets, this.templete, (line, pet) => line.show(pet, busyWith(pet.id)));
  }

  put({ currentTarget }: TouchEvent) {
    this.oneByOne.ask(() => {
      const ask = AssistSystem.share().replace(this.data.id, currentTarget.tag, (reply) => {
        if (!ok(reply)) {
          if (reply) game.toast?.show('TID_ERROR_TIPS_1');
          // The answer may have been lost, with the pet in its place.
          return void AssistSystem.share().info(() => this.redraw());
        }
        Charactar.main?.resolveProperties();
        if (this.awake) ViewMan.share().popView(this.node);
        this.data.callBack();
      });
      ask.ended(holdBusy());
      return ask;
    });
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    /** A place, the type of pet that it takes, and what runs once it has one. */
    PetAddView: { type: PetType; id: number; callBack: () => void };
  }
}
