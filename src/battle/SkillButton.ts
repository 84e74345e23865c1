import { format } from '../core/texts/LocalizeService';
import { bindNodeLongTouchEvent } from '../core/zorv';
import { type Animation, backOut, type Label, moveTo, type Node, type ProgressBar, runAction } from '../engine';

/** Seconds that a finger has to stay on a skill to see its description. */
const HOLD = 0.3;

/** How far, and in how many seconds, a chosen skill is lifted. */
const LIFTED = { up: 56, seconds: 0.14 };

export interface SkillParts {
  node: Node;
  lock: Node;
  chosen: Node;
  num: Label;
  /** The shade over a skill that is not ready. */
  time: ProgressBar;
  /** The flash when it is ready again. */
  actionWidget: Animation;
}

/** The button of one of the hero's skills, at the lower edge. It shows whether the skill is ready, chosen or cooling. */
export class SkillButton {
  private readonly rest: number;

  constructor(private readonly parts: SkillParts) {
    this.rest = parts.node.y;
    this.shade(0);
    this.choose(false);
  }

  lock(locked: boolean) {
    this.parts.lock.active = locked;
  }

  bind(tapped: () => void, held: () => void, released: () => void) {
    bindNodeLongTouchEvent(this.parts.node, tapped, null, null, released, null, held, HOLD);
  }

  /** Lifts the button of a chosen skill until the next attack, which uses the skill. */
  choose(chosen = true) {
    const { node, chosen: glow } = this.parts;
    if (glow.active === chosen) return;
    glow.active = chosen;
    runAction(node, moveTo(LIFTED.seconds, node.x, this.rest + (chosen ? LIFTED.up : 0), backOut));
  }

  /** Shows the rounds left, and shades their share of the button. */
  cool(rounds: number, total = rounds) {
    this.choose(false);
    this.shade(total ? rounds / total : 0);
    this.parts.num.text = format('TID_SECOND_F', rounds);
  }

  ready() {
    this.shade(0);
    this.parts.num.text = '';
    this.flash();
  }
  /** Flashes if the skill can be used now. */
  invite() {
    const { lock, chosen, time } = this.parts;
    if (!lock.active && !chosen.active && !time.node.active) this.flash();
  }

  private flash() {
    this.parts.actionWidget.play('ClearCooltimesNode');
  }

  private shade(share: number) {
    const { time } = this.parts;
    time.node.active = share > 0;
    time.progress = share;
  }
}
