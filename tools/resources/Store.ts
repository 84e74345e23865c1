import { createHash } from 'node:crypto';
import { existsSync, linkSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';

function files(path: string): string[] {
  if (!statSync(path).isDirectory()) return [path];
  return readdirSync(path)
    .sort()
    .flatMap((name) => files(join(path, name)));
}

/** Keeps the last result of each step in a folder of its own, and all of them together for the client. */
export class Store {
  private readonly kept: string;
  private readonly resources: string;
  private readonly hashes = new Map<string, string>();

  constructor(private readonly root: string) {
    this.kept = join(root, 'build/steps');
    this.resources = join(root, 'build/res');
  }

  /** A key that changes with the files and folders, or with the state. */
  keyOf(inputs: readonly string[], state = '') {
    const key = createHash('sha256').update(state);
    for (const input of inputs) {
      const path = join(this.root, input);
      if (!existsSync(path)) throw new Error(`its input ${input} does not exist`);
      for (const file of files(path)) {
        const hash = this.hashes.get(file) ?? createHash('sha256').update(readFileSync(file)).digest('hex');
        this.hashes.set(file, hash);
        key.update(`${relative(this.root, file)} ${hash}\n`);
      }
    }
    return key.digest('hex').slice(0, 16);
  }

  /** Whether the step has a result, for inputs with this key or for any. */
  has(step: string, key?: string) {
    return key ? existsSync(join(this.kept, step, key)) : this.resultOf(step) !== undefined;
  }

  /** An empty folder to write into, so that a failing step does not damage its last good result. */
  draft(step: string) {
    const draft = join(this.kept, step, 'draft');
    rmSync(draft, { recursive: true, force: true });
    mkdirSync(draft, { recursive: true });
    return draft;
  }

  keepDraft(step: string, key: string) {
    const folder = join(this.kept, step);
    for (const old of readdirSync(folder)) if (old !== 'draft') rmSync(join(folder, old), { recursive: true });
    renameSync(join(folder, 'draft'), join(folder, key));
  }

  /** Deletes the results of steps that no longer exist. */
  forgetAllBut(steps: readonly string[]) {
    for (const step of this.steps()) if (!steps.includes(step)) rmSync(join(this.kept, step), { recursive: true });
  }

  /** Updates the client's folder from the results of all steps, and deletes files that no step writes any more. */
  assemble(fail: (step: string, message: string) => void) {
    const wanted = new Map<string, { step: string; file: string }>();
    for (const step of this.steps()) {
      const result = this.resultOf(step);
      if (!result) continue;
      const folder = join(this.kept, step, result);
      for (const file of files(folder)) {
        const path = relative(folder, file);
        const other = wanted.get(path);
        if (other) fail(step, `${path} is written by ${other.step} too`);
        else wanted.set(path, { step, file });
      }
    }
    mkdirSync(this.resources, { recursive: true });
    for (const file of files(this.resources)) if (!wanted.has(relative(this.resources, file))) rmSync(file);
    for (const [path, { file }] of wanted) {
      const target = join(this.resources, path);
      if (existsSync(target) && statSync(target).ino === statSync(file).ino) continue;
      mkdirSync(dirname(target), { recursive: true });
      rmSync(`${target}.new`, { force: true });
      linkSync(file, `${target}.new`);
      renameSync(`${target}.new`, target);
    }
  }

  private steps() {
    return existsSync(this.kept) ? readdirSync(this.kept) : [];
  }

  private resultOf(step: string) {
    const folder = join(this.kept, step);
    return existsSync(folder) ? readdirSync(folder).find((name) => name !== 'draft') : undefined;
  }
}
