import { beforeEach, expect, test } from 'vitest';
import { host } from '../../host/host';
import type { TestHost } from '../../host/test/TestHost';
import { LocalDataSystem } from './LocalDataSystem';

const { stored, facts } = host as TestHost;
beforeEach(() => stored.clear());

test('settings and the last zone survive a restart', () => {
  const first = new LocalDataSystem();
  first.save('music_volume', 0);
  first.saveLastServerID(12);
  const second = new LocalDataSystem();
  expect(second.get('music_volume')).toBe(0);
  expect(second.lastServerID()).toBe(12);
});

test.each(['', '{}', '{"music_vol', 'null', '7'])('a stored item "%s" counts as absent', (damaged) => {
  for (const item of ['setting.ptd', 'activity.ptd', 'notice.ptd', 'last_server']) stored.set(item, damaged);
  const settings = new LocalDataSystem();
  expect(settings.get('music_volume')).toBeUndefined();
  expect(settings.lastServerID()).toBeUndefined();
  settings.save('fight_auto', 1);
  expect(stored.get('setting.ptd')).toBe('{"fight_auto":1}');
});

test('visitors show until the player hides them, but in a mini-game only when wanted', () => {
  expect(new LocalDataSystem().visibleVisitor()).toBe(true);
  facts.platform = 'wechat';
  const settings = new LocalDataSystem();
  expect(settings.visibleVisitor()).toBe(false);
  settings.save('show_players', 1);
  expect(settings.visibleVisitor()).toBe(true);
  facts.platform = 'browser';
});

test('a notice gives way only to a newer one', () => {
  const settings = new LocalDataSystem();
  settings.notice({ gs: 'new', ver: 3 });
  settings.notice({ gs: 'old', ver: 2 });
  expect(new LocalDataSystem().notice()).toEqual({ gs: 'new', ver: 3 });
});

test('the time of a call for help is kept by friend, and a zero only reads it', () => {
  const settings = new LocalDataSystem();
  settings.gameHelpTime(7, 1000);
  expect(settings.gameHelpTime(7, 0)).toBe(1000);
  expect(settings.gameHelpTime(8)).toBeUndefined();
});

test('a bulletin keeps its text by language until a new one comes, and is there again once it has been saved', () => {
  const settings = new LocalDataSystem();
  expect([settings.activityVersion(), settings.activityShow()]).toEqual([0, undefined]);
  expect(settings.activityShow({ cn: 'feast', ver: 2 })).toBe('feast');
  settings.saveActivity();
  const next = new LocalDataSystem();
  expect([next.activityShow({}), next.activityVersion()]).toEqual(['feast', 2]);
  next.save(next.getLocalDataType().userLanguage, 'zh');
  expect(next.activityVersion()).toBe(0);
});
