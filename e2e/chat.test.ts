import { expect, test } from 'vitest';
import { useGame } from './game';

const game = useGame();

async function join(name: string) {
  const page = await game.newPage();
  await page.goto(`e2e/chat/?${encodeURIComponent(name)}`);
  await page.locator('input:enabled').waitFor();
  // Players can write to all from this level on.
  for (const { id } of game.server.players.all()) {
    game.server.change(id, ({ player }) => Object.assign(player.user, { ca: 5 }));
  }
  return page;
}

test('two players in two browsers read what one of them says to all', async () => {
  const pages = [await join('小满'), await join('青禾')];
  await pages[0]?.locator('input').fill('有人吗？');
  await pages[0]?.locator('input').press('Enter');
  for (const page of pages) await page.getByText('小满：有人吗？').waitFor();
  expect(await pages[1]?.locator('li').allTextContents()).toEqual(['小满：有人吗？']);
});
