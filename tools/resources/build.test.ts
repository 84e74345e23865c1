import { existsSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { buildResources } from './build';

const roots: string[] = [];
let root: string;
let said: string[];

const write = (path: string, text: string) => {
  mkdirSync(dirname(join(root, path)), { recursive: true });
  writeFileSync(join(root, path), text);
};
const built = () => {
  const folder = join(root, 'build/res');
  return Object.fromEntries(readdirSync(folder).map((name) => [name, readFileSync(join(folder, name), 'utf8')]));
};

/** Two steps that copy a word each. One fails with the word "broken", the other ends its process with "dead". */
const STEPS = `
  import { readFileSync, writeFileSync } from 'node:fs';
  const step = (name, refused, refuse) => ({
    name,
    inputs: ['words/' + name],
    quick: name === 'one',
    async build(out) {
      const word = readFileSync(new URL('../../words/' + name, import.meta.url), 'utf8');
      writeFileSync(out + '/' + name + '.txt', word);
      if (word === refused) refuse();
    },
  });
  export const steps = [
    step('one', 'broken', () => { throw new Error('what a word'); }),
    step('two', 'dead', () => process.exit(1)),
  ];
`;

beforeEach(() => {
  root = mkdtempSync(join(tmpdir(), 'resources-'));
  roots.push(root);
  write('resources/words/steps.ts', STEPS);
  write('words/one', 'sun');
  write('words/two', 'moon');
  said = [];
  for (const method of ['log', 'error'] as const) {
    vi.spyOn(console, method).mockImplementation((line) => said.push(line.replace(/ in [\d.]+ s$| \(.*\)$/, '')));
  }
});
afterAll(() => {
  for (const folder of roots) rmSync(folder, { recursive: true });
});

test('only what has changed is built again', async () => {
  expect(await buildResources({ root })).toEqual({ built: 2, problems: [] });
  expect(built()).toEqual({ 'one.txt': 'sun', 'two.txt': 'moon' });
  write('words/two', 'stars');
  await buildResources({ root });
  await buildResources({ root });
  expect(built()).toEqual({ 'one.txt': 'sun', 'two.txt': 'stars' });
  expect(said).toEqual(['resources: built 2 of 2 steps', 'resources: built 1 of 2 steps']);
});

test('a step that fails says so in one line and leaves its last result', async () => {
  await buildResources({ root });
  write('words/one', 'broken');
  write('words/two', 'dead');
  said = [];
  expect((await buildResources({ root })).problems).toHaveLength(2);
  expect(said.sort()).toEqual(['resources: one: what a word', 'resources: two: it has crashed']);
  expect(built()).toEqual({ 'one.txt': 'sun', 'two.txt': 'moon' });
});

test('files that no step writes any more are deleted, and two steps must not write the same file', async () => {
  await buildResources({ root });
  // In another folder, because Node.js reads a module only once.
  rmSync(join(root, 'resources/words'), { recursive: true });
  write('resources/others/steps.ts', STEPS.replace("'two'", "'three'").replace("name + '.txt'", "'word.txt'"));
  write('words/three', 'comet');
  said = [];
  expect((await buildResources({ root })).problems).toHaveLength(1);
  expect(said.join()).toContain('word.txt is written by');
  expect(existsSync(join(root, 'build/res/two.txt'))).toBe(false);
});
