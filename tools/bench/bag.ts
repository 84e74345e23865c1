import { GameServer } from '../../gameserver/GameServer';
import { items } from '../../resources/data/items';
import { PageType } from '../../src/core/tables/Enum';
import { openBrowser } from '../chromium';
import { newcomer } from '../newcomer';
import { serveClient } from '../serve';

const KINDS = 450;
const BAG = 'HomeView.back.menu.float.group.backpack';
const LIST = 'BackpackView.back.root.scrollview';
/** Milliseconds from the tap until the screen is open. */
const OPENING = 300;
const SCROLLING = 1000;

/** Measures how much work it is to open a full bag, and to scroll through it. */
const server = new GameServer({ folder: null });
const [browser, client] = await Promise.all([openBrowser(), serveClient(server)]);
try {
  const { context, page, player } = await newcomer(browser, server, client.address);
  const worn = items.filter(({ pageType }) => pageType === PageType.Equipment).slice(0, KINDS);
  const [someone] = server.players.all();
  server.change(someone!.id, (act) => act.give(...worn.map(({ id }) => ({ id, nm: 1 }))));

  const session = await context.newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  /** Milliseconds of the page's own work after a tap, if any, while some of its time passes. */
  async function work(milliseconds: number, tapped?: string) {
    const spent = async () => {
      const { metrics } = await session.send('Performance.getMetrics');
      return metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0;
    };
    const before = await spent();
    if (tapped) await player.taps(tapped);
    await player.waits(milliseconds / 1000);
    return 1000 * ((await spent()) - before);
  }

  // The first time also loads code and pictures, so the second one counts.
  for (const last of [false, true]) {
    const opening = await work(OPENING, BAG);
    if (last) console.log(`bag of ${worn.length} kinds: opens in ${opening.toFixed(0)} ms of work, aim 100`);
    else await player.taps('广场');
  }
  const resting = await work(SCROLLING);
  await player.drags(LIST, 200);
  const scrolling = await work(SCROLLING);
  const frames = SCROLLING / 50;
  console.log(
    `a frame of it: ${(resting / frames).toFixed(1)} ms at rest, ${(scrolling / frames).toFixed(1)} ms scrolling`,
  );
} finally {
  await Promise.all([browser.close(), client.close()]);
}
