import { get } from '../core/texts/LocalizeService';
import { Screen } from '../core/views/Screen';
import type { Label, Node, TouchEvent } from '../engine';

/** The text of a page that a platform would show, and the buttons for its possible ends. */
export interface StandIn {
  text: string;
  answers: readonly (readonly [words: string, happens: () => void])[];
  /** It closes without an answer. */
  left?: () => void;
}

/** Replaces the pages of a platform where there is none. */
export class StandInView extends Screen<StandIn> {
  text!: Label;
  answer!: { node: Node; words: Label }[];

  private hasEnded = false;

  override onLoad() {
    this.text.text = get(this.data.text);
    for (const [index, { node, words }] of this.answer.entries()) {
      const [label] = this.data.answers[index] ?? [];
      node.active = !!label;
      words.text = get(label ?? '');
    }
  }

  choose(_: TouchEvent, index: number) {
    this.finish(this.data.answers[index]?.[1]);
  }
  leave() {
    this.finish(this.data.left);
  }
  /** A logout closes it too. */
  override onDisable() {
    this.finish(this.data.left);
  }

  private finish(happens?: () => void) {
    if (this.hasEnded) return;
    this.hasEnded = true;
    this.close();
    happens?.();
  }
}
