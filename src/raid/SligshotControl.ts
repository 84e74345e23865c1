import { call, jumpBy, type Node, parallel, rotateTo, runAction, sequence, type Vec } from '../engine';
import { degrees } from './aim';
import { Porter } from './Porter';

/** A rubber band from a prong of the slingshot to its end on the pouch. */
export interface Band {
  node: Node;
  end: Node;
}

/** Lets pouch and bands follow the stone that is drawn, and swing back after a shot. */
export class SligshotControl {
  /** The pouch is on its way back. */
  isRelease = false;

  private readonly rest: Vec;
  /** In radians, while a stone is drawn. */
  private angle: number | null = null;
  private porter: Porter | null = null;

  constructor(
    private readonly stone: Node,
    private readonly holder: Node,
    private readonly bands: readonly Band[],
  ) {
    this.rest = holder.position;
    this.stretch();
  }

  get porterActive() {
    return !!this.porter?.active;
  }

  createPorter(parent: Node) {
    this.porter ??= new Porter(parent, this.stone, this.rest, () => this.resetPosition());
  }
  /** Brings the next stone; `callback` runs when it lies in the pouch. */
  transport(callback: () => void) {
    this.porter?.transport(callback);
  }

  cheer() {
    this.porter?.cheer();
  }

  setAngle(angle: number | null) {
    this.angle = angle;
  }

  update() {
    if (this.angle !== null) this.follow(this.stone.position, this.angle);
    if (this.isRelease) this.stretch();
  }

  private follow({ x, y }: Vec, angle: number) {
    if (this.isRelease) return;
    this.holder.setPosition(x, y);
    this.holder.rotation = -90 - degrees(angle);
    this.stretch();
  }

  /** Lets the pouch swing back to its place of rest, and a stone that has just been laid in swing with it. */
  resetPosition() {
    const { porter } = this;
    if (porter?.active) {
      this.sway(this.stone, () => {
        porter.active = false;
      });
    }
    if (this.isRelease) return;
    this.holder.setPosition(this.rest.x, this.rest.y);
    this.isRelease = true;
    this.sway(this.holder, () => {
      this.isRelease = false;
      this.angle = null;
      this.stretch();
    });
  }

  private sway(node: Node, settled: () => void) {
    runAction(node, sequence(parallel(jumpBy(0.2, 0, 0, -10, 1), rotateTo(0.1, 0)), call(settled)));
  }

  private stretch() {
    for (const band of this.bands) setChord(band);
  }

  /** Gives the hero back. */
  destroy() {
    this.porter?.destroy();
    this.porter = null;
  }
}

/** Turns a band towards its end and makes it as long as the way there. */
export function setChord({ node, end }: Band) {
  const { x, y } = node.parent!.toLocal(end.toWorld());
  const [dx, dy] = [x - node.x, y - node.y];
  node.rotation = dy === 0 && dx === 0 ? 0 : degrees(Math.atan2(dx, dy));
  node.height = Math.hypot(dx, dy);
}
