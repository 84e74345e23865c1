import { join } from 'node:path';
import { GameServer } from '../gameserver/GameServer';
import { take } from './lock';
import { ROOT } from './root';

// What `npm start` and `npm run dev` have in common.

/** If another program uses this port, a free one is taken. */
export const PORT = Number(process.env.PORT ?? 5173);

let address = '';

/** The game server with this folder's players. Only one can use them: if one runs already, the command says so and ends. */
export async function localServer() {
  const other = await take('players', () => address);
  if (typeof other === 'string') {
    console.error(
      `\nThe game is ${other ? `at ${other}` : 'about to start'} already, with the players of this folder.\n`,
    );
    process.exit(1);
  }
  return new GameServer({ folder: join(ROOT, '.game'), leadsNewcomers: true });
}

/** Prints the address when the game can be played. */
export function welcome(at = '') {
  address = at;
  console.log(`\nThe game is at ${address}  (Ctrl-C ends it)\n`);
}
