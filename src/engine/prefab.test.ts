import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { host } from '../host/host';
import type { TestHost } from '../host/test/TestHost';
import { assetsInMemory, assetsSettled, loadAsset, loadedAsset, releaseAsset } from './assets';
import { Component, registerComponents } from './component';
import type { Node } from './node';
import { cloneNode, instantiate, type NodeData } from './prefab';
import { newScene } from './test/scene';
import { Button, Label, Sprite } from './widgets';

class Shelf extends Component {
  static override readonly copied = ['filled'];
  lamp: Node | null = null;
  parts: { node: Node; words: Label }[] = [];
  filled = 0;
  open = vi.fn();
}
const late = vi.fn(async () => Shelf);

const { files, resources } = host as TestHost;
const complaints = vi.spyOn(console, 'error');
beforeEach(() => {
  registerComponents({ Shelf, LateShelf: late });
  vi.spyOn(resources, 'picture').mockImplementation(async () => ({ width: 20, height: 10 }));
  complaints.mockReset().mockImplementation(() => {});
});
afterEach(() => files.clear());

async function load(data: object) {
  releaseAsset('prefab', 'widget/X');
  files.set('widget/X.json', JSON.stringify(data));
  loadAsset('prefab', 'widget/X');
  await assetsSettled();
  return loadedAsset('prefab', 'widget/X')!;
}

const layout = {
  name: 'root',
  width: 100,
  anchor: [0, 1],
  scale: [-1, 2],
  components: {
    LateShelf: {
      lamp: { $node: 'row.lamp' },
      parts: [{ node: { $node: '' }, words: { $component: 'Label', of: 'row' } }],
    },
  },
  children: [
    {
      name: 'row',
      z: 3,
      tag: 7,
      components: {
        Label: { text: '货架' },
        Button: { clicks: [{ target: { $node: '' }, component: 'Shelf', handler: 'open', data: 'x' }] },
      },
      children: [{ name: 'lamp', active: false, components: { Sprite: { frame: { $frame: 'pictures/lamp' } } } }],
    },
  ],
};

it('builds the nodes of a layout, with all that its components refer to', async () => {
  const root = instantiate(await load(layout));
  const row = root.child('row')!;
  const shelf = root.getComponent(Shelf)!;
  expect(root).toMatchObject({ width: 100, anchorX: 0, anchorY: 1, scaleX: -1, scaleY: 2 });
  expect(row).toMatchObject({ z: 3, tag: 7 });
  expect(shelf.lamp).toBe(row.child('lamp'));
  expect(shelf.parts).toEqual([{ node: root, words: row.getComponent(Label) }]);
  expect(shelf.lamp!.getComponent(Sprite)!.frame!.name).toBe('pictures/lamp');
  newScene().addChild(root);
  row.getComponent(Button)!.click();
  expect(shelf.open).toHaveBeenCalledWith(expect.objectContaining({ currentTarget: row }), 'x');
});

it('keeps the pictures of a layout for as long as the layout or one of its copies needs them', async () => {
  const hasPicture = () => assetsInMemory().includes('frame:pictures/door');
  const prefab = await load({ components: { Sprite: { frame: { $frame: 'pictures/door' } } } });
  const [node, copy] = [instantiate(prefab), instantiate(prefab)];
  node.destroy();
  copy.destroy();
  expect(hasPicture()).toBe(true);
  const last = instantiate(prefab);
  releaseAsset('prefab', 'widget/X');
  expect(hasPicture()).toBe(true);
  last.destroy();
  expect(hasPicture()).toBe(false);
});

it('copies a branch with references into the copy, and with what the game has changed since', async () => {
  const root = instantiate(await load(layout));
  const row = root.child('row')!;
  root.getComponent(Shelf)!.filled = 5;
  row.getComponent(Label)!.text = '满了';
  row.getComponent(Button)!.enabled = false;

  const copy = cloneNode(root);
  const shelf = copy.getComponent(Shelf)!;
  expect(copy).toMatchObject({ name: 'root', width: 100, scaleX: -1 });
  expect(shelf.lamp).toBe(copy.child('row')!.child('lamp'));
  expect(shelf.parts[0]!.node).toBe(copy);
  expect(shelf.filled).toBe(5);
  expect(copy.child('row')).toMatchObject({ z: 3, tag: 7 });
  expect(copy.child('row')!.getComponent(Label)!.text).toBe('满了');
  expect(copy.child('row')!.getComponent(Button)!.enabled).toBe(false);

  // In a copy of a part, references to nodes outside of the part stay as they are.
  expect(cloneNode(row).getComponent(Button)!.clicks[0]!.target).toBe(root);
});

it('opens a broken layout as far as it can, and names what is missing', async () => {
  vi.mocked(resources.picture).mockRejectedValue(new Error('not there'));
  const data: NodeData = {
    name: 'root',
    components: { Nonsense: {}, Button: { clicks: [] }, Shelf: { lamp: { $node: 'gone.lamp' } } },
    children: [{ components: { Sprite: { frame: { $frame: 'pictures/lost' } } } }],
  };
  const root = instantiate(await load(data));
  const said = complaints.mock.calls.map(([line]) => line);
  expect(said).toEqual([
    'widget/X: there is no frame "pictures/lost":',
    'widget/X: unknown component "Nonsense" on "root"',
    'widget/X: no node at "gone.lamp"',
  ]);
  expect(root.getComponent(Button)).not.toBeNull();
});
