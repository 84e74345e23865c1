import { openBrowser } from '../chromium';
import { scriptTime } from '../scriptTime';
import { serveClient } from '../serve';

const VISITORS = 10;

/** What the visitors of the home scene cost a phone's processor. */
const [browser, server] = await Promise.all([openBrowser(), serveClient()]);
try {
  const alone = await scriptTime(browser, server.address, 'visitors 0');
  const visited = await scriptTime(browser, server.address, `visitors ${VISITORS}`);
  console.log(
    `home scene: ${alone.toFixed(2)} ms of script a frame, ${visited.toFixed(2)} ms with ${VISITORS} visitors`,
  );
} finally {
  await Promise.all([browser.close(), server.close()]);
}
