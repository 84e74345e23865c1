import { PetActions } from '../../companion/PetActions';
import { iconByItem } from '../../core/tables/DataCenter';
import { game } from '../../core/views/game';
import { burst } from '../../core/widgets/burst';
import { loadSpriteFrameAtlas } from '../../core/zorv';
import { atlasOf } from '../../core/zorv/atlasOf';
import { Component, type Node, type Skeleton } from '../../engine';
import { host } from '../../host/host';
import { loadDisplay } from '../figure';

/** An egg that is about to break is restless. */
const RESTLESS = 2.4;

/** Milliseconds for which a pet that has just hatched is shown, and its size. */
const BIRTH = 1400;
const NEWBORN = 1.8;

/** Where an egg lies until it hatches. */
export class Nest extends Component {
  background!: Skeleton;
  /** Behind an egg that has hatched. */
  glow!: Node;
  burst!: Node;
  /** The pet that has just hatched. */
  newcomer!: Node;

  /** What lies in it; 0 for nothing. */
  egg = 0;
  /** A pet that has just hatched is being shown. */
  isBirth = false;

  show(egg: number, hasHatched: boolean) {
    const { background, glow } = this;
    if (egg === this.egg && hasHatched === glow.active && background.node.active) return;
    this.egg = egg;
    background.node.active = true;
    background.timeScale = hasHatched ? RESTLESS : 1;
    background.setAnimation(0, egg ? 'idle2' : 'idle1', true);
    glow.active = hasHatched;
    if (!egg) return;
    // The egg looks as it does in the bag.
    const icon = iconByItem(egg);
    loadSpriteFrameAtlas(atlasOf(icon), icon, (frame) => {
      if (this.valid) background.replacePicture('egg', 'egg', frame);
    });
  }

  /** The pet jumps out of its egg; `done` follows when it has been seen. */
  release(pet: number, done: () => void) {
    this.isBirth = true;
    burst(this.burst);
    game.audio?.play('pet_enter_skill');
    loadDisplay(pet, this.newcomer, NEWBORN, undefined, (figure) => {
      figure.setAnimation(0, PetActions.enterSkill, false);
      figure.addAnimation(0, PetActions.idle, true);
    });
    host.after(BIRTH, () => {
      this.isBirth = false;
      if (this.valid) this.newcomer.destroyAllChildren();
      done();
    });
  }
}
