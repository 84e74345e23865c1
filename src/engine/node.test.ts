import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { call, delay, isActing, runAction, sequence } from './actions';
import { Component } from './component';
import { director } from './director';
import { Node } from './node';
import { box, frames, newScene } from './test/scene';
import { Label, Sprite } from './widgets';

let heard: string[] = [];

class Diary extends Component {
  private write = (what: string) => heard.push(`${this.node.name} ${what}`);
  override onLoad = () => this.write('load');
  override onEnable = () => this.write('enable');
  override start = () => this.write('start');
  override update = () => this.write('update');
  override onDisable = () => this.write('disable');
  override onDestroy = () => this.write('destroy');
}

const said = () => heard.splice(0);

let scene: Node;
beforeEach(() => {
  heard = [];
  scene = newScene();
});
afterEach(() => vi.restoreAllMocks());

/** A parent and a child that write down what happens to them. */
function family() {
  const parent = new Node('parent');
  const child = parent.addChild(new Node('child'));
  parent.addComponent(Diary);
  child.addComponent(Diary);
  return { parent, child };
}

it('loads, enables and starts each component once, in this order', () => {
  const { parent, child } = family();
  frames(1 / 60);
  expect(said()).toEqual([]);
  scene.addChild(parent);
  expect(said()).toEqual(['parent load', 'child load', 'parent enable', 'child enable']);
  director.step(0.1);
  expect(said()).toEqual(['parent start', 'parent update', 'child start', 'child update']);

  child.active = false;
  child.active = true;
  director.step(0.1);
  expect(said()).toEqual(['child disable', 'child enable', 'parent update', 'child update']);
  parent.destroy();
  expect(said()).toEqual(['parent disable', 'child disable', 'parent destroy', 'child destroy']);
  director.step(0.1);
  expect(said()).toEqual([]);
});

it('does not disable components when a node moves to another parent in the scene', () => {
  const { parent, child } = family();
  scene.addChild(parent);
  said();
  scene.addChild(child);
  expect(said()).toEqual([]);
});

it.each([
  ['detached, everything goes on when it is back', (node: Node) => node.removeFromParent(false), true],
  ['detached with clean-up, everything has ended', (node: Node) => node.removeFromParent(), false],
])('%s', (_, leave, goesOn) => {
  const { parent, child } = family();
  scene.addChild(parent);
  const tick = vi.fn();
  const touched = vi.fn();
  child.getComponent(Diary)!.schedule(tick, 1);
  child.on('touchend', touched);
  runAction(child, delay(1));

  leave(parent);
  frames(5);
  expect(tick).not.toHaveBeenCalled();
  scene.addChild(parent);
  frames(1.1);
  expect(parent.valid).toBe(true);
  expect(tick).toHaveBeenCalledTimes(goesOn ? 1 : 0);
  expect(child.touchable).toBe(goesOn);
});

it('ends what a destroyed node was doing, and ignores late calls', () => {
  const node = scene.addChild(new Node());
  const sprite = node.addComponent(Sprite);
  const label = node.addComponent(Label, { text: '你好' });
  runAction(node, sequence(delay(1)));
  frames(0.1);
  node.destroy();
  runAction(node, delay(1));
  expect(isActing(node)).toBe(false);

  Object.assign(node, { x: 1, scale: 2, rotation: 90, opacity: 0, color: 0, active: false, width: 5 });
  Object.assign(label, { text: '再见' });
  Object.assign(sprite, { frame: null, gray: true });
  scene.addChild(node);
  frames(0.1);
  expect(node.parent).toBeNull();
  expect(node.valid).toBe(false);
});

it('goes on with the frame when a component, a timer or an action fails', () => {
  const complaints = vi.spyOn(console, 'error').mockImplementation(() => {});
  const fail = () => {
    throw new Error('broken');
  };
  class Broken extends Component {
    override update = fail;
  }
  const broken = scene.addChild(new Node('bad')).addComponent(Broken);
  broken.scheduleOnce(fail, 0);
  runAction(broken.node, call(fail));
  scene.addChild(new Node('good')).addComponent(Diary);
  said();
  director.step(0.1);
  expect(said()).toEqual(['good start', 'good update']);
  expect(complaints).toHaveBeenCalledTimes(3);
});

it('draws higher ones in front, and equal ones in the order in which they came', () => {
  const names = () => scene.drawOrder().map(({ name }) => name);
  for (const [name, z] of [
    ['a', 1],
    ['b', 0],
    ['c', 1],
    ['d', -100],
  ] as const)
    scene.addChild(new Node(name), z);
  expect(names()).toEqual(['d', 'b', 'a', 'c']);
  scene.child('b')!.z = 1;
  scene.addChild(scene.child('a')!);
  expect(names()).toEqual(['d', 'b', 'c', 'a']);
});

it('turns places of one space into places of another', () => {
  const outer = box(scene, 'outer', 100, 200, 0, 0);
  outer.rotation = 90;
  outer.scaleX = 2;
  const inner = box(outer, 'inner', 10, 0, 40, 20);
  // Clockwise: what lies to the right now lies below.
  expect(inner.toWorld()).toEqual({ x: expect.closeTo(100), y: expect.closeTo(180) });
  expect(inner.toLocal({ x: 105, y: 170 })).toEqual({ x: expect.closeTo(5), y: expect.closeTo(5) });
  expect(inner.contains({ x: 105, y: 170 })).toBe(true);
  expect(inner.contains({ x: 95, y: 170 })).toBe(false);
  inner.setAnchor(0.5, 1);
  expect(inner.boundingBox).toEqual({ x: -10, y: -20, width: 40, height: 20 });
});

it('runs timers only while their component is awake, as often as they were asked to', () => {
  const owner = scene.addChild(new Node()).addComponent(Diary);
  const times: number[] = [];
  let now = 0;
  const step = (seconds: number) => {
    for (let i = 0; i < Math.round(seconds * 10); i++) {
      now++;
      director.step(0.1);
    }
  };
  owner.schedule(() => times.push(now), 0.5, 1, 0.2);
  owner.scheduleOnce(() => times.push(-now), 0.3);
  step(0.4);
  expect(times).toEqual([2, -3]);
  owner.node.active = false;
  step(1);
  owner.node.active = true;
  step(5);
  expect(times).toEqual([2, -3, 17]);
});
