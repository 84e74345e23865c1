import { expect, test } from 'vitest';
import { storageIn } from './storage';

const full = () => {
  throw new Error('full');
};

test.each([
  ['refuses', { get: () => 'old', set: full, remove: full }],
  ['silently forgets', { get: () => null, set() {}, remove() {} }],
])('a store that %s what it is given has not kept it, but the game remembers', (_, store) => {
  const storage = storageIn(store);
  expect([storage.set('hero', 'new'), storage.get('hero')]).toEqual([false, 'new']);
});
