/*
 * Describes a short notice of a label, an icon and a number, with the clip that plays it. All
 * tracks move `bottom`, so its content fades, grows and rises as one: full size at 0.3 seconds,
 * still until 2, gone at 2.4.
 */
import { bitmapNumber, picture, text, ui } from '../../resources/kit';
import type { NodeData } from '../engine';

/** Springs in, lets the number run, and rises away. */
const FadeView = {
  seconds: 2.4,
  tracks: [
    {
      node: 'bottom',
      property: 'opacity',
      keys: [
        [0, 0],
        [0.15, 255],
        [2, 255],
        [2.4, 0],
      ],
    },
    {
      node: 'bottom',
      property: 'scale',
      keys: [
        [0, 0.6, 'back'],
        [0.3, 1],
      ],
    },
    {
      node: 'bottom',
      property: 'y',
      keys: [
        [0, 120],
        [2, 120, 'in'],
        [2.4, 240],
      ],
    },
  ],
} as const;

/**
 * The tracks find `bottom` by its name, so both must change together. It starts with opacity 0,
 * like the clip's first key, so nothing is seen before the clip runs.
 */
const fade: NodeData = {
  name: 'FadeView',
  components: {
    FadeView: { rising: { $font: 'font/n4' }, falling: { $font: 'font/n1' } },
    Animation: { clips: { FadeView } },
  },
  children: [
    {
      name: 'bottom',
      opacity: 0,
      children: [
        picture(ui('shadow'), { width: 900, height: 220 }),
        {
          name: 'content',
          height: 120,
          components: { Layout: { direction: 'horizontal', spacingX: 20, fits: true } },
          children: [
            text('', { name: 'label', kind: 'title' }),
            { name: 'icon', components: { Sprite: { ownSize: true } } },
            bitmapNumber('', 'font/n4', { name: 'number' }),
          ],
        },
      ],
    },
  ],
};

export default fade;
