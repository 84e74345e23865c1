import { type NodeData, part, picture } from '../../resources/kit';

/** The red one is drawn larger than the others. */
const LAMPS = [
  ['1249', 40],
  ['1250', 33],
  ['1251', 40],
] as const;

/** For zones in maintenance, full ones and smooth ones; one of them is lit. */
export const lamps = (name: string, own: NodeData, lit = 3): NodeData =>
  part(
    {
      name,
      children: LAMPS.map(([lamp, size], index) =>
        picture(lamp, { name: `lamp${index + 1}`, width: size, height: size, active: index + 1 === lit }),
      ),
    },
    own,
  );
