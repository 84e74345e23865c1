import { existsSync } from 'node:fs';
import { join } from 'node:path';
import type { Browser, BrowserContext, CDPSession, Page } from 'playwright-core';
import type { Eyes } from '../../e2e/game/page';
import { stopTime } from '../../e2e/time';
import type { GameServer } from '../../gameserver/GameServer';
import type { OwnTime } from './OwnTime';

declare const eyes: Eyes;

export interface Phone {
  browser: Browser;
  address: string;
  /** The folder for what it stores. */
  folder: string;
  size: { width: number; height: number };
}

const UNITS: Readonly<Record<string, number>> = { s: 1, m: 60, h: 3600, d: 86_400 };
/** "20", "20s", "5m", "8h", "1d" in seconds. */
function secondsIn(span = '') {
  const [, count, unit = 's'] = /^(\d+(?:\.\d+)?)([smhd])?$/.exec(span) ?? [];
  if (!count) throw new Error(`"${span}" is no time: write 20, 5m, 8h or 1d`);
  return Number(count) * UNITS[unit]!;
}

/** Seconds of a tap, and until the next one. */
const TAP = 0.08;
const NEXT = 0.8;
/** Milliseconds by which the clocks of server and page move on in turn. */
const TURN = 250;
/** Real milliseconds for an answer; after them the game waits for it in its own time. */
const PATIENCE = 3000;

/** Plays the game on a phone by words. The game's time passes only by these actions. */
export class Hand {
  private context!: BrowserContext;
  private page!: Page;
  private fingers!: CDPSession;
  /** Pictures taken since the last call of `seen`. */
  private pictures: Buffer[] = [];
  readonly errors: string[] = [];

  constructor(
    private readonly phone: Phone,
    private readonly server: GameServer,
    private readonly time: OwnTime,
  ) {}

  /** The actions by their words; each returns what there is to read. */
  readonly deeds: Readonly<Record<string, (...words: string[]) => Promise<unknown>>> = {
    tap: async (...words) => this.touch([await this.find(...words)], TAP),
    hold: (x, y, span) => this.touch([{ x: Number(x), y: Number(y) }], secondsIn(span)),
    drag: (...points) => {
      const [x1, y1, x2, y2] = points.map(Number) as [number, number, number, number];
      const steps = Array.from({ length: 9 }, (_, i) => i / 8);
      return this.touch(steps.map((part) => ({ x: x1 + (x2 - x1) * part, y: y1 + (y2 - y1) * part })));
    },
    type: async (...words) => {
      const field = this.page.locator('input');
      await field.fill(words.join(' '));
      await field.press('Enter');
      await this.pass(NEXT);
    },
    wait: (span) => this.pass(secondsIn(span)),
    until: async (words, most = '60') => {
      for (let left = secondsIn(most); left > 0; left--) {
        if ((await this.texts()).some((text) => text.includes(words!))) return;
        await this.pass(1);
      }
      throw new Error(`"${words}" does not come`);
    },
    texts: async () => (await this.texts()).join(' | '),
    look: () => this.look(),
    away: async (span) => {
      await this.close();
      this.time.pass(secondsIn(span) * 1000);
      await this.open();
    },
    sleep: async (span) => {
      const milliseconds = secondsIn(span) * 1000;
      this.time.pass(milliseconds);
      this.server.checkDay();
      await this.page.evaluate((slept) => {
        const { now } = Date;
        Date.now = () => now() + slept;
      }, milliseconds);
      await this.pass(NEXT);
    },
  };

  /** All pictures that were taken, or a new one. */
  async seen() {
    if (!this.pictures.length) await this.look();
    return this.pictures.splice(0);
  }

  async open() {
    const { browser, address, size } = this.phone;
    if (!this.context) {
      const storageState = existsSync(this.memory) ? this.memory : undefined;
      this.context = await browser.newContext({ viewport: size, hasTouch: true, storageState });
      // The loader of this file adds calls of this helper to functions that run in the page.
      await this.context.addInitScript('globalThis.__name = (it) => it');
    }
    this.page = await this.context.newPage();
    this.page.on('pageerror', ({ stack = '' }) => this.errors.push(stack));
    await this.page.addInitScript(stopTime, { later: this.time.now() - Date.now(), patience: PATIENCE });
    await this.page.goto(`${address}e2e/game/`);
    await this.page.waitForFunction('window.eyes', undefined, { polling: 50 });
    this.fingers = await this.context.newCDPSession(this.page);
    await this.pass(3);
  }
  async close() {
    await this.remember();
    await this.page.close();
  }
  /** Keeps what the phone knows, so that the same player comes back with it. */
  remember() {
    return this.context.storageState({ path: this.memory });
  }
  private get memory() {
    return join(this.phone.folder, 'phone.json');
  }

  private async pass(seconds: number) {
    for (let left = seconds * 1000; left > 0; left -= TURN) {
      const turn = Math.min(left, TURN);
      this.time.pass(turn);
      await this.page.evaluate((milliseconds) => window.passTime?.(milliseconds), turn);
    }
    this.server.checkDay();
  }

  /** A finger touches the first point, moves along the others, rests and is lifted. */
  private async touch([first, ...way]: { x: number; y: number }[], rest = 0) {
    const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: { x: number; y: number }[]) =>
      this.fingers.send('Input.dispatchTouchEvent', { type, touchPoints });
    await send('touchStart', [first!]);
    for (const point of way) {
      await send('touchMove', [point]);
      await this.pass(0.04);
    }
    await this.pass(rest);
    await send('touchEnd', []);
    await this.pass(NEXT);
  }

  /** Two numbers are a place; other words name a text or a node, with its number when there are several. */
  private async find(what = '', turn = '0') {
    if (Number.isFinite(Number(what))) return { x: Number(what), y: Number(turn) };
    const place = await this.page.evaluate(([wanted, n]) => eyes.placeOf(wanted, n), [what, Number(turn)] as const);
    if (!place) throw new Error(`"${what}" is not there to tap`);
    return place;
  }
  private texts() {
    return this.page.evaluate(() => eyes.texts());
  }
  private async look() {
    await this.page.evaluate(() => window.passTime?.(50, true));
    const { data } = await this.fingers.send('Page.captureScreenshot');
    this.pictures.push(Buffer.from(data, 'base64'));
  }
}
