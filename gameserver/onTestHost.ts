import type { TestHost } from '../src/host/test/TestHost';
import { GameServer } from './GameServer';

/** Puts a new game server behind a test host, in memory and on the same clock. */
export function onTestHost(host: TestHost) {
  const server = new GameServer({
    folder: null,
    now: () => host.now(),
    random: () => host.random(),
    after: (milliseconds, callback) => host.after(milliseconds, callback),
  });
  host.answer = (request) => server.answer(request);
  host.connect = (address, events) => server.connect(address, events);
  return server;
}
