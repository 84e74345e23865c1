import { expect, test } from 'vitest';
import { useGame } from './game';
import type { Eyes } from './game/page';
import type { Player } from './Player';

declare const eyes: Eyes;

const game = useGame({ leadsNewcomers: true });
const someone = () => [...game.server.players.all()][0]!;

/** Taps what the bee shows, and on through its words, until `hasCome` is true. */
async function follows({ page }: Player, hasCome: () => boolean) {
  while (!hasCome()) {
    const place = await page.evaluate(async () => {
      await window.passTime?.(150);
      return eyes.placeOf('GuideView.talk') ?? eyes.placeOf('GuideView.ring') ?? eyes.placeOf('StoryView.click');
    });
    if (place) await page.touchscreen.tap(place.x, place.y);
  }
}

test('a newcomer is led from the first screen to the end of the guide, which goes on after he has closed the game', async () => {
  const player = await game.player();
  await player.enters();
  await player.makesHero('小满');
  await follows(player, () => someone().user.pa >= 4012);

  await player.page.reload();
  await player.page.waitForFunction('window.eyes');
  await player.enters();
  await follows(player, () => someone().user.sp === 9999);

  const { user, hero, pets, refined } = someone();
  expect(user.pa).toBe(8003);
  // Two fight, and one is left for an adventure.
  expect(Object.keys(pets).length).toBeGreaterThan(2);
  expect(hero!.pids).not.toContain(0);
  expect(refined).toHaveProperty(String(hero!.mei));
  // Now he can open any tab.
  await player.taps('HomeView.back.menu.float.group.square');
  await player.reads('任务栏');
});
