import { expect, test, vi } from 'vitest';
import { App } from '../core/app/App';
import { LocalDataSystem } from '../core/device/LocalDataSystem';
import { play } from '../host/test/play';
import type { ServerPart } from '../net/operations/account';
import { ServerSystem } from './ServerSystem';
import { newClient } from './test/client';

/** Asks for the zones, and tells whether they came. */
async function ask() {
  const done = vi.fn();
  ServerSystem.share().serverList(done);
  await play(0.1);
  expect(done).toHaveBeenCalledTimes(1);
  return done.mock.calls[0]![0] as boolean;
}

const ids = () => ServerSystem.share().mServers.map(({ id }) => id);
const zone = (id: number, st = 3, more: Partial<ServerPart> = {}) => ({ id, st, sort: id % 1000, ...more });

test.each<[string, boolean, ReturnType<typeof zone>[], number[], number | undefined]>([
  ['a player sees all but the test zone', false, [zone(2), zone(9999), zone(1)], [2, 1], 2],
  ['a build under test sees only the test zone', false, [zone(2, 3, { ss: 1 }), zone(9999)], [9999], 9999],
  ['without a test zone it sees none', false, [zone(2, 3, { ss: 1 })], [], undefined],
  ['a reviewer sees the zone for reviews, open in any case', true, [zone(2), zone(6666, 1)], [6666], 6666],
])('%s', async (_, isJudge, zones, seen, current) => {
  const { list } = newClient();
  vi.spyOn(App.share(), 'isJudge').mockReturnValue(isJudge);
  list(zones);
  expect(await ask()).toBe(true);
  expect([ids(), ServerSystem.share().getCurrentPart()?.id]).toEqual([seen, current]);
  if (isJudge) expect(ServerSystem.share().mServers[0]?.st).toBe(3);
});

test.each<[string, number, number]>([
  ['the last one', 1, 1],
  ['the newest offered one when the last has closed', 3, 2],
  ['the newest offered one when the last has gone', 77, 2],
])('the player is offered %s', async (_, last, offered) => {
  const { list } = newClient();
  LocalDataSystem.share().saveLastServerID(last);
  list([zone(2), zone(3, 0), zone(1, 1)]);
  await ask();
  expect(ServerSystem.share().getCurrentPart()?.id).toBe(offered);
});

test('a chosen zone is remembered, and all requests go there', async () => {
  const { list, host } = newClient();
  list([zone(1, 3, { addr: 'https://one.test/' })]);
  await ask();
  const zones = ServerSystem.share();
  zones.setCurrentPart(zones.mServers[0]!);
  expect(zones.getLobbyAddress()).toBe('https://one.test/');
  expect(JSON.parse(host.stored.get('last_server')!)).toEqual({ id: 1 });
});

test('a damaged entry in the list hides no zone', async () => {
  const { host } = newClient();
  host.answer = () => ({ status: 200, text: JSON.stringify({ rs: 0, is: [null, zone(1)], ids: null }) });
  expect(await ask()).toBe(true);
  expect([ids(), ServerSystem.share().mIds]).toEqual([[1], []]);
});

test('a failure leaves the zones as they were', async () => {
  const { list, host } = newClient();
  list([zone(1)], { stop: 1, ids: [1] });
  await ask();
  for (const answer of [null, { status: 200, text: '{"rs":4}' }]) {
    host.answer = () => answer;
    const done = vi.fn();
    ServerSystem.share().serverList(done);
    await play(16);
    expect(done.mock.calls).toEqual([[false]]);
  }
  expect([ids(), ServerSystem.share().mIds, ServerSystem.share().isBanned()]).toEqual([[1], [1], true]);
});
