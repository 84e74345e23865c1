import { expect, test, vi } from 'vitest';
import { Node, type TouchEvent } from '../../engine';
import { runBareScene } from '../test/scene';
import { HostNodeView } from './HostNodeView';
import { ViewMan } from './ViewMan';

test('the first two children open the screens that they are named after', () => {
  const open = vi.spyOn(ViewMan.share(), 'open').mockImplementation(() => {});
  const panel = new Node('panel');
  const children = ['MessageView', 'TransferView', 'HomeView'].map((name) => panel.addChild(new Node(name)));
  panel.addComponent(HostNodeView);
  runBareScene().addChild(panel);
  for (const child of children) child.emit('touchend', {} as TouchEvent);
  expect(open.mock.calls.map(([{ view }]) => view)).toEqual(['MessageView', 'TransferView']);
});
