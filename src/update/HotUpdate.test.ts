import { createHash } from 'node:crypto';
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { playUntil } from '../host/test/play';
import { HotUpdate } from './HotUpdate';
import { review } from './installed';
import { Phone } from './test/Phone';

const OLD = { 'texture/title.txt': 'old title', 'data/Pets.json': '["cat"]', 'texture/sky.txt': 'blue' };
const NEW = { ...OLD, 'texture/title.txt': 'new title', 'data/Pets.json': '["cat","dog"]', 'sound/bark.txt': 'woof' };
/** The name of a resource's file on the update host. */
const published = (text: string) => createHash('sha256').update(text).digest('hex');

const OFFER = ['TID_UPDATE_ASK', 'TID_UPDATE', 'TID_CANCEL'];
const GAME: string[] = [];
const RETRY = ['TID_UPDATE_FAIL_4', 'TID_RETRY'];
const FULL = ['TID_UPDATE_NOT_KEPT', 'TID_RETRY', 'TID_ENTER_GAME'];
const RESTART = ['TID_UPDATE_FAIL_4', 'TID_RESTART'];
const FORCE = ['TID_UPDATE_ASK', 'TID_UPDATE'];
const STORE = ['TID_NEW_PACKAGE', 'TID_SURE'];
const BROKEN = ['TID_UPDATE_FAIL_3', 'TID_RESTART'];

test.each([
  ['1.2', '1.2.1', -1],
  ['1.10', '1.9', 1],
  ['1.2.0', '1.2', 0],
  ['1.1.9', '1.2.0', -1],
  ['1.2', '1.2', 0],
  ['1.x', '1.0', 0],
])('version %s against %s gives %d', (local, other, result) => {
  expect(HotUpdate.share().versionCompareHandle(local, other)).toBe(result);
});

test('changed files reach the player with the next start, again and again, until a new package brings its own', async () => {
  const phone = await Phone.make(OLD);
  for (const [version, title] of [
    ['1.1.0', 'second'],
    ['1.2.0', 'third'],
  ] as const) {
    phone.publish(version, { ...NEW, 'texture/title.txt': title });
    await phone.open();
    const before = await phone.read('texture/title.txt');
    await phone.sees(...OFFER);
    phone.press('button1');
    await playUntil(() => phone.host.restarts);
    expect(await phone.read('texture/title.txt')).toBe(before);
    await phone.load();
    expect(await phone.read('texture/title.txt')).toBe(title);
    expect(await phone.read('sound/bark.txt')).toBe('woof');
    await playUntil(phone.inGame);
  }
  expect(phone.server.asked.filter((path) => path.endsWith(published('woof')))).toHaveLength(1);

  phone.publish('1.3.0', { ...NEW, 'texture/title.txt': 'fourth' });
  phone.install();
  await phone.open();
  expect(await phone.read('texture/title.txt')).toBe('fourth');
  await playUntil(phone.inGame);
});

test('one package serves two channels: at every start the app follows its own', async () => {
  const phone = await Phone.make(OLD);
  const { server } = phone;
  phone.channel = '1019';
  const publish = (version: string, title: string, channel?: string) =>
    phone.publish(version, { ...NEW, 'texture/title.txt': title }, {}, channel);
  publish('1.1.0', 'for players', phone.channel);
  publish('1.2.0', 'for testers');

  server.faults.set(published('woof'), 'cut');
  await phone.open();
  await phone.sees(...OFFER);
  phone.press('button1');
  await phone.sees(...RETRY);
  server.faults.clear();
  await phone.open();
  await phone.sees(...OFFER);
  phone.press('button1');
  await playUntil(() => phone.host.restarts);
  for (let start = 0; start < 3; start++) {
    await phone.open();
    expect(await phone.read('texture/title.txt')).toBe('for players');
    await playUntil(phone.inGame);
  }

  // The next package is newer than the update, and was made for the testers too.
  publish('1.3.0', 'packaged');
  phone.install();
  await phone.open();
  expect(await phone.read('texture/title.txt')).toBe('packaged');
  await playUntil(phone.inGame);
  publish('1.4.0', 'for players again', phone.channel);
  await phone.open();
  await phone.sees(...OFFER);
  expect(server.asked.filter((path) => !path.startsWith('/1019/'))).toEqual([]);
});

test('the old version is played until all files of the new one are there and undamaged', async () => {
  const phone = await Phone.make(OLD);
  const { server } = phone;
  phone.publish('1.1.0', NEW);
  server.faults.set(published('new title'), 'garbled').set(published('woof'), 'cut');
  await phone.open();
  await phone.sees(...OFFER);
  phone.press('button1');
  await phone.sees(...RETRY);
  phone.press('button1');
  await phone.sees(...RETRY);
  expect(phone.host.restarts).toBe(0);

  // The player gives up, and plays.
  await phone.open();
  expect(await phone.read('texture/title.txt')).toBe('old title');
  await phone.sees(...OFFER);
  phone.press('button2');
  await playUntil(phone.inGame);

  server.faults.clear();
  server.asked = [];
  await phone.open();
  await phone.sees(...OFFER);
  phone.press('button1');
  await playUntil(() => phone.host.restarts);
  const files = server.asked.filter((path) => path.includes('/files/'));
  expect(files.sort()).toEqual(
    [published('new title'), published('woof')].sort().map((name) => `/apptest/files/${name}`),
  );
  await phone.load();
  expect(await phone.read('texture/title.txt')).toBe('new title');
});

