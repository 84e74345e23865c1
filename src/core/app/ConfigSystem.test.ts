import { expect, test, vi } from 'vitest';
import { host } from '../../host/host';
import { play } from '../../host/test/play';
import type { TestHost } from '../../host/test/TestHost';
import { ConfigSystem } from './ConfigSystem';

test('the configuration is there once it has come; one that does not come is reported', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const done = vi.fn();
  const config = new ConfigSystem();
  config.load(done);
  await play(0.1);
  expect([done.mock.calls.length, error.mock.calls.length, config.getData('speed')]).toEqual([0, 1, undefined]);
  (host as TestHost).files.set('data/GameConfig.json', '{"speed": 2}');
  config.load(done);
  await play(0.1);
  expect([done.mock.calls.length, config.getData('speed')]).toEqual([1, 2]);
});
