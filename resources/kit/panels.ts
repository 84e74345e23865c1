import type { NodeData } from '../../src/engine/prefab';
import { closeButton } from './buttons';
import { BANNERS, SIZE, type Subject } from './look';
import { type Call, part, picture, sliced, ui } from './part';
import { text, textWidth } from './text';

export interface PanelOptions extends NodeData {
  width: number;
  height: number;
  /** On the banner; the words' node is called "title". */
  title?: string;
  /** Gives the banner its colour; "ask" when left out. */
  about?: Subject;
  /** What the corner button does; without it there is none. */
  close?: Call | boolean;
  /** What the corner button is called, "quit" when left out. */
  closeName?: string;
  /** What is heard of it, "close_view" when left out. */
  closeSound?: string;
}

/** Parchment in a wooden frame under a coloured banner. The frame is its child "bg". */
export function panel(options: PanelOptions): NodeData {
  const { title, about = 'ask', close, closeName = 'quit', closeSound, children = [], ...own } = options;
  const { width, height } = own;
  return part(
    {
      children: [
        sliced('panel', { name: 'bg', width, height }),
        ...(title === undefined ? [] : banner(title, { y: height / 2 - 4, about })),
        ...children,
        ...(close
          ? [
              closeButton({
                name: closeName,
                // Wide panels reach to the edge of the window.
                x: Math.min(width / 2 - 26, SIZE.screen.width / 2 - 62),
                y: height / 2 - 26,
                z: 1,
                ...(typeof close === 'object' ? { click: close } : {}),
                ...(closeSound === undefined ? {} : { sound: closeSound }),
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
  { y = 0, x = 0, about = 'ask', width }: { x?: number; y?: number; about?: Subject; width?: number } = {},
): NodeData[] {
  const length = width ?? Math.max(380, textWidth(words, 54) + 160);
  return [
    sliced(`banner-${BANNERS[about]}`, { name: 'banner', width: length, height: 128, x, y }),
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
  const says = text(words, { name: 'text', size: 32, width: width - 56, height: height - 60, y: 14 });
  return part(sliced('bubble', { name: 'bubble', width, height, children: [says] }), own);
}
