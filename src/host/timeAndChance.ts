import type { Host } from './host';

/** Time and random numbers from JavaScript's own functions, the same on every host. */
export const timeAndChance: Pick<Host, 'now' | 'random' | 'every' | 'after'> = {
  now: () => Date.now(),
  random: () => Math.random(),
  every(milliseconds, callback) {
    const timer = setInterval(callback, milliseconds);
    return () => clearInterval(timer);
  },
  after(milliseconds, callback) {
    const timer = setTimeout(callback, milliseconds);
    return () => clearTimeout(timer);
  },
};
