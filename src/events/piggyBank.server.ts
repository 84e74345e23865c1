import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { feature } from '../../gameserver/feature';
import { perPlayer } from '../../gameserver/perPlayer';
import { ItemId } from '../core/tables/ItemId';
import { tierAfter } from './rules';

const FULL = 2_000_000_000;
/** The share of the gold won at the fruit machine that the bank adds of its own. */
const SHARE = 0.5;

const bank = perPlayer('piggyBank', () => ({ cl: 0, nm: 0, gd: 0 }));

/** Called when the player wins gold at the fruit machine. */
export function save(act: Pick<Act, 'player'>, won: number) {
  const own = bank(act);
  own.gd = Math.min(FULL, own.gd + Math.floor(won * SHARE));
}

/** It can be opened once more. */
export function unlock(act: Pick<Act, 'player'>) {
  bank(act).nm++;
}
/** The tier that is sold next; 0 while one is paid for and not yet used. */
export function nextTier(act: Pick<Act, 'player'>) {
  const { cl, nm } = bank(act);
  return cl < nm ? 0 : tierAfter(cl);
}

export default feature({
  turn_gold_info: (act) => bank(act),
  turn_gold_claim(act) {
    const own = bank(act);
    if (own.cl >= own.nm) refuse(Code.failed);
    const { gd } = own;
    if (gd) act.give({ id: ItemId.Gold, nm: gd });
    Object.assign(own, { cl: own.cl + 1, gd: 0 });
    return { ...own, gd };
  },
});
