import { expect, test } from 'vitest';
import { playUntil } from '../host/test/play';
import { HotUpdate } from './HotUpdate';
import { Phone } from './test/Phone';

const OLD = { 'texture/title.txt': 'old title', 'data/Pets.json': '["cat"]', 'texture/sky.txt': 'blue' };
const NEW = { ...OLD, 'texture/title.txt': 'new title', 'data/Pets.json': '["cat","dog"]' };

test.each([
  ['1.2', '1.2.1', -1],
  ['1.10', '1.9', 1],
  ['1.2.0', '1.2', 0],
  ['1.1.9', '1.2.0', -1],
  ['1.2', '1.2', 0],
  ['1.x', '1.0', 0],
])('version %s against %s gives %d', (local, published, result) => {
  expect(HotUpdate.share().versionCompareHandle(local, published)).toBe(result);
});

test('a changed picture reaches the player with the next start', async () => {
  const phone = await Phone.make(OLD);
  phone.publish('1.1.0', NEW);
  await phone.open();
  await phone.sees('TID_UPDATE_ASK', 'TID_UPDATE', 'TID_CANCEL');
  phone.press('button1');
  await playUntil(() => phone.host.restarts);
  expect(await phone.read('texture/title.txt')).toBe('old title');
  await phone.load();
  expect(await phone.read('texture/title.txt')).toBe('new title');
  expect(await phone.read('texture/sky.txt')).toBe('blue');
  await playUntil(phone.inGame);
});
