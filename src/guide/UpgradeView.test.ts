import { beforeEach, expect, test } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { core } from '../core';
import { joinRooms } from '../core/room';
import { provideLayouts } from '../core/test/layouts';
import { runBareScene } from '../core/test/scene';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { Label } from '../engine';
import { hush } from '../host/test/hush';
import { play, playUntil } from '../host/test/play';
import { guide } from '.';
import type { UpgradeView } from './UpgradeView';
import layout from './UpgradeView.layout';

const views = ViewMan.share();
const opensAt = (id: number, level: number) => ({ at: [], lock: { id, level, look: 'tells' as const } });
const others = {
  components: {},
  entrances: [opensAt(4, 5), opensAt(11, 12), opensAt(16, 5), opensAt(18, 12), opensAt(12, 18)],
};
beforeEach(async () => {
  hush();
  views.clear();
  joinRooms([core, guide, others]);
  await newGame();
  runBareScene();
  provideLayouts({ UpgradeView: layout });
});

async function rise(current: number, pre = current - 1) {
  views.pushView('UpgradeView', { pre, current });
  await playUntil(() => views.activedView('UpgradeView'));
  const view = views.activedView('UpgradeView')!.getComponent<UpgradeView>('UpgradeView')!;
  /** Each feature, and what is said of it so far. */
  const lines = () =>
    view.features.node.children[0]!.children.map(({ children }) => {
      const said = children.filter(({ name, live }) => live && name.startsWith('label'));
      return [children.find(({ name }) => name === 'name'), ...said].map((node) => node!.getComponent(Label)!.text);
    });
  return { view, lines };
}

test('a new level names what it opens and the next two features, one after the other', async () => {
  const { view, lines } = await rise(5);
  expect(view.level2.text).toBe('');
  await play(1);
  expect([view.level1.text, view.level2.text]).toEqual(['4', '5']);
  expect(lines()).toEqual([['TID_LOCK_4'], ['TID_LOCK_16'], ['TID_LOCK_11'], ['TID_LOCK_18']]);
  await play(2);
  expect(lines().map(({ length }) => length)).toEqual([2, 1, 1, 1]);
  await play(4);
  expect(lines().map(([, said]) => said)).toEqual([
    'TID_CHAR_UPGRADE_5',
    'TID_CHAR_UPGRADE_5',
    'TID_CHAR_UPGRADE_6',
    'TID_CHAR_UPGRADE_6',
  ]);
  views.responseEvent({ type: game.evts.STEP_GUIDE_CLOSE_VIEW });
  await play(0.5);
  expect(views.activedView('UpgradeView')).toBeNull();
});

const room = (name: string, ...at: number[]) => ({
  components: {},
  milestones: () => at.map((level) => ({ level, picture: 'lock_1', name: `${name} ${level}`, details: '' })),
});
const [OPEN, FEATURE, SOON] = ['TID_CHAR_UPGRADE_5', 'TID_CHAR_UPGRADE_6', 'TID_UPGRADE_AHEAD'];

test.each([
  ['nothing yet: the next of two kinds', 20, 21, ['field 22', SOON], ['place 25', SOON]],
  ['two things: the rare one first, and the next', 24, 25, ['place 25', OPEN], ['field 25', OPEN], ['field 28', SOON]],
  ['many: the latest', 21, 28, ['field 28', OPEN], ['place 25', OPEN], ['forge 40', SOON]],
  ['one, while features wait', 9, 10, ['field 10', OPEN], ['TID_LOCK_11', FEATURE], ['TID_LOCK_18', FEATURE]],
])('to what is open already a level brings %s', async (_, pre, current, ...expected) => {
  joinRooms([core, guide, others, room('field', 10, 22, 25, 28), room('forge', 40), room('place', 25)]);
  const { view, lines } = await rise(current, pre);
  await play(9);
  expect([lines(), view.nothing.active]).toEqual([expected, false]);
});

test('where nothing is left to come, the level says so', async () => {
  const { view, lines } = await rise(21);
  await play(1);
  expect([view.nothing.active, lines()]).toEqual([true, []]);
});

test('who rises several levels at once reads all that they bring', async () => {
  const { view, lines } = await rise(12, 4);
  await play(1);
  expect([view.level1.text, view.level2.text, view.attributePoints.text]).toEqual(['4', '12', '+40']);
  expect(lines()).toEqual([['TID_LOCK_4'], ['TID_LOCK_16'], ['TID_LOCK_11'], ['TID_LOCK_18'], ['TID_LOCK_12']]);
});
