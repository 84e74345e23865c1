import { startVitest } from 'vitest/node';
import { installPackages } from './apt';
import { findChromium, SHELL } from './chromium';
import { buildResources } from './resources/build';

if (!findChromium() && !(installPackages(SHELL) && findChromium())) {
  console.error(`Chromium is missing: install it (on Debian: apt install ${SHELL}), or give its path in CHROMIUM.`);
  process.exit(1);
}

const started = Date.now();
let passed = 0;
let failed = (await buildResources()).problems.length;
const vitest = await startVitest('test', process.argv.slice(3), { run: true });
for (const module of vitest.state.getTestModules()) {
  const results = [...module.children.allTests()].map((test) => test.result().state);
  passed += results.filter((state) => state === 'passed').length;
  // A file can also fail outside its tests.
  failed += results.filter((state) => state === 'failed').length || (module.state() === 'failed' ? 1 : 0);
}
failed += vitest.state.getUnhandledErrors().length;
await vitest.close();
const seconds = Math.round((Date.now() - started) / 1000);
console.log(`${passed} passed, ${failed} failed in ${seconds} s (all of them: 180 at most)`);
process.exit(failed || !passed ? 1 : 0);
