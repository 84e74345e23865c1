import { join } from 'node:path';
import { GameServer } from '../gameserver/GameServer';
import { buildResources } from './resources/build';
import { ROOT } from './root';
import { buildClient, serve } from './serve';

/** The usual port; another command that has it already makes us take the next free one. */
const { PORT = '5173' } = process.env;

await buildResources();
const client = await buildClient(['index.html'], true);
const { address } = await serve(
  client,
  new GameServer({ folder: join(ROOT, '.game'), leadsNewcomers: true }),
  Number(PORT),
);
console.log(`\nThe game is at ${address}  (Ctrl-C ends it)\n`);
