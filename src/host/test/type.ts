import { createRequire } from 'node:module';
import { GlobalFonts } from '@napi-rs/canvas';

let hasType = false;

/** The game's own type, so that texts are as wide here as on a phone. */
export function registerType() {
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
