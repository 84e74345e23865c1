import { beforeEach, expect, test, vi } from 'vitest';
import { newGame } from '../../gameserver/onTestHost';
import { core } from '../core';
import { joinRooms } from '../core/room';
import { provideLayouts } from '../core/test/layouts';
import { runBareScene } from '../core/test/scene';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { Label, type Vec } from '../engine';
import { touchEnd, touchStart } from '../engine/touch';
import { hush } from '../host/test/hush';
import { play, playUntil } from '../host/test/play';
import { UserSystem } from '../net/UserSystem';
import { locks } from '.';
import { celebrateLevel } from './celebrateLevel';
import type { UpgradeView } from './UpgradeView';
import layout from './UpgradeView.layout';

const views = ViewMan.share();
const opensAt = (id: number, level: number) => ({ at: [], lock: { id, level, look: 'tells' as const } });
const others = {
  components: {},
  // An entrance without an id is part of another feature, and is not named.
  entrances: [
    { at: [], lock: { level: 5, look: 'tells' as const } },
    opensAt(4, 5),
    opensAt(11, 12),
    opensAt(16, 5),
    opensAt(18, 12),
    opensAt(12, 18),
  ],
};
beforeEach(async () => {
  hush();
  views.clear();
  joinRooms([core, locks, others]);
  await newGame();
  runBareScene();
  provideLayouts({ UpgradeView: layout });
});

async function rise(current: number) {
  views.pushView('UpgradeView', { pre: current - 1, current });
  await playUntil(() => views.activedView('UpgradeView'));
  const view = views.activedView('UpgradeView')!.getComponent<UpgradeView>('UpgradeView')!;
  /** The name of each feature, and the texts that are shown for it so far. */
  const lines = () =>
    view.features.node.children[0]!.children.map(({ children }) => {
      const said = children.filter(({ name, live }) => live && name.startsWith('label'));
      return [children.find(({ name }) => name === 'name'), ...said].map((node) => node!.getComponent(Label)!.text);
    });
  return { view, lines };
}

test('a new level shows the features that it opens and the next two, one after the other', async () => {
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

test('a tap beside the panel closes it, but not one on it', async () => {
  const { view } = await rise(5);
  await play(1);
  const tap = async (at: Vec) => {
    touchStart(1, at);
    touchEnd(1, at);
    await play(0.5);
    return !!views.activedView('UpgradeView');
  };
  expect([await tap(view.level1.node.toWorld()), await tap({ x: 20, y: 20 })]).toEqual([true, false]);
});

test.each([
  ['nothing yet: the next two features', 10, ['TID_LOCK_11', 'TID_LOCK_18']],
  ['one feature, and nothing that comes after level 20', 18, ['TID_LOCK_12']],
  ['nothing at all', 21, []],
])('a level brings %s', async (_, current, expected) => {
  const { view, lines } = await rise(current);
  await play(3);
  expect([view.level1.text, view.level2.text]).toEqual([String(current - 1), String(current)]);
  expect(lines().map(([name]) => name)).toEqual(expected);
});

test.each([
  ['brought it', 50, 40, null, 1],
  ['did not', 40, 40, null, 0],
  ['brought it while the guide leads the player', 50, 40, 'shows', 0],
  ['brought it while a guide is offered', 50, 40, 'offers', 0],
] as const)('a new level is shown when what was gained %s', async (_, gained, dm, state, times) => {
  joinRooms([core, locks, { components: {}, guide: { state: () => state, deedDone() {} } }]);
  UserSystem.share().hostUser()!.sysncContent({ ca: 7, dm });
  const push = vi.spyOn(views, 'pushView').mockImplementation(() => {});
  celebrateLevel(gained);
  expect(push.mock.calls).toEqual(Array(times).fill(['UpgradeView', { pre: 6, current: 7 }]));
  push.mockRestore();
});
