import { changesOf, type Filled, kept, must } from '../blanks';
import { command, ok, sn } from '../operation';
import { itemAmount, petRecord } from '../records';
import { flagIfOk, reply, replyIfAny, replyIfOk, shaped, statusAndReply } from '../shapes';

/** An egg being hatched: `lv` is its item. */
const hatchingTask = { tp: 0, lv: 0, st: 0 };

const hatchReply = { tp: 0, st: 0, spet: [petRecord] };
/** Calls back only when the answer has the same kind of task as the request. */
const sameTask = shaped(hatchReply, (callback: (reply: Filled<typeof hatchReply>) => void, { reply, sent }) => {
  if (ok(reply) && reply.tp === sent?.tp) callback(reply);
});

/** What a call has brought: `rtp` 1 is the pet `id`, 0 so many of that item. */
const callResult = { ...itemAmount, rtp: 0 };
export type CallResult = Filled<typeof callResult>;

/** `nm` single calls so far, and the time from which the next one is free. */
const callState = { nm: 0, lft: kept(0) };
const callReply = { ...callState, way: 0, gs: [callResult] };
export type CallReply = Filled<typeof callReply>;

const assistSlot = {
  id: must(0),
  tp: 0,
  gd: 0,
  pid: 0,
  /** Percentage of the pet's values that reaches the hero. */
  per: 0,
  props: [itemAmount],
};
export type AssistSlot = Filled<typeof assistSlot>;
/** How often places were polished today. */
const polishes = { nm: kept(0) };
const slotChange = { ...changesOf(assistSlot), id: assistSlot.id, ...polishes };
export type SlotChange = Filled<typeof slotChange>;

/** Pets, their eggs, summons and assist slots. */
export const pets = {
  infoByPet: command('pet_info', statusAndReply({ is: [petRecord] }), undefined, (i?: number) => (i ? { i } : null)),
  getPetsBorn: command('task_info', replyIfOk({ ts: kept([hatchingTask]) }), () => ({ sn })),
  /** Starts hatching the egg `gid`; `tp` is 1. */
  startPetsBorn: command('begin_task', sameTask, (tp: number, gid: number) => ({ sn, tp, gid })),
  /** Collects what has hatched. */
  finishPetsBorn: command('finish_task', sameTask, (tp: number, f: number) => ({ f, tp, sn })),
  petUpStar: command('pet_up_star', replyIfAny(), (id: number) => ({ id, sn })),
  petUpGrade: command('pet_up_grade', replyIfAny(), (id: number) => ({ id, sn })),
  /** Feeds `nm` of the food `gid`. */
  petUpLv: command('pet_up_lv', replyIfAny(), (id: number, gid: number, nm: number) => ({ id, gid, nm, sn })),
  /** Turns pets into goods; 72: the bag is full. */
  petDeco: command('pet_decompose', replyIfAny({ gs: [itemAmount] }), (id: number, nm: number) => ({
    id,
    nm,
    sn,
  })),
  petSkillUp: command('pet_skill_up_lv', replyIfAny(), (id: number, sid: number) => ({ id, sid, sn })),
  /** Equips the ground pet and the flying pet. */
  petSet: command('pet_st', replyIfAny(), (ids: readonly number[]) => ({ ids, sn })),
  /** Summons one pet (`way` 0) or ten (1). */
  petCall: command('luck_draw_do', replyIfAny(callReply), (way: number) => ({ way, sn })),
  /** `tn` is 0 while the first summon of ten is still free. */
  petCallInfo: command('luck_draw_info', replyIfOk({ ...callState, tn: 0 }), () => ({ sn })),
  /** Buys items to summon with. */
  petItem: command('buy_pet_item', flagIfOk, (nm: number) => ({ nm, sn })),
  /** Exchanges `gid` in the furnace by its recipe `idx`. */
  petExchange: command('pet_items_exchange', flagIfOk, (gid: number | string, idx: number, nm: number) => ({
    gid,
    idx,
    nm,
    sn,
  })),
  petPlusPosInfo: command('pet_help_info', reply({ is: kept([assistSlot]), ...polishes }), () => ({ sn })),
  petPlusPosFlush: command('pet_help_flush', reply(slotChange), (id: number) => ({ sn, id })),
  petPlusPosReplace: command('pet_help_replace', reply(slotChange), (id: number, pid: number) => ({
    sn,
    id,
    pid,
  })),
};
