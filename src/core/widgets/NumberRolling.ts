import { isActing, Label, type Node, runAction, scaleTo, sequence, stopActions } from '../../engine';
import { shortNumber } from '../texts/shortNumber';

const PULSE = 111;

/** A label whose number runs up to a new value within a second. Its owner calls `update` each frame. */
export class NumberRolling {
  private current = 0;
  /** Where the number ends. */
  target = 0;
  private left = 0;
  private pulses = false;

  /** With `short`, large numbers are written in ten thousands and hundred millions. */
  constructor(
    private readonly node: Node | null,
    private readonly short = false,
  ) {}

  start(target: number, from?: number | null) {
    this.target = target;
    this.left = 1;
    if (from == null) return;
    this.current = from;
    this.setContent(from);
  }

  /** Closes the same share of the gap each frame; when the second is over, or downward, it jumps to the target. */
  update(dt: number) {
    const { current, target } = this;
    if (current === target || this.left <= 0 || !this.node?.valid) return;
    this.left -= dt;
    this.current = this.left <= 0 || target <= current ? target : current + Math.round((target - current) * dt);
    this.setContent(this.current);
  }

  setContent(value: number) {
    const label = this.node?.getComponent(Label);
    if (!label) return;
    label.text = this.textOf(value);
    if (this.pulses) this.pulse(value);
  }

  protected textOf(value: number) {
    if (!this.short) return String(value);
    return shortNumber(value);
  }

  /** Lets the label beat while the number runs. */
  setScalable(pulses: boolean) {
    this.pulses = pulses;
    if (!pulses) this.clear();
  }

  private pulse(value: number) {
    const { node } = this;
    if (value === this.target) this.clear();
    else if (node && !isActing(node, PULSE)) runAction(node, sequence(scaleTo(0.1, 1.1), scaleTo(0.1, 1)), PULSE);
  }

  /** Ends a beat half-way. */
  clear() {
    if (!this.node || !isActing(this.node, PULSE)) return;
    stopActions(this.node, PULSE);
    this.node.scale = 1;
  }
}
