import { App } from '../src/core/app/App';
import { endServices } from '../src/core/service';
import { dayStart, HOUR } from '../src/core/time';
import { useHost } from '../src/host/host';
import { play } from '../src/host/test/play';
import { TestHost } from '../src/host/test/TestHost';
import { NetProtocol } from '../src/net/NetProtocol';
import { pushes } from '../src/net/operations';
import { UserSystem } from '../src/net/UserSystem';
import { GameServer, type ServerOptions } from './GameServer';
import type { LeavesOut } from './lean';

/**
 * Puts a new game server behind a test host, in memory and on the same clock. It leaves out of its answers all that is
 * empty, and in a second run of the rooms' tests all that is known, so that no test relies on fields that other servers
 * omit. There ids are texts.
 */
export function onTestHost(host: TestHost, options: Partial<ServerOptions> = {}) {
  const server = new GameServer({
    folder: null,
    now: () => host.now(),
    random: () => host.random(),
    after: (milliseconds, callback) => host.after(milliseconds, callback),
    leavesOut: (process.env.LEAVES_OUT as LeavesOut | undefined) ?? 'empty',
    ...(process.env.TEXT_IDS && { textIds: pushes }),
    ...options,
  });
  host.answer = (request) => server.answer(request);
  host.connect = (address, events) => server.connect(address, events);
  return server;
}

/** A new host, a new game server, and a new player who has logged in and chosen a hero. */
export async function newGame(options: Partial<ServerOptions> = {}) {
  const host = new TestHost();
  useHost(host);
  const server = onTestHost(host, options);
  App.share().setup();
  UserSystem.share().logout(() => {});
  endServices('account');
  UserSystem.share().login(
    null,
    null,
    null,
    () => NetProtocol.share().selectHero(1, '小满', 1, 2, 3),
    (reply) => {
      throw new Error(`no login: ${reply?.rs}`);
    },
  );
  await play(0.1);
  const user = UserSystem.share().hostUser()!;
  const id = [...server.players.all()][0]!.id;
  return {
    ...{ host, server, user, id },
    player: () => server.players.get(id)!,
    /** Lets time pass until this hour of today, or of so many days later. */
    waitFor: (hour: number, days = 0) => server.skip(dayStart(server.now(), days) + hour * HOUR - server.now()),
  };
}
