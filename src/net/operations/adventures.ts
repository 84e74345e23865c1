import type { ItemAmount } from '../../core/tables/ItemAmount';
import { command, sn } from '../operation';
import type { Flag, Listed } from '../records';
import { type Plain, replyIfAny, replyIfOk } from '../shapes';

/** One field of the adventure map. */
export interface AdventureRecord {
  fid: number;
  aid: number;
  na: number;
  gd: number;
  /** 0 idle, 1 under way until `ft`, 2 to be claimed. */
  st: 0 | 1 | 2;
  gs?: DispatchSlot[];
  ft: number;
  succ: Flag;
  /** The special food. */
  gid: number;
}

/** Who or what goes along: 0 an item, 1 a ground pet, 2 a friend, 3 a flying pet. */
export interface DispatchSlot {
  tp: 0 | 1 | 2 | 3;
  id: number;
  ft: number;
}

export interface AdventureTitle {
  tp: number;
  lv: number;
  ep: number;
}

/** Adventures and pet travel. */
export const adventures = {
  adventureInfo: command('adv_field', replyIfOk<{ is: AdventureRecord[]; nm: number }>, () => ({ sn })),
  /** The friends that are away on adventures. */
  adventureFriends: command('adv_friend', replyIfOk<{ is: number[] }>, () => ({ sn })),
  adventureBegin: command('adv_begin', replyIfAny<AdventureRecord>, (id: number, gs: readonly DispatchSlot[]) => ({
    id,
    gs,
    sn,
  })),
  /** `f` 1 ends the mission at once for gems. */
  adventureFinish: command('adv_finish', replyIfAny<Plain>, (id: number, f?: number) => ({ id, f: f ?? 0, sn })),
  /** `tp` 1 claims the reward, 2 replaces the mission; 72: the bag is full. */
  adventureClaim: command(
    'adv_claim',
    replyIfAny<{
      /** The next mission of the field. */
      is: AdventureRecord;
      nm: number;
      // Only of a claim
      ts?: AdventureTitle & { gep: number };
      gs?: Listed<ItemAmount>;
      succ?: number;
    }>,
    (id: number, tp: number) => ({ id, tp, sn }),
  ),
  adventureTitle: command('adv_title', replyIfOk<{ is: AdventureTitle[] }>, () => ({ sn })),
};
