import { expect, test, vi } from 'vitest';
import { joinRooms } from '../core/room';
import { hush } from '../host/test/hush';
import { pushed } from './pushes';

test('a message goes to all rooms that expect its kind, also when one of them fails', () => {
  hush();
  const [mail, friends, shop] = [vi.fn(), vi.fn(), vi.fn()];
  mail.mockImplementation(() => {
    throw new Error('broken');
  });
  joinRooms([
    { components: {}, pushes: { 17: mail } },
    { components: {}, pushes: { 17: friends, 15: friends } },
    { components: {}, pushes: { 31: shop } },
  ]);
  expect([17, 31, 16].map((id) => pushed(id, { tb: 1 }, 0))).toEqual([true, true, false]);
  expect([mail, friends, shop].map(({ mock }) => mock.calls)).toEqual([[[{}, 0]], [[{}, 0]], [[{ tb: 1 }, 0]]]);
});
