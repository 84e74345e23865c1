import { join } from 'node:path';
import { GameServer } from '../gameserver/GameServer';
import { listen } from '../gameserver/listen';
import { buildResources } from './resources/build';
import { ROOT } from './root';
import { buildClient } from './serve';

/** The usual port; another command that has it already makes us take the next free one. */
const { PORT = '5173' } = process.env;

await buildResources();
const client = await buildClient(['index.html'], true);
const server = new GameServer({ folder: join(ROOT, '.game') });
const line = await listen(server, Number(PORT), client).catch(() => listen(server, 0, client));
console.log(`\nThe game is at http://127.0.0.1:${line.port}/  (Ctrl-C ends it)\n`);
