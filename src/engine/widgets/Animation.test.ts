import { beforeEach, expect, it, vi } from 'vitest';
import { Component } from '../component';
import type { SpriteFrame } from '../frames';
import type { Node } from '../node';
import { box, frames, newScene } from '../test/scene';
import { Animation, type Clip, Sprite } from '.';

const slide: Clip = {
  seconds: 1,
  tracks: [
    {
      property: 'x',
      keys: [
        [0, 0],
        [1, 100],
      ],
    },
  ],
};

let node: Node;
let animation: Animation;
const onEnd = vi.fn();
beforeEach(() => {
  onEnd.mockReset();
  node = box(newScene(), 'node', 7, 0, 10, 10);
  animation = node.addComponent(Animation, { clips: { slide, back: { ...slide, speed: 2 } } });
});

it('plays a clip from its first picture to its last, and tells of the end once', () => {
  expect(animation.play('slide', { onEnd })).toBe(true);
  expect(node.x).toBe(0);
  frames(0.5);
  expect(node.x).toBeCloseTo(50);
  frames(0.6);
  expect([node.x, animation.isPlaying()]).toEqual([100, false]);
  animation.stop();
  node.destroy();
  expect(onEnd.mock.calls).toEqual([[true]]);
});

it.each<[string, () => void]>([
  ['stopped', () => animation.stop()],
  ['stopped by name', () => animation.stop('slide')],
  ['replaced', () => animation.play('back')],
  ['detached with clean-up', () => node.removeFromParent()],
  ['destroyed', () => node.destroy()],
])('tells once that a play was %s', (_, end) => {
  animation.play('slide', { onEnd });
  frames(0.1);
  end();
  frames(3);
  expect(onEnd.mock.calls).toEqual([[false]]);
});

it('calls back at once for a clip that does not exist', () => {
  animation.play('slide');
  expect(animation.play('missing', { onEnd })).toBe(false);
  expect(onEnd.mock.calls).toEqual([[false]]);
});

it('repeats, at any speed, and a paused one waits', () => {
  animation.play('back', { repeat: 3, speed: 2, onEnd });
  frames(0.6);
  expect(node.x).toBeCloseTo(40);
  animation.pause();
  frames(1);
  expect(node.x).toBeCloseTo(40);
  animation.resume();
  frames(0.2);
  expect(onEnd.mock.calls).toEqual([[true]]);
  expect(node.x).toBe(100);
});

it('plays clips beside each other, and begins a new one from the end of the last', () => {
  animation.clips.fade = {
    seconds: 0.5,
    tracks: [
      {
        property: 'opacity',
        keys: [
          [0, 255],
          [0.5, 0],
        ],
      },
    ],
  };
  animation.play('slide');
  animation.playOver('fade', { onEnd: () => animation.play('back', { onEnd }) });
  frames(0.4);
  expect([node.x, node.opacity]).toEqual([expect.closeTo(40), expect.closeTo(51)]);
  frames(0.2);
  expect([animation.isPlaying('slide'), animation.isPlaying('back')]).toEqual([false, true]);
  frames(1);
  expect(onEnd.mock.calls).toEqual([[true]]);
});

it('animates child nodes, changes pictures in steps, and calls methods on the way', () => {
  const [one, two] = ['1', '2'].map((name) => ({ name, hold: () => () => {} }) as unknown as SpriteFrame);
  const child = box(node, 'child', 0, 0, 10, 10);
  const sprite = child.addComponent(Sprite, { enabled: false });
  const heard: unknown[] = [];
  class Ears extends Component {
    hear = (what: unknown) => heard.push(what);
  }
  node.addComponent(Ears);
  animation.clips.film = {
    seconds: 1,
    loop: true,
    tracks: [
      {
        node: 'child',
        property: 'frame',
        keys: [
          [0, one!],
          [0.5, two!],
        ],
      },
      {
        node: 'child',
        property: 'active',
        keys: [
          [0, true],
          [0.75, false],
        ],
      },
      {
        node: 'child',
        property: 'y',
        keys: [
          [0, 0, 'step'],
          [0.5, 10, 'inOut'],
          [1, 20],
        ],
      },
    ],
    calls: [
      [0, 'hear', 'first'],
      [0.6, 'hear', 'middle'],
      [1, 'hear', 'last'],
    ],
  };
  animation.play('film');
  frames(0.4);
  expect([sprite.frame, child.active, child.y]).toEqual([one, true, 0]);
  frames(0.4);
  expect([sprite.frame, child.active]).toEqual([two, false]);
  expect(child.y).toBeGreaterThan(15);
  frames(0.4);
  expect([sprite.frame, child.active]).toEqual([one, true]);
  expect(heard).toEqual(['first', 'middle', 'last', 'first']);
});

it('stops where a method on the way pauses it, however long a frame takes, and goes on from there', () => {
  const read = vi.fn(() => animation.pause());
  class Reader extends Component {
    read = read;
  }
  node.addComponent(Reader);
  animation.clips.slide = { ...slide, calls: [[0.5, 'read']] };
  animation.play('slide');
  const slowly = 2.5;
  frames(0.8, slowly);
  expect(node.x).toBeCloseTo(50);
  animation.resume();
  frames(0.4, slowly);
  expect([node.x, read.mock.calls.length]).toEqual([expect.closeTo(90), 1]);
});
