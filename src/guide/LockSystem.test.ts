import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { runBareScene } from '../core/test/scene';
import { ViewMan } from '../core/views/ViewMan';
import { Button, Node } from '../engine';
import { Charactar } from '../hero/Charactar';
import { LockSystem } from './LockSystem';

const locks = LockSystem.share();

/** A screen that has a button at the path. */
function screen(name: string, path: string) {
  const root = new Node(name);
  const button = path.split('/').reduce((node, child) => node.addChild(new Node(child)), root);
  button.addComponent(Button);
  return { root, button };
}
const atLevel = (level: number) => {
  Charactar.main = new Node().addComponent(Charactar);
  Charactar.main.setProperty('castle_level', level);
};

beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  runBareScene();
});
afterEach(() => {
  Charactar.main = null;
});

test.each([
  ['MineView', 17, false],
  ['MineView', 18, true],
  ['MapView', 23, false],
  ['EquView', 15, true],
  ['ShopView', 100, false],
])('%s at level %i: %s', (view, level, open) => {
  atLevel(level);
  const reply = vi.fn();
  expect(locks.checkOpenView(view, reply)).toBe(open);
  if (view === 'ShopView') expect(reply).not.toHaveBeenCalled();
  else expect(reply).toHaveBeenCalledWith(open, expect.any(String));
});

test('buttons are hidden, greyed out, or tell their level', () => {
  const shop = screen('HomeView', 'back/right/float/activity');
  const smith = screen('page2', 'npc/ActionNode/EquView');
  const arena = screen('page1', 'building/hittest');
  for (const [level, shown, pressable, open] of [
    [2, false, false, false],
    [14, true, false, true],
    [15, true, true, true],
  ] as const) {
    atLevel(level);
    const reply = vi.fn();
    for (const { root } of [shop, smith, arena]) locks.notifyOpenedView(root, reply);
    expect([shop.button.active, smith.button.getComponent(Button)!.interactable]).toEqual([shown, pressable]);
    expect(reply.mock.calls.map(([unlocked]) => unlocked)).toEqual([open]);
  }
});

test('a new level shows at once on open screens', () => {
  const { root, button } = screen('HomeView', 'back/right/float/activity');
  vi.spyOn(ViewMan.share(), 'activedView').mockImplementation((name) => (name === 'HomeView' ? root : null));
  atLevel(1);
  locks.notifyOpenedView(root);
  expect(button.active).toBe(false);
  locks.notifyLocks(3);
  expect(button.active).toBe(true);
});

test('a feature may have its own reason to stay hidden', () => {
  const { root, button } = screen('HomeView', 'back/right/float/popup/grid/goal');
  atLevel(50);
  locks.shows.set(4, () => false);
  locks.notifyOpenedView(root);
  expect(button.active).toBe(false);
  locks.shows.delete(4);
});
