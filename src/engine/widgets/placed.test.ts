import { Texture, TextureSource } from 'pixi.js';
import { beforeEach, expect, it } from 'vitest';
import { Component } from '../component';
import { director } from '../director';
import type { BitmapFont } from '../font';
import { SpriteFrame } from '../frames';
import type { Node } from '../node';
import { box, frames, newScene } from '../test/scene';
import { Align, Label, Layout, ProgressBar, RichText, Sprite } from '.';
import { readTags } from './RichText';

let scene: Node;
beforeEach(() => {
  scene = newScene();
});

it.each<[string, Partial<Label>, string, [number, number]]>([
  ['grows with its text', {}, '你好，世界', [200, 50]],
  ['grows with its lines', { lineHeight: 60 }, '你好\n世界！', [120, 120]],
  ['wraps in its width', { overflow: 'wrap' }, '一二三四五六七八', [130, 150]],
  ['stays in its box', { overflow: 'shrink' }, '一二三四五六七八', [130, 40]],
  ['is cut by its box', { overflow: 'clamp' }, '一二三四五六七八', [130, 40]],
])('a label %s', (_, properties, text, [width, height]) => {
  const node = box(scene, 'label', 0, 0, 130, 40);
  const label = node.addComponent(Label, properties);
  label.text = text;
  expect([node.width, node.height]).toEqual([expect.closeTo(width, 0), height]);
  // The size is right outside of the scene too, where screens are filled before they open.
  node.removeFromParent();
  label.text = '短';
  expect(node.width).toBeCloseTo(label.overflow === 'grow' ? 40 : 130, 0);
});

it('measures numbers that are pictures', () => {
  const font = { lineHeight: 100, widthOf: (text: string) => text.length * 60, spell: () => [] };
  const node = box(scene, 'number', 0, 0, 0, 0);
  node.addComponent(Label, { text: '123', fontSize: 50, font: font as unknown as BitmapFont });
  expect([node.width, node.height]).toEqual([90, 50]);
});

const plain = { color: 1, size: 40, bold: false };
it.each([
  ['colours', '得到<color=#ff0000>金币</color>！', ['得到', { color: 0xff0000, text: '金币' }, '！']],
  ['nested tags', '<b>a<size=60>b</size></b>c', [{ bold: true, text: 'a' }, { bold: true, size: 60, text: 'b' }, 'c']],
  ['line breaks', 'a<br/>b<br>c', ['a', '\n', 'b', '\n', 'c']],
  ['no other tags', '<img src=x onerror=a()><color=red>1 < 2</b>', ['<img src=x onerror=a()><color=red>1 < 2']],
  ['a tag that is never closed', '<b>a', [{ bold: true, text: 'a' }]],
])('rich text knows %s', (_, text, expected) => {
  expect(readTags(text, plain)).toEqual(
    expected.map((run) => (typeof run === 'string' ? { ...plain, text: run } : { ...plain, ...run })),
  );
});

it('gives rich text its size at once', () => {
  const node = box(scene, 'rich', 0, 0, 0, 0);
  const rich = node.addComponent(RichText, { text: '一<size=80>二</size>', maxWidth: 200 });
  expect([node.width, node.height]).toEqual([expect.closeTo(120, 0), 100]);
  rich.text = '一二三四五六';
  expect([node.width, node.height]).toEqual([expect.closeTo(200, 0), 100]);
});

it.each<[string, Partial<Layout>, string, string]>([
  ['in a row', { direction: 'horizontal', spacingX: 10, padding: 5, fits: true }, '5,0 115,0 225,0', '330,100'],
  ['in a row from the right', { direction: 'horizontal', reverse: true }, '150,0 50,0 -50,0', '250,100'],
  ['in a column', { spacingY: 20, fits: true }, '0,160 0,80 0,0', '250,220'],
  ['in a column from below', { reverse: true }, '0,0 0,60 0,120', '250,100'],
  ['in rows', { direction: 'grid', spacingX: 10, fits: true }, '20,60 130,60 20,0', '250,120'],
])('lines children up %s', (_, properties, places, size) => {
  const node = box(scene, 'line', 0, 0, 250, 100);
  const children = [1, 2, 3].map((name) => box(node, `${name}`, 0, 0, 100, 60));
  box(node, 'hidden', 0, 0, 100, 60).active = false;
  node.addComponent(Layout, properties);
  frames(0.1);
  expect(children.map(({ x, y }) => `${x},${y}`).join(' ')).toBe(places);
  expect(`${node.width},${node.height}`).toBe(size);
});

