import { afterEach, expect, test, vi } from 'vitest';
import { ViewMan } from '../views/ViewMan';
import { ThirdWrapper } from './ThirdWrapper';

const opened = vi.spyOn(ViewMan.share(), 'pushView').mockImplementation(() => {});
afterEach(() => opened.mockClear());

const platform = new ThirdWrapper();

/** Stands in for the server, and keeps what it was told. */
function answerShares(reply: { rs: number; rw?: readonly unknown[] }) {
  const kinds: number[] = [];
  ThirdWrapper.uploadShare = (kind, answered) => {
    kinds.push(kind);
    answered(200, reply);
  };
  return kinds;
}

test('only shares that earn something are reported, each as its own kind', () => {
  const kinds = answerShares({ rs: 0 });
  for (const share of [1, 6, 11, 12]) platform.onShareSuccess(share);
  expect(kinds).toEqual([16, 22]);
});

test.each([
  { reply: { rs: 0, rw: [{}] }, showReward: true, called: 1, alerts: 1 },
  { reply: { rs: 0, rw: [{}] }, showReward: false, called: 1, alerts: 0 },
  { reply: { rs: 0 }, showReward: true, called: 1, alerts: 0 },
  { reply: { rs: 0, rw: [] }, showReward: true, called: 1, alerts: 0 },
  { reply: { rs: 1, rw: [{}] }, showReward: true, called: 0, alerts: 0 },
])('a share answered with $reply and showReward $showReward', ({ reply, showReward, called, alerts }) => {
  answerShares(reply);
  const callback = vi.fn();
  platform.uploadShareTo(21, showReward, callback);
  expect(callback).toHaveBeenCalledTimes(called);
  expect(opened).toHaveBeenCalledTimes(alerts);
});

test.each([
  [{ b: 2, a: 'x', c: 0 }, 'a=x&b=2'],
  [{ z: 0, y: '', x: null, w: false }, ''],
  [{ list: [1, 2], a: { b: 'c d' } }, 'a={"b":"c d"}&list=[1,2]'],
])('%j is signed as "%s"', (fields, text) => {
  expect(platform.encodeUrlKeyValue(fields)).toBe(text);
});
