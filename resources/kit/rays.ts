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
