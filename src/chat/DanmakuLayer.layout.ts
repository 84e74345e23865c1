import { edges, part, picture, text } from '../../resources/kit';

/** Where lines begin: out of sight on the right, in the sky. */
export default {
  name: 'DanmakuLayer',
  components: { DanmakuLayer: {}, ...edges({ right: -100, top: 300 }) },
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
};
