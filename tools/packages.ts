import { cpSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { zlibSync } from 'fflate';
import { rolldown } from 'rolldown';
import { Channel, type ChannelKey } from '../src/core/app/Channel';
import { PACKED } from '../src/host/packed';
import { RESOURCES } from './files';
import { ROOT } from './root';

const GAME = '冒险小英雄';
const ICON = 'icon.png';

interface Package {
  channel: ChannelKey;
  /** The script that the host runs. */
  entry: string;
  /** What the host has to be told of the game, by file. `settings` are those of the platform. */
  manifests(version: string, settings: Readonly<Record<string, string>>): Record<string, object>;
}

/** OPPO and VIVO have one form; each leaves alone what only the other one reads. */
const quickGame = (version: string, { packageName = '' }: Readonly<Record<string, string>>) => ({
  'manifest.json': {
    package: packageName,
    name: GAME,
    icon: `/${ICON}`,
    versionName: version,
    // Two digits for each part of the version.
    versionCode: version.split('.').reduce((code, part) => code * 100 + Number(part), 0),
    minPlatformVersion: 1063,
    type: 'game',
    orientation: 'portrait',
    deviceOrientation: 'portrait',
    config: { logLevel: 'off' },
  },
});

/** The hosts of mini-games, and the package that each takes. */
export const PACKAGES = {
  wechat: {
    channel: '11186',
    entry: 'game.js',
    manifests: (_version, { wxAppId = '' }) => ({
      'game.json': { deviceOrientation: 'portrait' },
      'project.config.json': {
        appid: wxAppId,
        projectname: GAME,
        compileType: 'game',
        // The script comes as it is to be run.
        setting: { es6: false, minified: false, urlCheck: true },
      },
    }),
  },
  oppo: { channel: '11824', entry: 'main.js', manifests: quickGame },
  vivo: { channel: 'vivo', entry: 'main.js', manifests: quickGame },
} satisfies Record<string, Package>;
export type MiniGameName = keyof typeof PACKAGES;
export const isMiniGame = (name: string): name is MiniGameName => name in PACKAGES;

interface Options {
  out: string;
  /** Where the resources of this release lie that the package has no room for; ends in "/". */
  resources: string;
  /** The client's settings by their names, as in the environment. */
  env: Readonly<Record<string, string | undefined>>;
  minify?: boolean;
  /** The module that starts the game. */
  input?: string;
}

/** Makes the package of a mini-game: one script, the files of the first screens, and what the host is told of the game. */
export async function packMiniGame(name: MiniGameName, { out, resources, env, minify = true, input }: Options) {
  const { channel, entry, manifests } = PACKAGES[name];
  const settings = Object.entries(env).filter(([key]) => key.startsWith('VITE_'));
  rmSync(out, { recursive: true, force: true });
  const code = await rolldown({
    cwd: ROOT,
    input: input ?? 'src/main.ts',
    platform: 'browser',
    resolve: { conditionNames: [name, 'import', 'module', 'browser', 'default'] },
    transform: {
      target: 'es2020',
      define: {
        'import.meta.env': JSON.stringify({
          ...Object.fromEntries(settings),
          VITE_CHANNEL: channel,
          VITE_RESOURCES: resources,
        }),
        // What the renderer takes for granted.
        navigator: '{"userAgent":"","gpu":null}',
        performance: 'Date',
      },
    },
  });
  await code.write({ file: join(out, entry), format: 'cjs', minify, codeSplitting: false });
  await code.close();

  copyResources(join(out, 'res'));
  cpSync(join(RESOURCES, 'heads/1.png'), join(out, ICON));
  const told = manifests(Channel.lists[channel].version, JSON.parse(env.VITE_PLATFORM_SETTINGS || '{}'));
  for (const [file, content] of Object.entries(told)) {
    writeFileSync(join(out, file), `${JSON.stringify(content, null, 2)}\n`);
  }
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
