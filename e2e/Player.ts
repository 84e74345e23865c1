import type { CDPSession, Page } from 'playwright-core';
import type { Eyes } from './game/page';

declare const eyes: Eyes;

/** A player at a phone: reads what stands on the screen and taps it. Every call waits until that is possible. */
export class Player {
  private constructor(
    readonly page: Page,
    private readonly fingers: CDPSession,
  ) {}

  static async at(page: Page) {
    await page.waitForFunction('window.eyes');
    return new Player(page, await page.context().newCDPSession(page));
  }

  /** Reads a text that contains these words. */
  async reads(words: string) {
    await this.page.waitForFunction((wanted) => eyes.texts().some((text) => text.includes(wanted)), words);
  }

  /** Taps a text, or a node by its path from the screen's name on, as soon as it has come to rest. */
  async taps(what: string) {
    const place = await this.page.waitForFunction((wanted) => {
      const memory = window as unknown as { last?: { x: number; y: number } | null };
      const { last } = memory;
      const now = eyes.placeOf(wanted);
      memory.last = now;
      // Buttons that ask to be pressed never quite rest.
      return now && last && Math.hypot(now.x - last.x, now.y - last.y) < 2 && now;
    }, what);
    const touchPoints = [(await place.jsonValue()) as { x: number; y: number }];
    await this.fingers.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
    await this.fingers.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  }

  /** Types into the text box that was tapped last. */
  async types(text: string) {
    const field = this.page.locator('input');
    await field.fill(text);
    await field.press('Enter');
  }

  /** A newcomer puts the notice away, and leaves the first screen for the game. */
  async enters() {
    await this.taps('NoticeView.back.root.quit');
    await this.taps('开始游戏');
  }

  /** Gives the new hero a name, and begins. */
  async makesHero(name: string) {
    await this.reads('创建角色');
    await this.taps('SelectRoleView.background.bg.editbox');
    await this.types(name);
    await this.taps('确定');
  }
}
