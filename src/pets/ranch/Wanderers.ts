import { PetBehavior } from '../../companion/PetBehavior';
import { randomInt, shuffled } from '../../core/zorv';
import type { Node, Vec } from '../../engine';
import { loadDisplay } from '../figure';
import { dataBy } from '../PetBase';
import { PetMan } from '../PetMan';
import { PetType } from '../Pets';

/** How many pets of each type are shown at most. */
const MOST = 3;
/** Each pet takes the place with the most room around it, of so many by chance. */
const PLACES = 50;
const SIZE = 0.95;
const AREA = { width: 400 };

/** Places without pets: those at the left lie behind buttons, and on the right is the sign of the altar. */
const KEPT_FREE: readonly Vec[] = [
  { x: 230, y: 180 },
  { x: -300, y: 0 },
  { x: -340, y: -300 },
];

const ACROSS = [-300, 300] as const;
/** From the lower and from the upper edge of their field. */
const ON_GROUND = [400, 500] as const;
const IN_AIR = [600, 800] as const;

/** The pets that are at home, each kind of figure once. */
export class Wanderers {
  private readonly spines = new Set<string>();
  private readonly counts = { [PetType.GROUND]: 0, [PetType.FLY]: 0 };
  /** How many pets the player had at the last look. */
  private known = 0;
  private readonly taken: Vec[];

  constructor(
    private readonly field: Node,
    hero: Vec,
  ) {
    this.taken = [hero, ...KEPT_FREE];
  }

  /** When the player has more pets than before, adds those for whom there is room. */
  welcome() {
    const all = PetMan.share();
    if (all.countPet() === this.known) return;
    this.known = all.countPet();
    for (const { id } of shuffled(all.pets())) this.add(id);
  }

  private add(pet: number) {
    const row = dataBy(pet);
    if (!row || this.spines.has(row.spine) || this.counts[row.tp] >= MOST) return;
    this.spines.add(row.spine);
    this.counts[row.tp]++;
    const flies = row.tp === PetType.FLY;
    const place = this.placeFor(flies);
    loadDisplay(pet, this.field, SIZE, undefined, ({ node }) => {
      node.name = flies ? 'flyPet' : 'groundPet';
      node.setPosition(place.x, place.y);
      node.addComponent(PetBehavior).setArea(AREA);
      this.sort();
    });
  }

  private placeFor(flies: boolean) {
    const { height } = this.field;
    const places = Array.from({ length: PLACES }, () => ({
      x: randomInt(...ACROSS),
      y: flies ? height / 2 - randomInt(...IN_AIR) : randomInt(...ON_GROUND) - height / 2,
    }));
    // Distances upward count half, since a pet a little behind another one is hidden all the same.
    const roomAt = ({ x, y }: Vec) => Math.min(...this.taken.map((one) => Math.hypot(x - one.x, (y - one.y) / 2)));
    const best = places.reduce((best, place) => (roomAt(place) > roomAt(best) ? place : best));
    this.taken.push(best);
    return best;
  }

  /** Pets lower on the screen stand in front. */
  sort() {
    const standing = [...this.field.children].sort((a, b) => a.y - b.y);
    for (const [index, node] of standing.entries()) node.z = standing.length - index;
  }
}
