/*
 * Checks how `finishLayout` fills a component's fields from the nodes below it and finds the
 * component for a button's handler. Each case goes through `build`, which writes a small source
 * file, lets `readComponents` read its folder and hands the result to `finishLayout` with a node
 * tree.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import type { NodeData } from '../../src/engine/prefab';
import { readComponents } from './components';
import { finishLayout } from './layout';

const folder = mkdtempSync(join(tmpdir(), 'links-'));
afterAll(() => rmSync(folder, { recursive: true }));

/** Builds a layout for a component that has these members. */
function build(members: string, children: readonly NodeData[]) {
  // `close` stands only on the base class, and `ComponentTypes` leaves out `Label`; cases below
  // rely on both.
  const source = `
    interface Cell { node: Node; name: Label }
    class Panel extends Component { close() {} }
    export class TestView extends Panel { private other: Node | null = null; ${members} }
    class Label extends Component {}
    class Button extends Component {}
    interface ComponentTypes { Button: Button }`;
  // Each call overwrites the same file, so this must come before `readComponents` reads the
  // folder.
  writeFileSync(join(folder, 'TestView.ts'), source);
  const known = {
    asset: () => true,
    size: () => undefined,
    text: () => undefined,
    component: readComponents([folder]),
  };
  const root = { components: { TestView: {} }, children } as NodeData;
  return finishLayout('TestView', root, known);
}

const label = (name: string): NodeData => ({ name, components: { Label: {} } });
/**
 * Two cells bring two nodes called "name", which makes a plain `name` field ambiguous.
 */
const cell = (name: string): NodeData => ({ name, children: [label('name')] });
const button = (handler: string): NodeData => ({
  components: { Button: { clicks: [{ target: { $node: '' }, component: '', handler }] } },
});

// "row2" stands before "row1" in the tree, yet the array follows the numbers. `ticked` may be
// null, so its missing node is no error, and fields with a value or `static` get no entry.
test('a field gets the node of its name', () => {
  const { components } = build(
    'title!: Label; row!: Cell[]; list!: { name: Label }; ticked!: Node | null; count = 0; static copied!: Node;',
    [
      {
        name: 'panel',
        children: [cell('row2'), cell('row1'), label('title'), { name: 'list', children: [cell('x')] }],
      },
    ],
  );
  const nameIn = (path: string) => ({ $component: 'Label', of: `panel.${path}.name` });
  expect(components).toEqual({
    TestView: {
      title: { $component: 'Label', of: 'panel.title' },
      row: ['row1', 'row2'].map((name) => ({ node: { $node: `panel.${name}` }, name: nameIn(name) })),
      list: { name: nameIn('list.x') },
      ticked: null,
    },
  });
});

// Neither the button nor "panel" has a component with `close`, so the root's is taken, under its
// own name although it inherits the method.
test('a tap calls the nearest component that has the method', () => {
  const [panel] = build('', [{ name: 'panel', children: [button('close')] }]).children ?? [];
  expect(panel?.children?.[0]?.components?.Button).toEqual({
    clicks: [{ target: { $node: '' }, component: 'TestView', handler: 'close' }],
  });
});

// Array names count from 1, so a lone "star" does not serve `star`; a "count" beside "row" is not
// found for `row.count`.
test.each<[string, string, NodeData[]]>([
  ['TestView asks for a node "titel"', 'titel!: Label;', [label('title')]],
  ['at "title": TestView takes this for a Button, which it is not', 'title!: Button;', [label('title')]],
  ['TestView asks for a node "name", and there are 2', 'name!: Label;', [cell('one'), cell('two')]],
  ['TestView asks for a node "count"', 'row!: { count: Label };', [cell('row'), label('count')]],
  ['TestView asks for a node "star1"', 'star!: Node[];', [label('star')]],
  ['at "tag": enter Label in ComponentTypes', '', [{ name: 'tag', components: { Label: { text: '' } } }]],
  ['no component here or above has a method "clsoe"', '', [button('clsoe')]],
])('%s: the build fails', (problem, members, children) => {
  // A string given to `toThrow` needs to be only a part of the message.
  expect(() => build(members, children)).toThrow(problem);
});
