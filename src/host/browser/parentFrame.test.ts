import { afterEach, expect, test, vi } from 'vitest';
import { parentFrame } from './parentFrame';

const ORIGIN = 'https://around.test';

afterEach(() => vi.unstubAllGlobals());

/** A page in the frame of another one. */
function framed(around = { postMessage: vi.fn() }) {
  const page = new EventTarget();
  vi.stubGlobal('window', page);
  vi.stubGlobal('parent', around);
  vi.stubGlobal('addEventListener', page.addEventListener.bind(page));
  const say = (message: object) => page.dispatchEvent(Object.assign(new Event('message'), message));
  return { around, say };
}

test('only messages of the page around the game are taken, and only from the right origin', () => {
  const { around, say } = framed();
  const hear = vi.fn();
  const tell = parentFrame(ORIGIN, hear);
  say({ source: {}, origin: ORIGIN, data: 'another frame' });
  say({ source: around, origin: 'https://evil.test', data: 'another page' });
  say({ source: around, origin: ORIGIN, data: { no: 'text' } });
  say({ source: around, origin: ORIGIN, data: 'hello' });
  expect(hear.mock.calls).toEqual([['hello']]);
  tell?.('who plays?');
  expect(around.postMessage).toHaveBeenCalledExactlyOnceWith('who plays?', ORIGIN);
});

test('a page without a frame has no page around it', () => {
  framed();
  vi.stubGlobal('parent', window);
  expect(parentFrame(ORIGIN, () => {})).toBeNull();
});
