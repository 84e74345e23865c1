import { ALL, avatar, frame, INSIDE, list, type NodeData, part, picture, text } from '../../resources/kit';

const WIDTH = INSIDE.large;
const ROW = { width: WIDTH, height: 132 };
const LEFT = -ROW.width / 2;

/** A line of a board: fill it by `RankRow.show`. */
export const rankRow = ({ score = '210', ...own }: NodeData & { score?: string } = {}): NodeData =>
  part(
    {
      name: 'row',
      ...{ ...ROW, active: false },
      components: { RankRow: {}, Sprite: { frame: frame('138'), mode: 'sliced' } },
      children: [
        { name: 'own', ...ROW, components: { Sprite: { frame: frame('u72'), mode: 'sliced' } } },
        picture('texture/texture2#rank1', { name: 'medal', width: 96, height: 96, x: LEFT + 74 }),
        text('', { name: 'place', kind: 'heading', size: 40, x: LEFT + 74, width: 110, height: 54 }),
        avatar({ width: 106, x: LEFT + 196, y: 2 }),
        text('', { name: 'name', kind: 'heading', size: 36, align: 'left', x: LEFT + 268, width: 330, height: 48 }),
        picture(score, { name: 'icon', width: 60, height: 60, x: 214 }),
        text('', { name: 'score', kind: 'heading', size: 38, align: 'left', x: 254, width: 166, height: 50 }),
      ],
    },
    own,
  );

/** A list of such rows. Without a height it fills the window. */
export const board = (name: string, height?: number): NodeData =>
  list({
    name,
    ...{ width: WIDTH, height: height ?? ALL, grows: height === undefined },
    ...{ gap: 12, components: { ListView: {} } },
  });
