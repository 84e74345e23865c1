import { avatar, COLOR, card, INSIDE, type NodeData, text } from '../../resources/kit';

export const WIDTH = INSIDE.large;
/** Where a row ends. */
export const RIGHT = WIDTH / 2;

/** Somebody's head, name and level at the left end of a row, filled by `showPerson`. */
export function person(height: number): NodeData[] {
  const head = height - 30;
  const x = head + 38 - RIGHT;
  return [
    avatar({ width: head, x: head / 2 + 17 - RIGHT, y: 3 }),
    text('', { name: 'name', kind: 'heading', size: 38, align: 'left', x, y: 26, width: 300, height: 50 }),
    text('', { name: 'lv', kind: 'heading', size: 30, color: COLOR.blue, align: 'left', x, y: -28 }),
  ];
}

/** The same on a card, with what can be done. */
export const personCard = ({ height, ...own }: NodeData & { height: number }, deeds: readonly NodeData[]): NodeData =>
  card({ width: WIDTH, height, ...own, children: [...person(height), ...deeds] });
