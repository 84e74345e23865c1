import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { createServer, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { build, type Rolldown } from 'vite';
import { ROOT } from './root.ts';

export const RESOURCES = join(ROOT, 'build/res');

const TYPES: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
};

function send(response: ServerResponse, path: string, body: string | Uint8Array | undefined) {
  response.statusCode = body === undefined ? 404 : 200;
  response.setHeader('Cache-Control', 'no-cache');
  response.setHeader('Content-Type', TYPES[extname(path)] ?? 'application/octet-stream');
  response.end(body);
}

/** Answers with a built resource. */
export function sendResource(response: ServerResponse, path: string) {
  const file = join(RESOURCES, normalize(`/${decodeURIComponent(path)}`));
  send(response, file, existsSync(file) && statSync(file).isFile() ? readFileSync(file) : undefined);
}

/** The game itself, and the pages that show parts of it to tests and people. */
const PAGES = [
  '.',
  ...['e2e', 'tools'].flatMap((room) => readdirSync(join(ROOT, room)).map((name) => join(room, name))),
]
  .map((folder) => join(ROOT, folder, 'index.html'))
  .filter((page) => existsSync(page));

/** Builds all pages as they would be shipped, with some settings, and serves them from memory at a free port. */
export async function serveClient(settings: Record<string, string> = {}, minify = false) {
  Object.assign(process.env, settings);
  const { output } = (await build({
    root: ROOT,
    logLevel: 'warn',
    build: { write: false, minify, reportCompressedSize: false, rolldownOptions: { input: PAGES } },
  })) as Rolldown.RolldownOutput;
  const files = new Map(output.map((file) => [file.fileName, file.type === 'asset' ? file.source : file.code]));
  const server = createServer((request, response) => {
    const path = new URL(request.url ?? '', 'http://localhost').pathname.slice(1).replace(/(^|\/)$/, '$1index.html');
    const resource = /(?:^|\/)res\/\w+\/(.*)/.exec(path)?.[1];
    if (resource) sendResource(response, resource);
    else send(response, path, files.get(path));
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  return { address: `http://127.0.0.1:${port}/`, close: () => server.close() };
}
