import { openBrowser } from '../chromium';
import { scriptTime } from '../scriptTime';
import { serveClient } from '../serve';

/** What a fight on the screen costs a phone's processor. */
const [browser, server] = await Promise.all([openBrowser(), serveClient()]);
try {
  const alone = await scriptTime(browser, server.address, 'FightPets [0, [], []]');
  const cost = await scriptTime(browser, server.address, 'FightPets [0]');
  console.log(`duel: ${alone.toFixed(2)} ms of script a frame, ${cost.toFixed(2)} ms with four pets, aim 3`);
} finally {
  await Promise.all([browser.close(), server.close()]);
}
