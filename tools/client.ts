import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { build, type Rolldown } from 'vite';
import { ROOT } from './root';

/** The game itself, and the pages for tests and tools. */
const PAGES = [
  '.',
  ...['e2e', 'tools'].flatMap((room) => readdirSync(join(ROOT, room)).map((name) => join(room, name))),
]
  .map((folder) => join(folder, 'index.html'))
  .filter((page) => existsSync(join(ROOT, page)));

/** The built client: its scripts and pages by their paths. The resources are read when they are asked for. */
export type Client = ReadonlyMap<string, string | Uint8Array>;

/** Builds pages into memory, as for players, but with a simulated platform unless another channel is set. */
export async function buildClient(pages = PAGES, minify = false): Promise<Client> {
  const { env } = process;
  const isSet = 'VITE_CHANNEL' in env;
  env.VITE_CHANNEL ||= 'local';
  const { output } = (await build({
    root: ROOT,
    logLevel: 'warn',
    build: {
      write: false,
      minify,
      reportCompressedSize: false,
      // The tools' own pages use top-level `await`, which old phones need not know.
      rolldownOptions: { input: pages, checks: { toleratedTransform: false } },
    },
  })) as Rolldown.RolldownOutput;
  // Restored, since the same process may go on with tests, which choose their own platform.
  if (!isSet) delete env.VITE_CHANNEL;
  return new Map(output.map((file) => [file.fileName, file.type === 'asset' ? file.source : file.code]));
}
