import { type NodeData, part, picture, ui } from '../../resources/kit';

/** Room for a hero of some 330 units' height on his feet, a pet above him and one beside him: a `HeroStand`. */
export const heroStand = (own: NodeData = {}): NodeData =>
  part(
    {
      name: 'stand',
      components: { HeroStand: {} },
      children: [
        { name: 'fly', x: -92, y: 210, scale: 0.62 },
        picture(ui('shadow'), { width: 170, height: 40 }),
        { name: 'hero' },
        { name: 'ground', x: 92, y: -16, scale: 0.62 },
      ],
    },
    own,
  );
