import type { Oppo } from './minigame/Oppo';
import { type QuickGame, quickGameHost } from './minigame/quickGame';

declare const qg: Oppo & QuickGame;

/** The client as an OPPO quick game. */
export const openHost = async () => ({ ...quickGameHost('oppo', qg), oppo: qg });
