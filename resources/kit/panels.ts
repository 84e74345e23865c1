import type { ComponentTypes, NodeData } from '../../src/engine/prefab';
import { backdrop } from './backdrop';
import { closeButton } from './buttons';
import { SIZE, type Tone } from './look';
import { type Call, part, picture, sliced, ui } from './part';
import { text, textWidth } from './text';

/** Keeps a node at the edges of the window, whatever its shape: `edges({ top: 20 })`. */
export const edges = (distances: { left?: number; right?: number; top?: number; bottom?: number }) => ({
  Align: { ...distances, toWindow: true },
});

const WHOLE = { ...SIZE.screen, components: edges({ left: 0, right: 0, top: 0, bottom: 0 }) };

/** Dark behind a popup, lighter than night. Touches end here. */
export const dim = (own: NodeData = {}): NodeData =>
  part(
    part(WHOLE, {
      name: 'dim',
      components: {
        Sprite: { frame: ui('dim'), mode: 'sliced' },
        BlockInput: {},
        Animation: {
          first: 'appear',
          clips: {
            appear: {
              seconds: 0.15,
              tracks: [
                {
                  property: 'opacity',
                  keys: [
                    [0, 0],
                    [0.15, 255],
                  ],
                },
              ],
            },
          },
        },
      },
    }),
    own,
  );

/** The clips that the view manager plays as a popup opens and closes. */
const SPRING = {
  first: '',
  clips: {
    WindowActionOpen: {
      seconds: 0.28,
      tracks: [
        {
          property: 'scale',
          keys: [
            [0, 0.7, 'back'],
            [0.28, 1],
          ],
        },
        {
          property: 'opacity',
          keys: [
            [0, 0],
            [0.1, 255],
          ],
        },
      ],
    },
    WindowActionClose: {
      seconds: 0.14,
      tracks: [
        {
          property: 'scale',
          keys: [
            [0, 1, 'in'],
            [0.14, 0.8],
          ],
        },
        {
          property: 'opacity',
          keys: [
            [0, 255],
            [0.14, 0],
          ],
        },
      ],
    },
  },
} as const;

type View = keyof ComponentTypes;

/** The root of a whole screen: fills the window and carries the view's component. */
export function screen(view: View, options: NodeData & { background?: string; blocks?: boolean } = {}): NodeData {
  const { background, blocks = true, ...own } = options;
  const components = { [view]: {}, ...(blocks ? { BlockInput: {} } : {}) };
  const back = background ? [backdrop(background)] : [];
  return part(part(WHOLE, { name: view, components, children: back }), own);
}

export interface PopupOptions extends PanelOptions {
  /** Between the dark and the panel, like the rays behind a reward. */
  behind?: readonly NodeData[];
  /** Children of the view's root, over the panel. */
  over?: readonly NodeData[];
  /** Other names than "back" and "root"; then the panel opens by itself. */
  names?: readonly [back: string, root: string];
}

/**
 * The root of a popup: the dark "back", and in it "root", the panel that springs open. What is given besides belongs
 * to the panel, so `children` are found at "back.root".
 */
export function popup(view: View, options: PopupOptions): NodeData {
  const { behind = [], over = [], names, ...rest } = options;
  const [outer, inner] = names ?? ['back', 'root'];
  const spring = names ? { ...SPRING, first: 'WindowActionOpen' } : SPRING;
  const root = part(panel(rest), { name: inner, components: { Animation: spring } });
  const back: NodeData = part(WHOLE, { name: outer, children: [dim(), ...behind, root] });
  return part(WHOLE, { name: view, components: { [view]: {}, BlockInput: {} }, children: [back, ...over] });
}

export interface PanelOptions extends NodeData {
  width: number;
  height: number;
  /** On the banner; the words' node is called "title". */
  title?: string;
  tone?: Exclude<Tone, 'plain'>;
  /** What the corner button does; without it there is none. */
  close?: Call | boolean;
  /** What the corner button is called, "quit" when left out. */
  closeName?: string;
}

/** Parchment in a wooden frame under a coloured banner. The frame is its child "bg". */
export function panel(options: PanelOptions): NodeData {
  const { title, tone = 'red', close, closeName = 'quit', children = [], ...own } = options;
  const { width, height } = own;
  return part(
    {
      children: [
        sliced('panel', { name: 'bg', width, height }),
        ...(title === undefined ? [] : banner(title, { y: height / 2 - 4, tone })),
        ...children,
        ...(close
          ? [
              closeButton({
                name: closeName,
                x: width / 2 - 26,
                y: height / 2 - 26,
                z: 1,
                ...(typeof close === 'object' ? { click: close } : {}),
              }),
            ]
          : []),
      ],
    },
    own,
  );
}

/** A coloured banner and, beside it, its words, the node "title". */
export function banner(
  words: string,
  { y = 0, x = 0, tone = 'red', width }: { x?: number; y?: number; tone?: Exclude<Tone, 'plain'>; width?: number } = {},
): NodeData[] {
  const length = width ?? Math.max(380, textWidth(words, 54) + 160);
  return [
    sliced(`banner-${tone}`, { name: 'banner', width: length, height: 128, x, y }),
    text(words, { name: 'title', kind: 'title', x, y: y + 4, width: length - 90, height: 70 }),
  ];
}

/** A lighter or darker field on a panel, to hold together what belongs together. */
export const card = (own: NodeData & { look?: 'card' | 'inset' | 'wood' }): NodeData => {
  const { look = 'card', ...rest } = own;
  return sliced(look, rest);
};

/** A line with a name on the left and a value on the right: "name" and "value". */
export function infoRow(name: string, value: string, own: NodeData = {}): NodeData {
  const width = own.width ?? 600;
  const half = width / 2 - 28;
  return part(
    card({
      look: 'inset',
      width,
      height: 76,
      children: [
        text(name, { name: 'name', align: 'left', x: -half }),
        text(value, { name: 'value', kind: 'heading', size: 38, align: 'right', x: half }),
      ],
    }),
    own,
  );
}

/** What an empty list says instead of nothing. */
export const emptyHint = (words: string, own: NodeData = {}): NodeData =>
  part(
    {
      name: 'empty',
      width: 600,
      height: 300,
      children: [
        picture(ui('empty'), { name: 'icon', width: 180, height: 180, y: 50 }),
        text(words, { name: 'text', kind: 'hint', y: -80, width: 600 }),
      ],
    },
    own,
  );

/** Someone speaks; the tip points down at them. The words wrap in the bubble's width. */
export function bubble(words: string, own: NodeData = {}): NodeData {
  const { width = 420, height = 150 } = own;
  const words2 = text(words, {
    name: 'text',
    size: 32,
    width: width - 56,
    height: height - 60,
    overflow: 'shrink',
    y: 14,
  });
  return part(
    part(sliced('bubble', { name: 'bubble', width, height, anchor: [0.5, 0.5] }), { children: [words2] }),
    own,
  );
}
