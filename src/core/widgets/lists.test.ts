import { beforeEach, expect, test, vi } from 'vitest';
import { director, Layout, Node, ScrollView } from '../../engine';
import { play } from '../../host/test/play';
import { ListView } from './ListView';
import { TableView } from './TableView';

const box = (name: string, width: number, height: number) => {
  const node = new Node(name);
  node.setSize(width, height);
  return node;
};

let window: Node;
let content: Node;
beforeEach(() => {
  director.run(new Node());
  window = director.scene!.addChild(box('window', 200, 200));
  content = window.addChild(new Node('content'));
});

function newList(horizontal: boolean) {
  window.addComponent(ScrollView, { content, horizontal, vertical: !horizontal });
  return window.addComponent(ListView);
}

test('a list grows and shrinks with its items', () => {
  const list = newList(true);
  const item = list.pushBackCustomItem(box('a', 120, 80));
  list.pushBackCustomItem(box('b', 100, 80));
  expect(content.width).toBe(220);
  list.removeItem(box('stranger', 50, 50));
  list.removeItem(item);
  expect([content.width, list.size(), list.getItem(0)?.name, list.getItem(1)]).toEqual([100, 1, 'b', null]);
  list.removeAllItems();
  expect([content.width, list.size()]).toEqual([0, 0]);
});

test('a list copies its model, and says so when there is none', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const list = newList(false);
  expect(list.pushBackDefaultItem()).toBeNull();
  expect(error).toHaveBeenCalledExactlyOnceWith("defaultItem can't be null.");
  const model = box('model', 120, 80);
  list.setItemModel(model);
  expect(list.pushBackDefaultItem()).not.toBe(model);
  list.pushBackDefaultItem();
  expect([content.height, list.getItem(1)?.name]).toEqual([160, 'model']);
});

function newTable(options: Partial<TableView>, count = 3) {
  const arrows = { beginArrow: new Node(), endArrow: new Node() };
  for (const arrow of Object.values(arrows)) director.scene!.addChild(arrow);
  const table = content.addComponent(TableView, { maskNode: window, ...arrows, ...options });
  table.setDelegate(
    () => count,
    () => ({ width: 100, height: 80 }),
    (index, reuse) => reuse ?? new Node(`cell${index}`),
  );
  table.reloadData();
  const shown = () => [arrows.beginArrow.active, arrows.endArrow.active];
  return { table, shown };
}

test.each([
  ['to the right', { horizontal: true, reverse: false }, [10, 110, 210], { x: -210, y: 0 }],
  ['to the left', { horizontal: true, reverse: true }, [-50, -150, -250], { x: 250, y: 0 }],
  ['upwards', { horizontal: false, reverse: false }, [40, 120, 200], { x: 0, y: -160 }],
  ['downwards', { horizontal: false, reverse: true }, [-40, -120, -200], { x: 0, y: 160 }],
])('cells run %s, and the last one scrolls into view', (_, options, places, target) => {
  const { table } = newTable(options);
  const axis = options.horizontal ? 'x' : 'y';
  expect(table.getAllUsedCells().map((cell) => cell[axis])).toEqual(places);
  expect([content.width, content.height]).toEqual(options.horizontal ? [300, 200] : [200, 240]);
  table.scrollToIdx(2);
  expect(content.position).toEqual(target);
});

test.each([
  ['to the right', { reverse: false }, 0, -100],
  ['to the left', { reverse: true }, 1, 100],
])('arrows of cells that run %s tell on which side more lies', async (_, options, anchor, end) => {
  content.setAnchor(anchor, 0.5);
  content.x = anchor ? 100 : -100;
  const { shown } = newTable(options);
  const begin = content.x;
  await play();
  expect(shown()).toEqual([false, true]);
  content.x = begin + end / 2;
  await play();
  expect(shown()).toEqual([true, true]);
  content.x = begin + end;
  await play();
  expect(shown()).toEqual([true, false]);
});

test('what fits into the window needs no arrows, and neither does an empty table', async () => {
  for (const count of [2, 0]) {
    const { table, shown } = newTable({}, count);
    await play();
    expect([table.getAllUsedCells().length, ...shown()]).toEqual([count, false, false]);
  }
});

test('the last cell is in sight once the window is near it, and in an empty table', async () => {
  const { table } = newTable({}, 100);
  expect(table.lastCellIsVisible()).toBe(false);
  table.scrollToIdx(98);
  await play();
  expect([table.lastCellIsVisible(), newTable({}, 0).table.lastCellIsVisible()]).toEqual([true, true]);
});

