import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { WebSocketServer } from 'ws';
import type { GameServer } from './GameServer';

const MINUTE = 60_000;

/** Clients in a browser come from the address that serves the game. */
const crossOrigin = {
  'access-control-allow-origin': '*',
  'access-control-allow-headers': 'sign, x-requested-with, content-type, uid',
  'access-control-max-age': '86400',
};

const addressOf = ({ headers, url }: IncomingMessage) => `http://${headers.host}${url}`;

async function handle(server: GameServer, request: IncomingMessage, response: ServerResponse) {
  if (request.method === 'OPTIONS') return response.writeHead(204, crossOrigin).end();
  const answer = server.answer({
    method: request.method === 'GET' ? 'GET' : 'POST',
    address: addressOf(request),
    headers: request.headers as Record<string, string>,
    body: await text(request),
    timeout: 0,
  });
  // Without an answer the client is left waiting
  if (!answer) return;
  setTimeout(() => {
    response.writeHead(answer.status, { ...crossOrigin, 'content-type': 'application/json; charset=utf-8' });
    response.end(answer.text);
  }, answer.delay ?? 0);
}

/** Puts the game server on a port, 0 for any free one. `close` ends it and all its connections. */
export async function listen(server: GameServer, port: number) {
  const http = createServer((request, response) => {
    handle(server, request, response).catch((error) => {
      console.error(`${request.method} failed:`, error);
      response.destroy();
    });
  });
  await new Promise<void>((resolve, reject) => {
    http.once('error', reject);
    http.listen(port, resolve);
  });
  const sockets = new WebSocketServer({ server: http });
  sockets.on('connection', (socket, request) => {
    const line = server.connect(addressOf(request), {
      onOpen() {},
      onMessage: (frame) => socket.send(frame),
      onError() {},
      onClose: () => socket.close(),
    });
    socket.on('message', (frame) => line.send(String(frame)));
    socket.on('close', () => line.close());
    socket.on('error', () => line.close());
  });
  const days = setInterval(() => server.checkDay(), MINUTE);
  return {
    port: (http.address() as AddressInfo).port,
    close() {
      clearInterval(days);
      for (const socket of sockets.clients) socket.terminate();
      http.closeAllConnections();
      http.close();
    },
  };
}
