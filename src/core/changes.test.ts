import { expect, test } from 'vitest';
import { Component, Node } from '../engine';
import { play } from '../host/test/play';
import { Clock, changed, follow } from './changes';
import { runBareScene } from './test/scene';

class Mails {}
class Friends {}

/** A screen, and how often it has been drawn. */
function screen(...what: object[]) {
  const node = runBareScene().addChild(new Node());
  const drawn = { times: 0 };
  follow(node.addComponent(class extends Component {}), what, () => drawn.times++);
  return { node, drawn };
}

test('a screen is drawn at once, and once a frame after whatever it follows has changed', async () => {
  const { drawn } = screen(Mails);
  expect(drawn.times).toBe(1);
  for (const source of [Mails, Mails, Friends]) changed(source);
  expect(drawn.times).toBe(1);
  await play();
  expect(drawn.times).toBe(2);
  changed(Friends);
  await play(2);
  expect(drawn.times).toBe(2);
});

test('a sleeping screen is drawn when it wakes, a closed one never again', async () => {
  const { node, drawn } = screen(Mails);
  node.active = false;
  changed(Mails);
  await play(0.1);
  expect(drawn.times).toBe(1);
  node.active = true;
  await play();
  expect(drawn.times).toBe(2);
  changed(Mails);
  node.destroy();
  await play(0.1);
  expect(drawn.times).toBe(2);
});

test('what depends on the time is drawn each second', async () => {
  const { drawn } = screen(Clock);
  await play(3.1);
  expect(drawn.times).toBe(4);
});
