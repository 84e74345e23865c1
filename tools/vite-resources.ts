import { createHash } from 'node:crypto';
import { cpSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { extname, join, resolve } from 'node:path';
import type { Plugin } from 'vite';
import { RESOURCES, sendResource } from './files.ts';

/** Changes whenever one of the built resources does. */
function versionOf(folder: string) {
  const hash = createHash('sha256');
  for (const file of readdirSync(folder, { recursive: true, encoding: 'utf8' }).sort()) {
    if (statSync(join(folder, file)).isFile()) hash.update(file).update(readFileSync(join(folder, file)));
  }
  return hash.digest('hex').slice(0, 8);
}

/** What every start needs: the browser fetches it while the code is still on its way. */
const FIRST = [
  'type/own.css',
  'type/own-700-1.woff2',
  'data/zh.json',
  'widget/Scene.json',
  'widget/LoginView.json',
  'texture/ui.json',
  'texture/ui.png',
  'texture/journey.png',
  'texture/title.png',
  'spines/denglu.json',
  'spines/denglu.atlas',
  'spines/denglu.png',
];
const KINDS: Record<string, string> = { '.css': 'style', '.woff2': 'font' };

/**
 * The built resources as part of the page. The shipped ones stand in a folder named by their content, so that caches
 * may keep them for ever and never mix two releases. In the native app their paths stay: updates replace single files.
 */
export function resources(): Plugin {
  let folder = '/res/';
  let outDir = '';
  return {
    name: 'resources',
    config(_config, { command }) {
      if (command === 'build')
        folder = process.env.VITE_CHANNEL === 'apptest' ? 'res/' : `res/${versionOf(RESOURCES)}/`;
      return { define: { 'import.meta.env.VITE_RESOURCES': JSON.stringify(folder) } };
    },
    configResolved(config) {
      outDir = resolve(config.root, config.build.outDir);
    },
    transformIndexHtml(_html, { path, server }) {
      if (server || path !== '/index.html') return;
      return FIRST.map((file) => {
        const as = KINDS[extname(file)] ?? 'fetch';
        return { tag: 'link', attrs: { rel: 'preload', as, href: folder + file, crossorigin: as !== 'style' } };
      });
    },
    writeBundle() {
      cpSync(RESOURCES, join(outDir, folder), { recursive: true });
    },
    configureServer({ middlewares }) {
      middlewares.use('/res', (request, response) => {
        sendResource(response, new URL(request.url ?? '', 'http://localhost').pathname);
      });
    },
  };
}
