import { spawn } from 'node:child_process';
import { existsSync, readdirSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { createServer } from 'node:net';
import { join } from 'node:path';
import { installPackages } from '../apt';
import { type Engine, insist, PHONE } from './engine';

const DRIVER = '/usr/bin/WebKitWebDriver';
const SCREEN = '/usr/bin/Xvfb';

/** The small browser that comes with the engine, in the folder of its version. */
function findBrowser() {
  const folders = readdirSync('/usr/lib').flatMap((machine) =>
    ['webkit2gtk-4.1', 'webkit2gtk-4.0'].map((version) => join('/usr/lib', machine, version)),
  );
  return folders.map((folder) => join(folder, 'MiniBrowser')).find(existsSync);
}

const isHere = () => [DRIVER, SCREEN].every(existsSync) && findBrowser();

const freePort = () =>
  new Promise<number>((resolve) => {
    const server = createServer().listen(0, '127.0.0.1', () => {
      const { port } = server.address() as AddressInfo;
      server.close(() => resolve(port));
    });
  });

/** The engine of every browser on iPhones and iPads. */
export async function webkit(): Promise<Engine> {
  if (!isHere() && !(installPackages('webkit2gtk-driver', 'xvfb') && isHere())) {
    throw new Error('WebKit is missing: on Debian, apt install webkit2gtk-driver xvfb');
  }
  const screen = spawn(SCREEN, ['-displayfd', '1', '-screen', '0', '800x1200x24'], {
    stdio: ['ignore', 'pipe', 'ignore'],
  });
  const display = await new Promise<string>((resolve) =>
    screen.stdout.once('data', (text) => resolve(`:${text}`.trim())),
  );
  const port = await freePort();
  // Draws without a graphics chip, and runs without the sandbox, which does not work for root.
  const settings = { DISPLAY: display, LIBGL_ALWAYS_SOFTWARE: '1', WEBKIT_DISABLE_SANDBOX_THIS_IS_DANGEROUS: '1' };
  const driver = spawn(DRIVER, [`--port=${port}`], { env: { ...process.env, ...settings }, stdio: 'ignore' });

  const call = async <T>(method: string, path: string, body?: object) => {
    const headers = { 'content-type': 'application/json' };
    const answer = await fetch(`http://127.0.0.1:${port}${path}`, { method, headers, body: JSON.stringify(body) });
    const { value } = (await answer.json()) as { value: T & { error?: string; message?: string } };
    if (value?.error) throw new Error(value.message);
    return value;
  };
  const options = { binary: findBrowser(), args: ['--automation'] };
  const capabilities = { alwaysMatch: { 'webkitgtk:browserOptions': options } };
  const { sessionId } = await insist(() => call<{ sessionId: string }>('POST', '/session', { capabilities }), 'WebKit');
  const ask = <T>(path: string, body: object) => call<T>('POST', `/session/${sessionId}/${path}`, body);
  await ask('timeouts', { script: 120_000 });
  await ask('window/rect', PHONE);

  return {
    open: (url) => ask('url', { url }),
    async evaluate<T>(expression: string) {
      const script = `const end = arguments[0];
        Promise.resolve().then(() => (${expression})).then((value) => end({ value }), (error) => end({ wrong: String(error) }));`;
      const { value, wrong } = await ask<{ value: T; wrong?: string }>('execute/async', { script, args: [] });
      if (wrong) throw new Error(wrong);
      return value;
    },
    tap({ x, y }) {
      const finger = { type: 'pointer', id: 'finger', parameters: { pointerType: 'mouse' } };
      const place = { type: 'pointerMove', duration: 0, x: Math.round(x), y: Math.round(y) };
      const [down, up] = ['pointerDown', 'pointerUp'].map((type) => ({ type, button: 0 }));
      return ask('actions', { actions: [{ ...finger, actions: [place, down, up] }] });
    },
    async type(text) {
      const [box] = Object.values(await call<object>('GET', `/session/${sessionId}/element/active`));
      await ask(`element/${box}/value`, { text });
    },
    picture: async () => Buffer.from(await call<string>('GET', `/session/${sessionId}/screenshot`), 'base64'),
    async close() {
      await call('DELETE', `/session/${sessionId}`).catch(() => {});
      driver.kill();
      screen.kill();
    },
  };
}
