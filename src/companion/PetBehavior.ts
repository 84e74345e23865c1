import { randomInt } from '../core/zorv';
import { Component, type Size, Skeleton } from '../engine';
import { PetActions } from './PetActions';

const SPEED = 100;
/** What is left free at both ends together. */
const MARGIN = 100;
/** Seconds between two decisions: first, and from then on. */
const FIRST = 5;
const NEXT = [4, 7] as const;

/** Lets a pet that stands in its home wander about: now and then it walks, or rests. */
export class PetBehavior extends Component {
  private mTimeCount = 0;
  private mCoolDownTime = FIRST;
  private mDir = 1;
  private mOriginScaleX = 1;
  private mState: 'idle' | 'walk' | null = null;
  private width = 0;

  setArea({ width }: Pick<Size, 'width'>) {
    this.width = width - MARGIN;
  }

  override start() {
    this.mOriginScaleX = this.node.scaleX;
  }

  override update(dt: number) {
    this.mTimeCount += dt;
    if (this.mTimeCount > this.mCoolDownTime) this.decide();
    if (this.mState === 'walk' && this.width) this.walk(dt);
  }

  private decide() {
    this.mTimeCount -= this.mCoolDownTime;
    this.mCoolDownTime = randomInt(...NEXT);
    // Two of four draws change nothing.
    const next = (['idle', 'walk'] as const)[randomInt(0, 4)];
    if (!next || next === this.mState) return;
    this.mState = next;
    this.getComponent(Skeleton)?.setAnimation(0, PetActions[next], true);
  }

  private walk(dt: number) {
    const { node } = this;
    node.x += SPEED * this.mDir * dt;
    const beyond = Math.abs(node.x) > this.width / 2;
    if (beyond) this.mDir = node.x > 0 ? -1 : 1;
    if (beyond) node.scaleX = this.mDir * this.mOriginScaleX;
  }
}
