import { avatar, frame, type NodeData, part, picture, text } from '../../resources/kit';

/** The panel of boards, and what is inside of it. */
export const PANEL = { width: 980, height: 1560, y: -10 };
export const WIDTH = 900;

const ROW = { width: WIDTH - 24, height: 132 };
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
