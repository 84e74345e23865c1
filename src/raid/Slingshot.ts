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

/** Seconds of each step of a flight. It is the same at any frame rate, so that stones land at the same place. */
const STEP = 1 / 60;
/** The share of its size that a stone keeps at each step, and the degrees that it turns. */
const SHRINKS = 0.991;
const SPIN = 9;
/** Steps from one puff of dust to the next. */
const DUSTY = 2;
const SETTLES = 0.35;

/** The slingshot: draws and shoots a stone, then lets the player's hero bring the next one. */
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
  /** Seconds that no step of the flight has covered yet. */
  private due = 0;
  /** Called with the place where a stone lands. */
  landed = (_at: Vec) => {};

  override onLoad() {
    const { holder, band1, band2 } = this;
    this.dots = Array.from({ length: DOTS }, () => this.node.addChild(cloneNode(this.previewbullet), 1));
    this.control = new SligshotControl(this.bullet, holder.node, [
      { node: band1, end: holder.slot1 },
      { node: band2, end: holder.slot2 },
    ]);
  }

  /** Whether a stone flies, or the next one is on its way. */
  get isBusy() {
    return this.motion.activeState || this.control.porterActive || this.control.isRelease;
  }

  /** Brings the next stone; `laid` runs when it lies in the pouch. */
  reload(laid: () => void) {
    // More stones can be bought while one is on its way or lies there already.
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

  /** Moves the stone with the finger. Undefined at an angle at which it cannot be drawn. */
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

  /** Lets go of the stone. Returns whether it flies; without a stone left it falls back. */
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

  /** Shows where the stone will fly; null hides that. */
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
