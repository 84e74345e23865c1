import { beforeEach, expect, test, vi } from 'vitest';
import { Button, Component, director, Node, registerComponents, touchCancel, touchEnd, touchStart } from '../../engine';
import { host } from '../../host/host';
import { play } from '../../host/test/play';
import type { TestHost } from '../../host/test/TestHost';
import {
  bindButtonTouchEvent,
  bindLongTouchEvent,
  bindNodeLongTouchEvent,
  bindNodeTouchEvent,
  bindTouchEvent,
  seekNode,
} from './nodes';

let button: Node;
beforeEach(() => {
  const scene = new Node();
  button = scene.addChild(new Node('a'));
  button.setSize(100, 100);
  director.run(scene);
  (host as TestHost).files.set('sound/100.mp3', '');
  (host as TestHost).heard.length = 0;
});

const press = () => touchStart(1, { x: 0, y: 0 });
const release = () => touchEnd(1, { x: 0, y: 0 });

test('a path is reported as wrong only when a later name than the first is missing', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect(seekNode('b')).toBeNull();
  expect(seekNode('b.c')).toBeNull();
  expect(warn).not.toHaveBeenCalled();
  expect(seekNode('a')).toBe(button);
  expect(seekNode('a.b')).toBeNull();
  expect(warn).toHaveBeenCalledExactlyOnceWith('seek node fail: a.b');
});

test('binding again replaces what was bound before', () => {
  const [first, second] = [vi.fn(), vi.fn()];
  bindNodeTouchEvent(button, first, first);
  bindNodeTouchEvent(button, second);
  press();
  release();
  expect(first).not.toHaveBeenCalled();
  expect(second).toHaveBeenCalledOnce();
});

test('a short touch clicks and sounds, a long one does neither', async () => {
  const log: string[] = [];
  const note = (what: string) => () => log.push(what);
  bindNodeLongTouchEvent(button, note('click'), null, null, note('cancel'), null, note('long'), 0.3);
  press();
  await play(0.2);
  release();
  await play(0.3);
  expect(log).toEqual(['click']);
  expect((host as TestHost).heard).toHaveLength(1);

  press();
  await play(1);
  expect(log).toEqual(['click', 'long']);
  release();
  expect(log).toEqual(['click', 'long', 'cancel']);
  press();
  release();
  expect(log.at(-1)).toBe('click');
});

test('a finger that slides away asks for nothing, and the next tap counts', async () => {
  const log: string[] = [];
  const note = (what: string) => () => log.push(what);
  bindNodeLongTouchEvent(button, note('click'), null, null, note('cancel'), null, note('long'), 0.3);
  press();
  touchCancel(1);
  await play(0.5);
  expect(log).toEqual(['cancel']);
  press();
  await play(0.5);
  touchCancel(1);
  press();
  release();
  expect(log.slice(1)).toEqual(['long', 'cancel', 'click']);
});

test('a tap on what also follows the finger makes no sound', async () => {
  const click = vi.fn();
  bindNodeLongTouchEvent(button, click, null, vi.fn());
  press();
  touchCancel(1);
  press();
  release();
  await play(0.1);
  expect(click).toHaveBeenCalledOnce();
  expect((host as TestHost).heard).toEqual([]);
});

test('a node is bound by its path and returned; without a node nothing is bound', () => {
  const opened = vi.fn();
  class Door extends Component {
    open(_event: unknown, data: string) {
      opened(data);
    }
  }
  registerComponents({ Door });
  const scene = director.scene!;
  scene.addComponent(Door);
  button.addComponent(Button, { clicks: [{ target: scene, component: 'Door', handler: 'close' }] });
  const [ended, clicked] = [vi.fn(), vi.fn()];
  const bind = (path: string) => [
    bindTouchEvent(scene, path, ended),
    bindLongTouchEvent(scene, path, clicked),
    bindButtonTouchEvent(scene, path, scene, 'Door', 'open', 'wide'),
  ];
  expect(bind('b')).toEqual([null, null, null]);
  expect(bind('a')).toEqual([button, button, button]);
  press();
  release();
  // The later binding of a touch takes the place of the one before.
  expect([ended.mock.calls.length, clicked.mock.calls.length, opened.mock.calls]).toEqual([0, 1, [['wide']]]);
});
