import { CanvasTextMetrics, TextStyle } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { type HttpReply, useHost } from '../host';
import { play } from './play';
import { TestHost } from './TestHost';

test('timers run in order, each at its own time', () => {
  const host = new TestHost();
  const start = host.now();
  const seen: [string, number][] = [];
  const note = (name: string) => () => seen.push([name, host.now() - start]);
  host.after(50, note('late'));
  const stop = host.every(20, note('tick'));
  host.after(45, () => stop());
  host.advance(100);
  expect(seen).toEqual([
    ['tick', 20],
    ['tick', 40],
    ['late', 50],
  ]);
});

test('a request ends once: with its reply, or with its time-out', async () => {
  const host = new TestHost();
  const replies: HttpReply[] = [];
  const ask = () =>
    host.http({ method: 'GET', address: 'https://a.test', timeout: 1000 }, (reply) => replies.push(reply));
  host.answer = () => ({ status: 200, text: 'yes' });
  host.latency = 300;
  ask();
  await host.settled();
  expect(replies).toEqual([]);
  host.advance(300);
  host.advance(5000);
  expect(replies).toEqual([{ status: 200, text: 'yes' }]);

  host.latency = 2000;
  ask();
  await host.settled();
  host.advance(5000);
  expect(replies.slice(1)).toEqual([{ status: 0, text: '' }]);
});

test('texts are measured in the type of the game', () => {
  const width = (fontWeight: '400' | '700', text: string) =>
    CanvasTextMetrics.measureText(text, new TextStyle({ fontFamily: 'Noto Sans SC', fontSize: 40, fontWeight })).width;
  expect(width('400', '你好世界')).toBeCloseTo(160, 0);
  expect(width('700', 'Hello')).toBeGreaterThan(width('400', 'Hello'));
});

test('a test that plays on after its time limit ends when the next one has begun', async () => {
  const playedOn = vi.fn();
  play(1).then(playedOn);
  useHost(new TestHost());
  await play(2);
  expect(playedOn).not.toHaveBeenCalled();
});
