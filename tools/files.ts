import { existsSync, readFileSync, statSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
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

/** Answers with a file's content. */
export function send(response: ServerResponse, path: string, body: string | Uint8Array) {
  response.setHeader('Cache-Control', 'no-cache');
  response.setHeader('Content-Type', TYPES[extname(path)] ?? 'application/octet-stream');
  response.end(body);
}

/** Answers with a built resource. */
export function sendResource(response: ServerResponse, path: string) {
  const file = join(RESOURCES, normalize(`/${decodeURIComponent(path)}`));
  if (existsSync(file) && statSync(file).isFile()) return send(response, file, readFileSync(file));
  response.writeHead(404).end();
}
