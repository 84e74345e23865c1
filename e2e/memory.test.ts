import { expect, test } from 'vitest';
import { useGame } from './game';
import { inMemory } from './memory';
import { rounds } from './rounds';

const game = useGame();

test('roads, fights, pets and logouts leave no nodes and no pictures behind', async () => {
  // Without visitors, since they and their clothes differ each time.
  game.server.faults.set('rand_hero_info', { refuse: 1 });
  const player = await game.player();
  await player.enters();
  await player.makesHero('小满');
  await player.reads('推图');
  for (const [what, act] of Object.entries(rounds)) {
    // After the second time everything has loaded that stays in memory.
    for (let times = 0; times < 2; times++) await act(player);
    const before = await inMemory(player.page);
    for (let times = 0; times < 4; times++) await act(player);
    const after = await inMemory(player.page);
    // One that stays each time would be four.
    expect(after.nodes - before.nodes, `nodes after ${what}`).toBeLessThan(4);
    expect(after.pictures - before.pictures, `pictures after ${what}`).toBeLessThan(4);
  }
});
