/*
 * Runs `listen` on real connections, with port 0 for any free port and players kept in memory
 * only. The tests cover the way from login to chat, the ending of silent sockets, the address it
 * binds to and requests that cannot be handled. Each test closes its own server, which also ends
 * the sockets still open.
 */
import type { IncomingMessage } from 'node:http';
import { connect } from 'node:net';
import { md5 } from 'js-md5';
import { expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { hush } from '../src/host/test/hush';
import { decodeFrame, encodeFrame } from '../src/net/codec';
import { settings } from '../src/net/settings';
import { GameServer } from './GameServer';
import { listen } from './listen';
import { wireClient } from './wireClient';

hush();

test('a line to all reaches clients over the network', async () => {
  const server = new GameServer({ folder: null });
  const { port, close } = await listen(server, 0);
  const lines: string[] = [];
  const join = async (device: string) => {
    const body = `msg=${JSON.stringify({ w: settings.devicePassword, d: device })}`;
    const address = `http://localhost:${port}/lobby/user_login/1`;
    const { id, sk } = await (await fetch(address, { method: 'POST', headers: { sign: md5(body) }, body })).json();
    server.change(id, ({ player }) => {
      player.user.ca = 5;
    });
    const socket = new WebSocket(sk);
    await new Promise((resolve) => socket.once('open', resolve));
    socket.on('message', (frame) => {
      const { m, n, cn } = decodeFrame(String(frame)) as { m: number; n: number; cn?: string };
      lines.push(`${device} ${m} ${cn ?? n}`);
    });
    return socket;
  };
  // Both sockets are open before the first one speaks, so the second cannot miss the line.
  const [a] = [await join('a'), await join('b')];
  a.send(encodeFrame({ v: 1, m: 3, cn: '大家好', mtp: 1 }));
  await vi.waitUntil(() => lines.length === 3);
  close();
  // The sender gets an answer (3) besides the line (4) that both receive. Sorting is needed
  // because the order of arrival across two sockets is not fixed.
  expect(lines.sort()).toEqual(['a 3 0', 'a 4 大家好', 'b 4 大家好']);
});

test('a phone that has silently lost its network is not online for long', async () => {
  // Must come before `listen`, which starts its interval at once. Timeouts stay real, since
  // answers over HTTP use them.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const server = new GameServer({ folder: null });
  const { port, close } = await listen(server, 0);
  const dial = async (device: string, autoPong: boolean) => {
    // Without `autoPong` the client ignores pings, like a phone that is out of reach.
    const { id, sn } = wireClient(server, device).login();
    const socket = new WebSocket(`ws://localhost:${port}/socket?sn=${sn}`, { autoPong });
    await new Promise((resolve) => socket.once('open', resolve));
    return { id, socket, pinged: new Promise((resolve) => socket.once('ping', resolve)) };
  };
  const [here, gone] = [await dial('a', true), await dial('b', false)];
  // The first round takes both sockets off the list of the living and pings them; the second ends
  // whichever has not been put back by a pong.
  vi.advanceTimersByTime(30_000);
  await Promise.all([here.pinged, gone.pinged]);
  // Once this is answered, the pong before it has arrived.
  here.socket.send(encodeFrame({ v: 1, m: 1 }));
  await new Promise((resolve) => here.socket.once('message', resolve));
  vi.advanceTimersByTime(30_000);
  await vi.waitUntil(() => !server.isOnline(gone.id));
  expect(server.isOnline(here.id)).toBe(true);
  // The interval was made by the fake timers, so it is cleared before the real ones return.
  close();
  vi.useRealTimers();
});

test('only this machine reaches the server', async () => {
  const { port, close } = await listen(new GameServer({ folder: null }), 0);
  // Another address of this machine stands for the network around it.
  await expect(fetch(`http://127.0.0.2:${port}/auth/bulletin/list`, { method: 'POST' })).rejects.toThrow();
  close();
});

test('invalid requests do not disturb other clients', async () => {
  // Throws on the malformed `%` below and is false for the other paths, which then go on to the
  // server.
  const files = ({ url = '' }: IncomingMessage) => !decodeURIComponent(url);
  const { port, close } = await listen(new GameServer({ folder: null }), 0, files);
  const upgrade = 'Connection: Upgrade\r\nUpgrade: websocket\r\nSec-WebSocket-Version: 13\r\nSec-WebSocket-Key: eA==';
  const host = (name: string) => `HTTP/1.1\r\nHost: ${name}\r\n`;
  // `[` as a host gives no valid address, and 200,000 characters exceed the 100,000 that a request
  // may have.
  for (const request of [
    `GET /socket ${host('[')}${upgrade}\r\n\r\n`,
    `GET /res/% ${host('a')}Connection: close\r\n\r\n`,
    `POST /lobby/goods_info/1 ${host('[')}Connection: close\r\n\r\n`,
    `POST /lobby/goods_info/1 ${host('a')}Content-Length: 9000000\r\n\r\n${'x'.repeat(200_000)}`,
  ]) {
    const line = connect(port, 'localhost').resume();
    // The server may cut the connection while data is still being sent; an error without a
    // listener would fail the test.
    line.on('error', () => {});
    line.write(request);
    await new Promise((resolve) => line.on('close', resolve));
  }
  const { status } = await fetch(`http://localhost:${port}/auth/bulletin/list`, { method: 'POST' });
  expect(status).toBe(200);
  close();
});
