import type { NodeData } from '../../src/engine/prefab';
import { closeButton } from './buttons';
import { BANNERS, type PopupSize, SIZE, type Subject } from './look';
import { type Call, part, picture, STRETCHED, sliced, ui } from './part';
import { text, textWidth } from './text';

export interface PanelOptions extends NodeData {
  /** How wide it is, unless a width is given; "large" when left out. */
  size?: PopupSize;
  /**
   * Its content, from the top down. The panel is as high as all parts together, and hidden ones leave no gap. Nodes
   * behind or over them are `children`, which keep to the panel's edges.
   */
  parts?: readonly NodeData[];
  /** Between the parts. */
  gap?: number;
  /** On the banner; the words' node is called "title". */
  title?: string;
  /** Gives the banner its colour; "ask" when left out. */
  about?: Subject;
  /** What the cross in the corner calls; without it there is none. */
  close?: Call | boolean;
  /** The name of the cross, "quit" when left out. */
  closeName?: string;
  /** The sound of the cross, "close_view" when left out. */
  closeSound?: string;
}

/** Parchment in a wooden frame under a coloured banner. The frame is its child "bg". */
export function panel(options: PanelOptions): NodeData {
  const { size = 'large', parts, gap = ROOM.gap, title, about = 'ask', children = [], ...rest } = options;
  const { close, closeName = 'quit', closeSound, ...own } = rest;
  const { width = SIZE.popup[size], height = 0 } = own;
  const corner = closeButton({
    name: closeName,
    // On wide panels it would otherwise reach out of the window.
    x: Math.min(width / 2 - 26, SIZE.screen.width / 2 - 62),
    y: height / 2 - 26,
    z: 1,
    ...(typeof close === 'object' ? { click: close } : {}),
    ...(closeSound === undefined ? {} : { sound: closeSound }),
  });
  const frame = sliced('panel', { name: 'bg', width, height });
  const headline = title === undefined ? [] : banner(title, { y: height / 2 - 4, about });
  if (!parts) return part({ width, children: [frame, ...headline, ...children, ...(close ? [corner] : [])] }, own);
  const padding = { left: 0, right: 0, top: headline.length ? ROOM.top : 56, bottom: 60 };
  return part(
    {
      width,
      components: { Layout: { direction: 'vertical', spacingY: gap, padding, fits: true } },
      children: [
        part(frame, { components: STRETCHED }),
        ...headline.map(atTop),
        ...parts,
        ...children,
        ...(close ? [atTop(corner)] : []),
      ],
    },
    own,
  );
}

/** Keeps a node at the upper edge of a panel whose height is not fixed. */
const atTop = (node: NodeData): NodeData => {
  const { y = 0, height = 0, anchor = [0.5, 0.5], scale = 1 } = node;
  const above = height * (1 - anchor[1]) * (typeof scale === 'number' ? scale : scale[1]);
  return part(node, { components: { Align: { top: -y - above } } });
};

/**
 * Nodes with fixed places, counted on a panel of this height: they keep their distance to its upper edge, and an empty
 * part of that height keeps the room for them.
 */
export const hung = (height: number, nodes: readonly NodeData[]): NodeData[] =>
  nodes.map((node) => atTop({ ...node, y: (node.y ?? 0) - height / 2 }));

/** The room above the first part of a panel with a title, and between its parts. */
export const ROOM = { top: 100, gap: 24 } as const;

/** Parts of a panel that come and go together, one below the other. */
export const stack = (
  children: readonly NodeData[],
  { gap = 24, padding = 0, ...own }: NodeData & { gap?: number; padding?: number } = {},
): NodeData =>
  part({ components: { Layout: { direction: 'vertical', spacingY: gap, padding, fits: true } }, children }, own);

/** Parts of a panel that stand side by side, in its middle; what is hidden leaves no gap. */
export const line = (children: readonly NodeData[], { gap = 40, ...own }: NodeData & { gap?: number } = {}): NodeData =>
  part(
    {
      height: Math.max(...children.map((child) => child.height ?? 0)),
      components: { Layout: { direction: 'horizontal', spacingX: gap, fits: true } },
      children,
    },
    own,
  );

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

/** A lighter or darker field on a panel, for things that belong together. */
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

/** The hint in an empty list; `children` stand below the words. */
export const emptyHint = (words: string, own: NodeData = {}): NodeData =>
  part(
    stack(
      [
        picture(ui('empty'), { name: 'icon', width: 180, height: 180 }),
        text(words, { name: 'text', kind: 'hint', width: 600 }),
      ],
      { name: 'empty', width: 600, padding: 40 },
    ),
    own,
  );
