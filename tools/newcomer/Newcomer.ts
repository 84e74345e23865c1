import { setImmediate } from 'node:timers/promises';
import { onTestHost } from '../../gameserver/onTestHost';
import { logout } from '../../src/account/logout';
import { ViewMan } from '../../src/core/views/ViewMan';
import { director, type Node, touchEnd, touchMove, touchStart, type Vec } from '../../src/engine';
import { useHost } from '../../src/host/host';
import { places } from '../monkey/eyes';
import { Phone } from '../monkey/Phone';
import { screenNames } from '../monkey/Play';
import { startClient } from '../monkey/startClient';

const FRAME = 1 / 30;

/** A new player on a phone in this process, who does only what is shown to him. */
export class Newcomer {
  readonly phone = new Phone();
  readonly server = onTestHost(this.phone, { now: () => this.phone.trueTime(), leadsNewcomers: true });
  /** Errors of the game, and things that he did not find. */
  readonly failures: string[] = [];

  constructor() {
    useHost(this.phone);
    this.phone.onThrow = (error) => this.failures.push(String((error as Error).stack));
    Object.assign(console, { log() {}, warn() {}, error() {} });
    director.resize({ width: 1080, height: 1920, pixels: 0.5 });
  }

  /** From the first screen to the square, with a hero. */
  async begin() {
    await startClient();
    await this.setsOut();
    await this.taps('SelectRoleView', 'background.bg.editbox');
    this.phone.type('小满');
    await this.tapsWords('确定');
  }
  async leavesAndComesBack() {
    logout();
    await this.waits(1);
    await this.setsOut();
  }
  /** Closes the notice over the first screen, and starts the game. */
  private async setsOut() {
    await this.finds(() => this.sees('NoticeView'), 'NoticeView');
    await this.waits(1);
    await this.taps('NoticeView', 'back.root.quit');
    await this.tapsWords('开始游戏');
  }

  async waits(seconds: number) {
    const { phone } = this;
    for (let left = seconds; left > 0; left -= FRAME) {
      phone.advance(FRAME * 1000);
      phone.attempt(() => director.step(FRAME));
      await setImmediate();
      await phone.settled();
    }
  }

  sees(view: string, path = '') {
    const node = ViewMan.share().activedView(view)?.at(path);
    return node?.live ? node : null;
  }
  /** The bee's words, or the ring around what has to be tapped. */
  sign() {
    return this.sees('GuideView', 'talk') ?? this.sees('GuideView', 'light.ring');
  }

  async touches({ x, y }: Vec, pull = 0) {
    const { phone } = this;
    phone.attempt(() => touchStart(1, { x, y }));
    for (let way = 0; way < pull; way += 30) {
      await this.waits(0.04);
      phone.attempt(() => touchMove(1, { x, y: y - way }));
    }
    await this.waits(0.06);
    phone.attempt(() => touchEnd(1, { x, y: y - pull }));
  }
  async taps(view: string, path: string) {
    await this.touches(middle(await this.finds(() => this.sees(view, path), path)));
  }
  async tapsWords(words: string) {
    await this.touches((await this.finds(() => places().find((one) => one.words.includes(words)), words)).at);
  }

  private async finds<T>(look: () => T | null | undefined, what: string): Promise<T> {
    for (let tries = 0; tries < 100; tries++) {
      const found = look();
      await this.waits(0.2);
      if (found) return found;
    }
    throw new Error(`"${what}" is not on ${screenNames()}`);
  }
}

export const middle = (node: Node) =>
  node.toWorld({ x: node.width * (0.5 - node.anchorX), y: node.height * (0.5 - node.anchorY) });
