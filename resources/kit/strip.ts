import type { NodeData } from '../../src/engine/prefab';
import { iconButton } from './buttons';
import { redDot } from './items';
import { list } from './lists';
import { call, part, sliced, track } from './part';
import { text } from './text';

const WIDTH = 920;
/** The width lets five of them be in sight. */
export const STRIP_CELL = { width: 148, height: 196 };
/** Where the picture of each thing is, and how large. */
export const STRIP_PICTURE = { width: 130, y: 19 };

const pulse = {
  seconds: 1,
  loop: true,
  tracks: [track('scale', [0, 1, 'inOut'], [0.5, 1.05, 'inOut'], [1, 1])],
};

/** A pulsing frame around the chosen thing. */
export const chosenFrame = (width: number, own: NodeData = {}): NodeData =>
  part(
    sliced('chosen', {
      name: 'select',
      ...{ width: width + 18, height: width + 18, active: false },
      components: { Animation: { first: 'pulse', clips: { pulse } } },
    }),
    own,
  );

const arrow = (name: string, look: string, way: number) =>
  iconButton(`texture/ui#${look}`, {
    ...{ name, width: 68, x: way * (WIDTH / 2 - 34), y: STRIP_PICTURE.y },
    click: call('turn', way),
  });

/** A `Strip`; the screen shows things in its list by copies of a cell. */
export const strip = (own: NodeData): NodeData =>
  part(
    {
      name: 'top',
      ...{ width: WIDTH, height: STRIP_CELL.height },
      children: [
        arrow('leftBtn', 'back', -1),
        arrow('rightBtn', 'arrow', 1),
        list({
          name: 'scrollview',
          ...{ width: WIDTH - 156, height: STRIP_CELL.height, horizontal: true, gap: 4, padding: 4 },
          components: { ListView: {} },
        }),
      ],
    },
    own,
  );

/** One thing of a strip, to be chosen, with its name and a red dot; `children` are its picture. */
export const stripCell = ({ children = [], ...own }: NodeData): NodeData => {
  const { width, y } = STRIP_PICTURE;
  return part(
    {
      ...{ ...STRIP_CELL, active: false },
      children: [
        chosenFrame(width, { y }),
        ...children,
        text('', { name: 'name', kind: 'heading', size: 30, y: -72, width: STRIP_CELL.width - 4, height: 36 }),
        redDot({ width }, { name: 'red', x: width / 2 - 12, y: y + width / 2 - 10, active: false }),
      ],
    },
    own,
  );
};
