import type { CDPSession, Page } from 'playwright-core';
import type { Eyes } from './game/page';

declare const eyes: Eyes;

/** A player at a phone: reads the screen and taps on it. Every call waits until that is possible. */
export class Player {
  private constructor(
    readonly page: Page,
    private readonly fingers: CDPSession,
  ) {}

  static async at(page: Page) {
    // Waits in the test, since the page's own clock may stand still.
    while (!(await page.evaluate('!!window.eyes').catch(() => false))) await new Promise((end) => setTimeout(end, 50));
    return new Player(page, await page.context().newCDPSession(page));
  }

  /** Reads a text that contains these words. */
  async reads(words: string) {
    await this.page.evaluate((wanted) => eyes.reads(wanted), words);
  }

  /** The same for texts in the moving scene, where they cannot be tapped. */
  async sees(words: string) {
    await this.page.evaluate((wanted) => eyes.sees(wanted), words);
  }

  /**
   * Taps a text, or a node by its path from the screen's name on, as soon as it has come to rest. `turn` chooses one of
   * several such nodes, from 0.
   */
  async taps(what: string, turn = 0) {
    const touchPoints = [
      await this.page.evaluate(([wanted, which]) => eyes.finds(wanted, which), [what, turn] as const),
    ];
    await this.fingers.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
    await this.fingers.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  }

  /** Drags from a text or a node up the page, or to the side, and lifts the finger while it moves. */
  async drags(what: string, way: number, aside = 0) {
    const { x, y } = await this.page.evaluate((wanted) => eyes.finds(wanted), what);
    await this.fingers.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] });
    for (let step = 1; step <= 5; step++) {
      const touchPoints = [{ x: x + (aside * step) / 5, y: y - (way * step) / 5 }];
      await this.fingers.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints });
      await this.waits(0.05);
    }
    await this.fingers.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  }

  /** Does nothing for some seconds of the game. */
  async waits(seconds: number) {
    await this.page.evaluate((milliseconds) => window.passTime?.(milliseconds), 1000 * seconds);
  }

  /** Types into the text box that was tapped last. */
  async types(text: string) {
    const field = this.page.locator('input');
    await field.fill(text);
    await field.press('Enter');
  }

  /** Closes the notice, and starts the game from the first screen. */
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
