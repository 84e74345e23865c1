import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { ROOT } from './root';

/** Imports and re-exports of more than types. */
const IMPORT = /^(?:import|export) (?!type )[^;]*?from '(\.[^']+)'/gm;

/** Modules and all that they import of the project, as paths from its root: the inputs of a step. */
export function withImports(...modules: readonly string[]) {
  const found = new Set(modules);
  // Modules that are added during the loop are visited too.
  for (const module of found) {
    for (const [, path] of readFileSync(join(ROOT, module), 'utf8').matchAll(IMPORT)) {
      const file = join(dirname(module), path!);
      const full = [`${file}.ts`, `${file}/index.ts`, file].find((name) => existsSync(join(ROOT, name)));
      if (full) found.add(full);
    }
  }
  return [...found].sort();
}
