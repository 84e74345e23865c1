import { existsSync, readdirSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { join } from 'node:path';
import { build, type Rolldown } from 'vite';
import { GameServer } from '../gameserver/GameServer';
import { listen } from '../gameserver/listen';
import { send, sendResource } from './files';
import { ROOT } from './root';

/** The game itself, and the pages that show parts of it to tests and people. */
const PAGES = [
  '.',
  ...['e2e', 'tools'].flatMap((room) => readdirSync(join(ROOT, room)).map((name) => join(room, name))),
]
  .map((folder) => join(folder, 'index.html'))
  .filter((page) => existsSync(join(ROOT, page)));

/** Builds pages as they would be shipped. The result answers requests for their files, from memory. */
export async function buildClient(pages = PAGES, minify = false) {
  const { output } = (await build({
    root: ROOT,
    logLevel: 'warn',
    build: { write: false, minify, reportCompressedSize: false, rolldownOptions: { input: pages } },
  })) as Rolldown.RolldownOutput;
  const files = new Map(output.map((file) => [file.fileName, file.type === 'asset' ? file.source : file.code]));
  /** False when it is no file of the client. */
  return (request: IncomingMessage, response: ServerResponse) => {
    const path = (request.url ?? '')
      .slice(1)
      .replace(/\?.*/, '')
      .replace(/(^|\/)$/, '$1index.html')
      // Each page looks for the resources beside itself.
      .replace(/.*\/(?=res\/)/, '');
    const resource = /^res\/\w+\/(.*)/.exec(path)?.[1];
    const file = files.get(path);
    if (file !== undefined) send(request, response, file);
    else if (resource) sendResource(request, response, resource);
    return resource !== undefined || file !== undefined;
  };
}

/** All pages and a game server that forgets, at one free port. */
export async function serveClient(minify = false, server = new GameServer({ folder: null })) {
  const line = await listen(server, 0, await buildClient(PAGES, minify));
  return { address: `http://127.0.0.1:${line.port}/`, close: line.close };
}
