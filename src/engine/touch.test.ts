import { beforeEach, describe, expect, it } from 'vitest';
import { host } from '../host/host';
import type { TestHost } from '../host/test/TestHost';
import { director } from './director';
import type { Node, TouchType } from './node';
import { box, drag, lift, newScene, tap } from './test/scene';
import { holdTap, type TouchEvent, takeTouch, touchCancel, touchEnd, touchMove, touchStart } from './touch';
import { BlockInput, Mask } from './widgets';

let scene: Node;
let heard: string[] = [];
beforeEach(() => {
  scene = newScene();
  heard = [];
});

/** A node that writes down the touches that it is told of. */
function listener(parent: Node, name: string, x: number, y: number, width: number, height: number, capture = false) {
  const node = box(parent, name, x, y, width, height);
  for (const type of ['start', 'move', 'end', 'cancel']) {
    node.on(`touch${type}` as TouchType, () => heard.push(`${name} ${type}`), node, capture);
  }
  return node;
}

const said = () => heard.splice(0);

it('tells the topmost node first, then those above it in the tree', () => {
  const parent = listener(scene, 'parent', 0, 0, 300, 300);
  listener(parent, 'under', 0, 0, 100, 100);
  listener(parent, 'over', 50, 50, 100, 100);
  listener(scene, 'asleep', 0, 0, 300, 300).active = false;
  listener(scene, 'first', 0, 0, 300, 300, true).z = -1;
  touchStart(1, { x: 60, y: 60 });
  expect(said()).toEqual(['over start', 'parent start']);
  touchMove(1, { x: 10, y: 10 });
  expect(said()).toEqual(['over move', 'parent move']);
  touchEnd(1, { x: 10, y: 10 });
  expect(said()).toEqual(['over cancel', 'parent cancel']);
  touchStart(1, { x: 10, y: 10 });
  touchEnd(1, { x: 20, y: 10 });
  expect(said()).toEqual(['under start', 'parent start', 'under end', 'parent end']);
});

it('lets capturing nodes hear first, and any node end the round', () => {
  const outer = listener(scene, 'outer', 0, 0, 100, 100);
  outer.on('touchstart', () => heard.push('captured'), null, true);
  const inner = listener(outer, 'inner', 0, 0, 100, 100);
  inner.on('touchstart', (event) => event.stopPropagation());
  touchStart(1, { x: 5, y: 5 });
  expect(said()).toEqual(['captured', 'inner start']);
  touchCancel(1);
  expect(said()).toEqual(['inner cancel', 'outer cancel']);
});

it('tells every node that knows of a touch that it is over, though another node stops the end', () => {
  const outer = listener(scene, 'outer', 0, 0, 100, 100);
  const inner = listener(outer, 'inner', 0, 0, 100, 100);
  inner.on('touchend', (event) => event.stopPropagation());
  touchStart(1, { x: 5, y: 5 });
  touchEnd(1, { x: 5, y: 5 });
  expect(said()).toEqual(['inner start', 'outer start', 'inner end', 'outer cancel']);
  inner.on('touchstart', (event) => event.stopPropagation());
  touchStart(1, { x: 5, y: 5 });
  touchEnd(1, { x: 5, y: 5 });
  expect(said()).toEqual(['inner start', 'inner end']);
});

it('keeps touches from what lies behind a blocker or outside a mask', () => {
  listener(scene, 'behind', 0, 0, 400, 400);
  const window = box(scene, 'window', 100, 0, 100, 100);
  window.addComponent(Mask);
  listener(window, 'masked', -100, 0, 200, 100);
  box(scene, 'wall', 0, 200, 100, 100).addComponent(BlockInput);
  director.step(0.1);
  for (const [x, y] of [
    [150, 50],
    [50, 50],
    [50, 250],
  ])
    touchStart(1, { x: x!, y: y! });
  expect(said().filter((line) => line.endsWith('start'))).toEqual(['masked start', 'behind start']);
});

it('follows several fingers, each by itself', () => {
  listener(scene, 'left', 0, 0, 100, 100);
  listener(scene, 'right', 100, 0, 100, 100);
  touchStart(1, { x: 50, y: 50 });
  touchStart(2, { x: 150, y: 50 });
  touchEnd(1, { x: 50, y: 50 });
  touchMove(2, { x: 160, y: 50 });
  touchMove(1, { x: 60, y: 50 });
  expect(said()).toEqual(['left start', 'right start', 'left end', 'right move']);
});

