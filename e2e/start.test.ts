import { execFileSync, spawn } from 'node:child_process';
import { cpSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, type TestContext, test } from 'vitest';
import type { director, Label, Node } from '../src/engine';
import { ROOT } from '../tools/root';
import { COARSE, drawNothing, sharedBrowser } from './browser';
import { Player } from './Player';
import { readPicture } from './picture';

/**
 * A fresh copy of the project, in a folder whose name has signs that addresses must encode. The packages are linked,
 * since `npm ci` is checked elsewhere. Of the built resources some are missing: to build all would take a minute.
 */
const folder = mkdtempSync(join(tmpdir(), '新 game-'));
const STEPS = 'build/steps';
const UNBUILT = ['layout-HomeView', 'texture-guide', 'type-page'];

beforeAll(() => {
  const files = execFileSync('git', ['ls-files', '-z'], { cwd: ROOT, encoding: 'utf8' }).split('\0').filter(Boolean);
  for (const file of files) cpSync(join(ROOT, file), join(folder, file));
  cpSync(join(ROOT, STEPS), join(folder, STEPS), { recursive: true });
  for (const step of UNBUILT) rmSync(join(folder, STEPS, step), { recursive: true });
  symlinkSync(join(ROOT, 'node_modules'), join(folder, 'node_modules'));
});
afterAll(() => rmSync(folder, { recursive: true, force: true }));

/** Runs a command of the README, and opens a page of the address that it prints. */
async function open({ onTestFinished }: TestContext, words: string, path = '') {
  const command = spawn('npm', words.split(' '), { cwd: folder, detached: true, env: { ...process.env, PORT: '0' } });
  // Ends the command with all processes that it has started, since only one may use the folder's players.
  onTestFinished(async () => {
    const ended = new Promise((resolve) => command.once('close', resolve));
    process.kill(-command.pid!);
    await ended;
  });
  const address = await new Promise<string>((resolve, reject) => {
    let said = '';
    const listen = (text: Buffer) => {
      said += text;
      const [found] = /http:\S+/.exec(said) ?? [];
      if (found) resolve(found);
    };
    command.stdout?.on('data', listen);
    command.stderr?.on('data', listen);
    command.once('exit', () => reject(new Error(said)));
  });
  const page = await (await sharedBrowser()).newPage(COARSE);
  onTestFinished(() => page.close());
  // One of the two starts is drawn.
  if (path) await page.addInitScript(drawNothing);
  // The development server sends each module by itself, which can take long on a busy machine.
  await page.goto(address + path, { timeout: 100_000 });
  return page;
}

/** The buttons that lead home, the last one first. */
const WAY = ['确定', 'NoticeView.back.root.quit', '开始游戏'];

/**
 * Taps on until the home screen is there. The game's own page has nothing for tests, so this finds the running scene
 * among the exports of its scripts.
 */
async function findHome(page: Page) {
  // As text, since the tests' own loader would change the imports.
  const modules = await page.evaluateHandle<object[]>(
    `Promise.all([...document.querySelectorAll('link[rel=modulepreload]')].map(({ href }) => import(href)))`,
  );
  const look = () =>
    page.evaluate(
      ([loaded, way]) => {
        const things = loaded.flatMap((module) => Object.values(module));
        const game = things.find((it) => it instanceof Object && 'scene' in it && 'toScreen' in it) as typeof director;
        function* shown(node = game.scene): Generator<Node> {
          if (!node?.live) return;
          yield node;
          for (const child of node.children) yield* shown(child);
        }
        const find = (what: string) =>
          game.scene?.at(`Canvas.${what}`) ??
          [...shown()].find(({ components }) => components.some((one) => (one as Label).text === what));
        const next = way.map(find).find((node) => node?.live);
        return { home: !!find('推图'), next: next ? game.toScreen(next.toWorld()) : null };
      },
      [modules, WAY] as const,
    );
  for (let seen = await look(); !seen.home; seen = await look()) {
    if (seen.next) await page.touchscreen.tap(seen.next.x, seen.next.y);
    await page.waitForTimeout(300);
  }
}

test('npm start: a new player gets to the home screen', async (context) => {
  const page = await open(context, 'start');
  const faults: string[] = [];
  page.on('pageerror', ({ message }) => faults.push(message));
  await findHome(page);
  // The canvas alone, right after a frame: the page behind it has a picture of its own.
  const picture = await page.evaluate(
    () =>
      new Promise<string>((seen) => {
        requestAnimationFrame(() => seen(document.querySelector('canvas')!.toDataURL()));
      }),
  );
  expect(faults).toEqual([]);
  await readPicture(picture);
});

test('npm run dev: so does a developer', async (context) => {
  const player = await Player.at(await open(context, 'run dev', 'e2e/game/'));
  await player.enters();
  await player.reads('创建角色');
});
