import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { ROOT } from './root';

/** Imports and re-exports of more than types. */
const IMPORT = /^(?:import|export) (?!type )[^;]*?from '(\.[^']+)'/gm;

/** Modules and all of the project that they import, by their paths from the project's root: a step's inputs. */
export function withImports(...modules: readonly string[]) {
  const found = new Set(modules);
  // What is added on the way has its turn too.
  for (const module of found) {
    for (const [, path] of readFileSync(join(ROOT, module), 'utf8').matchAll(IMPORT)) {
      const file = join(dirname(module), path!);
      const full = [`${file}.ts`, `${file}/index.ts`, file].find((name) => existsSync(join(ROOT, name)));
      if (full) found.add(full);
    }
  }
  return [...found].sort();
}
