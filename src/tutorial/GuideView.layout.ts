import { frame, type NodeData, part, picture, SIZE, screen, sliced, text, track } from '../../resources/kit';

const stretched = (name: string, own: NodeData): NodeData =>
  part({ components: { Sprite: { frame: frame(`texture/guide#${name}`), mode: 'sliced' } } }, own);

const shade = (index: number): NodeData =>
  stretched('shade', { name: `shade${index}`, ...SIZE.screen, anchor: [0, 0], components: { BlockInput: {} } });

const point = {
  seconds: 0.9,
  loop: true,
  tracks: [
    { node: 'finger', ...track('y', [0, -22, 'inOut'], [0.45, 10, 'inOut'], [0.9, -22]) },
    // The other clip can have left it transparent.
    { node: 'finger', ...track('opacity', [0, 255]) },
  ],
};
/** The movement of the hand that shows how to draw the slingshot. */
const pull = {
  seconds: 1.8,
  loop: true,
  tracks: [
    { node: 'finger', ...track('y', [0, 0, 'inOut'], [1.5, -170], [1.8, -170]) },
    { node: 'finger', ...track('opacity', [0, 255], [1.5, 255], [1.6, 0], [1.8, 0]) },
  ],
};
const hover = { seconds: 1.6, loop: true, tracks: [track('rotation', [0, -5, 'inOut'], [0.8, 5, 'inOut'], [1.6, -5])] };
const appear = { seconds: 0.2, tracks: [track('scale', [0, 0.8, 'back'], [0.2, 1])] };

const bee = (size: number, own: NodeData): NodeData =>
  picture('texture/guide#bee', {
    ...{ name: 'bee', width: size, height: size },
    components: { Animation: { first: 'hover', clips: { hover } } },
    ...own,
  });

const TALK = { width: 980, height: 290 };

/** The overlay of the guide, above all screens. Fingers reach everything that its shades do not cover. */
export default screen('GuideView', {
  blocks: false,
  children: [
    {
      name: 'light',
      components: { Spotlight: {} },
      children: [
        ...[1, 2, 3, 4].map(shade),
        { name: 'ring', children: [stretched('corners', { name: 'corners' }), stretched('edge', { name: 'edge' })] },
        {
          name: 'hand',
          components: { Animation: { clips: { point, pull } } },
          children: [picture('texture/guide#hand', { name: 'finger', width: 130, height: 130 })],
        },
        sliced('card', {
          name: 'tip',
          ...{ width: 480, height: 116 },
          components: { BlockInput: {} },
          children: [
            bee(120, { x: -214, y: 20 }),
            text('点击这里', { name: 'words', kind: 'heading', size: 40, x: 34, width: 350 }),
          ],
        }),
      ],
    },
    {
      name: 'talk',
      y: -480,
      ...TALK,
      components: { Animation: { first: 'appear', clips: { appear } } },
      children: [
        sliced('panel', { name: 'bg', ...TALK }),
        bee(210, { x: -370, y: 70 }),
        text('', { name: 'words', size: 42, align: 'left', x: -250, y: 22, width: 690, height: 170 }),
        text('TID_GUIDE_DESC', { name: 'hint', kind: 'hint', align: 'right', x: 440, y: -92 }),
      ],
    },
  ],
});
