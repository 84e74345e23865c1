import { bitmapNumber, screen, text, track, ui } from '../../../resources/kit';
import type { NodeData } from '../../engine';

/** Springs in, lets the number run, and rises away. */
const FadeView = {
  seconds: 2.4,
  tracks: [
    { node: 'bottom', ...track('opacity', [0, 0], [0.15, 255], [2, 255], [2.4, 0]) },
    { node: 'bottom', ...track('scale', [0, 0.6, 'back'], [0.3, 1]) },
    { node: 'bottom', ...track('y', [0, 120], [2, 120, 'in'], [2.4, 240]) },
  ],
} as const;

const content: NodeData = {
  name: 'content',
  height: 130,
  components: {
    Sprite: { frame: ui('dark'), mode: 'sliced' },
    Layout: { direction: 'horizontal', spacingX: 20, padding: 48, fits: true },
  },
  children: [
    text('', { name: 'label', kind: 'title' }),
    { name: 'icon', components: { Sprite: { ownSize: true } } },
    bitmapNumber('', 'font/n4', { name: 'number', components: { Label: { fontSize: 72 } } }),
  ],
};

export default screen('FadeView', {
  blocks: false,
  components: {
    FadeView: { rising: { $font: 'font/n4' }, falling: { $font: 'font/n1' } },
    Animation: { clips: { FadeView } },
  },
  children: [{ name: 'bottom', opacity: 0, children: [content] }],
});
