import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { joinRooms } from '../core/room';
import { runBareScene } from '../core/test/scene';
import { ViewMan } from '../core/views/ViewMan';
import { Button, Node } from '../engine';
import { Charactar } from '../hero/Charactar';
import { rooms } from '../rooms';
import { LockSystem } from './LockSystem';

const locks = LockSystem.share();

/** Opens a screen with a button at the path. */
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
  joinRooms(rooms);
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
  ['SportsView', 11, false],
  ['DungeonTrialView', 21, false],
  ['EquipmentRefiningView', 100, false],
  ['ShopView', 100, false],
])('%s at level %i: %s', (view, level, open) => {
  atLevel(level);
  const reply = vi.fn();
  expect(locks.checkOpenView(view, reply)).toBe(open);
  if (level === 100) expect(reply).not.toHaveBeenCalled();
  else expect(reply).toHaveBeenCalledWith(open, expect.any(String));
});

test.each([
  ['PetsView/root/wisdombooks', 11, false],
  ['PetsIllustratedview/back/root/tag_2', 11, false],
  ['PetsIllustratedview/back/root/tag_2', 12, true],
])('the way through %s at level %i: %s', (button, level, open) => {
  atLevel(level);
  expect(locks.isOpenAt(button)).toBe(open);
});

test('buttons are hidden, greyed out, or left alone', () => {
  const welfare = screen('HomeView', 'back/right/float/popup/grid/coll');
  const smith = screen('page2', 'npc/ActionNode/EquView');
  const arena = screen('page1', 'building/hittest');
  for (const [level, shown, pressable] of [
    [2, false, false],
    [14, true, false],
    [15, true, true],
  ] as const) {
    atLevel(level);
    for (const { root } of [welfare, smith, arena]) locks.notifyOpenedView(root);
    const seen = [welfare.button.active, smith.button.getComponent(Button)!.interactable, arena.button.active];
    expect(seen).toEqual([shown, pressable, true]);
  }
});

test('a new level opens buttons on open screens at once', () => {
  const { root, button } = screen('HomeView', 'back/right/float/popup/grid/coll');
  vi.spyOn(ViewMan.share(), 'activedView').mockImplementation((name) => (name === 'HomeView' ? root : null));
  atLevel(1);
  locks.notifyOpenedView(root);
  expect(button.active).toBe(false);
  locks.notifyLocks(3);
  expect(button.active).toBe(true);
});

test('a feature may have its own reason to stay hidden', () => {
  const { root, button } = screen('HomeView', 'gift');
  const lock = { id: 99, level: 1, look: 'hidden' as const };
  joinRooms([{ components: {}, entrances: [{ at: ['HomeView/gift'], lock, shows: () => false }] }]);
  atLevel(50);
  locks.notifyOpenedView(root);
  expect(button.active).toBe(false);
});
