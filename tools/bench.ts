import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { buildResources } from './resources/build';
import { ROOT } from './root';

/** `npm run bench` runs all measurements, `npm run bench -- frame` those with such a name. */
const wanted = process.argv[2] ?? '';
await buildResources();
for (const file of readdirSync(join(ROOT, 'tools/bench')).sort()) {
  if (!file.includes(wanted)) continue;
  const { status } = spawnSync(process.execPath, ['--import', 'tsx', `tools/bench/${file}`], {
    cwd: ROOT,
    stdio: 'inherit',
  });
  if (status !== 0) process.exitCode = 1;
}
