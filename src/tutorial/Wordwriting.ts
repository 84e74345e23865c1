import { Label, type Node } from '../engine';

/**
 * Writes a text into a label character by character. Each has its place and size from the first one on. The owner calls
 * `update` each frame.
 */
export class Wordwriting {
  private node: Node | null = null;
  private text = '';
  private seconds = 0;
  private passed = 0;
  /** The factor of the speed. With 0 the text is completed at the next update. */
  private speed = 1;
  private done?: (() => void) | undefined;

  /** Starts writing, with `seconds` for each character; 0 shows the whole text at once. Returns false without a text. */
  start(node: Node | null, text: string, seconds: number, done?: () => void) {
    this.stop();
    if (!node || !text) return false;
    Object.assign(this, { node, text, seconds, done, passed: seconds });
    if (seconds > 0) this.show(0);
    else this.finish();
    return true;
  }

  update(dt: number) {
    if (!this.node) return;
    this.passed += dt * this.speed;
    const count = this.speed ? Math.floor(this.passed / this.seconds) : this.text.length;
    if (count < this.text.length) this.show(count);
    else this.finish();
  }

  /** Each call makes the writing faster, up to `limit` times. With 0 the text is completed at the next update. */
  speedup(limit: number) {
    if (!this.node) return;
    if (limit <= 0) this.speed = 0;
    else if (this.speed < limit) this.speed++;
  }

  writingBy() {
    return !!this.node;
  }

  /** Stops writing. The label stays as it is. */
  stop() {
    this.node = null;
    this.done = undefined;
    this.speed = 1;
  }

  private show(shown: number) {
    const label = this.node?.getComponent(Label);
    if (label) Object.assign(label, { text: this.text, shown });
  }

  private finish() {
    const { done } = this;
    this.show(Number.POSITIVE_INFINITY);
    // Stops first, so that `done` can start the next text.
    this.stop();
    done?.();
  }
}
