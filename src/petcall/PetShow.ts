import { get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { Animation, Component, type Label, type Node, type Skeleton } from '../engine';
import { loadDisplay } from '../pets/figure';
import { dataBy, nameByPet } from '../pets/PetBase';
import { rarityOf, SHINE } from './rarity';

const SIZE = 4;
/** The pet's figure against the light. */
const OUTLINE = 0x1c1440;
const LIT = 0xffffff;

/** Shows a pet that seldom comes. */
export class PetShow extends Component {
  glow01!: Skeleton;
  glow03!: Skeleton;
  pet!: Node;
  petName!: Label;
  growth!: Label;

  private figure: Skeleton | null = null;
  private veiled = true;

  /** `done` follows when it was shown, or when the player skips it. */
  show(id: number, done: () => void) {
    const grow = dataBy(id)?.grow ?? 'S';
    const rarity = rarityOf(grow);
    const isRarest = rarity > 2;
    const glow = isRarest ? this.glow03 : this.glow01;
    this.node.active = true;
    this.glow01.node.active = !isRarest;
    this.glow03.node.active = isRarest;
    glow.setAnimation(0, isRarest ? 'glow03' : 'glow01', false);
    this.petName.text = get(nameByPet(id));
    this.growth.text = grow;
    this.growth.node.color = SHINE[rarity]!;
    this.pet.destroyAllChildren();
    this.figure = null;
    this.veiled = true;
    loadDisplay(
      id,
      this.pet,
      SIZE,
      () => this.awake,
      (figure) => {
        if (this.veiled) figure.node.color = OUTLINE;
        this.figure = figure;
      },
    );
    game.audio?.play(`pet_sign${rarity}`);
    this.getComponent(Animation)!.play('petscall10', {
      onEnd: () => {
        this.node.active = false;
        done();
      },
    });
  }

  /** Called by the clip. */
  unveil() {
    this.veiled = false;
    if (!this.figure) return;
    this.figure.node.color = LIT;
    this.figure.setAnimation(0, 'enterSkill', false);
    this.figure.addAnimation(0, 'idle', true);
    game.audio?.play('pet_enter_skill');
  }

  /** The player skips the rest. */
  skip() {
    this.getComponent(Animation)?.stop();
  }
}
