import { Component, call, Label, moveTo, type Node, place, runAction, sequence, stopActions } from '../../engine';
import { AudioSystem } from '../device/AudioSystem';
import { randomInt, seekNode, write } from '../zorv';

/** One digit of the counter: two labels that take turns in running through from above. */
class Column {
  private frame = 0;
  private end = 0;
  private digit = '0';
  private done?: (() => void) | undefined;

  constructor(private labels: readonly [Node, Node]) {}

  run(frames: number, digit: string, done?: () => void) {
    for (const label of this.labels) stopActions(label);
    Object.assign(this, { frame: 0, end: frames, digit, done });
  }

  update() {
    if (this.frame >= this.end) return;
    this.frame++;
    for (const label of this.labels) label.y -= 20;
    const [first, second] = this.labels;
    if (first.y <= -60) {
      first.y = second.y + 80;
      write(first.getComponent(Label), randomInt(0, 9));
      this.labels = [second, first];
    }
    if (this.frame === this.end) this.settle();
  }

  private settle() {
    const [first, second] = this.labels;
    const leave = (node: Node) => moveTo((node.y + 60) / 1000, 0, -60);
    runAction(second, leave(second));
    const arrive = sequence(
      leave(first),
      call(() => write(first.getComponent(Label), this.digit)),
      place(0, 100),
      moveTo(0.05, 0, 20),
      call(() => {
        stopActions(second);
        second.y = 100;
        AudioSystem.share().play('shuzigundong');
        this.done?.();
      }),
    );
    runAction(first, arrive);
  }
}

/** Six digits that spin like a slot machine and stop one after the other, from the right, on a number. */
export class ScrollNumber extends Component {
  private columns: Column[] = [];

  override onLoad() {
    const label = (column: number, name: string) => seekNode(`node${column}.${name}`, this.node) as Node;
    this.columns = [1, 2, 3, 4, 5, 6].map((column) => new Column([label(column, 'num1'), label(column, 'num2')]));
  }

  setNumber(value: number, callback?: () => void) {
    const digits = String(value).padStart(6, '0');
    for (const [index, column] of this.columns.entries()) {
      column.run(50 * (6 - index) + 40, digits[index] ?? '0', index ? undefined : callback);
    }
  }

  override update() {
    for (const column of this.columns) column.update();
  }
}
