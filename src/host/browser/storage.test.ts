import { afterEach, expect, test, vi } from 'vitest';
import { browserStorage } from './storage';

afterEach(() => vi.unstubAllGlobals());

const full = () => {
  throw new Error('full');
};

test.each([
  ['refuses', { getItem: () => 'old', setItem: full }],
  ['silently forgets', { getItem: () => null, setItem: () => {} }],
])('a store that %s what it is given has not kept it, but the page remembers', (_, store) => {
  vi.stubGlobal('localStorage', store);
  const storage = browserStorage();
  expect([storage.set('hero', 'new'), storage.get('hero')]).toEqual([false, 'new']);
});
