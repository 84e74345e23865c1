import type { NodeData } from '../../src/engine/prefab';
import { progressBar } from './bars';
import { buttonFace, buttonGround, buttonWords } from './buttons';
import { itemSlot } from './items';
import { INSIDE, type Meaning } from './look';
import { card } from './panels';
import { type Call, call, part, picture, track, ui } from './part';
import { text } from './text';

// Parts for rewards that can be claimed.

const GO = { width: 190, height: 98 };

/** Lets a button pulse in front of a light, while its reward can be claimed; `path` leads to both. */
export const shining = (path = '') => ({
  taskshine: {
    seconds: 1,
    loop: true,
    tracks: [
      { node: `${path}go`, ...track('scale', [0, 1, 'inOut'], [0.5, 1.07, 'inOut'], [1, 1]) },
      { node: `${path}shine`, ...track('opacity', [0, 90, 'inOut'], [0.5, 255, 'inOut'], [1, 90]) },
    ],
  },
});

const goWords = (words: string, means: Meaning) =>
  buttonWords(words, means, { name: 'words', size: 40, width: GO.width - 30, height: 52 });

/**
 * The button that leads to a task, and over it the one that claims the reward once the task is done. `own` belongs to
 * the first. Spread both into `children`. Without a `click` the row around them takes the tap.
 */
export const goButton = (x: number, click?: Call, words = 'TID_GO_TO', own: NodeData = {}): NodeData[] => {
  const face: NodeData = {
    name: 'go',
    ...{ ...GO, x },
    children: [
      goWords(words, 'beside'),
      buttonFace('next', { name: 'claim', ...GO, active: false, children: [goWords('TID_GET', 'next')] }),
    ],
  };
  return [
    picture(ui('glow'), { name: 'shine', width: 290, height: 290, x, z: -1, opacity: 0 }),
    part(click ? buttonGround('beside', { ...face, click }) : buttonFace('beside', face), own),
  ];
};

/** Replaces those buttons when the reward has been claimed. */
export const received = (x: number): NodeData => ({
  name: 'go_0',
  ...{ x, active: false },
  children: [picture(ui('tick'), { width: 68, height: 68, y: 20 }), text('TID_RECEIVED', { kind: 'hint', y: -36 })],
});

const GIFT = { width: INSIDE.large, slot: 108 };
const LEFT = 28 - GIFT.width / 2;
const END = GIFT.width / 2 - 118;

/** Slots for the things of a gift, from the left edge on; unused ones are hidden. A tap explains a thing. */
export const giftSlots = ({ slot = GIFT.slot, ...own }: NodeData & { slot?: number } = {}): NodeData =>
  part(
    {
      name: 'gifts',
      height: slot,
      anchor: [0, 0.5],
      components: { Layout: { direction: 'horizontal', spacingX: 12, fits: true } },
      children: [itemSlot({ name: 'gift1', width: slot, click: call('explain') })],
    },
    own,
  );

/**
 * A row with a gift, what it is for, and its button: fill it with `GiftRow.show`. The button calls `click`; the row's
 * tag tells which gift it is. `hasBar` adds a bar for the player's progress.
 */
export function giftRow({ click, hasBar = false, ...own }: NodeData & { click: Call; hasBar?: boolean }): NodeData {
  const height = own.height ?? (hasBar ? 236 : 200);
  const bar = { width: 600, height: 34, x: LEFT + 300, y: height / 2 - 84 };
  return part(
    card({
      ...{ width: GIFT.width, height },
      components: { GiftRow: {}, Animation: { clips: shining() } },
      children: [
        text('', {
          name: 'title',
          ...{ kind: 'heading', size: 36, align: 'left' },
          ...{ x: LEFT, y: height / 2 - 40, width: 600, height: 48 },
        }),
        ...(hasBar
          ? [
              progressBar({ name: 'p', ...bar }),
              text('', { name: 'p_text', kind: 'small', size: 30, x: bar.x, y: bar.y + 1 }),
            ]
          : []),
        giftSlots({ x: LEFT, y: 74 - height / 2 }),
        ...goButton(END, click, ''),
        received(END),
      ],
    }),
    own,
  );
}
