import { type Filled, kept } from '../blanks';
import { command, ok, question, session, sn } from '../operation';
import { itemAmount, petRecord } from '../records';
import { flagIfOk, replyIfAny, replyIfOk, shaped, statusAndReply } from '../shapes';

/** An egg being hatched: `lv` is its item. */
const hatchingTask = { tp: 0, lv: 0, st: 0 };

const hatchReply = { tp: 0, st: 0, spet: [petRecord] };
const sameTask = shaped(hatchReply, (callback: (reply: Filled<typeof hatchReply>) => void, { reply, sent }) => {
  if (ok(reply) && reply.tp === sent?.tp) callback(reply);
});

export const pets = {
  infoByPet: question('pet_info', statusAndReply({ is: [petRecord] }), undefined, (i?: number) => (i ? { i } : null)),
  getPetsBorn: question('task_info', replyIfOk({ ts: kept([hatchingTask]) }), session),
  /** Starts hatching the egg `gid`; `tp` is 1. */
  startPetsBorn: command('begin_task', sameTask, (tp: number, gid: number) => ({ sn, tp, gid })),
  /** Collects what has hatched. */
  finishPetsBorn: command('finish_task', sameTask, (tp: number, f: number) => ({ f, tp, sn })),
  petUpStar: command('pet_up_star', replyIfAny(), (id: number) => ({ id, sn })),
  petUpGrade: command('pet_up_grade', replyIfAny(), (id: number) => ({ id, sn })),
  /** Feeds `nm` of the food `gid`. */
  petUpLv: command('pet_up_lv', replyIfAny(), (id: number, gid: number, nm: number) => ({ id, gid, nm, sn })),
  /** Turns pets into goods; 72: the bag is full. */
  petDeco: command('pet_decompose', replyIfAny({ gs: [itemAmount] }), (id: number, nm: number) => ({ id, nm, sn })),
  petSkillUp: command('pet_skill_up_lv', replyIfAny(), (id: number, sid: number) => ({ id, sid, sn })),
  /** Equips the ground pet and the flying pet. */
  petSet: command('pet_st', replyIfAny(), (ids: readonly number[]) => ({ ids, sn })),
  /** Exchanges `gid` in the furnace by its recipe `idx`. */
  petExchange: command('pet_items_exchange', flagIfOk, (gid: number | string, idx: number, nm: number) => ({
    gid,
    idx,
    nm,
    sn,
  })),
};
