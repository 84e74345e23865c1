import { edges, type NodeData, part, picture, text } from '../../resources/kit';

/** The buttons at both sides of the sky: between them lines can be read. */
const BUTTONS = 160;

/** Lines begin out of sight on the right. */
export default {
  name: 'DanmakuLayer',
  ...{ width: 1080 - 2 * BUTTONS, height: 600, anchor: [1, 1] },
  components: { DanmakuLayer: {}, Mask: { shape: 'box' }, ...edges({ left: BUTTONS, right: BUTTONS, top: 300 }) },
  children: [
    {
      name: 'line',
      active: false,
      children: [
        part(picture('u75', { name: 'gold', width: 100, height: 60, x: -30, anchor: [0, 0.5] }), {
          components: { Sprite: { mode: 'sliced' } },
        }),
        picture('texture/Pet#81', { name: 'pet', width: 76, height: 76, x: -40, y: 20, scale: [-1, 1] }),
        text('', { name: 'text', kind: 'number', size: 36, align: 'left' }),
      ],
    },
  ],
} satisfies NodeData;
