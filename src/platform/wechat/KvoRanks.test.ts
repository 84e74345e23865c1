import { expect, test, vi } from 'vitest';
import { play } from '../../host/test/play';
import type { KVOMiniSDK } from './KVOMiniSDK';
import type { Answers, KvoReply } from './records';
import { ask, kvoPhone } from './test/kvoPhone';

const REQUESTS: [string, (kit: KVOMiniSDK, answers: Answers<KvoReply>) => void][] = [
  ['postRankInfo', (kit, answers) => kit.postRankInfo({ id: 5, value: 300, ...answers })],
  ['getRankInfo', (kit, answers) => kit.getRankInfo({ id: 5, ...answers })],
  ['getTinyRankInfo', (kit, answers) => kit.getTinyRankInfo(answers)],
];

test.each(REQUESTS)('%s is signed by the player, who may have logged in long ago', async (_, request) => {
  const { start, login } = kvoPhone();
  const [success, fail] = [vi.fn(), vi.fn()];
  request(start(), { success, fail });
  expect(fail).toHaveBeenCalledExactlyOnceWith({ msg: '请先获取用户信息后调用' });

  request((await login()).kit, { success, fail });
  const kit = start();
  await ask(kit);
  request(kit, { success, fail });
  await play(0.1);
  expect([success.mock.calls.length, fail.mock.calls.length]).toEqual([2, 1]);
});

test('a score needs its board and a value', async () => {
  const { hosts, login } = kvoPhone();
  const { kit } = await login();
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  kit.postRankInfo({ value: 300 });
  kit.postRankInfo({ id: 5, value: 0 });
  expect(warn.mock.calls).toEqual([['缺少排行榜的ID'], ['缺少游戏数值']]);
  kit.postRankInfo({ id: 5, value: 300 });
  await play(0.1);
  expect(hosts.askedOf('rankup')).toEqual([expect.objectContaining({ id: '5', value: '300', nick: '小安' })]);
});
