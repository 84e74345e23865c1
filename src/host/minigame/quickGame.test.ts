import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { openHost as openOppo } from '../oppo';
import { hush } from '../test/hush';
import { openHost as openVivo } from '../vivo';

/** The calls that the game needs at its start on both phones. */
const start = {
  createCanvas: () => ({}),
  onShow() {},
  onKeyboardInput() {},
  onKeyboardComplete() {},
  getSystemInfoSync: () => ({ osType: 'android', osVersionName: '14', system: 'Android 14', language: 'zh' }),
};

beforeEach(() => {
  hush();
  vi.stubEnv('VITE_RESOURCES', 'r2');
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
});

test("VIVO's phones forget the files of an old release, and nothing else", async () => {
  const kept = new Set(['r1-heads-1.png', 'r2-heads-1.png', 'log'].map((name) => `internal://files/${name}`));
  vi.stubGlobal('qg', {
    ...start,
    listDir: ({ success }: { success(found: object): void }) =>
      success({ fileList: [...kept].map((uri) => ({ uri })) }),
    deleteFile: ({ uri }: { uri: string }) => kept.delete(uri),
  });
  await openVivo();
  await vi.waitFor(() => expect([...kept]).toEqual(['internal://files/r2-heads-1.png', 'internal://files/log']));
});

test('the game runs on a phone that cannot list its files', async () => {
  vi.stubGlobal('qg', start);
  expect((await openVivo()).facts.os).toBe('android');
});

/** A browser's request, whose address says how it ends. */
class Request {
  status = 0;
  response = '';
  onload() {}
  onerror() {}
  private address = '';
  private readonly headers: string[] = [];
  open(method: string, address: string) {
    this.address = address;
    this.headers.push(method);
  }
  setRequestHeader(name: string, value: string) {
    this.headers.push(`${name}: ${value}`);
  }
  send(body: string) {
    if (this.address === 'offline') return this.onerror();
    this.status = Number(this.address);
    this.response = [...this.headers, body].join(', ');
    this.onload();
  }
}

test.each([
  ['200', { status: 200, text: 'POST, type: form, a=1' }],
  ['404', { status: 404, text: 'POST, type: form, a=1' }],
  ['offline', { status: 0, text: '' }],
])("a request from OPPO's phones ends at once: %s", async (address, reply) => {
  vi.stubGlobal('XMLHttpRequest', Request);
  vi.stubGlobal('qg', { ...start, env: {}, getFileSystemManager: () => ({}) });
  const done = vi.fn();
  (await openOppo()).http({ method: 'POST', address, headers: { type: 'form' }, body: 'a=1', timeout: 3000 }, done);
  expect(done).toHaveBeenCalledExactlyOnceWith(reply);
});