it('gives a finger to one taker: the others are told of a cancel and of moves, but not of the end', () => {
  const list = listener(scene, 'list', 0, 0, 100, 100);
  const cell = listener(list, 'cell', 0, 0, 100, 100);
  let event: TouchEvent | undefined;
  cell.on('touchstart', (started) => {
    event = started;
  });
  touchStart(1, { x: 50, y: 50 });
  said();
  expect(takeTouch(event!, list)).toBe(true);
  expect(takeTouch(event!, cell)).toBe(false);
  expect(said()).toEqual(['cell cancel']);
  touchMove(1, { x: 50, y: 60 });
  touchEnd(1, { x: 50, y: 60 });
  expect(said()).toEqual(['cell move', 'list move', 'list end']);
});

it('still tells a list of the finger when the cell under it is gone', () => {
  const list = listener(scene, 'list', 0, 0, 100, 100);
  const cell = listener(list, 'cell', 0, 0, 100, 100);
  touchStart(1, { x: 50, y: 50 });
  cell.destroy();
  said();
  touchMove(1, { x: 50, y: 60 });
  touchEnd(1, { x: 50, y: 60 });
  expect(said()).toEqual(['list move', 'list cancel']);
});

it('drops the listeners of one owner, also while they are being called', () => {
  const node = listener(scene, 'node', 0, 0, 100, 100);
  const owner = {};
  node.on('touchend', () => node.offOwner(owner));
  node.on('touchend', () => heard.push('too late'), owner);
  touchStart(1, { x: 50, y: 50 });
  touchEnd(1, { x: 50, y: 50 });
  expect(said()).toEqual(['node start', 'node end']);
});

describe('a tap where something else has just come', () => {
  const place = { x: 50, y: 50 };
  let button: Node;
  /** Something that opens over the button. */
  const cover = () => listener(scene, 'cover', 0, 0, 400, 400);
  beforeEach(() => {
    button = listener(scene, 'button', 0, 0, 100, 100);
  });
  const pressed = () => said().filter((line) => line.endsWith('end'));
  const pass = (seconds: number, rate = 60) => {
    for (let left = Math.round(seconds * rate); left > 0; left--) {
      (host as TestHost).advance(1000 / rate);
      director.step(1 / rate);
    }
  };
  /** What further taps press, after so many seconds each. */
  const tapAfter = (...seconds: number[]) =>
    seconds.map((wait) => {
      pass(wait);
      tap(place);
      return pressed().length;
    });

  it.each([
    [0.4, 50, []],
    [0.4, 120, ['cover end']],
    [0.45, 50, ['cover end']],
  ])('after %f s at %i presses %j', (seconds, x, presses) => {
    tap(place);
    said();
    cover();
    pass(seconds);
    tap({ x, y: 50 });
    expect(pressed()).toEqual(presses);
  });

  it('counts when what was tapped still lies there, however often', () => {
    box(scene, 'key', 100, 0, 50, 100).on('touchend', () => heard.push('key end'));
    for (const x of [50, 90, 105, 60, 50]) {
      pass(0.05);
      tap({ x, y: 50 });
    }
    expect(pressed()).toEqual(['button end', 'button end', 'key end', 'button end', 'button end']);
  });

  it('is late for longer after others in between, but not for ever', () => {
    tap(place);
    said();
    cover();
    expect(tapAfter(0.25, 0.25, 0.25, 0.25)).toEqual([0, 0, 0, 1]);
  });

  it.each([
    [0.1, 1],
    [0.5, 0],
  ])('is late for longer while an answer is on its way: after one at %f s it presses %i', (seconds, presses) => {
    let answer = () => {};
    button.on('touchend', () => {
      answer = holdTap();
    });
    tap(place);
    said();
    cover();
    pass(seconds);
    answer();
    expect(tapAfter(0.6 - seconds, 0.3)).toEqual([presses, 1]);
  });

  it('is late until that can have been seen, on a slow phone too', () => {
    tap(place);
    pass(2);
    said();
    cover();
    expect(tapAfter(0, 0.1, 0.2)).toEqual([0, 0, 1]);
    button.z = 1;
    pass(0.2, 5);
    expect(tapAfter(0)).toEqual([0]);
  });

  it('is late where a row shows another thing', () => {
    tap(place);
    said();
    button.tag = 2;
    expect(tapAfter(0.2, 0.8)).toEqual([0, 1]);
  });

  it('can still scroll', () => {
    tap(place);
    const list = listener(scene, 'list', 0, 0, 400, 400, true);
    listener(list, 'row', 0, 0, 400, 100);
    said();
    drag(place, { x: 50, y: 90 }, 1);
    lift({ x: 50, y: 90 });
    expect(said()).toEqual(['list start', 'list move', 'list cancel']);
  });
});
