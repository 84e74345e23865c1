import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { ROOT } from './root';

/** Imports and re-exports of more than types. */
const IMPORT = /^(?:import|export) (?!type )[^;]*?from '(\.[^']+)'/gm;

/** A module and all of the project that it imports, by their paths from the project's root: a step's inputs. */
export function withImports(module: string, found = new Set<string>()): string[] {
  if (found.has(module)) return [];
  found.add(module);
  for (const [, path] of readFileSync(join(ROOT, module), 'utf8').matchAll(IMPORT)) {
    const file = join(dirname(module), path!);
    const full = [`${file}.ts`, `${file}/index.ts`, file].find((name) => existsSync(join(ROOT, name)));
    if (full) withImports(full, found);
  }
  return [...found].sort();
}
