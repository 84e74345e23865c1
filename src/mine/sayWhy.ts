import { game } from '../core/views/game';
import { isOpen } from '../home/enter';
import { wayTo } from '../locks/entrances';

/** The server's code for a player whose level is too low. */
const LEVEL_TOO_LOW = 15;

/** Says why the server refuses something in the mine: since that opens at a later level, or else for this reason. */
export function sayWhy(code: number | undefined, reason: string) {
  if (code !== LEVEL_TOO_LOW || isOpen(wayTo('MineView')!)) game.toast?.show(reason);
}
