import { beforeEach, expect, it } from 'vitest';
import {
  type Action,
  backOut,
  bezierTo,
  blink,
  call,
  delay,
  easeIn,
  fadeOut,
  hide,
  isActing,
  jumpBy,
  moveBy,
  moveTo,
  parallel,
  place,
  repeat,
  rotateBy,
  runAction,
  scaleTo,
  sequence,
  stepActions,
  stopActions,
} from './actions';
import { Node } from './node';
import { newScene } from './test/scene';

let node: Node;
beforeEach(() => {
  node = newScene().addChild(new Node());
});

it.each<[string, Action, number, Partial<Node>]>([
  ['moves', moveTo(2, 100, 50), 1, { x: 50, y: 25 }],
  ['moves with an ease', moveTo(2, 100, 0, easeIn(2)), 1, { x: 25 }],
  ['moves from where it is', sequence(place(10, 0), moveBy(1, 5, 5)), 5, { x: 15, y: 5 }],
  ['ends exactly', scaleTo(0.3, 2, 3, backOut), 0.5, { scaleX: 2, scaleY: 3 }],
  ['turns clockwise', rotateBy(1, 90), 0.5, { rotation: 45 }],
  ['fades', fadeOut(1), 0.2, { opacity: 204 }],
  ['blinks and is there again', blink(2, 2), 0.25, { opacity: 0 }],
  ['blinks and is there at last', blink(2, 2), 2, { opacity: 255 }],
  ['hops', jumpBy(1, 100, 0, 40, 2), 0.25, { x: 25, y: 40 }],
  ['follows a curve', bezierTo(1, { x: 0, y: 80 }, { x: 100, y: 80 }, { x: 100, y: 0 }), 0.5, { x: 50, y: 60 }],
  ['hides', hide(), 0, { active: false }],
])('%s', (_, action, seconds, expected) => {
  runAction(node, action);
  stepActions(seconds);
  expect(node).toMatchObject(expected);
});

it('carries what is left of a frame over into the next step of a sequence', () => {
  runAction(node, repeat(sequence(moveBy(0.3, 30, 0), delay(0.1), parallel(moveBy(0.2, 0, 20), delay(0.6)))));
  // Rounds of one second in frames that fit none of the steps.
  for (let frame = 0; frame < 35; frame++) stepActions(0.07);
  expect(node.x).toBeCloseTo(30 * 3);
  expect(node.y).toBeCloseTo(20 * 2 + 5);
});

it('repeats as often as asked, and an empty round does not hang the game', () => {
  let rounds = 0;
  const count = call(() => rounds++);
  runAction(node, repeat(count, 3));
  stepActions(1);
  expect(rounds).toBe(3);
  runAction(node, repeat(count));
  stepActions(1);
  expect(rounds).toBe(4);
});

it('waits with the node, and can be stopped by its tag', () => {
  runAction(node, moveTo(1, 100, 0), 111);
  runAction(node, moveTo(1, 0, 100));
  node.active = false;
  stepActions(1);
  expect(node.x).toBe(0);
  node.active = true;
  stepActions(0.5);
  stopActions(node, 111);
  expect([isActing(node, 111), isActing(node)]).toEqual([false, true]);
  stepActions(1);
  expect(node.position).toEqual({ x: 0, y: 100 });
  expect(isActing(node)).toBe(false);
});

it('lets an action stop all others of its node and begin a new one', () => {
  const restart = () => {
    stopActions(node);
    runAction(node, moveBy(1, 100, 0));
  };
  runAction(node, sequence(call(restart), place(-1, -1)));
  runAction(node, place(-2, -2));
  stepActions(0.1);
  expect(node.position).toEqual({ x: 0, y: 0 });
  stepActions(1);
  expect(node.position).toEqual({ x: 100, y: 0 });
});
