/** `npm run build -- --host wechat --settings ../wechat.json`: makes the client of one host, in `dist/wechat`. */
import { cpSync, readdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { build } from 'vite';
import { RESOURCES } from './files';
import { isMiniGame, type MiniGameName, packMiniGame } from './packages';
import { buildResources } from './resources/build';
import { ROOT } from './root';
import { versionOf } from './vite-resources';

/** Bytes: the least that one of the hosts takes as a game's first package. */
const LARGEST = 4 * 2 ** 20;

const { values } = parseArgs({
  options: { host: { type: 'string', default: 'browser' }, settings: { type: 'string' } },
});
const { host, settings } = values;
const out = join(ROOT, 'dist', host);

if ((await buildResources()).problems.length) process.exit(1);
if (isMiniGame(host)) await buildMiniGame(host);
else if (host === 'browser' || host === 'native') await buildPage();
else fail(`There is no host "${host}": take browser, native, wechat, oppo or vivo.`);

async function buildPage() {
  if (host === 'native') process.env.VITE_CHANNEL ||= 'apptest';
  await build({ root: ROOT, build: { outDir: out } });
}

async function buildMiniGame(name: MiniGameName) {
  const { env } = process;
  const { VITE_ORIGIN_ADDRESS, VITE_RESOURCE_ADDRESS } = env;
  if (!VITE_ORIGIN_ADDRESS || !VITE_RESOURCE_ADDRESS) {
    fail('A mini-game has no page to start from: it needs VITE_ORIGIN_ADDRESS and VITE_RESOURCE_ADDRESS.');
  }
  if (settings) env.VITE_PLATFORM_SETTINGS = readFileSync(settings, 'utf8');
  await reportSettings(name);

  const release = versionOf(RESOURCES);
  await packMiniGame(name, { out, resources: `${VITE_RESOURCE_ADDRESS}${release}/`, env });
  const size = sizeOf(out);
  console.log(`dist/${name} is the package: ${megabytes(size)} MB of ${megabytes(LARGEST)}.`);
  if (size > LARGEST) fail('That is more than the host takes: keep some files of src/host/packed.ts out of it.');

  const far = join(ROOT, 'dist/resources');
  rmSync(far, { recursive: true, force: true });
  cpSync(RESOURCES, join(far, release), { recursive: true, filter: (path) => !path.endsWith('/type') });
  console.log(`Copy what is in dist/resources to ${VITE_RESOURCE_ADDRESS} before players get the package.`);
}

/** What is missing is not offered to players, and a name that means nothing is surely a slip. */
async function reportSettings(name: MiniGameName) {
  const { settings: known } = (await import(`../src/platform/${name}/settings.ts`)) as {
    settings: Record<string, string>;
  };
  const given = Object.keys(JSON.parse(process.env.VITE_PLATFORM_SETTINGS || '{}'));
  const unknown = given.filter((key) => !(key in known));
  if (unknown.length) fail(`src/platform/${name}/settings.ts knows no ${unknown.join(', ')}.`);
  const missing = Object.keys(known).filter((key) => !known[key]);
  if (missing.length) console.log(`Not set, and what needs it is not offered: ${missing.join(', ')}.`);
}

function sizeOf(folder: string) {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((path) => statSync(join(folder, path)));
  return files.reduce((sum, file) => sum + (file.isFile() ? file.size : 0), 0);
}

function megabytes(bytes: number) {
  return (bytes / 2 ** 20).toFixed(1);
}

function fail(reason: string): never {
  console.error(reason);
  process.exit(1);
}
