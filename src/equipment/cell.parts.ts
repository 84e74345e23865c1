import {
  type Call,
  type NodeData,
  part,
  picture,
  qualityFrame,
  redDot,
  SIZE,
  sliced,
  text,
  track,
} from '../../resources/kit';
import { Origin, pieceId } from './ids';

const pulse = {
  seconds: 1,
  loop: true,
  tracks: [track('scale', [0, 1, 'inOut'], [0.5, 1.1, 'inOut'], [1, 1])],
};

/** A `BackpackItemCell`, which begins empty. */
export function itemCell({ click, width = SIZE.slot, ...own }: NodeData & { click?: Call } = {}): NodeData {
  const size = { width, height: width };
  const half = width / 2;
  const frame = sliced('chosen', {
    name: 'select',
    ...{ width: width + 16, height: width + 16, active: false },
    components: { Animation: { first: 'pulse', clips: { pulse } } },
  });
  return part(
    {
      ...size,
      components: {
        BackpackItemCell: {},
        ...(click ? { Button: { feedback: 'scale', clicks: [click] } } : {}),
      },
      children: [
        qualityFrame(0, size),
        qualityFrame(1, { name: 'quality', ...size, active: false }),
        { name: 'icon', width: width * 0.74, height: width * 0.74, components: { Sprite: {} } },
        // Count and refining level have the same place, since there is only one refined piece of each kind.
        text('', { name: 'num', kind: 'number', size: 32, align: 'left', x: 12 - half, y: 26 - half }),
        text('', { name: 'level', kind: 'number', size: 32, align: 'left', x: 12 - half, y: 26 - half }),
        frame,
        redDot(size, { name: 'red', active: false }),
      ],
    },
    own,
  );
}

/** The shade of a fitting item for an empty slot of a hero; slots count from 0. */
export function slotShade(slot: number, size: number): NodeData {
  const plain = pieceId({ origin: Origin.Smith, line: 1, colour: 0, slot, grade: 0 });
  return picture(`item${plain}`, { name: 'shade', width: size, height: size, color: 0, opacity: 36 });
}

const COLUMNS = [1, 2, 3, 4, 5];

/** A `BagRow` to be copied for a list of that width. Without a click its screen binds the cells itself. */
export function bagRow(width: number, click?: Call): NodeData {
  const gap = (width - COLUMNS.length * SIZE.slot) / COLUMNS.length;
  return {
    name: 'list',
    ...{ width, height: SIZE.slot + gap, active: false },
    components: { BagRow: {} },
    children: COLUMNS.map((column) =>
      itemCell({ name: `item${column}`, x: (column - 3) * (SIZE.slot + gap), ...(click && { click }) }),
    ),
  };
}
