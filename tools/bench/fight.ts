import { openBrowser } from '../chromium';
import { scriptTime } from '../scriptTime';
import { serveClient } from '../serve';

/** So long a stone flies and a tower falls. */
const SHOT = 100;

/** What a fight on the screen, or a raid, costs a phone's processor. */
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
