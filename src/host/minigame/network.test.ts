import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Line, MiniGame } from './MiniGame';
import { http, socket } from './network';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

type Request = Parameters<MiniGame['request']>[0];
const answer = ({ success }: Request) => success?.({ statusCode: 200, data: 'hello' });
const NONE = { status: 0, text: '' };

test.each([
  ['an answer', [answer], { status: 200, text: 'hello' }],
  [
    'an answer that the host has read',
    [({ success }: Request) => success?.({ statusCode: 200, data: { rs: 0 } })],
    { status: 200, text: '{"rs":0}' },
  ],
  ['a failure', [({ fail }: Request) => fail?.({ errMsg: 'offline' })], NONE],
  ['silence, also when the answer comes late', [() => {}, answer], NONE],
])('a request ends once: %s', (_, ends, reply) => {
  let request!: Request;
  const done = vi.fn();
  http(
    { request: (asked: Request) => (request = asked) } as Partial<MiniGame> as MiniGame,
    { method: 'GET', address: 'https://a.test', timeout: 3000 },
    done,
  );
  for (const end of ends) {
    end(request);
    vi.advanceTimersByTime(3000);
  }
  expect(done).toHaveBeenCalledExactlyOnceWith(reply);
});

/** A line to a server, and what the game is told of it. */
function dial() {
  const tell = { open() {}, error() {}, close() {} };
  const line: Line = {
    send: vi.fn(),
    close: vi.fn(),
    onOpen: (listener) => (tell.open = listener),
    onMessage() {},
    onError: (listener) => (tell.error = listener),
    onClose: (listener) => (tell.close = listener),
  };
  const heard: string[] = [];
  const used = socket({ connectSocket: () => line } as Partial<MiniGame> as MiniGame, 'wss://a.test', {
    onOpen: () => heard.push('open'),
    onMessage() {},
    onError: () => heard.push('error'),
    onClose: () => heard.push('closed'),
  });
  return { tell, line, heard, used };
}

test('a line that fails is closed, whether the host says so or not', () => {
  const { tell, heard, used } = dial();
  tell.error();
  expect([heard, used.state]).toEqual([['error', 'closed'], 'closed']);
  tell.close();
  expect(heard).toHaveLength(2);
});

test('a line that was given up while it was dialled does not stay open', () => {
  const { tell, line, heard, used } = dial();
  used.close();
  vi.mocked(line.close).mockClear();
  tell.open();
  expect(line.close).toHaveBeenCalledOnce();
  tell.close();
  expect([heard, used.state]).toEqual([['closed'], 'closed']);
});
