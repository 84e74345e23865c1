import { execFileSync, spawn } from 'node:child_process';
import { copyFileSync, existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { brotliDecompressSync } from 'node:zlib';
import WebSocket from 'ws';
import { ROOT } from '../root';
import { type Engine, insist, PHONE } from './engine';

/** A package with this browser, made for machines without a screen. */
const PACKAGE = 'chrome-aws-lambda@3.1.1';
const FOLDER = join(ROOT, 'build/chromium83');

/** Unpacks the browser, its libraries and its software renderer. */
function install() {
  if (existsSync(join(FOLDER, 'chromium'))) return;
  console.log('Fetching Chromium 83 ...');
  const drawing = join(FOLDER, 'swiftshader');
  mkdirSync(drawing, { recursive: true });
  const run = (command: string, ...words: string[]) => execFileSync(command, words, { cwd: FOLDER, stdio: 'pipe' });
  const [file] = JSON.parse(run('npm', 'pack', PACKAGE, '--json').toString()) as { filename: string }[];
  run('tar', 'xzf', file!.filename, '--strip-components=2', 'package/bin');
  for (const name of ['aws.tar', 'swiftshader.tar']) {
    writeFileSync(join(FOLDER, name), brotliDecompressSync(readFileSync(join(FOLDER, `${name}.br`))));
    run('tar', 'xf', name);
  }
  for (const name of ['libEGL.so', 'libGLESv2.so']) copyFileSync(join(FOLDER, name), join(drawing, name));
  // Written last, since its existence means that the installation is complete.
  writeFileSync(join(FOLDER, 'chromium'), brotliDecompressSync(readFileSync(join(FOLDER, 'chromium.br'))), {
    mode: 0o755,
  });
}

interface DevToolsReply {
  id: number;
  result: unknown;
}

/** The browser of older Android phones, since many web views were never updated. */
export async function chromium83(): Promise<Engine> {
  install();
  const profile = mkdtempSync(join(tmpdir(), 'chromium83-'));
  const flags = ['--headless', '--no-sandbox', '--no-zygote', '--disable-dev-shm-usage', '--mute-audio'];
  const drawing = ['--use-gl=swiftshader', '--ignore-gpu-blacklist'];
  const port = ['--remote-debugging-port=0', `--user-data-dir=${profile}`];
  const env = { ...process.env, LD_LIBRARY_PATH: `${FOLDER}:${FOLDER}/lib` };
  const browser = spawn(join(FOLDER, 'chromium'), [...flags, ...drawing, ...port, 'about:blank'], {
    env,
    stdio: 'ignore',
  });

  const page = await insist(async () => {
    const [number] = readFileSync(join(profile, 'DevToolsActivePort'), 'utf8').split('\n');
    const answer = await fetch(`http://127.0.0.1:${number}/json`);
    const pages = (await answer.json()) as { type: string; webSocketDebuggerUrl: string }[];
    return pages.find(({ type }) => type === 'page');
  }, 'Chromium 83');
  const line = new WebSocket(page.webSocketDebuggerUrl);
  await new Promise((open) => line.once('open', open));
  const waiting = new Map<number, (result: unknown) => void>();
  line.on('message', (data) => {
    const { id, result } = JSON.parse(String(data)) as DevToolsReply;
    waiting.get(id)?.(result);
    waiting.delete(id);
  });
  let last = 0;
  const send = <T>(method: string, params = {}) =>
    new Promise<T>((answer) => {
      waiting.set(++last, answer as (result: unknown) => void);
      line.send(JSON.stringify({ id: last, method, params }));
    });
  const resize = (size: typeof PHONE) =>
    send('Emulation.setDeviceMetricsOverride', { ...size, deviceScaleFactor: 1, mobile: true });
  await resize(PHONE);
  await send('Emulation.setTouchEmulationEnabled', { enabled: true });

  return {
    open: (url) => send('Page.navigate', { url }),
    async evaluate<T>(expression: string) {
      const asked = { expression, awaitPromise: true, returnByValue: true };
      const { result, exceptionDetails } = await send<{
        result: { value: T };
        exceptionDetails?: { exception: { description: string } };
      }>('Runtime.evaluate', asked);
      if (exceptionDetails) throw new Error(exceptionDetails.exception.description);
      return result.value;
    },
    async tap(place) {
      await send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [place] });
      await send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    },
    type: (text) => send('Input.insertText', { text }),
    resize,
    picture: async () => Buffer.from((await send<{ data: string }>('Page.captureScreenshot')).data, 'base64'),
    close() {
      browser.once('exit', () => rmSync(profile, { recursive: true, force: true }));
      browser.kill();
    },
  };
}
