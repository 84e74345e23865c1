import { buttonWords, call, type NodeData, part, sliced, text } from '../../resources/kit';

const ROAD = { width: 310, height: 400 };

/** The row for the ways of a `Crossroads`, and the model of a way. Spread them into `children`. */
export const roadSigns = (own: NodeData = {}): NodeData[] => [
  part(
    {
      name: 'roads',
      height: ROAD.height,
      components: { Layout: { direction: 'horizontal', spacingX: 40, fits: true } },
    },
    own,
  ),
  part(
    sliced('tile', {
      name: 'road',
      ...ROAD,
      components: { Button: { feedback: 'scale', clicks: [call('go')] } },
      children: [
        { name: 'icon', width: 170, height: 170, y: 88, components: { Sprite: {} } },
        text('', { name: 'name', kind: 'heading', size: 44, y: -36 }),
        sliced('button-beside', {
          name: 'way',
          ...{ width: 230, height: 100, y: -122 },
          children: [buttonWords('TID_GO_TO', 'beside', { size: 42 })],
        }),
      ],
    }),
    { active: false },
  ),
];
