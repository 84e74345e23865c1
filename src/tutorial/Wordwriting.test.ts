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
    return label.text;
  });
  expect(shown).toEqual(['a', 'ab', 'ab', 'abc']);
  writing.speedup(0);
  expect(done).not.toHaveBeenCalled();
  writing.update(0.01);
  expect([label.text, writing.writingBy()]).toEqual(['abcdef', false]);
  expect(done).toHaveBeenCalledOnce();
});

test('the end of a text may begin the next one', () => {
  const writing = new Wordwriting();
  writing.start(node, 'one', 0, () => writing.start(node, 'two', 0.1));
  expect(writing.writingBy()).toBe(true);
  writing.update(1);
  expect(label.text).toBe('two');
});
