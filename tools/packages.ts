import { cpSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { zlibSync } from 'fflate';
import { rolldown } from 'rolldown';
import { Channel, type ChannelKey } from '../src/core/app/Channel';
import { PACKED } from '../src/host/packed';
import { RESOURCES } from './files';
import { ROOT } from './root';

interface MiniGamePackage {
  channel: ChannelKey;
  /** The script that the host runs. */
  entry: string;
}

/** The mini-game hosts, and what each wants of a package. */
export const PACKAGES = {
  wechat: { channel: '11186', entry: 'game.js' },
  oppo: { channel: '11824', entry: 'main.js' },
  vivo: { channel: 'vivo', entry: 'main.js' },
} satisfies Record<string, MiniGamePackage>;
export type MiniGameName = keyof typeof PACKAGES;

interface Options {
  out: string;
  /** Where the resources lie that the package has no room for, with their release in it; ends in "/". */
  resources: string;
  minify?: boolean;
  /** The module that starts the game. */
  input?: string;
  env?: Readonly<Record<string, string>>;
}

/** Makes the package of a mini-game: one script, and the files of the first screens. */
export async function packMiniGame(name: MiniGameName, { out, resources, minify = true, input, env }: Options) {
  const { channel, entry } = PACKAGES[name];
  rmSync(out, { recursive: true, force: true });
  const code = await rolldown({
    cwd: ROOT,
    input: input ?? 'src/main.ts',
    platform: 'browser',
    resolve: { conditionNames: [name, 'import', 'module', 'browser', 'default'] },
    transform: {
      target: 'es2020',
      define: {
        // What the renderer takes for granted.
        navigator: '{"userAgent":"","gpu":null}',
        performance: 'Date',
        'import.meta.env': JSON.stringify({ VITE_CHANNEL: channel, VITE_RESOURCES: resources, ...env }),
      },
    },
  });
  await code.write({ file: join(out, entry), format: 'cjs', minify, codeSplitting: false });
  await code.close();
  copyResources(join(out, 'res'));
  return { out, version: Channel.lists[channel].version };
}

function copyResources(folder: string) {
  for (const path of Object.values(PACKED).flat()) {
    const file = join(folder, path);
    mkdirSync(dirname(file), { recursive: true });
    if (path.endsWith('.png')) cpSync(join(RESOURCES, path), file);
    // Most texts are long.
    else writeFileSync(`${file}.bin`, zlibSync(readFileSync(join(RESOURCES, path)), { level: 9 }));
  }
}
