import type { NodeData } from '../../src/engine/prefab';
import { part, STRETCHED } from './part';

/** So far red dots and the frame around what is chosen reach out of a row. */
const AROUND = 16;
const REACH = { left: 0, right: 0, top: AROUND, bottom: 8 };

/** More than any window has. */
export const ALL = 9999;

interface ListOptions extends NodeData {
  width: number;
  /** Of one that grows, the least; with `ALL` it always takes all the room there is. */
  height: number;
  /**
   * Part of a popup that is as high as its parts: it is as high as what it holds, as long as the window has room. `free` is
   * kept besides: for what hangs below the popup, or what shall be seen beside it.
   */
  grows?: boolean | { free: number };
  horizontal?: boolean;
  gap?: number;
  /** How many stand side by side in a vertical list; more than one makes rows. */
  columns?: number;
  padding?: number | typeof REACH;
  /** The moving node's name, "content" when left out. */
  content?: string;
  /** Puts a node of this name between the list and its content ("scrollView.view.content"). */
  view?: string;
  /** The list stretches with its parent or the window, by an `Align` of its own, and its inside follows. */
  stretches?: boolean;
  /** More components on the moving node. */
  contentComponents?: NodeData['components'];
}

/** A scrolling list whose `children` lie on its content and are lined up there. */
export function list(options: ListOptions): NodeData {
  const { gap = 16, columns = 1, padding = options.grows ? REACH : 8, ...rest } = options;
  const direction = rest.horizontal ? 'horizontal' : columns > 1 ? 'grid' : 'vertical';
  const layout = { direction, spacingX: gap, spacingY: gap, padding, fits: true } as const;
  return scroll({ ...rest, contentComponents: { Layout: layout, ...rest.contentComponents } });
}

/** A scrolling table whose equal cells its screen makes: from left to right, or from the top down. */
export const table = (options: Omit<ListOptions, 'gap' | 'columns' | 'padding'>): NodeData => {
  const { horizontal = false, contentComponents } = options;
  const cells = { TableView: { horizontal, reverse: !horizontal, maskNode: { $node: '..' } } };
  return scroll({ ...options, contentComponents: { ...cells, ...contentComponents } });
};

/** A window with something larger behind it that the finger moves. */
export function scroll(options: Omit<ListOptions, 'gap' | 'columns' | 'padding'>): NodeData {
  const { horizontal = false, content = 'content', view, contentComponents, children = [], ...rest } = options;
  const { stretches = false, grows = false, ...own } = rest;
  const { width, height } = own;
  const seen = grows ? width + 2 * AROUND : width;
  // Its upper edge stays where it is when it grows, and with it all that it holds.
  const anchor = grows ? ([0.5, 1] as const) : undefined;
  const moving: NodeData = {
    name: content,
    width,
    height: grows ? 0 : height,
    anchor: horizontal ? [0, 0.5] : [0.5, 1],
    x: horizontal ? -width / 2 : 0,
    y: horizontal || grows ? 0 : height / 2,
    components: contentComponents ?? {},
    children,
  };
  const window: NodeData = {
    name: view ?? '',
    width: seen,
    height,
    ...(anchor && { anchor }),
    components: {
      Mask: { shape: 'box' },
      ...((stretches || grows) && STRETCHED),
    },
    children: [moving],
  };
  return part(
    {
      name: 'scrollView',
      ...(anchor && { anchor }),
      components: {
        ...(grows && { GrowingList: { least: height, ...(typeof grows === 'object' && grows) } }),
        ScrollView: {
          content: { $node: view ? `./${view}.${content}` : `./${content}` },
          horizontal,
          vertical: !horizontal,
          inertia: true,
          elastic: true,
        },
        ...(view ? {} : { Mask: { shape: 'box' }, ...(stretches && STRETCHED) }),
      },
      children: view ? [window] : [moving],
    },
    { ...own, width: seen },
  );
}
