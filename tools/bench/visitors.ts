import { openBrowser } from '../chromium';
import { scriptTime } from '../scriptTime';
import { serveClient } from '../serve';

const VISITORS = 10;

/** Measures the processor time of the home scene when everything on it moves. */
const [browser, server] = await Promise.all([openBrowser(), serveClient()]);
try {
  const alone = await scriptTime(browser, server.address, 'HomeView-busy 0');
  const visited = await scriptTime(browser, server.address, `HomeView-busy ${VISITORS}`);
  console.log(
    `home screen: ${alone.toFixed(2)} ms of script a frame, ${visited.toFixed(2)} ms with ${VISITORS} visitors, aim 2`,
  );
} finally {
  await Promise.all([browser.close(), server.close()]);
}
