import { format, get } from '../core/texts/LocalizeService';
import { Component, type Label, type Node } from '../engine';
import type { PetRecord } from '../net/records';
import { powerByPet } from './PetBase';
import { type PetHead, showHead, showName, showStars } from './showPet';

/** A pet in a list from which one is chosen. */
export class PetLine extends Component {
  pet!: PetHead;
  name!: Label;
  s!: Node[];
  lv!: Label;
  pow!: Label;
  btn!: Node;
  /** Stands in place of the button on a pet that has something else to do. */
  fight!: { node: Node; fight: Label };

  /** `marker` says what the pet does already: a text or its key. */
  show(pet: PetRecord, marker?: string) {
    showHead(this.pet, pet);
    showName(this.name, pet);
    showStars(this.s, pet.star);
    this.lv.text = `LV${pet.lv}`;
    this.pow.text = format('PET_POWER', powerByPet(pet));
    this.btn.tag = pet.id;
    this.btn.active = !marker;
    this.fight.node.active = !!marker;
    this.fight.fight.text = marker ? get(marker) : '';
  }
}
