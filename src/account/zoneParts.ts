import { type NodeData, part, picture } from '../../resources/kit';

/** For zones in maintenance, full ones and smooth ones; one of them is lit. */
export const lamps = (name: string, own: NodeData, lit = 3): NodeData =>
  part(
    {
      name,
      children: ['1249', '1250', '1251'].map((lamp, index) =>
        picture(lamp, { name: `lamp${index + 1}`, active: index + 1 === lit }),
      ),
    },
    own,
  );
