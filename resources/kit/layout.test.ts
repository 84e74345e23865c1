/*
 * Runs small node trees through `finishLayout` and checks the returned copy or the error's
 * message. Resources are stubbed, but components are read from the real sources, so changing a
 * component's fields or methods can change results here.
 */
import { expect, test } from 'vitest';
import type { NodeData } from '../../src/engine/prefab';
import { button, buttonFace } from './buttons';
import { readComponents } from './components';
import { finishLayout, type Known } from './layout';

const components = readComponents();
/**
 * Every path but one exists here, so a row about something else does not fail over a missing
 * picture first.
 */
const known: Known = {
  asset: (_, path) => path !== 'texture/ui#nothing',
  size: (frame) => (frame === 'texture/sky_1' ? { width: 1080, height: 1920 } : undefined),
  component: (name) => (name === 'Nobody' ? undefined : components(name)),
  text: (key) => ({ TID_SURE: '确定' })[key],
};
const finish = (root: NodeData) => finishLayout('TestView', root, known);
/** A button with a handler. */
const PRESSED = { Button: { clicks: [{ target: { $node: '' }, component: 'TestView', handler: 'go' }] } };
/**
 * The empty `component` makes `finishLayout` search this node and those above for the handler;
 * `PRESSED` names a component and skips that search.
 */
const tap = (handler: string) => ({ clicks: [{ target: { $node: '' }, component: '', handler }] });
const bar = (node: string): NodeData => ({ components: { ProgressBar: { bar: { $node: node } } } });

test('a reference is relative to its own node, and stored as a path from the root', () => {
  const root = finish({
    children: [
      {
        name: 'panel',
        children: [{ name: 'progress', ...bar('./fill'), children: [{ name: 'fill' }] }, bar('../../ground')],
      },
      { name: 'ground' },
    ],
  });
  const [inner, outer] = root.children?.[0]?.children ?? [];
  expect(inner?.components?.ProgressBar).toEqual({ bar: { $node: 'panel.progress.fill' } });
  // The nameless node starts from itself: the first ".." leads to "panel", the second to the root,
  // where "ground" lies.
  expect(outer?.components?.ProgressBar).toEqual({ bar: { $node: 'ground' } });
});

test('a key becomes its text and stays with the label', () => {
  const { components } = finish({ components: { Label: { text: 'TID_SURE' } } });
  expect(components).toMatchObject({ Label: { text: '确定' }, LocalizedLabel: { dataID: 'TID_SURE' } });
});

test('a picture that is stored smaller is shown in its right size', () => {
  const sky = { components: { Sprite: { frame: { $frame: 'texture/sky_1' }, ownSize: true } } };
  expect(finish(sky)).toMatchObject({ width: 1080, height: 1920, components: { Sprite: { ownSize: false } } });
});

// The first string is both the test's title and a part of the expected message, so it must follow
// the wording in `finishLayout`. In the row with two nodes called "fill", the "." refers to the
// second one, whose path would lead to the first.
test.each<[string, NodeData[]]>([
  ['there is no frame "texture/ui#nothing"', [{ components: { Sprite: { frame: { $frame: 'texture/ui#nothing' } } } }]],
  ['there is no component "Nobody"', [{ components: { Nobody: {} } as NodeData['components'] }]],
  ['letters of 20 are too small to read', [{ components: { Label: { text: '1', fontSize: 20 } } }]],
  ['"./fill" leads to no node', [bar('./fill')]],
  ['"back.root" leads to no node', [bar('back.root')]],
  ['this button does nothing', [buttonFace('next', { components: PRESSED, children: [button('前往')] })]],
  ['two nodes are called "fill"', [{ name: 'fill' }, { ...bar('.'), name: 'fill' }]],
  ['no component here or above has a method "change"', [{ components: { Layout: {}, Button: tap('change') } }]],
])('%s: the build fails', (problem, children) => {
  expect(() => finish({ children })).toThrow(problem);
});
