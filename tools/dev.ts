import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { join } from 'node:path';
import { createServer } from 'vite';
import { GameServer } from '../gameserver/GameServer';
import { listen } from '../gameserver/listen';
import { buildResources } from './resources/build';
import { ROOT } from './root';

/** The usual port; another command that has it already makes us take the next free one. */
const { PORT = '5173' } = process.env;

await buildResources();
const line = await listen(new GameServer({ folder: join(ROOT, '.game') }), 0);

const client = await createServer({
  root: ROOT,
  logLevel: 'warn',
  server: {
    host: '127.0.0.1',
    port: Number(PORT),
    watch: { ignored: ['**/build/**', '**/.game/**'] },
    // All that the game server is asked for, so that both have one origin here too.
    proxy: { '^/(lobby|auth|test|socket)\\b': { target: `http://127.0.0.1:${line.port}`, ws: true } },
  },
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
