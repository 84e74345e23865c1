// Runs one of the project's commands on a machine that has Node.js and nothing else: `node tools/run.mjs start`.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const [major, minor] = process.versions.node.split('.').map(Number);
if (!(major > 22 || (major === 22 && minor >= 12) || (major === 20 && minor >= 19))) {
  console.error(`This needs Node.js 20.19, 22.12 or newer, and here is ${process.version}.`);
  process.exit(1);
}

process.chdir(fileURLToPath(new URL('..', import.meta.url)));
install();
const { register } = await import('tsx/esm/api');
register();
await import(`./${process.argv[2]}.ts`);

/** Installs the packages when some are missing or of another version. */
function install() {
  const installed = 'node_modules/.package-lock.json';
  const packages = (file) => Object.entries(JSON.parse(readFileSync(file, 'utf8')).packages);
  const fresh = !existsSync(installed);
  if (!fresh) {
    const versions = new Map(packages(installed).map(([path, { version }]) => [path, version]));
    const wanted = packages('package-lock.json').filter(([path, { optional }]) => path && !optional);
    if (wanted.every(([path, { version }]) => versions.get(path) === version)) return;
  }
  console.log('Installing packages ...');
  const options = { stdio: 'inherit', shell: process.platform === 'win32' };
  const { status } = spawnSync('npm', [fresh ? 'ci' : 'install', '--no-audit', '--no-fund'], options);
  if (status !== 0) process.exit(status ?? 1);
}