test('on a full phone the old version can be played, and the update goes on when there is room', async () => {
  const phone = await Phone.make(OLD);
  phone.publish('1.1.0', NEW, { isForce: true });
  phone.disk.room = 0;
  await phone.open();
  await phone.sees(...FORCE);
  phone.press('button1');
  await phone.sees(...FULL);
  phone.press('button2');
  await playUntil(phone.inGame);

  await phone.open();
  await phone.sees(...FORCE);
  phone.press('button1');
  await phone.sees(...FULL);
  phone.disk.room = 10_000;
  phone.host.forgets = true;
  phone.press('button1');
  await phone.sees(...FULL);
  expect(phone.host.restarts).toBe(0);
  phone.host.forgets = false;
  phone.press('button1');
  await playUntil(() => phone.host.restarts);
  await phone.load();
  expect(await phone.read('texture/title.txt')).toBe('new title');
});

/** Publishes a manifest with a path that leads out of the folder. */
function leadOut({ server }: Phone) {
  const path = `${server.folder}/apptest/project.manifest`;
  writeFileSync(path, readFileSync(path, 'utf8').replace('res/sound/bark.txt', '../../bark.txt'));
}

test.each<[string, (phone: Phone) => unknown]>([
  ['is away', ({ server }) => server.faults.set('project.manifest', 'cut')],
  ['is garbage', ({ server }) => server.faults.set('project.manifest', 'garbled')],
  ['names files outside its folder', leadOut],
])('an update whose manifest %s ends with a restart', async (_, spoil) => {
  const phone = await Phone.make(OLD);
  phone.publish('1.1.0', NEW);
  spoil(phone);
  await phone.open();
  await phone.sees(...OFFER);
  phone.press('button1');
  await phone.sees(...RESTART);
  expect(phone.message()).toBe('TID_UPDATE_FAIL_4');
  expect(phone.server.asked.some((path) => path.includes('/files/'))).toBe(false);
});

test('an update outlasts a start that is closed midway; after two in a row it is given up for the package', async () => {
  const phone = await Phone.make(OLD);
  phone.publish('1.1.0', NEW);
  await phone.open();
  await phone.sees(...OFFER);
  phone.press('button1');
  await playUntil(() => phone.host.restarts);
  for (let day = 0; day < 3; day++) {
    await phone.openBriefly();
    await phone.open();
    expect(await phone.read('texture/title.txt')).toBe('new title');
    await playUntil(phone.inGame);
  }
  await phone.openBriefly();
  await phone.openBriefly();
  await phone.open();
  expect(await phone.read('texture/title.txt')).toBe('old title');
  await phone.sees(...OFFER);
});

test('the store can be opened again and again, and only with a safe address', async () => {
  const phone = await Phone.make(OLD);
  for (const [androidNewPackageUrl, calls] of [
    ['https://store.test/game', 2],
    ['market://details?id=game', 2],
    ['itms-apps://store.test/game', 2],
    ['http://store.test/game', 0],
    ['intent://store.test/game', 0],
  ] as const) {
    phone.callNative.mockClear();
    phone.publish('2.0.0', NEW, { androidNewPackageUrl });
    await phone.open();
    for (let time = 0; time < 2; time++) {
      await phone.sees(...STORE);
      phone.press('button1');
    }
    const opened = phone.callNative.mock.calls.filter(([, method]) => method === 'openUrl');
    expect(opened).toEqual(Array(calls).fill(['com/zorv/app/AndroidBridge', 'openUrl', androidNewPackageUrl]));
  }
});

test.each<[string, (phone: Phone) => unknown, android: string[], ios: string[]]>([
  ['nothing new', () => {}, GAME, GAME],
  ['something new', (phone) => phone.publish('1.1.0', NEW), OFFER, OFFER],
  ['a required update', (phone) => phone.publish('1.1.0', NEW, { isForce: true }), FORCE, FORCE],
  ['the app in review', (phone) => phone.publish('1.1.0', NEW, { isReview: true }), OFFER, GAME],
  ['a new package', (phone) => phone.publish('2.0.0', NEW), STORE, STORE],
  ['no manifest', ({ server }) => server.faults.set('version.manifest', 'missing'), RESTART, GAME],
  ['a damaged manifest', ({ server }) => server.faults.set('version.manifest', 'garbled'), RESTART, GAME],
  ['a channel that nobody publishes for', (phone) => Object.assign(phone, { channel: 'constructor' }), RESTART, GAME],
  ['an app that does not name its channel', (phone) => Object.assign(phone, { channel: null }), RESTART, GAME],
  ['a package without a manifest', ({ disk }) => rmSync(disk.fileOfPage('res/project.json')!), BROKEN, GAME],
])('with %s the player can go on', async (found, prepare, android, ios) => {
  for (const [os, alert] of [['android', android] as const, ['ios', ios] as const]) {
    const phone = await Phone.make(OLD, os);
    prepare(phone);
    await phone.open();
    if (alert === GAME) await playUntil(phone.inGame);
    else await phone.sees(...alert);
    expect(review.isOn).toBe(os === 'ios' && found === 'the app in review');
  }
});
