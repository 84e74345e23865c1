import { expect, test } from 'vitest';
import { newPlayer } from './Player';
import { daily, perPlayer } from './perPlayer';

test("reading a player's record changes nothing, and a daily one begins anew each day", () => {
  const player = newPlayer(1, 'device:a', 0);
  const [ore, oreToday] = [perPlayer('ore', () => ({ dug: 0 })), daily('oreToday', () => ({ dug: 0 }))];
  const read = () => [ore.of(player).dug, oreToday.of(player).dug];
  expect([read(), player.parts]).toEqual([[0, 0], {}]);
  for (const kept of [ore, oreToday]) kept({ player }).dug += 5;
  expect(read()).toEqual([5, 5]);
  player.day += 1;
  expect(read()).toEqual([5, 0]);
  oreToday({ player }).dug += 1;
  expect(read()).toEqual([5, 1]);
});
