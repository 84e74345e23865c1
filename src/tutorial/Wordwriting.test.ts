import { beforeEach, expect, test, vi } from 'vitest';
import { Label, Node } from '../engine';
import { Wordwriting } from './Wordwriting';

let node: Node;
let label: Label;
beforeEach(() => {
  node = new Node();
  label = node.addComponent(Label);
});

test('a text is written at its speed, can be sped up, and reports its end', () => {
  const writing = new Wordwriting();
  const done = vi.fn();
  expect(writing.start(node, '', 0.25)).toBe(false);
  writing.start(node, 'abcdef', 0.25, done);
  const shown = [0, 1, 2, 3].map(() => {
    writing.update(0.125);
    return [label.text, label.shown];
  });
  expect(shown).toEqual([1, 2, 2, 3].map((count) => ['abcdef', count]));
  writing.speedup(0);
  expect(done).not.toHaveBeenCalled();
  writing.update(0.01);
  expect([label.shown, writing.writingBy()]).toEqual([Number.POSITIVE_INFINITY, false]);
  expect(done).toHaveBeenCalledOnce();
});

test('the end of a text may begin the next one', () => {
  const writing = new Wordwriting();
  writing.start(node, 'one', 0, () => writing.start(node, 'two', 0.1));
  expect(writing.writingBy()).toBe(true);
  writing.update(1);
  expect(label.text).toBe('two');
});
