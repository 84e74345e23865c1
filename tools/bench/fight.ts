import { openBrowser } from '../chromium';
import { scriptTime } from '../scriptTime';
import { serveClient } from '../serve';

/** What a fight on the screen costs a phone's processor. */
const [browser, server] = await Promise.all([openBrowser(), serveClient()]);
try {
  const cost = await scriptTime(browser, server.address, 'FightView 0');
  console.log(`fight: ${cost.toFixed(2)} ms of script a frame`);
} finally {
  await Promise.all([browser.close(), server.close()]);
}
