import type { Plugin } from 'vite';

/** Parts of the renderer that it would load on demand. */
const ASKING = /pixi\.js.*(browserExt|webworkerExt|autoDetectRenderer|loadBitmapFont)\.mjs$/;
const ASKED = /(browserAll|webworkerAll|WebGLRenderer|WebGPURenderer|CanvasRenderer|BitmapFont)\.mjs$/;
const NOTHING = 'nothing:';

/** Leaves unused parts of the renderer out of the build, since they would be loaded at every first start. */
export const lean = (): Plugin => ({
  name: 'lean',
  apply: 'build',
  enforce: 'pre',
  resolveId: {
    filter: { id: ASKED },
    handler: (_id, importer = '') => (ASKING.test(importer) ? NOTHING : null),
  },
  load: (id) => (id === NOTHING ? 'export {}' : null),
});
