import { type NodeData, part, picture, ui } from '../../resources/kit';

const LAMPS = ['ball-gray', 'ball-red', 'ball-green'];
const SIZE = 26;

/** For zones in maintenance, full ones and smooth ones; one of them is lit. */
export const lamps = (name: string, own: NodeData, lit = 3): NodeData =>
  part(
    {
      name,
      children: LAMPS.map((lamp, index) =>
        picture(ui(lamp), { name: `lamp${index + 1}`, width: SIZE, height: SIZE, active: index + 1 === lit }),
      ),
    },
    own,
  );
