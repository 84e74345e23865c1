import type { ItemAmount } from '../../core/tables/ItemAmount';
import { command, type Outcome, ok, sn } from '../operation';
import type { Listed, PetRecord } from '../records';
import { flagIfOk, type Plain, reply, replyIfAny, replyIfOk, statusAndReply } from '../shapes';

/** An egg being hatched: `lv` is its item. */
export interface HatchingTask {
  tp: number;
  lv: number;
  st: number;
}
type HatchReply = { tp: number; st: number; spet: PetRecord[] };

const hatchingTasks = (
  callback: (tasks: Listed<HatchingTask>) => void,
  { reply }: Outcome<{ ts?: Listed<HatchingTask> }>,
) => {
  if (ok(reply) && reply.ts) callback(reply.ts);
};

/** Only when the answer is about the kind of task that was asked for. */
const sameTask = (callback: (reply: HatchReply) => void, { reply, sent }: Outcome<HatchReply>) => {
  if (ok(reply) && reply.tp === sent?.tp) callback(reply);
};

/** What a call has brought: `rtp` 1 is the pet `id`, 0 so many of that item. */
export interface CallResult extends ItemAmount {
  rtp: number;
}
/** `nm` single calls so far, and the time from which the next one is free. */
export interface CallReply {
  way: number;
  gs: Listed<CallResult>;
  nm: number;
  lft: number;
}

type SlotReply = Partial<AssistSlot> & { nm: number };

export interface AssistSlot {
  id: number;
  tp: number;
  gd: number;
  pid: number;
  /** Percentage of the pet's values that reaches the hero. */
  per: number;
  props: ItemAmount[];
}

/** Pets, their eggs, summons and assist slots. */
export const pets = {
  infoByPet: command('pet_info', statusAndReply<{ is: PetRecord[] }>, undefined, (i?: number) => (i ? { i } : null)),
  getPetsBorn: command('task_info', hatchingTasks, () => ({ sn })),
  /** Starts hatching the egg `gid`; `tp` is 1. */
  startPetsBorn: command('begin_task', sameTask, (tp: number, gid: number) => ({ sn, tp, gid })),
  /** Collects what has hatched. */
  finishPetsBorn: command('finish_task', sameTask, (tp: number, f: number) => ({ f, tp, sn })),
  petUpStar: command('pet_up_star', replyIfAny<Plain>, (id: number) => ({ id, sn })),
  petUpGrade: command('pet_up_grade', replyIfAny<Plain>, (id: number) => ({ id, sn })),
  /** Feeds `nm` of the food `gid`. */
  petUpLv: command('pet_up_lv', replyIfAny<Plain>, (id: number, gid: number, nm: number) => ({ id, gid, nm, sn })),
  /** Turns pets into goods; 72: the bag is full. */
  petDeco: command('pet_decompose', replyIfAny<{ gs: Listed<ItemAmount> }>, (id: number, nm: number) => ({
    id,
    nm,
    sn,
  })),
  petSkillUp: command('pet_skill_up_lv', replyIfAny<Plain>, (id: number, sid: number) => ({ id, sid, sn })),
  /** Equips the ground pet and the flying pet. */
  petSet: command('pet_st', replyIfAny<Plain>, (ids: readonly number[]) => ({ ids, sn })),
  /** Summons one pet (`way` 0) or ten (1). */
  petCall: command('luck_draw_do', replyIfAny<CallReply>, (way: number) => ({ way, sn })),
  /** `tn` is absent while the first summon of ten is still free. */
  petCallInfo: command('luck_draw_info', replyIfOk<Pick<CallReply, 'nm' | 'lft'> & { tn?: number }>, () => ({ sn })),
  /** Buys items to summon with. */
  petItem: command('buy_pet_item', flagIfOk, (nm: number) => ({ nm, sn })),
  /** Exchanges `gid` in the furnace by its recipe `idx`. */
  petExchange: command('pet_items_exchange', flagIfOk, (gid: number | string, idx: number, nm: number) => ({
    gid,
    idx,
    nm,
    sn,
  })),
  petPlusPosInfo: command('pet_help_info', reply<{ is: AssistSlot[]; nm: number }>, () => ({ sn })),
  petPlusPosFlush: command('pet_help_flush', reply<SlotReply>, (id: number) => ({ sn, id })),
  petPlusPosReplace: command('pet_help_replace', reply<SlotReply>, (id: number, pid: number) => ({ sn, id, pid })),
};
