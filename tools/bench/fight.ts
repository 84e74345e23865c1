import { openBrowser } from '../chromium';
import { scriptTime } from '../scriptTime';
import { serveClient } from '../serve';

/** Frames of a stone's flight and a tower's fall. */
const SHOT = 100;

/** Measures the processor time of a fight on the screen, and of a raid. */
const [browser, server] = await Promise.all([openBrowser(), serveClient()]);
try {
  const alone = await scriptTime(browser, server.address, 'FightPets [0, [], []]');
  const cost = await scriptTime(browser, server.address, 'FightPets [0]');
  const raid = await scriptTime(browser, server.address, 'SlingshotFightView-shot', SHOT);
  console.log(`raid: ${raid.toFixed(2)} ms of script a frame while a tower falls, aim 3`);
  console.log(`duel: ${alone.toFixed(2)} ms of script a frame, ${cost.toFixed(2)} ms with four pets, aim 3`);
} finally {
  await Promise.all([browser.close(), server.close()]);
}
