import { easeOut, type Label, runAction, stopActions, tween } from '../../engine';

const ROLL = 114;

/** Lets a label's number run from `before` to `now`; without `before` it is there at once. */
export function roll(label: Label, before: number | undefined, now: number, write: (value: number) => string) {
  if (before === now) return;
  const { node } = label;
  const gap = before === undefined ? 0 : now - before;
  const run = tween(
    0.7,
    () => (progress) => {
      label.text = write(Math.trunc(now - gap * (1 - progress)));
    },
    easeOut(),
  );
  stopActions(node, ROLL);
  label.text = write(now - gap);
  if (gap) runAction(node, run, ROLL);
}
