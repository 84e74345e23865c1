import { expect, test } from 'vitest';
import { useGame } from './game';
import { inMemory } from './memory';
import type { Player } from './Player';

const game = useGame();
const ROAD = 'HomeView.back.menu.float.group.scroll';

async function walk(player: Player) {
  await player.taps(ROAD);
  await player.reads('挑战Boss');
  await player.taps('广场');
  await player.reads('推图');
}

async function fight(player: Player) {
  await player.taps(ROAD);
  await player.taps('挑战Boss');
  await player.reads('第1关');
  await player.taps('暂停');
  await player.taps('放弃战斗');
  await player.reads('挑战Boss');
  await player.taps('广场');
  await player.reads('推图');
}

async function leave(player: Player) {
  await player.taps('HomeView.info.head');
  await player.taps('返回登录');
  await player.taps('开始游戏');
  await player.reads('推图');
}

test('roads, fights and logouts leave no nodes and no pictures behind', async () => {
  const player = await game.player();
  await player.enters();
  await player.makesHero('小满');
  await player.reads('推图');
  for (const [what, act] of Object.entries({ walk, fight, leave })) {
    // What stays for good is there after the second time.
    for (let times = 0; times < 2; times++) await act(player);
    const before = await inMemory(player.page);
    for (let times = 0; times < 4; times++) await act(player);
    const after = await inMemory(player.page);
    // Visitors and what they wear differ a little; each screen has many times as many nodes.
    expect(after.nodes - before.nodes, `nodes after ${what}`).toBeLessThan(12);
    expect(after.pictures - before.pictures, `pictures after ${what}`).toBeLessThan(4);
  }
});
