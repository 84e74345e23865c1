import { Component, type Node } from '../engine';
import type { Charactar } from '../hero/Charactar';
import { SpineCreator } from '../hero/SpineCreator';
import type { OtherUserHero } from '../net/records';
import { PetType } from '../pets/Pets';
import { Pet } from './Pet';
import { PetLoader } from './PetLoader';

const SCALE = 0.36;

type Person = Pick<OtherUserHero, 'ho' | 'ca' | 'ps'>;

/** Where somebody's hero stands with his pets, alive. */
export class HeroStand extends Component {
  hero!: Node;
  ground!: Node;
  fly!: Node;

  private figure: Charactar | null = null;

  /** Shows the hero with pets of which only the kinds are known. */
  display({ ho }: Person) {
    const figure = this.place(ho, null);
    PetLoader.share().loadFromDataAsDisplay(figure, ho.pids ?? [], this.ground, this.fly);
  }

  /** Shows the hero with all that his pets add to him, and returns his combat power. */
  meet(person: Person) {
    const figure = this.place(person.ho, person);
    PetLoader.share().loadFromData(figure, person.ho.pets ?? [], false, this.ground, this.fly);
    for (const type of [PetType.GROUND, PetType.FLY]) {
      const pet = figure.petBy(type);
      if (pet instanceof Pet) pet.setPosition(0, 0);
    }
    return figure.propertyByName('combat_power') ?? 0;
  }

  private place(hero: Person['ho'], owner: Person | null) {
    this.clear();
    this.figure = SpineCreator.share().createHeroByData(hero, this.hero, owner, !owner);
    this.figure.node.scale = SCALE;
    return this.figure;
  }

  clear() {
    SpineCreator.share().freeHero(this.figure);
    this.figure = null;
  }
  override onDisable() {
    this.clear();
  }
}
