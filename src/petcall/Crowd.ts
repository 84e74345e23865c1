import { randomInt } from '../core/zorv';
import { Node } from '../engine';
import { loadDisplay } from '../pets/figure';
import { dataBy } from '../pets/PetBase';
import { PetType } from '../pets/Pets';

/** From the middle outwards, the front row first: where, and how large. */
const PLACES = [0, -1, 1, -2, 2].map((x) => ({ x: x * 205, y: 10, size: 1.6 }));
const BEHIND = [-0.5, 0.5, -1.5, 1.5, 0].map((x) => ({ x: x * 215, y: 210, size: 1.35 }));
const ALONE = { x: 0, y: -330, size: 4.4 };
/** How much higher flying pets stand. */
const FLIGHT = 60;

/** The pets that have come, each of them once, as they gather. */
export class Crowd {
  private readonly places: readonly { x: number; y: number; size: number }[];
  private readonly there = new Set<number>();

  constructor(
    private readonly node: Node,
    count: number,
  ) {
    this.places = count === 1 ? [ALONE] : [...PLACES, ...BEHIND];
  }

  join(pet: number) {
    const place = this.places[this.there.size];
    if (!place || this.there.has(pet)) return;
    this.there.add(pet);
    const stand = this.node.addChild(new Node(), -place.y);
    stand.setPosition(place.x + randomInt(-12, 13), place.y + (dataBy(pet)?.tp === PetType.FLY ? FLIGHT : 0));
    loadDisplay(pet, stand, place.size, undefined, (figure) => {
      figure.setAnimation(0, 'enterSkill', false);
      figure.addAnimation(0, 'idle', true);
    });
  }
}