it('follows children that come, go and grow', () => {
  const node = box(scene, 'line', 0, 0, 250, 0);
  node.addComponent(Layout, { fits: true });
  const label = box(node, 'a', 0, 0, 100, 0).addComponent(Label, { text: '一', overflow: 'wrap' });
  const other = box(node, 'b', 0, 0, 100, 60);
  expect(node.height).toBe(110);
  label.text = '一二三';
  expect(node.height).toBe(160);
  other.removeFromParent();
  expect(node.height).toBe(100);
});

it('keeps its distance to the edges of the parent or the window', () => {
  const parent = box(scene, 'parent', 100, 100, 400, 300);
  const corner = box(parent, 'corner', 0, 0, 50, 50);
  corner.addComponent(Align, { right: 10, top: 20 });
  const wide = box(parent, 'wide', 0, 0, 50, 50);
  wide.addComponent(Align, { left: 10, right: 10, centerY: 0 });
  const window = box(parent, 'window', 0, 0, 50, 50);
  window.addComponent(Align, { left: 0, bottom: 0, toWindow: true });
  expect([corner.position, wide.position, wide.width]).toEqual([{ x: 340, y: 230 }, { x: 10, y: 125 }, 380]);
  expect(window.toWorld()).toEqual({ x: 0, y: 0 });
  parent.width = 500;
  director.resize({ height: 2200 });
  frames(0.1);
  expect([corner.x, wide.width, scene.height]).toEqual([440, 480, 2200]);
  director.resize({ height: 1920 });
});

it('covers the window after a resize although its parent moves too', () => {
  const world = box(scene, 'world', 0, 0, 0, 0);
  const sky = box(world, 'sky', 0, 0, 50, 50);
  sky.addComponent(Align, { left: 0, right: 0, toWindow: true });
  world.addComponent(Align, { centerX: 0, toWindow: true });
  const { width } = director;
  director.resize({ width: 1440 });
  frames(0.1);
  expect([sky.toWorld({ x: 0, y: 0 }).x, sky.width]).toEqual([0, 1440]);
  director.resize({ width });
});

it('covers the window when it is shown while its parent wakes', () => {
  const world = box(scene, 'world', 0, 0, 0, 0);
  const sky = box(world, 'sky', 0, 0, 50, 50);
  world.active = false;
  sky.active = false;
  class Shows extends Component {
    override onLoad() {
      sky.active = true;
    }
  }
  world.addComponent(Shows);
  world.addComponent(Align, { centerX: 0, toWindow: true });
  sky.addComponent(Align, { left: 0, right: 0, toWindow: true });
  world.active = true;
  expect(sky.toWorld({ x: 0, y: 0 }).x).toBe(0);
});

it.each<[string, Partial<Align>, [number, number]]>([
  ['a button that hangs there stands below them', { top: 20 }, [1650, 1700]],
  ['a list begins lower', { top: 100, bottom: 0 }, [0, 1620]],
  ['a panel in the middle makes room', { centerY: 0 }, [835, 885]],
  ['a button at the lower edge stays', { bottom: 20 }, [20, 70]],
  ['a background lies behind them', { top: 0, bottom: 0 }, [0, 1920]],
])("where the host's own buttons take the window's upper edge, %s", (_, distances, span) => {
  director.resize({ top: 200 });
  const node = box(scene, 'node', 0, 0, 100, 50);
  node.addComponent(Align, distances);
  expect([node.y, node.y + node.height]).toEqual(span);
  director.resize({ top: 0 });
});

it('shows a share by the length of the bar, which keeps its start in place', () => {
  const node = box(scene, 'bar', 0, 0, 200, 20);
  const fill = box(node, 'fill', 100, 0, 200, 20);
  fill.setAnchor(0.5, 0);
  const bar = node.addComponent(ProgressBar, { bar: fill, length: 200, progress: 0.5 });
  const edges = () => {
    frames(0.1);
    return [fill.boundingBox.x, fill.boundingBox.x + fill.width];
  };
  expect(edges()).toEqual([0, 100]);
  bar.progress = 7;
  expect(edges()).toEqual([0, 200]);
  bar.reverse = true;
  bar.progress = 0.25;
  expect(edges()).toEqual([150, 200]);
});

it('covers its node with a picture of another shape', () => {
  const node = box(scene, 'sky', 0, 0, 400, 200);
  const texture = new Texture({ source: new TextureSource({ width: 10, height: 10 }) });
  node.addComponent(Sprite, { frame: new SpriteFrame('sky', texture, ['frame', 'sky']), mode: 'cover' });
  director.step(0);
  const { x, y, width, height } = node.view.getBounds();
  expect([x, y, width, height]).toEqual([0, -300, 400, 400]);
});
