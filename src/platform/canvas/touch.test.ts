import { expect, test, vi } from 'vitest';
import type { Node } from './Node';
import { newStage, seen } from './test/stage';

/** Writes down the names of the nodes that get the event. */
function listen(event: 'touchstart' | 'touchmove' | 'touchend' | 'tap', nodes: Readonly<Record<string, Node>>) {
  const heard: string[] = [];
  for (const [name, node] of Object.entries(nodes)) node.on(event, () => heard.push(name));
  return heard;
}

test.each([
  ['the one added last', {}, {}, ['late']],
  ['the one of the higher order', { zIndex: 1 }, {}, ['early']],
  ['both, when the upper one lets it through', {}, { through: true }, ['late', 'early']],
  ['the lower one, when the upper one is hidden', {}, { visible: false }, ['early']],
  ['the lower one, when the upper one is elsewhere', {}, { x: 21 }, ['early']],
])('a tap goes to %s', (_name, early, late, names) => {
  const { stage, tap } = newStage(5, 5);
  const size = { width: 20, height: 20 };
  const nodes = { early: new stage.Node({ ...size, ...early }), late: new stage.Node({ ...size, ...late }) };
  stage.addChild(nodes.early);
  stage.addChild(nodes.late);
  const heard = listen('tap', nodes);
  tap(20, 20);
  expect(heard).toEqual(names);
});

test('a group lets touches through as one', () => {
  const { stage, tap } = newStage(1, 1);
  const newNode = () => new stage.Node({ width: 10, height: 10 });
  const [below, group, child] = [newNode(), newNode(), newNode()];
  for (const node of [below, group]) stage.addChild(node);
  group.addChild(child);
  const heard = listen('tap', { below, group, child });
  group.setThrough(true);
  tap(5, 5);
  expect(heard).toEqual(['child', 'group', 'below']);
});

test.each([
  ['a short touch', [2, -2], 200, 1],
  ['one that lasts', [0, 0], 201, 0],
  ['a stroke to the right', [3, 0], 10, 0],
  ['a stroke to the left', [-30, 0], 10, 0],
  ['a stroke upwards', [0, -30], 10, 0],
] as const)('%s: %j in %i ms are %i taps', (_name, [x, y], milliseconds, taps) => {
  const { stage, drag } = newStage(10, 10);
  const node = new stage.Node({ width: 100, height: 100 });
  stage.addChild(node);
  const heard = listen('tap', { node });
  drag(
    [
      [50, 50],
      [50 + x, 50 + y],
    ],
    milliseconds,
  );
  expect(heard).toHaveLength(taps);
});

test('touches are counted in units of the stage, and a hidden or destroyed stage gets none', () => {
  const { stage, screen, tap } = newStage(10, 10, { scaleRatio: 2 });
  const node = new stage.Node({ x: 100, y: 100, width: 10, height: 10 });
  stage.addChild(node);
  const heard = vi.fn();
  node.on('tap', heard);
  tap(54, 54);
  expect(heard).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ x: 108, y: 108 }));
  screen.touch('start', 54, 54);
  screen.touch('cancel', 54, 54);
  stage.setVisible(false, true);
  tap(54, 54);
  stage.setVisible(true, true);
  stage.destroy();
  tap(54, 54);
  expect(heard).toHaveBeenCalledOnce();
});

test('a handler replaces the one before, and one that was set with `once` is removed after its call', () => {
  const { stage, tap } = newStage(1, 1);
  const [first, second] = [vi.fn(), vi.fn()];
  const node = new stage.Node({ width: 10, height: 10 });
  stage.addChild(node);
  node.on('tap', first);
  node.once('tap', second);
  tap(5, 5);
  tap(5, 5);
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
});

/** Two lists side by side, each a window of two squares onto four. */
function withLists() {
  const phone = newStage(2, 5);
  const { stage } = phone;
  const newList = (x: number) => {
    const view = new stage.ScrollView({ x, y: 20, width: 10, height: 20 });
    stage.addChild(view);
    const add = (index: number, fillStyle: string) => {
      const item = new stage.React({ y: 10 * index, width: 10, height: 10, fillStyle });
      view.addChild(item);
      return item;
    };
    return { red: add(0, '#ff0000'), green: add(1, '#00ff00'), blue: add(2, '#0000ff'), white: add(3, '#ffffff') };
  };
  const lists = [newList(0), newList(10)] as const;
  const rest = () => {
    for (let frames = 10; frames > 0; frames--) {
      phone.phone.advance(20);
      phone.screen.frame();
    }
    return seen(stage);
  };
  return { ...phone, lists, rest };
}

test.each([
  ['up by one', 35, [30, 25], ['..', '..', 'gr', 'bg', '..']],
  ['beyond its end', 35, [-100], ['..', '..', 'br', 'wg', '..']],
  ['beyond its beginning', 25, [100], ['..', '..', 'rr', 'gg', '..']],
])('a list follows the finger %s', (_name, start, way, rows) => {
  const { drag, rest } = withLists();
  drag([start, ...way].map((y) => [5, y]));
  expect(rest()).toEqual(rows);
});

test('a finger holds a list that slides back', () => {
  const { drag, screen, rest } = withLists();
  drag([
    [5, 25],
    [5, 35],
  ]);
  screen.touch('start', 5, 35);
  expect(rest()).toEqual(['..', '..', '.r', 'rg', '..']);
  screen.touch('end', 5, 35);
  expect(rest()).toEqual(['..', '..', 'rr', 'gg', '..']);
});

test('items of a list can be tapped where they are seen, unless the finger scrolls', () => {
  const { lists, tap, drag, rest } = withLists();
  const heard = listen('tap', lists[1]);
  tap(15, 25);
  drag([
    [15, 35],
    [16, 34],
  ]);
  tap(15, 45);
  expect(heard).toEqual(['red', 'green']);
  drag([
    [15, 35],
    [15, 25],
    [15, 35],
  ]);
  drag([
    [15, 35],
    [15, 25],
  ]);
  expect([heard.length, rest()]).toEqual([2, ['..', '..', 'rg', 'gb', '..']]);
  tap(15, 25);
  expect(heard).toEqual(['red', 'green', 'green']);
});
