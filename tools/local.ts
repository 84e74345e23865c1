import { join } from 'node:path';
import { GameServer } from '../gameserver/GameServer';
import { ROOT } from './root';

// What `npm start` and `npm run dev` have in common.

/** When another command has it, a free one is taken. */
export const PORT = Number(process.env.PORT ?? 5173);

/** Keeps its players. */
export const localServer = () => new GameServer({ folder: join(ROOT, '.game'), leadsNewcomers: true });
