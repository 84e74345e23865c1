import type { BrowserContext } from 'playwright-core';
import { YOUNGER } from '../tools/engines/oldest';

/** Removes the functions that the oldest phones lack from all pages, before their scripts run. */
export const makeOld = (context: BrowserContext) => context.addInitScript(forget, YOUNGER);

/** Removes functions from the page, by their owner. */
export function forget(younger: typeof YOUNGER) {
  const find = (path: string) => path.split('.').reduce((at: object, name) => Reflect.get(at, name) ?? {}, window);
  const things = Object.entries(younger).map(([path, names]) => [find(path), names.split(' ')] as const);
  for (const [thing, names] of things) for (const name of names) Reflect.deleteProperty(thing, name);
}
