import type { NodeData } from '../../src/engine/prefab';
import { part, STRETCHED } from './part';

/** How far red dots and the frame of the chosen row reach out of a row. */
const AROUND = 16;
const REACH = { left: 0, right: 0, top: AROUND, bottom: 8 };

/** More than the height of any window. */
export const ALL = 9999;

interface ListOptions extends NodeData {
  width: number;
  /** The least height of a list that grows; with `ALL` it always fills the window. */
  height: number;
  /**
   * For a popup that is as high as its parts: the list is as high as its content, as far as the window has room. `free`
   * is height that it leaves, for tabs below the popup or for what has to stay in sight.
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
  /** Set when the list has an `Align` that changes its size: its inside then follows. */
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

/** A scrolling table of equal cells, which its screen makes: from left to right, or from the top down. */
export const table = (options: Omit<ListOptions, 'gap' | 'columns' | 'padding'>): NodeData => {
  const { horizontal = false, contentComponents } = options;
  const cells = { TableView: { horizontal, reverse: !horizontal, maskNode: { $node: '..' } } };
  return scroll({ ...options, contentComponents: { ...cells, ...contentComponents } });
};

/** A window onto larger content that the finger moves. */
export function scroll(options: Omit<ListOptions, 'gap' | 'columns' | 'padding'>): NodeData {
  const { horizontal = false, content = 'content', view, contentComponents, children = [], ...rest } = options;
  const { stretches = false, grows = false, ...own } = rest;
  const { width, height } = own;
  const seen = grows ? width + 2 * AROUND : width;
  // When it grows, its upper edge and its content stay in place.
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
