import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { createServer } from 'vite';
import { listen } from '../gameserver/listen';
import { localServer, PORT, welcome } from './local';
import { buildResources } from './resources/build';
import { ROOT } from './root';

process.env.VITE_CHANNEL ||= 'local';
const server = await localServer();
await buildResources();
const line = await listen(server, 0);

const client = await createServer({
  root: ROOT,
  logLevel: 'warn',
  server: {
    host: '127.0.0.1',
    port: PORT,
    watch: { ignored: ['**/build/**', '**/.game/**'] },
    // Requests for the game server, so that page and server have the same origin here too.
    proxy: { '^/(lobby|auth|pay|test|socket)\\b': { target: `http://127.0.0.1:${line.port}`, ws: true } },
  },
});
await client.listen();
welcome(client.resolvedUrls?.local[0]);

/** Built in this process, where unchanged modules are still loaded. */
const QUICK = ['texts', 'data', 'kit'];
/** Built after the quick ones. The type is left out until the next start, since the page has all letters already. */
const SLOW = readdirSync(join(ROOT, 'resources')).filter((kind) => ![...QUICK, 'type'].includes(kind));
/** Modules that remember results, so they are always loaded anew. */
const LASTING = /resources\/(\w+\/steps|kit\/text)\.ts$/;

const load = (file: string) => client.ssrLoadModule(file);
let broken = false;

/** Builds what depends on changed sources. Then the page reloads, or shows what is wrong. */
async function refresh() {
  const { moduleGraph } = client.environments.ssr;
  for (const [id, module] of moduleGraph.idToModuleMap) if (LASTING.test(id)) moduleGraph.invalidateModule(module);
  for (const kinds of [QUICK, SLOW]) {
    const { built, problems } = await buildResources({ kinds, load });
    if (problems.length) client.ws.send({ type: 'error', err: { message: problems.join('\n'), stack: '' } });
    else if (built || broken) client.ws.send({ type: 'full-reload' });
    broken = problems.length > 0;
    if (broken) return;
  }
}

let changed = false;
let refreshing = Promise.resolve();
client.watcher.on('all', (_event, file) => {
  if (!/\/(src|resources)\/.*\.ts$/.test(file)) return;
  client.environments.ssr.moduleGraph.onFileChange(file);
  if (changed) return;
  changed = true;
  refreshing = refreshing.then(() => {
    changed = false;
    return refresh();
  });
});
await load('resources/kit/steps.ts').then(({ prepare }) => prepare());

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.once(signal, async () => {
    line.close();
    await client.close();
    process.exit();
  });
}
