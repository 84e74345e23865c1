import { get } from '../../core/texts/LocalizeService';
import { Strip } from '../../core/widgets/Strip';
import { Component, type Label, type Node } from '../../engine';
import type { PetRecord } from '../../net/records';
import { busyWith } from '../busyWith';
import { nameByPet } from '../PetBase';
import { PetMan } from '../PetMan';
import { type PetHead, showHead } from '../showPet';

/** One of the pets side by side. */
export class PetCell extends Component {
  pet!: PetHead;
  name!: Label;
  select!: Node;
  red!: Node;
  /** What keeps it busy. */
  fight!: { node: Node; fight: Label };

  show(pet: PetRecord, chosen: boolean) {
    const marker = busyWith(pet.id);
    showHead(this.pet, pet);
    this.node.tag = pet.id;
    this.name.text = get(nameByPet(pet.id));
    this.select.active = chosen;
    this.red.active = !!PetMan.share().checkPetOne(pet);
    this.fight.node.active = !!marker;
    this.fight.fight.text = marker ? get(marker) : '';
  }
}

/** All pets of the player, to choose the one that is raised. */
export class PetStrip extends Strip {
  icon!: PetCell;

  private chosen = 0;

  /** Shows these pets. No pet joins while the screen is open. */
  show(ids: readonly number[]) {
    this.scrollview.show(ids, this.icon, (cell, id) => {
      const pet = PetMan.share().dataByPetId(id);
      if (pet) cell.show(pet, id === this.chosen);
    });
  }

  choose(id: number) {
    this.chosen = id;
    this.redraw();
  }

  redraw() {
    this.scrollview.refill();
  }
}
