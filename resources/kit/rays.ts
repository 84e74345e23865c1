import type { NodeData } from '../../src/engine/prefab';
import { part, picture, track, ui } from './part';

/** Light that turns slowly behind something won. */
export const rays = (own: NodeData = {}): NodeData =>
  part(
    picture(ui('rays'), {
      name: 'rays',
      width: 1700,
      height: 1700,
      components: {
        Animation: {
          first: 'turn',
          clips: {
            turn: {
              seconds: 30,
              loop: true,
              tracks: [track('rotation', [0, 0], [30, 360])],
            },
          },
        },
      },
    }),
    own,
  );

/** Light and stars that burst out behind something that has just improved; `burst` of the widgets starts it. */
export const burst = ({ width = 560, ...own }: NodeData = {}): NodeData =>
  part(
    {
      name: 'burst',
      active: false,
      components: {
        Animation: {
          clips: {
            burst: {
              seconds: 1.4,
              tracks: [
                { node: 'light', ...track('scale', [0, 0.2, 'out'], [0.35, 1]) },
                { node: 'light', ...track('rotation', [0, 0], [1.4, 50]) },
                { node: 'light', ...track('opacity', [0, 255], [0.8, 255], [1.4, 0]) },
              ],
            },
          },
        },
      },
      children: [
        picture(ui('rays'), { name: 'light', width, height: width }),
        {
          name: 'stars',
          ...{ width: width / 4, height: width / 4 },
          components: {
            Particles: {
              frame: ui('star'),
              ...{ rate: 100, duration: 0.25, life: [0.6, 1.2], size: [18, 46] },
              ...{ speed: [width * 0.5, width * 1.3], gravity: width * 1.2 },
            },
          },
        },
      ],
    },
    own,
  );
