import { avatar, type Call, COLOR, card, INSIDE, type NodeData, text } from '../../resources/kit';

export const WIDTH = INSIDE.large;
/** Where a row ends. */
export const RIGHT = WIDTH / 2;

/** Somebody's head, name and level at the left end of a row, filled by `showPerson`. A tap on the head calls `click`. */
export function person(height: number, click?: Call): NodeData[] {
  const head = height - 30;
  const x = head + 38 - RIGHT;
  return [
    avatar({ width: head, x: head / 2 + 17 - RIGHT, y: 3, ...(click && { click }) }),
    text('', { name: 'name', kind: 'heading', size: 38, align: 'left', x, y: 26, width: 300, height: 50 }),
    text('', { name: 'lv', kind: 'heading', size: 30, color: COLOR.blue, align: 'left', x, y: -28 }),
  ];
}

/** The same on a card, with buttons. */
export const personCard = (
  { height, click, ...own }: NodeData & { height: number; click?: Call },
  deeds: readonly NodeData[],
): NodeData => card({ width: WIDTH, height, ...own, children: [...person(height, click), ...deeds] });
