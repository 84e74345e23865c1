import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { join } from 'node:path';
import { createServer } from 'vite';
import { GameServer } from '../gameserver/GameServer';
import { listen } from '../gameserver/listen';
import { buildResources } from './resources/build';
import { ROOT } from './root';

/** The usual ports; another command that has them already makes us take the next free ones. */
const { PORT = '5173', GAME_PORT = '8091' } = process.env;

await buildResources();
const server = new GameServer({ folder: join(ROOT, '.game') });
const line = await listen(server, Number(GAME_PORT)).catch(() => listen(server, 0));
process.env.VITE_ORIGIN_ADDRESS ??= `http://localhost:${line.port}/`;

const client = await createServer({
  root: ROOT,
  logLevel: 'warn',
  server: { port: Number(PORT), watch: { ignored: ['**/build/**', '**/.game/**'] } },
});
await client.listen();
console.log(`\nThe game is at ${client.resolvedUrls?.local[0]}  (Ctrl-C ends it)\n`);

// A changed source of a resource is built, and the page loads anew.
let changes = 0;
client.watcher.on('all', async (_event, file) => {
  if (!file.startsWith(join(ROOT, 'resources')) && !file.endsWith('.layout.ts')) return;
  if (changes++) return;
  while (changes) {
    changes = 1;
    const build = spawn(process.execPath, ['--import', 'tsx', 'tools/resources/main.ts'], {
      cwd: ROOT,
      stdio: 'inherit',
    });
    await once(build, 'exit');
    changes--;
  }
  client.ws.send({ type: 'full-reload' });
});

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.once(signal, async () => {
    line.close();
    await client.close();
    process.exit();
  });
}
