import { format } from '../core/texts/LocalizeService';
import { bindNodeLongTouchEvent, setActive, setText } from '../core/zorv';
import { Animation, type Node, ProgressBar } from '../engine';

/** Seconds until a finger that stays asks what the skill is. */
const HOLD = 0.3;

/** One of the hero's skills at the lower edge: ready, chosen, or cooling down. */
export class SkillButton {
  constructor(private readonly node: Node) {
    this.shade(0);
    this.choose(false);
  }

  lock(locked: boolean) {
    setActive(this.node, 'lock', locked);
  }

  bind(tapped: () => void, held: () => void, released: () => void) {
    bindNodeLongTouchEvent(this.node, tapped, null, null, released, null, held, HOLD);
  }

  /** It comes with the next attack. */
  choose(chosen = true) {
    setActive(this.node, 'chosen', chosen);
  }

  /** Cools down: a share of it is still dark. */
  cool(rounds: number, total = rounds) {
    this.choose(false);
    this.shade(total ? rounds / total : 0);
    setText(this.node, 'num', format('TID_SECOND_F', rounds));
  }

  ready() {
    this.shade(0);
    setText(this.node, 'num', '');
    this.node.child('actionWidget')?.getComponent(Animation)?.play('ClearCooltimesNode');
  }

  private shade(share: number) {
    const bar = setActive(this.node, 'time', share > 0)?.getComponent(ProgressBar);
    if (bar) bar.progress = share;
  }
}
