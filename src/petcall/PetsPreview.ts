import { get } from '../core/texts/LocalizeService';
import { Screen } from '../core/views/Screen';
import { copyOf, type Label, type Node } from '../engine';
import { loadDisplay } from '../pets/figure';
import { dataBy, nameByPet } from '../pets/PetBase';
import type { Grow } from '../pets/Pets';
import { LuckDraw } from './LuckDraw';

/** In the order in which they are shown; the texts of a group go by its place. */
const GROUPS: readonly Grow[] = ['SSS', 'S+', 'S', 'A', 'B'];

const COLUMNS = 5;
const FIGURE = 1.1;

/** Who may come when pets are called. */
export class PetsPreview extends Screen {
  content!: Node;
  group!: { node: Node; heading: Label; line: Label };
  pet!: { node: Node; figure: Node; words: Label };

  override onLoad() {
    const shown = [...new Set(LuckDraw.filter(({ rtp, show }) => rtp && show).map(({ gid }) => gid))];
    for (const [index, grow] of GROUPS.entries()) {
      const pets = shown.filter((id) => dataBy(id)?.grow === grow);
      if (pets.length) this.content.addChild(this.groupOf(index, pets));
    }
  }

  private groupOf(index: number, pets: readonly number[]) {
    const { node, heading, line } = copyOf(this.group);
    const { width, height } = this.pet.node;
    const head = node.height;
    node.active = true;
    node.height += Math.ceil(pets.length / COLUMNS) * height;
    heading.text = get(`PET_PRE_${index}`);
    line.text = get(`PET_PRE_PRO_${index}`);
    for (const [place, id] of pets.entries()) {
      const pet = this.petOf(id);
      pet.setPosition(((place % COLUMNS) - 2) * width, -head - (Math.floor(place / COLUMNS) + 0.5) * height);
      node.addChild(pet);
    }
    return node;
  }

  private petOf(id: number) {
    const { node, figure, words } = copyOf(this.pet);
    node.active = true;
    words.text = get(nameByPet(id));
    loadDisplay(id, figure, FIGURE);
    return node;
  }
}
