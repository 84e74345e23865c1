import { beforeEach, expect, test, vi } from 'vitest';
import type { GameServer } from '../../gameserver/GameServer';
import { onTestHost } from '../../gameserver/onTestHost';
import { wireClient } from '../../gameserver/wireClient';
import { MINUTE } from '../core/time';
import { TestHost } from '../host/test/TestHost';
import { congratulate } from './gossip.server';

vi.spyOn(console, 'log').mockReturnValue();

let clock: TestHost;
let server: GameServer;
let told: { cn: string; sid: number }[];

/** A player comes online. */
function come() {
  const client = wireClient(server, '小满');
  client.begin('小满');
  const { sk } = client.login();
  const events = { onOpen() {}, onMessage() {}, onError() {}, onClose() {} };
  return { ...client, line: server.connect(sk, events) };
}

beforeEach(() => {
  clock = new TestHost();
  server = onTestHost(clock);
  told = [];
  vi.spyOn(server, 'pushToAll').mockImplementation((m, line) => void (m === 4 && told.push(line as never)));
});

test("while a player is online the computer's players say something now and then, each time another one", () => {
  const { line } = come();
  clock.advance(MINUTE);
  expect(told).toHaveLength(1);
  clock.advance(59 * MINUTE);
  expect(told.length).toBeGreaterThan(7);
  expect(told.length).toBeLessThan(15);
  expect(new Set(told.map(({ sid }) => sid)).size).toBe(told.length);
  line.close();
  clock.advance(20 * MINUTE);
  const { length } = told;
  clock.advance(20 * MINUTE);
  expect(told).toHaveLength(length);
  come();
  clock.advance(MINUTE);
  expect(told).toHaveLength(length + 1);
});

test('whatever happens, they do not all speak at once', () => {
  for (let i = 0; i < 20; i++) congratulate(server, '$& %s');
  clock.advance(10_000);
  expect(told.map(({ cn }) => cn)).toEqual([expect.stringContaining('$& %s')]);
});
