import type { NodeData } from '../../src/engine/prefab';
import { part, picture, sliced, track, ui } from './part';

/**
 * A window on a panel, with a wooden edge, that shows a part of a large picture. `shown` is the size and the place of
 * the whole picture, and `inside` are nodes in front of it.
 */
export function outlook(
  source: string,
  {
    width,
    height,
    shown,
    inside = [],
    ...own
  }: NodeData & {
    width: number;
    height: number;
    shown: NodeData;
    inside?: readonly NodeData[];
  },
): NodeData {
  const view: NodeData = {
    width: width - 8,
    height: height - 8,
    components: { Mask: { shape: 'box' } },
    children: [picture(source, shown), ...inside],
  };
  return part({ width, height, children: [view, sliced('pane', { width, height })] }, own);
}

const breathe = {
  seconds: 1.4,
  loop: true,
  tracks: [
    track('scale', [0, 0.9, 'inOut'], [0.7, 1.1, 'inOut'], [1.4, 0.9]),
    track('opacity', [0, 150, 'inOut'], [0.7, 255, 'inOut'], [1.4, 150]),
  ],
};

/** A pulsing light behind something that the player can use now. */
export const halo = (own: NodeData = {}): NodeData =>
  part(
    picture(ui('glow'), {
      name: 'glow',
      width: 200,
      height: 200,
      components: { Animation: { first: 'breathe', clips: { breathe } } },
    }),
    own,
  );
