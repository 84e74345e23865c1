import { createHash } from 'node:crypto';
import { existsSync, linkSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { ROOT } from '../root';

/** What each step has written last, in a folder of its own. */
const KEPT = join(ROOT, 'build/steps');
/** All of it together: what the client loads from. */
const RESOURCES = join(ROOT, 'build/res');

const hashes = new Map<string, string>();

function files(path: string): string[] {
  if (!statSync(path).isDirectory()) return [path];
  return readdirSync(path)
    .sort()
    .flatMap((name) => files(join(path, name)));
}

/** Changes whenever one of the files and folders does. */
export function keyOf(inputs: readonly string[]) {
  const key = createHash('sha256');
  for (const input of inputs) {
    const path = join(ROOT, input);
    if (!existsSync(path)) throw new Error(`its input ${input} does not exist`);
    for (const file of files(path)) {
      const hash = hashes.get(file) ?? createHash('sha256').update(readFileSync(file)).digest('hex');
      hashes.set(file, hash);
      key.update(`${relative(ROOT, file)} ${hash}\n`);
    }
  }
  return key.digest('hex').slice(0, 16);
}

/** The folder for what a step writes from inputs with this key. */
export const folderOf = (step: string, key: string) => join(KEPT, step, key);

const resultOf = (step: string) =>
  existsSync(join(KEPT, step)) ? readdirSync(join(KEPT, step)).find((name) => name !== 'draft') : undefined;

export const hasResult = (step: string) => resultOf(step) !== undefined;

/** An empty folder to write into, so that a step that fails half-way leaves the last good result in place. */
export function draftOf(step: string) {
  const draft = join(KEPT, step, 'draft');
  rmSync(draft, { recursive: true, force: true });
  mkdirSync(draft, { recursive: true });
  return draft;
}

export function keepDraft(step: string, key: string) {
  const folder = join(KEPT, step);
  for (const old of readdirSync(folder)) if (old !== 'draft') rmSync(join(folder, old), { recursive: true });
  renameSync(join(folder, 'draft'), join(folder, key));
}

/** Throws away what steps have written that are no more. */
export function forgetAllBut(steps: readonly string[]) {
  for (const step of keptSteps()) if (!steps.includes(step)) rmSync(join(KEPT, step), { recursive: true });
}

const keptSteps = () => (existsSync(KEPT) ? readdirSync(KEPT) : []);

/** Brings the resources folder up to what the steps have written; what no step writes any more goes. */
export function assemble(fail: (step: string, message: string) => void) {
  const wanted = new Map<string, { step: string; file: string }>();
  for (const step of keptSteps()) {
    const result = resultOf(step);
    if (!result) continue;
    const folder = join(KEPT, step, result);
    for (const file of files(folder)) {
      const path = relative(folder, file);
      const other = wanted.get(path);
      if (other) fail(step, `${path} is written by ${other.step} too`);
      else wanted.set(path, { step, file });
    }
  }
  mkdirSync(RESOURCES, { recursive: true });
  for (const file of files(RESOURCES)) if (!wanted.has(relative(RESOURCES, file))) rmSync(file);
  for (const [path, { file }] of wanted) {
    const target = join(RESOURCES, path);
    if (existsSync(target) && statSync(target).ino === statSync(file).ino) continue;
    mkdirSync(dirname(target), { recursive: true });
    rmSync(`${target}.new`, { force: true });
    linkSync(file, `${target}.new`);
    renameSync(`${target}.new`, target);
  }
}
