import { browserHost } from '../browser';
import type { Host } from '../host';
import { Clock } from './Clock';

const replies = new Map<string, object>();

/** Sets the server's answer to a command for looks. Other commands get no answer. */
export function reply(command: string, body: object) {
  replies.set(command, body);
}
export const replyTo = (address: string) => [...replies].find(([command]) => address.includes(`/${command}`))?.[1];

/** A browser whose time goes on by `frame` alone, so that the same look gives the same picture. */
export function lookHost() {
  const clock = new Clock();
  const browser = browserHost();
  const stored = new Map<string, string>();
  const callbacks: ((time: number) => void)[] = [];
  browser.screen.onFrame = (callback) => callbacks.push(callback);

  const host: Host = {
    ...browser,
    now: () => clock.now(),
    random: () => clock.random(),
    every: (milliseconds, callback) => clock.every(milliseconds, callback),
    after: (milliseconds, callback) => clock.after(milliseconds, callback),
    storage: {
      get: (key) => stored.get(key) ?? null,
      set: (key, text) => !!stored.set(key, text),
      remove: (key) => stored.delete(key),
    },
    http({ address, timeout }, done) {
      const body = replyTo(address);
      if (body) clock.after(0, () => done({ status: 200, text: JSON.stringify(body) }));
      else clock.after(timeout, () => done({ status: 0, text: '' }));
    },
    socket: () => ({ state: 'connecting', send() {}, close() {} }),
  };

  const frame = (milliseconds: number) => {
    clock.advance(milliseconds);
    for (const callback of callbacks) callback(clock.time);
  };
  return { host, screen: browser.screen, clock, frame };
}
