import { changesOf, type Filled, kept, must } from '../blanks';
import { command, question, session, sn } from '../operation';
import { itemAmount } from '../records';
import { reply } from '../shapes';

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

/** Places in which pets help from home. */
export const assist = {
  petPlusPosInfo: question('pet_help_info', reply({ is: kept([assistSlot]), ...polishes }), session),
  petPlusPosFlush: command('pet_help_flush', reply(slotChange), (id: number) => ({ sn, id })),
  petPlusPosReplace: command('pet_help_replace', reply(slotChange), (id: number, pid: number) => ({ sn, id, pid })),
};
