import type { NodeData } from '../../src/engine/prefab';
import { SIGNS, SIZE, type Sign, SMALLEST_TEXT } from './look';
import { type Call, call, frame, part, picture, sliced, ui } from './part';
import { text, textWidth } from './text';

/** The red dot for something that waits. It sits on the upper right corner of its parent. */
export const redDot = (host: { width?: number; height?: number } = {}, own: NodeData = {}): NodeData =>
  picture(ui('dot'), {
    name: 'dot',
    width: 48,
    height: 48,
    x: (host.width ?? 0) / 2 - 10,
    y: (host.height ?? 0) / 2 - 10,
    ...own,
  });

/** The number in a red dot: how many things wait. */
export const dotNumber = () =>
  text('', { name: 'num', kind: 'small', size: 30, rim: SIGNS.note.rim, width: 46, height: 34 });

/** A few words on a small sign that stands on something else; their node is called "text". */
export const sign = (says: Sign, words: string, { size = 30, ...own }: NodeData & { size?: number } = {}): NodeData =>
  part(
    sliced(`sign-${says}`, {
      ...{ width: Math.round(textWidth(words, size)) + 44, height: size + 26 },
      children: [text(words, { name: 'text', kind: 'small', size, rim: SIGNS[says].rim, y: 1 })],
    }),
    own,
  );

interface SlotOptions extends NodeData {
  /** 1 to 5; 0 is an empty place. */
  quality?: number;
  /** The item's picture. */
  icon?: string;
  count?: string;
  stars?: number;
  dot?: boolean;
  click?: Call;
  /** Other names for the children than "quality", "icon", "number" and "stars". */
  names?: { quality?: string; icon?: string; number?: string; stars?: string };
}

/**
 * The place of one item: its quality as the ground, the picture, how many below and the stars above. All children
 * are always there, so that a screen can fill a copy; without a count or stars they are empty.
 */
export function itemSlot(options: SlotOptions = {}): NodeData {
  const { quality = 0, icon, count = '', stars = 0, dot, click, names = {}, ...own } = options;
  const size = own.width ?? SIZE.slot;
  const half = size / 2;
  return part(
    {
      name: 'item',
      width: size,
      height: size,
      components: click ? { Button: { feedback: 'scale', clicks: [click] } } : {},
      children: [
        qualityFrame(quality, { name: names.quality ?? 'quality', width: size, height: size }),
        {
          name: names.icon ?? 'icon',
          width: size * 0.74,
          height: size * 0.74,
          y: size * 0.02,
          components: { Sprite: icon ? { frame: frame(icon) } : {} },
        },
        text(count, {
          name: names.number ?? 'number',
          kind: 'number',
          size: Math.max(SMALLEST_TEXT, size * 0.2),
          // Long numbers get smaller, so that they do not reach into the next slot.
          ...{ x: half - size * 0.08, y: 24 - half, width: size - 8, height: 40, align: 'right', overflow: 'shrink' },
        }),
        starRow(stars, { name: names.stars ?? 'stars', x: 12 - half, y: half - 24, scale: size / SIZE.slot }),
        ...(dot === undefined ? [] : [redDot({ width: size, height: size }, { active: dot })]),
      ],
    },
    own,
  );
}

/** Room for a name below a slot. */
const NAME = 44;

/** The place of something that the player receives, with its name; a tap explains it. Screens fill copies of it. */
export function rewardSlot({ width = SIZE.slot, ...own }: NodeData = {}): NodeData {
  // A long name takes a second line below that room.
  const name = text('', {
    name: 'words',
    ...{ kind: 'hint', size: 30, width: width + 20, height: 70, y: -width / 2 - 15 },
    components: { Label: { verticalAlign: 'top' } },
  });
  return part(
    {
      name: 'reward',
      ...{ width, height: width + NAME },
      components: { RewardSlot: {}, Button: { feedback: 'scale', clicks: [call('explain')] } },
      children: [itemSlot({ name: 'slot', width, y: NAME / 2, quality: 1 }), name],
    },
    own,
  );
}

/** The ground of a slot by quality; screens replace its frame by "261" to "265". */
export const qualityFrame = (quality: number, own: NodeData): NodeData =>
  part({ components: { Sprite: { frame: frame(quality ? String(260 + quality) : '1'), mode: 'sliced' } } }, own);

/** Up to five small stars, from the left edge; the children are called "star1" to "star5". */
const starRow = (lit: number, own: NodeData = {}): NodeData =>
  part(
    {
      anchor: [0, 0.5],
      children: [1, 2, 3, 4, 5].map((star) =>
        picture(ui('star'), {
          name: `star${star}`,
          width: 32,
          height: 32,
          x: 16 + (star - 1) * 27,
          active: star <= lit,
        }),
      ),
    },
    own,
  );

interface AmountOptions extends NodeData {
  size?: number;
  /** What the number's node is called, "number" when left out. */
  label?: string;
}

/** A picture and a number beside it, as a price or a reward: `cost('062', '20')` is 20 gems, '064' gold, '063' stamina. */
export function cost(icon: string, amount: string, options: AmountOptions = {}): NodeData {
  const { size = 38, label = 'number', ...own } = options;
  const side = size * 1.5;
  const width = own.width ?? side + 10 + textWidth(amount, size);
  return part(
    {
      name: 'cost',
      width,
      height: side,
      children: [
        picture(icon, { name: 'icon', width: side, height: side, x: (side - width) / 2 }),
        text(amount, { name: label, kind: 'number', size, align: 'left', x: side + 10 - width / 2 }),
      ],
    },
    own,
  );
}

/** A resource at the top of a screen: picture, amount, and a plus when more can be had. */
export function resourcePill(icon: string, options: NodeData & { label?: string; plus?: boolean; click?: Call } = {}) {
  const { label = 'number', plus = false, click, width = 240, ...own } = options;
  return part(
    {
      width,
      height: 76,
      components: {
        Sprite: { frame: ui('pill'), mode: 'sliced' },
        ...(click ? { Button: { feedback: 'scale', clicks: [click] } } : {}),
      },
      children: [
        picture(icon, { name: 'icon', width: 66, height: 66, x: 38 - width / 2 }),
        text('0', {
          name: label,
          kind: 'number',
          size: 36,
          x: plus ? 8 : 28,
          width: width - (plus ? 144 : 96),
          height: 48,
        }),
        ...(plus ? [picture(ui('plus'), { name: 'plus', width: 52, height: 52, x: width / 2 - 34 })] : []),
      ],
    },
    own,
  );
}

/** A head in a round frame; the picture's node is called "head". Without one it stays empty until the screen fills it. */
export function avatar(options: NodeData & { head?: string; click?: Call } = {}): NodeData {
  const { head, click, width = 152, ...own } = options;
  const inside = width * 0.88;
  return part(
    {
      name: 'avatar',
      width,
      height: width,
      components: click ? { Button: { feedback: 'scale', clicks: [click] } } : {},
      children: [
        {
          name: 'mask',
          width: inside,
          height: inside,
          components: { Mask: { shape: 'ellipse' } },
          children: [
            {
              name: 'head',
              ...{ width: inside, height: inside },
              components: { Sprite: head ? { frame: frame(head) } : {} },
            },
          ],
        },
        sliced('ring', { name: 'ring', width, height: width }),
      ],
    },
    own,
  );
}
