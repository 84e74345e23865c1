import { TestWeChat } from '../../src/host/test/TestWeChat';
import { phone } from './phone';

type Script = (globals: Record<string, unknown>) => void;

const platform = new TestWeChat();
const wx = Object.assign(platform, phone(), {
  getUserCryptoManager: () => ({
    getRandomValues({ length, success }: { length: number; success(result: { randomValues: ArrayBuffer }): void }) {
      success({ randomValues: crypto.getRandomValues(new Uint8Array(length)).buffer });
    },
  }),
});

/** Runs a script of the package with what the host gives it, and nothing of the page. */
const run = (script: Script) => {
  const shared = { passTime: (milliseconds: number) => window.passTime?.(milliseconds) };
  const global = Object.defineProperty(shared, 'eyes', { set: (eyes) => Object.assign(window, { eyes }) });
  script({ wx, GameGlobal: global, globalThis: global });
};
Object.assign(window, { run, wx });

const script = document.createElement('script');
script.src = '/package/game.js';
document.body.append(script);
