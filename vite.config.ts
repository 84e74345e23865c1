import { defineConfig } from 'vite';
import project from './package.json' with { type: 'json' };
import { resources } from './tools/vite-resources.ts';

export default defineConfig({
  // Relative, so that the built game runs from any folder of any server.
  base: './',
  appType: 'mpa',
  plugins: [resources()],
  build: { outDir: 'dist', chunkSizeWarningLimit: 1000 },
  // All at once, or a page that finds another library while it loads would have to load anew.
  optimizeDeps: {
    include: Object.keys(project.dependencies),
    noDiscovery: true,
  },
});