test('a table that has got longer or shorter stays where it was scrolled to', () => {
  let count = 30;
  const table = content.addComponent(TableView, { maskNode: window, horizontal: false, reverse: true });
  table.setDelegate(
    () => count,
    () => ({ width: 100, height: 80 }),
    (index, reuse) => reuse ?? new Node(`cell${index}`),
  );
  table.reloadData();
  table.scrollToIdx(10);
  const [at, cell] = [content.y, table.getCellByIdx(10)];
  count = 31;
  table.refreshAllUsedCell();
  expect([content.y, content.height, table.getCellByIdx(10)]).toEqual([at, 31 * 80, cell]);
  count = 9;
  table.refreshAllUsedCell();
  expect([content.y, content.height, table.getCellByIdx(10)]).toEqual([at, 9 * 80, null]);
});

test('a jump tells when its time is over, a glide does not', async () => {
  const { table } = newTable({});
  const done = vi.fn();
  table.scrollToIdx(1, 0.2, false, done);
  expect(content.x).toBe(-110);
  await play(0.1);
  expect(done).not.toHaveBeenCalled();
  await play(0.2);
  expect(done).toHaveBeenCalledOnce();
  table.scrollToIdx(2, 0.2, true, done);
  await play(0.5);
  expect(content.x).toBe(-210);
  expect(done).toHaveBeenCalledOnce();
});

/** A window of 200 by 200 over five hundred things in rows of two, 90 by 40 each. */
function bag(heightOf?: (thing: number) => number) {
  content.addComponent(Layout, { direction: 'grid', spacingX: 10, spacingY: 10, fits: true });
  content.setAnchor(0.5, 1);
  content.setSize(200, 0);
  content.y = 100;
  const list = newList(false);
  const template = { node: box('cell', 90, 40) };
  const filled = vi.fn((cell: { node: Node }, thing: number) => {
    cell.node.name = `thing${thing}`;
  });
  const things = Array.from({ length: 500 }, (_, index) => index);
  list.show(things, template, filled, heightOf);
  const seen = () => content.children.filter(({ active }) => active).map(({ name }) => name);
  return { list, template, filled, seen };
}

test('other things of the same kind are shown by the same cells', () => {
  const { list, template, filled, seen } = bag();
  const cells = new Set(content.children);
  list.show([7, 8], template, filled);
  expect(seen()).toEqual(['thing7', 'thing8']);
  expect(content.children.every((cell) => cells.has(cell))).toBe(true);
  list.removeAllItems();
  expect([...cells].some(({ valid }) => valid)).toBe(false);
});

test('when rows move up, other cells lie in their places, so that no late tap presses the next one', () => {
  const list = newList(false);
  const template = { node: box('cell', 90, 40) };
  const show = (things: readonly number[]) => {
    list.show(things, template, () => {});
    return things.map((_, index) => list.getItem(index));
  };
  let before = show([1, 2, 3]);
  for (const things of [[2, 3], [3]]) {
    const cells = show(things);
    expect(cells.some((cell, index) => cell === before[index])).toBe(false);
    before = cells;
  }
});

test('a list of five hundred things has cells for those in sight, and uses them again', async () => {
  const { list, filled, seen } = bag();
  expect([list.size(), content.height]).toEqual([500, 250 * 50 - 10]);
  expect(seen()).toContain('thing0');
  const made = content.children.length;
  expect(made).toBeLessThan(40);
  content.y += 6000;
  await play(0.1);
  expect(content.children.length).toBeLessThan(2 * made);
  expect(seen()).toContain('thing240');
  expect(seen()).not.toContain('thing0');
  const { length } = filled.mock.calls;
  await play(0.1);
  expect(filled.mock.calls.length).toBe(length);
  expect(list.getItem(499)!.y).toBe(-249 * 50 - 20);
  list.removeAllItems();
  expect([list.size(), content.children.length]).toEqual([0, 0]);
});

test('things of different heights stand below each other', () => {
  const { list } = bag((thing) => (thing < 2 ? 100 : 40));
  expect([0, 2, 4].map((index) => list.getItem(index)!.y)).toEqual([-50, -130, -180]);
});

test('a list jumps to an item, and back to its left end', async () => {
  const list = newList(true);
  content.setAnchor(0, 0.5);
  const items = ['a', 'b', 'c', 'd'].map((name, index) => {
    const item = list.pushBackCustomItem(box(name, 100, 80));
    item.x = 50 + 100 * index;
    return item;
  });
  list.jumpToItem(2);
  expect([content.x, list.calculateItemDestination(items[2]!)]).toEqual([-350, { x: 0, y: 0 }]);
  list.jumpToLeft();
  await play();
  expect(content.x).toBe(-100);
});
