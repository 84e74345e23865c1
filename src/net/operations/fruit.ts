import { kept } from '../blanks';
import { command, question } from '../operation';
import { itemAmount } from '../records';
import { codeless, replyIfAny } from '../shapes';

/** Spins so far: every ten are a box. */
const spins = { tn: kept(0) };

/** The lucky wheel. */
export const fruit = {
  /** A spin at the stake `d`; `idx` is the slot that the tutorial wants. */
  startTurntable: command(
    'do_turn',
    replyIfAny({ ...codeless, index: [0], ...spins, eid: 0, m: 0 }),
    (d: number, idx: number | null) => ({ d, idx }),
  ),
  getTurntableTimes: question('get_turn_num', replyIfAny(spins)),
  openTurntaleBox: command('claim_turn_num', replyIfAny({ ...spins, rw: [itemAmount] })),
  shareTurntable: command('claim_turn_num', replyIfAny({ gd: 0 })),
};
