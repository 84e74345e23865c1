import type { Page } from 'playwright-core';
import { expect, inject, test } from 'vitest';
import { useGame } from './game';
import { serveMiniGame } from './miniGames';
import type { Player } from './Player';
import { readPicture } from './picture';

/** Pictures of the page right before the loss of the graphics memory, and right after its return. */
const losesMemory = (page: Page) =>
  page.evaluate(async () => {
    const canvas = document.querySelector('canvas')!;
    const gl = canvas.getContext('webgl2') ?? canvas.getContext('webgl')!;
    const memory = gl.getExtension('WEBGL_lose_context')!;
    const look = async () => {
      await window.passTime?.(1, true);
      return canvas.toDataURL();
    };
    const hears = (event: string) => new Promise((resolve) => canvas.addEventListener(event, resolve, { once: true }));
    const before = await look();
    const [lost, restored] = [hears('webglcontextlost'), hears('webglcontextrestored')];
    memory.loseContext();
    await lost;
    // In a later task, when all listeners have been called.
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => memory.restoreContext();
    port2.postMessage(null);
    await restored;
    return [before, await look()];
  });

/** The greatest difference: pictures come back with all their pixels, so on small screens edges get a little sharper. */
const ALIKE = 1;

/** The difference of two pictures, 255 at most. */
async function difference(pictures: readonly string[]) {
  const [one, other] = await Promise.all(
    pictures.map(async (picture) => (await readPicture(picture)).removeAlpha().raw().toBuffer()),
  );
  return one!.reduce((sum, value, index) => sum + Math.abs(value - other![index]!), 0) / one!.length;
}

/** On the square, and then in a fight. */
async function comesBackTwice(player: Player) {
  await player.enters();
  await player.makesHero('小满');
  await player.reads('背包');
  await player.waits(3);
  expect(await difference(await losesMemory(player.page)), 'on the square').toBeLessThan(ALIKE);
  await player.taps('推图');
  await player.taps('挑战Boss');
  await player.reads('第1关');
  await player.waits(3);
  expect(await difference(await losesMemory(player.page)), 'in the fight').toBeLessThan(ALIKE);
}

const game = useGame();
test('all pictures are back at once when the phone has taken the graphics memory', async () => {
  await comesBackTwice(await game.player());
});

const phone = useGame({
  path: 'e2e/minigame/#vivo',
  serveClient: (server) => serveMiniGame('vivo', inject('client'), server),
});
test('in a mini-game too', async () => {
  const player = await phone.player();
  // With the first tap the player lets VIVO tell who he is.
  await player.taps('开始游戏');
  await comesBackTwice(player);
});
