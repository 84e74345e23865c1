import { type QuickGame, quickGameHost } from './minigame/quickGame';
import type { Vivo } from './minigame/Vivo';

declare const qg: Vivo & QuickGame;

/** The client as a VIVO quick game. */
export const openHost = async () => ({ ...quickGameHost('vivo', qg), vivo: qg });
