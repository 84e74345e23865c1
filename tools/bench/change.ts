import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { openBrowser } from '../chromium';
import { ROOT } from '../root';

/** Measures how long a changed text takes from the saved file to the screen. */
const TEXTS = join(ROOT, 'resources/texts/bench.ts');
const write = (text: string) => writeFileSync(TEXTS, `export default { TID_BENCH: '${text}' };\n`);

write('before');
const [browser, server] = await Promise.all([
  openBrowser(),
  spawn(process.execPath, ['--import', 'tsx', 'tools/dev.ts'], { cwd: ROOT, env: { ...process.env, PORT: '0' } }),
]);
try {
  let said = '';
  while (!said.includes('Ctrl-C')) said += (await once(server.stdout, 'data'))[0];
  const [address = ''] = /http:\S+/.exec(said) ?? [];
  const page = await browser.newPage();
  const shows = (text: string) =>
    page.waitForResponse(
      async (response) => response.url().endsWith('zh.json') && (await response.text()).includes(text),
    );
  await Promise.all([shows('before'), page.goto(`${address}tools/look/#HelpView`)]);
  await page.evaluate(() => window.look?.ready);
  const saved = performance.now();
  write('after');
  await shows('after');
  await page.waitForFunction(() => window.look);
  await page.evaluate(() => window.look?.ready);
  console.log(`from a saved text to the screen: ${((performance.now() - saved) / 1000).toFixed(1)} s, aim 3`);
} finally {
  rmSync(TEXTS);
  server.kill();
  await browser.close();
}
