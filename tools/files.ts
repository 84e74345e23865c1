import { existsSync, readFileSync, statSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { isDeepStrictEqual } from 'node:util';
import { brotliCompressSync, constants } from 'node:zlib';
import { ROOT } from './root.ts';

export const RESOURCES = join(ROOT, 'build/res');

const TYPES: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.atlas': 'text/plain',
  '.txt': 'text/plain',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
};
/** The types that are compressed, as on web servers. */
const PRESSED = /^text|json$/;

const press = (body: string | Uint8Array) =>
  brotliCompressSync(body, { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } });
/** Compressed files by their address, for further requests. */
const pressed = new Map<string, { body: string | Uint8Array; small: Uint8Array }>();

/** Answers with a file's content. The browser may cache addresses with a version for ever. */
export function send({ url = '', headers }: IncomingMessage, response: ServerResponse, body: string | Uint8Array) {
  const path = url.replace(/\?.*/, '');
  const type = TYPES[extname(path) || '.html'] ?? 'application/octet-stream';
  const isVersioned = /\/assets\/|\/res\/\w+\//.test(path);
  response.setHeader('Cache-Control', isVersioned ? 'max-age=31536000, immutable' : 'no-cache');
  response.setHeader('Content-Type', type);
  if (!PRESSED.test(type) || !headers['accept-encoding']?.includes('br')) return response.end(body);
  const known = pressed.get(path);
  const small = known && isDeepStrictEqual(known.body, body) ? known.small : press(body);
  pressed.set(path, { body, small });
  response.setHeader('Content-Encoding', 'br');
  response.end(small);
}

/** Answers with a built resource. */
export function sendResource(request: IncomingMessage, response: ServerResponse, path: string) {
  const file = join(RESOURCES, normalize(`/${decodeURIComponent(path)}`));
  if (existsSync(file) && statSync(file).isFile()) return send(request, response, readFileSync(file));
  response.writeHead(404).end();
}
