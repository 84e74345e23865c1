import {
  type ButtonOptions,
  button,
  type Call,
  call,
  itemSlot,
  type NodeData,
  part,
  redDot,
  text,
} from '../../../resources/kit';
import { WIDTH } from '../pet.parts';

/** Where the four pages lie, below the tabs. */
export const PAGE = { width: WIDTH, height: 722 };

/** What raises the pet, with a red dot while that is possible. A tap says what is missing. */
export const raisePet = (words: string, click: Call, own: ButtonOptions & { width: number }): NodeData =>
  button(words, {
    name: 'btnDone',
    ...own,
    click,
    children: [redDot({ width: own.width, height: own.size === 'medium' ? 108 : 128 }, { name: 'red', active: false })],
  });

/** An item that the next step takes: its picture, which explains it, its name, and how many there are and must be. */
export const costCell = (own: NodeData = {}): NodeData =>
  part(
    {
      name: 'cost1',
      ...{ width: 230, height: 250 },
      children: [
        itemSlot({ name: 'slot', width: 150, y: 42, quality: 1, click: call('explain') }),
        text('', { name: 'name', kind: 'hint', size: 30, y: -56, width: 230, height: 38 }),
        text('', { name: 'need', kind: 'heading', size: 34, y: -96, width: 230, height: 46 }),
      ],
    },
    own,
  );
