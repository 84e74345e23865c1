import { createRequire } from 'node:module';
import { createCanvas, GlobalFonts, Image } from '@napi-rs/canvas';
import { endServices } from '../../core/service';
import { useHost } from '../host';
import { TestHost } from './TestHost';

// Node.js before 21 has no `navigator`, and the renderer asks for one when it is loaded.
globalThis.navigator ??= { userAgent: 'node' } as Navigator;
const { DOMAdapter } = await import('pixi.js');

const measured = createCanvas(1, 1).getContext('2d').constructor;
let hasType = false;

/** The game's own type, so that texts are as wide here as on a phone. */
function registerType() {
  if (hasType) return;
  hasType = true;
  const { resolve } = createRequire(import.meta.url);
  for (const weight of ['400', '700']) {
    for (const script of ['chinese-simplified', 'latin']) {
      const file = resolve(`@fontsource/noto-sans-sc/files/noto-sans-sc-${script}-${weight}-normal.woff2`);
      GlobalFonts.registerFromPath(file, 'Noto Sans SC', { weight });
    }
  }
}

DOMAdapter.set({
  createCanvas(width = 1, height = 1) {
    registerType();
    return createCanvas(width, height) as unknown as HTMLCanvasElement;
  },
  createImage: () => new Image() as unknown as HTMLImageElement,
  getCanvasRenderingContext2D: () => measured as typeof CanvasRenderingContext2D,
  getWebGLRenderingContext: () => Object as unknown as typeof WebGLRenderingContext,
  getNavigator: () => ({ userAgent: 'node', gpu: null }),
  getBaseUrl: () => '',
  getFontFaceSet: () => null,
  fetch: () => Promise.reject(new Error('resources come from the host')),
  parseXML: () => {
    throw new Error('the game has no XML');
  },
});

const { director, startEngine } = await import('../../engine');
const { forgetAssets } = await import('../../engine/assets');
const { forgetComponents } = await import('../../engine/component');
const { joinRooms } = await import('../../core/room');
const { i18n } = await import('../../core/texts/i18n');

// Files share their modules, and each begins with a game of its own.
director.run(null);
forgetAssets();
forgetComponents();
joinRooms([]);
endServices('game');
Object.assign(i18n, { languages: { en: {} }, curLang: '' });
useHost(new TestHost());
await startEngine();
