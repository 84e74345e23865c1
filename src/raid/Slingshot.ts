import {
  Component,
  call,
  cloneNode,
  fadeOut,
  type Node,
  parallel,
  runAction,
  scaleTo,
  sequence,
  type Vec,
} from '../engine';
import { type Aim, DOTS, draw, flies, foresee, restOf, shoot } from './aim';
import { SligshotControl } from './SligshotControl';
import { UniformMotion } from './UniformMotion';

/** Seconds between two places of a flying stone, on slow phones too: it comes down at the same place on all. */
const STEP = 1 / 60;
/** What it keeps of its size from one to the next, as it flies away, and the degrees that it turns. */
const SHRINKS = 0.991;
const SPIN = 9;
/** It leaves dust behind at each of so many places. */
const DUSTY = 2;
const SETTLES = 0.35;

/** A stone is drawn and flies where it was aimed, and the player's hero brings the next one. */
export class Slingshot extends Component {
  bullet!: Node;
  holder!: { node: Node; slot1: Node; slot2: Node };
  band1!: Node;
  band2!: Node;
  porter!: Node;
  puff!: Node;
  previewbullet!: Node;
  /** Where the stone comes down, as a sight shows it. */
  point!: Node;

  private readonly motion = new UniformMotion();
  private control!: SligshotControl;
  private dots: readonly Node[] = [];
  private aim: Aim | null = null;
  /** Seconds that the stone has still to fly. */
  private due = 0;
  /** Hears where a stone comes down. */
  landed = (_at: Vec) => {};

  override onLoad() {
    const { holder, band1, band2 } = this;
    this.dots = Array.from({ length: DOTS }, () => this.node.addChild(cloneNode(this.previewbullet), 1));
    this.control = new SligshotControl(this.bullet, holder.node, [
      { node: band1, end: holder.slot1 },
      { node: band2, end: holder.slot2 },
    ]);
  }

  /** A stone flies, or the next one is on its way. */
  get isBusy() {
    return this.motion.activeState || this.control.porterActive || this.control.isRelease;
  }

  /** The next stone; `laid` runs as it lies in the pouch. */
  reload(laid: () => void) {
    // One at a time, though more have been bought.
    if (this.control.porterActive || this.bullet.active) return;
    this.control.createPorter(this.porter);
    this.control.transport(laid);
  }
  cheer() {
    this.control.cheer();
  }

  /** A finger takes hold of the stone. */
  hold() {
    this.aim = null;
  }

  /** The stone follows the finger; nothing where it cannot be drawn. */
  draw({ x, y }: Vec, hasSight: boolean) {
    const { node, bullet } = this;
    if (!bullet.active) return false;
    const aim = draw(bullet.position, { x: x / node.scaleX, y: y / node.scaleY }, node);
    if (!aim) return undefined;
    this.aim = aim;
    this.control.setAngle(aim.angle);
    bullet.setPosition(aim.position.x, aim.position.y);
    this.showWay(hasSight ? aim : null);
    return true;
  }

  /** Lets go. True when the stone flies, if the player has one to lose. */
  release(hasStone: boolean) {
    this.showWay(null);
    const { aim, bullet } = this;
    if (this.isBusy || !aim) return false;
    this.aim = null;
    const isShot = hasStone && flies(aim);
    if (isShot) this.fly(aim);
    else {
      const rest = restOf(this.node);
      bullet.setPosition(rest.x, rest.y);
    }
    this.control.resetPosition();
    return isShot;
  }

  /** Where a stone will fly. */
  private showWay(aim: Aim | null) {
    const way = aim ? foresee(aim) : [];
    const end = way.at(-1);
    for (const [index, dot] of this.dots.entries()) {
      const at = way[index];
      dot.active = !!at && at !== end;
      if (at) dot.setPosition(at.x, at.y);
      if (aim) dot.rotation = -90 - (aim.angle * 180) / Math.PI;
    }
    this.point.active = !!end;
    if (end) this.point.setPosition(end.x, end.y);
  }

  private fly(aim: Aim) {
    const { bullet } = this;
    let places = 0;
    shoot(this.motion, aim, (at, done) => {
      if (places++ % DUSTY === 0) this.leaveDust(at);
      bullet.setPosition(at.x, at.y);
      bullet.scale *= SHRINKS;
      bullet.rotation += SPIN;
      if (!done) return;
      bullet.active = false;
      this.landed(bullet.toWorld());
    });
  }

  private leaveDust({ x, y }: Vec) {
    const puff = this.node.addChild(cloneNode(this.puff), 1);
    puff.setPosition(x, y);
    puff.scale = this.bullet.scale;
    puff.active = true;
    const gone = call(() => puff.destroy());
    runAction(puff, sequence(parallel(scaleTo(SETTLES, 0.3), fadeOut(SETTLES)), gone));
  }

  override update(dt: number) {
    for (this.due += dt; this.due >= STEP; this.due -= STEP) this.motion.update(STEP);
    this.control.update();
  }

  override onDestroy() {
    this.motion.stop();
    this.control.destroy();
  }
}
