import { expect, test } from 'vitest';
import { storageIn } from './storage';

const full = () => {
  throw new Error('full');
};

test.each([
  ['refuses', { get: () => 'old', set: full, remove: full }],
  ['silently forgets', { get: () => null, set() {}, remove() {} }],
])('when the store %s a value, the game still remembers it until its end', (_, store) => {
  const storage = storageIn(store);
  expect([storage.set('hero', 'new'), storage.get('hero')]).toEqual([false, 'new']);
});
