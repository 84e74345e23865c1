import type { Plugin } from 'vite';

/** Parts of the renderer that it would load by itself when somebody asked it to. */
const ASKING = /pixi\.js.*(browserExt|webworkerExt|autoDetectRenderer|loadBitmapFont)\.mjs$/;
const ASKED = /(browserAll|webworkerAll|WebGLRenderer|WebGPURenderer|CanvasRenderer|BitmapFont)\.mjs$/;
const NOTHING = 'nothing:';

/** The engine brings along what it draws with. Nobody loads the rest, which would come with every first start. */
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
