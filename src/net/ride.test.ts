import { expect, test } from 'vitest';
import { LINE } from '../../gameserver/Faults';
import { sendMail } from '../../gameserver/mails';
import { onTestHost } from '../../gameserver/onTestHost';
import { comeHome, listen, newClient } from '../account/test/client';
import { ItemId } from '../core/tables/ItemId';
import type { HttpReply, HttpRequest, SocketEvents } from '../host/host';
import { play } from '../host/test/play';
import { TestHost } from '../host/test/TestHost';
import { MessageSystem } from '../mail/MessageSystem';
import { NetProtocol } from './NetProtocol';
import { OneByOne } from './OneByOne';

/** A phone in a train: answers take between 0.2 and 4 s, and those that would come while it has no line are lost. */
class Train extends TestHost {
  isSlow = false;
  isDown = false;
  /** Without a line requests fail at once, or get no answer. */
  fails = false;
  /** Without a line the socket opens, and closes at once; else it does not open. */
  opens = false;

  /** So many more requests can be under way; others wait. */
  free = Number.POSITIVE_INFINITY;
  private readonly waiting: (() => void)[] = [];

  override http(request: HttpRequest, done: (reply: HttpReply) => void) {
    if (!this.free) return void this.waiting.push(() => this.http(request, done));
    this.free--;
    const end = (reply: HttpReply) => {
      stop();
      this.free++;
      this.waiting.shift()?.();
      done(reply);
    };
    const none = { status: 0, text: '' };
    const stop = this.after(this.isDown && this.fails ? 30 : request.timeout, () => end(none));
    if (this.isDown) return;
    super.http({ ...request, timeout: Number.POSITIVE_INFINITY }, (reply) => {
      this.after(this.isSlow ? 200 + 3800 * this.random() : 0, () => this.isDown || end(reply));
    });
  }

  override socket(address: string, events: SocketEvents) {
    if (this.opens || !this.isDown) return super.socket(address, events);
    this.after(30, () => {
      events.onError();
      events.onClose();
    });
    return { state: 'closed' as const, send() {}, close() {} };
  }
}

async function board(fails: boolean, opens: boolean) {
  const host = new Train();
  const server = onTestHost(host);
  newClient({}, { host, server });
  const { id } = await comeHome();
  server.change(id, (act) => act.give({ id: ItemId.Gem, nm: 1000 }));
  await play(60);
  Object.assign(host, { fails, opens, isSlow: true });
  /** The line is away for some seconds, and a letter comes meanwhile. */
  const drop = async (seconds: number) => {
    host.isDown = true;
    server.faults.set(LINE, 'drop');
    server.dropLines();
    server.change(id, (act) => sendMail(act, { tp: 0 }));
    await play(seconds);
    server.faults.clear();
    host.isDown = false;
  };
  return { host, drop };
}

const mean = (values: readonly number[]) => values.reduce((sum, value) => sum + value) / values.length;

test.each([
  ['requests fail', true, false, Number.POSITIVE_INFINITY, 4],
  ['requests stay without an answer', false, false, Number.POSITIVE_INFINITY, 4],
  ['the line opens for a moment', false, true, Number.POSITIVE_INFINITY, 4],
  ['a browser sends six requests at a time', false, true, 6, 5],
])(
  'on a ride through tunnels in which %s, buttons and letters are there soon after each',
  async (_, fails, opens, free, most) => {
    const { host, drop } = await board(fails, opens);
    host.free = free;
    const button = new OneByOne();
    const waits: { button: number[]; letter: number[] } = { button: [], letter: [] };
    for (let tunnel = 0; tunnel < 12; tunnel++) {
      const letters = MessageSystem.share().messages.length;
      const began = host.now();
      // He taps before the tunnel, or in it.
      host.after(500 * (tunnel % 2), () => button.ask(() => NetProtocol.share().buyItemByGem(1)));
      await play(0.1);
      await drop(1.5 + 1.5 * host.random());
      const back = host.now();
      let isFree = false;
      let isThere = false;
      while (host.now() < began + 30_000) {
        await play(0.1);
        const wait = (host.now() - back) / 1000;
        if (!isFree)
          button.ask(() => {
            isFree = true;
            waits.button.push(wait);
            return undefined;
          });
        if (!isThere && MessageSystem.share().messages.length > letters) {
          isThere = true;
          waits.letter.push(wait);
        }
      }
    }
    expect([waits.button.length, waits.letter.length]).toEqual([12, 12]);
    expect(mean(waits.button)).toBeLessThan(Math.min(most, 4));
    expect(mean(waits.letter)).toBeLessThan(most);
    expect(Math.max(...waits.button)).toBeLessThan(6);
  },
);

test('after a single drop all rooms ask at once: first for the player, then those to which the server speaks', async () => {
  const { host, drop } = await board(true, false);
  await drop(2);
  const asked = listen(host);
  await play(3);
  const [first, ...others] = asked.filter((name) => name !== 'stage_pro_get');
  expect(first).toBe('user/info');
  expect(others.length).toBeGreaterThan(25);
  const places = ['main_task_info', 'message_info', 'friend_info', 'activity/list', 'pet_info'].map((name) =>
    others.indexOf(name),
  );
  expect(Math.min(...places)).toBeGreaterThanOrEqual(0);
  expect(Math.max(...places)).toBe(places.at(-1));
});
