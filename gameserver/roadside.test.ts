import { expect, test } from 'vitest';
import { DAY, HOUR } from '../src/core/time';
import { GameServer } from './GameServer';
import { mails } from './mails';
import { treatBetween } from './roadside';
import { wireClient } from './wireClient';

test('a newcomer reads each day what lies along the road and what the next day brings, and finds it there', () => {
  // A Monday at noon.
  let now = new Date(2024, 0, 1, 12).getTime();
  const server = new GameServer({ folder: null, now: () => now });
  const client = wireClient(server, '小满');
  const id = client.begin('小满');
  const player = () => server.players.get(id)!;
  const letters = () => mails({ player: player() }).list.map(({ cn }) => cn);
  for (let day = 1; day <= 20; day++) {
    now += DAY;
    client.login();
  }
  const read = letters().reverse();
  expect(read).toHaveLength(13);
  expect(new Set(read).size).toBeGreaterThan(6);
  expect(read.slice(0, 2)).toEqual([
    '今天的大路上藏着黑精石，英雄出门就能捡到。明天换成进化石。',
    '今天的大路上藏着进化石，英雄出门就能捡到。明天换成矿石，「钻石消费」也要开始了。',
  ]);
  const tuesday = new Date(2024, 0, 2, 18).getTime();
  const { id: found, nm } = treatBetween({ player: player() }, tuesday - 5 * HOUR, tuesday);
  expect([found, nm]).toEqual([8101, 100]);
});
