import { anId, changesOf, type Filled, kept, maybe, must } from '../blanks';
import { command, question, session, sn } from '../operation';
import { itemAmount, no } from '../records';
import { replyIfAny, replyIfOk } from '../shapes';

/** Who or what goes along: 0 an item, 1 a ground pet, 2 a friend, 3 a flying pet. */
export const dispatchSlot = { tp: 0 as 0 | 1 | 2 | 3, id: anId, ft: 0 };
export type DispatchSlot = Filled<typeof dispatchSlot>;

/** One field of the adventure map. */
export const adventureRecord = {
  fid: must(0),
  aid: 0,
  na: 0,
  gd: 0,
  /** 0 idle, 1 under way until `ft`, 2 to be claimed. */
  st: 0 as 0 | 1 | 2,
  gs: [dispatchSlot],
  ft: 0,
  succ: no,
  /** The special food. */
  gid: 0,
};
export type AdventureRecord = Filled<typeof adventureRecord>;
const { fid, st } = adventureRecord;
const fieldChange = { ...changesOf(adventureRecord), fid, st };
export type FieldChange = Filled<typeof fieldChange>;
/** How often the player has changed a task today. */
const taskChanges = { nm: kept(0) };

const adventureTitle = { tp: 0, lv: 0, ep: 0 };
export type AdventureTitle = Filled<typeof adventureTitle>;

export const adventure = {
  adventureInfo: question('adv_field', replyIfOk({ is: kept([fieldChange]), ...taskChanges }), session),
  /** The friends that are away on adventures. */
  adventureFriends: question('adv_friend', replyIfOk({ is: kept([anId]) }), session),
  adventureBegin: command('adv_begin', replyIfAny(fieldChange), (id: number, gs: readonly DispatchSlot[]) => ({
    id,
    gs,
    sn,
  })),
  /** `f` 1 ends the mission at once for gems. */
  adventureFinish: command('adv_finish', replyIfAny(), (id: number, f?: number) => ({ id, f: f ?? 0, sn })),
  /** `tp` 1 claims the reward, 2 replaces the mission; 72: the bag is full. */
  adventureClaim: command(
    'adv_claim',
    replyIfAny({
      /** The next mission of the field. */
      is: fieldChange,
      ...taskChanges,
      // Only of a claim
      ts: maybe({ ...adventureTitle, gep: 0 }),
      gs: [itemAmount],
      succ: no,
    }),
    (id: number, tp: number) => ({ id, tp, sn }),
  ),
  adventureTitle: question('adv_title', replyIfOk({ is: [adventureTitle] }), session),
};
