import { iconByQuality } from '../core/tables/DataCenter';
import { format, get } from '../core/texts/LocalizeService';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import { INK } from '../core/widgets/inks';
import type { ListView } from '../core/widgets/ListView';
import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import { Component, copyOf, type Label, type Node, type TouchEvent } from '../engine';
import { loadDisplay } from '../pets/figure';
import { dataBy, nameByPet } from '../pets/PetBase';
import { showGrowth } from '../pets/showPet';
import { type CollectionEntry, getIllustrated, powerBy } from './IllustratedSystem';

/** The chapters, by the pets' gifts. */
const CHAPTERS = ['SSS', 'S+', 'S', 'A', 'B'] as const;
const COLUMNS = 3;
/** The colour of a pet that the player does not have. */
const SHADOW = 0x6b5040;

interface Card {
  node: Node;
  q: Node;
  meadow: Node;
  figure: Node;
  gd: Node;
  lock: Node;
  name: Label;
  bonus: Label;
}

/** The heading of a chapter. */
export class BookChapter extends Component {
  rank!: Label;
}

/** Three pets side by side. */
export class BookShelf extends Component {
  card!: Card[];
}

/** The book of wisdom: every kind of pet, and what the player's heroes gain by having it. */
export class PetsIllustratedview extends Screen {
  total!: Label[];
  pages!: ListView;
  chapter!: BookChapter;
  shelf!: BookShelf;

  override onLoad() {
    const entries = getIllustrated();
    for (const [index, value] of powerBy().entries()) this.total[index]!.text = String(value);
    for (const [number, grow] of CHAPTERS.entries()) {
      const pets = entries.filter(({ petId }) => dataBy(petId)?.grow === grow);
      if (pets.length) this.write(number, pets);
    }
  }

  private write(number: number, pets: readonly CollectionEntry[]) {
    const chapter = copyOf(this.chapter);
    chapter.rank.text = get(`PET_PRE_${number}`);
    this.add(chapter.node);
    for (let first = 0; first < pets.length; first += COLUMNS) {
      const shelf = copyOf(this.shelf);
      for (const [column, card] of shelf.card.entries()) this.show(card, pets[first + column]);
      this.add(shelf.node);
    }
  }
  private add(node: Node) {
    node.active = true;
    this.pages.pushBackCustomItem(node);
  }

  private show(card: Card, entry: CollectionEntry | undefined) {
    card.node.active = !!entry;
    if (!entry) return;
    const { petId, prop, lock } = entry;
    card.node.tag = petId;
    card.name.text = get(nameByPet(petId));
    card.bonus.text = format(`PET_ILLUSTRATED_ADD_${prop.id}`, prop.add);
    card.lock.active = lock;
    card.meadow.active = !lock;
    if (lock) card.bonus.node.color = card.name.node.color = INK.soft;
    loadSpriteFrameAtlas('texture/texture2', iconByQuality(lock ? 0 : dataBy(petId)?.grade), awaitPicture(card.q));
    showGrowth(card.gd, petId);
    const isAlive = () => card.figure.valid;
    loadDisplay(petId, card.figure, 1.05, isAlive, (skeleton) => {
      if (!lock) return;
      skeleton.node.color = SHADOW;
      skeleton.timeScale = 0;
    });
  }

  /** Turns to the other page, with the places for pets. */
  turnTo(_: TouchEvent, number: number) {
    if (number === 1) return;
    ViewMan.share().pushView('PetsAssistView');
    ViewMan.share().popView(this.node);
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    PetsIllustratedview: undefined;
  }
}
