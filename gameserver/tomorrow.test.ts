import { expect, test } from 'vitest';
import { DAY, HOUR } from '../src/core/time';
import { GameServer } from './GameServer';
import { mails } from './mails';
import { wireClient } from './wireClient';

/** Who plays at these hours of his days, the first of which is a Monday, and misses no sign-in, reads this. */
function read(hours: readonly number[], days: number) {
  const monday = new Date(2024, 0, 1).getTime();
  let now = monday + hours[0]! * HOUR;
  const server = new GameServer({ folder: null, now: () => now });
  const client = wireClient(server, '小满');
  const id = client.begin('小满');
  const letters = new Set<string>();
  const look = () => {
    const { list } = mails({ player: server.players.get(id)! });
    expect(list.length).toBeLessThan(2);
    for (const { id, cn } of list) letters.add(`${id} ${cn}`);
  };
  client.login();
  look();
  expect(letters.size).toBe(0);
  server.change(id, ({ player }) => {
    player.user.lv = 3;
  });
  for (let day = 0; day < days; day++) {
    for (const hour of hours) {
      now = monday + day * DAY + hour * HOUR;
      client.login();
      look();
      server.change(id, ({ player }) => {
        const sign = (most: number) => ({ at: player.day, day: Math.min(most, day + 1) });
        player.parts.signs = { daily: sign(99), newcomer: sign(7) };
      });
    }
  }
  return [...letters].map((letter) => letter.replace(/\d+ /, ''));
}

test('a newcomer reads at the end of his first evening, and of each other one, what the next day brings', () => {
  const evenings = read([9, 20], 20);
  expect(evenings).toHaveLength(14);
  expect(new Set(evenings).size).toBe(14);
  expect([evenings[0], evenings[8]]).toEqual([
    '明天等着你的\n新手签到：蓝色宠物蛋\n七天乐新目标：蟾蜍蛋\n大路上捡到：黑精石\n签到：初级强化石×50',
    '明天等着你的\n节日登录：蓝色宠物蛋\n大路上捡到：进化石\n最后一天：金币消费\n签到：中级口粮×15',
  ]);
});

test('whoever comes only in the morning reads about the day that has begun', () => {
  const mornings = read([9], 3);
  expect(mornings.map((words) => words.slice(0, 2))).toEqual(['明天', '今天']);
});
