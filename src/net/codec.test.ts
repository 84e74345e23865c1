import { expect, test } from 'vitest';
import { decodeFrame, encodeFrame } from './codec';

const message = { m: 4, n: 0, cn: '你好，勇士' };

test('a known frame is read', () => {
  // Made with the key seed for local play.
  const frame = '3eFEWX/jI/YtJIRMwMEbPVNkUFfl5x7UMZXCojQATSP9c6iIj7rOevyu1iwj9hdL';
  expect(decodeFrame(frame)).toEqual(message);
});

test('a long message comes back as it was', () => {
  const long = { ...message, is: Array.from({ length: 5000 }, (_, i) => ({ id: i, nm: i * 7919 })) };
  expect(decodeFrame(encodeFrame(long))).toEqual(long);
});

test('plain JSON is read too, and anything else is null', () => {
  expect(decodeFrame(JSON.stringify(message))).toEqual(message);
  expect(['', '?', 'AAAA', 'rubbish', 'cnViYmlzaA=='].map((frame) => decodeFrame(frame))).toEqual(Array(5).fill(null));
});
