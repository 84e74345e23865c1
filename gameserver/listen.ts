import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { type WebSocket, WebSocketServer } from 'ws';
import type { GameServer } from './GameServer';

const HALF_A_MINUTE = 30_000;
/** Characters of a request, bytes of a socket message. Clients send far less. */
const LONGEST_REQUEST = 100_000;
const LONGEST_MESSAGE = 10_000;

/** For clients that come from elsewhere. */
const crossOrigin = {
  'access-control-allow-origin': '*',
  'access-control-allow-headers': 'sign, mark, x-requested-with, content-type',
  'access-control-max-age': '86400',
};

/** Answers a request for a file of the client; false when it is for none. */
type Files = (request: IncomingMessage, response: ServerResponse) => boolean;

/** Null for what is no address. */
function addressOf({ headers, url }: IncomingMessage) {
  const address = `http://${headers.host}${url}`;
  return URL.canParse(address) ? address : null;
}

async function read(request: IncomingMessage) {
  let text = '';
  for await (const part of request.setEncoding('utf8')) {
    text += part;
    if (text.length > LONGEST_REQUEST) throw new Error('the request is too long');
  }
  return text;
}

async function handle(server: GameServer, files: Files, request: IncomingMessage, response: ServerResponse) {
  if (files(request, response)) return;
  if (request.method === 'OPTIONS') return response.writeHead(204, crossOrigin).end();
  const address = addressOf(request);
  if (!address) return response.writeHead(400).end();
  const answer = server.answer({
    method: request.method === 'GET' ? 'GET' : 'POST',
    address,
    headers: request.headers as Record<string, string>,
    body: await read(request),
    timeout: 0,
  });
  // Without an answer the client is left waiting.
  if (!answer) return;
  setTimeout(() => {
    response.writeHead(answer.status, { ...crossOrigin, 'content-type': 'application/json; charset=utf-8' });
    response.end(answer.text);
  }, answer.delay ?? 0);
}

/**
 * Puts the game server on a port of this machine, 0 for any free one, and the client with it. `close` ends it and all
 * its connections.
 */
export async function listen(server: GameServer, port: number, files: Files = () => false) {
  const http = createServer((request, response) => {
    handle(server, files, request, response).catch((error) => {
      console.error(`${request.method} failed:`, error);
      response.destroy();
    });
  });
  await new Promise<void>((resolve, reject) => {
    http.once('error', reject);
    http.listen(port, '127.0.0.1', resolve);
  });
  const sockets = new WebSocketServer({ server: http, maxPayload: LONGEST_MESSAGE });
  const alive = new WeakSet<WebSocket>();
  sockets.on('connection', (socket, request) => {
    const address = addressOf(request);
    if (!address) return socket.terminate();
    const line = server.connect(address, {
      onOpen() {},
      onMessage: (frame) => socket.send(frame),
      onError() {},
      onClose: () => socket.close(),
    });
    alive.add(socket);
    socket.on('pong', () => alive.add(socket));
    socket.on('message', (frame) => line.send(String(frame)));
    socket.on('close', () => line.close());
    socket.on('error', () => line.close());
  });
  /** Ends connections that have not answered the last ping: a phone that loses its network does not close its own. */
  const dropSilent = () => {
    for (const socket of sockets.clients) {
      if (alive.delete(socket)) socket.ping();
      else socket.terminate();
    }
  };
  const watch = setInterval(() => {
    server.checkDay();
    dropSilent();
  }, HALF_A_MINUTE);
  return {
    port: (http.address() as AddressInfo).port,
    close() {
      clearInterval(watch);
      for (const socket of sockets.clients) socket.terminate();
      http.closeAllConnections();
      http.close();
    },
  };
}
