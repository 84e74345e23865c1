/*
 * Starts the game server from the command line. Port 0 takes any free port, so the message prints
 * the one `listen` reports; a failed start sets exit code 1.
 */
import { parseArgs } from 'node:util';
import { GameServer } from './GameServer';
import { listen } from './listen';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '8091' },
    /** Where the players are kept. */
    folder: { type: 'string', default: '.game' },
  },
});

try {
  const { port } = await listen(new GameServer({ folder: values.folder }), Number(values.port));
  console.log(`The game server listens on port ${port} and keeps its players in ${values.folder}/`);
} catch (error) {
  console.error(`The game server cannot start: ${(error as Error).message}`);
  process.exitCode = 1;
}
