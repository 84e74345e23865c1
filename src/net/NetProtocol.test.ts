import { expect, test, vi } from 'vitest';
import type { Fault } from '../../gameserver/Faults';
import { newGame } from '../../gameserver/onTestHost';
import { User_base } from '../core/User_base';
import { play } from '../host/test/play';
import { NetProtocol } from './NetProtocol';
import { Network } from './Network';
import type { Call } from './operation';
import { operations } from './operations';
import * as shapes from './shapes';

vi.spyOn(console, 'log').mockReturnValue();
vi.spyOn(console, 'warn').mockReturnValue();
vi.spyOn(console, 'error').mockReturnValue();

type Row = { transport: string; shape: unknown; message?: { length: number }; rest?: { length: number } };
const rows = Object.entries(operations) as [keyof typeof operations, Row][];

const ALWAYS: unknown[] = [shapes.statusAndReply, shapes.reply, shapes.flag, shapes.okAndReply, shapes.done];
const IF_ANY: unknown[] = [shapes.replyIfAny, shapes.code];
const runs = (name: string, { shape }: Row, refused: boolean) =>
  ALWAYS.includes(shape) ||
  name === 'displayRecharge' ||
  (refused && (IF_ANY.includes(shape) || shape === shapes.socketReply));

test.each<[string, Fault]>([
  ['no answer', 'drop'],
  ['a late answer', { delay: 40_000 }],
  ['status 500', { status: 500 }],
  ['an empty answer', 'empty'],
  ['an answer that is not JSON', 'garble'],
  ['a refusal', { refuse: 1 }],
])('with %s, each operation ends once, and its callback runs as its shape says', async (_, fault) => {
  const { host, server, user } = await newGame();
  Network.createCommonSocket(user.contentBy(User_base.socket_address));
  await play();
  server.faults.set('*', fault);

  const seen: Record<string, { callbacks: number; ends: boolean[] }> = {};
  const ask = ([name, row]: (typeof rows)[number]) => {
    const count = { callbacks: 0, ends: [] as boolean[] };
    seen[name] = count;
    const given = (values?: { length: number }) => Array.from({ length: values?.length ?? 0 }, () => 1);
    const before = name === 'login' ? [] : given(row.message);
    const method = NetProtocol.share()[name] as (...values: unknown[]) => Call;
    const call = method.call(NetProtocol.share(), ...before, () => count.callbacks++, ...given(row.rest));
    call.ended((ok) => count.ends.push(ok));
  };
  for (const row of rows) if (row[0] !== 'login') ask(row);
  await play();
  // It drops the session that the others need
  ask(['login', operations.login]);
  await play();
  host.advance(60_000);
  await play();

  const refused = typeof fault === 'object' && 'refuse' in fault;
  const expected = rows.map(([name, row]) => [name, { callbacks: Number(runs(name, row, refused)), ends: [false] }]);
  expect(seen).toEqual(Object.fromEntries(expected));
});
