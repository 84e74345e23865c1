import { createServer } from 'vite';
import { ROOT } from './root';

/** Serves the client for a command's own use: at a free port, and it does not change under the page. */
export async function serveClient(env: Record<string, string> = {}) {
  Object.assign(process.env, env);
  const server = await createServer({
    root: ROOT,
    logLevel: 'warn',
    server: { port: 0, host: '127.0.0.1', hmr: false, watch: null },
  });
  await server.listen();
  return { address: server.resolvedUrls?.local[0] ?? '', close: () => server.close() };
}
