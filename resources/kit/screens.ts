import type { NodeData } from '../../src/engine/prefab';
import { backdrop } from './backdrop';
import { SIZE } from './look';
import { type PanelOptions, panel } from './panels';
import { edges, part, sliced, track } from './part';

const WHOLE = { ...SIZE.screen, components: edges({ left: 0, right: 0, top: 0, bottom: 0 }) };

const appear = { seconds: 0.15, tracks: [track('opacity', [0, 0], [0.15, 255])] };

/** The shade behind a popup. It takes all touches. */
export const dim = (own: NodeData = {}): NodeData =>
  part(
    sliced('dim', {
      ...WHOLE,
      name: 'dim',
      components: { ...WHOLE.components, BlockInput: {}, Animation: { first: 'appear', clips: { appear } } },
    }),
    own,
  );

/** The clips that the view manager plays as a popup opens and closes. */
const SPRING = {
  first: '',
  clips: {
    WindowActionOpen: {
      seconds: 0.28,
      tracks: [track('scale', [0, 0.7, 'back'], [0.28, 1]), track('opacity', [0, 0], [0.1, 255])],
    },
    WindowActionClose: {
      seconds: 0.14,
      tracks: [track('scale', [0, 1, 'in'], [0.14, 0.8]), track('opacity', [0, 255], [0.14, 0])],
    },
  },
};

/** The root of a whole screen: fills the window and carries the view's component. */
export function screen(view: string, options: NodeData & { background?: string; blocks?: boolean } = {}): NodeData {
  const { background, blocks = true, ...own } = options;
  const components = { [view]: {}, ...(blocks ? { BlockInput: {} } : {}) };
  const back = background ? [backdrop(background)] : [];
  return part(part(WHOLE, { name: view, components, children: back }), own);
}

/**
 * The edges that a panel can keep, with room for its banner above or its tabs below. It also springs open from that
 * edge, since its height can change while its content loads.
 */
const KEPT = {
  top: { anchor: [0.5, 1], align: { top: 130 } },
  /** Below the player's purse. */
  purse: { anchor: [0.5, 1], align: { top: 290 } },
  bottom: { anchor: [0.5, 0], align: { bottom: 244 } },
} as const;

export interface PopupOptions extends PanelOptions {
  /** Between the dark and the panel, like the rays behind a reward. */
  behind?: readonly NodeData[];
  /** Children of the view's root, over the panel. */
  over?: readonly NodeData[];
  /**
   * Other names than "back", "root" for the nodes from the view to the panel. Such a panel opens by an animation of its
   * own and closes at once, so that the next one of its name need not wait.
   */
  names?: readonly string[];
  /** The edge that keeps its place, so that tabs do not move when pages have different heights. */
  keeps?: keyof typeof KEPT;
}

/**
 * The root of a popup: the shade "back", and in it "root", the panel that springs open. All other options belong to the
 * panel, so `children` are found at "back.root".
 */
export function popup(view: string, options: PopupOptions): NodeData {
  const { behind = [], over = [], names, keeps, ...rest } = options;
  const path = names ?? ['back', 'root'];
  const spring = names ? { ...SPRING, first: 'WindowActionOpen' } : SPRING;
  // A little below the middle, since its banner reaches out above.
  const { align, ...place } = keeps ? KEPT[keeps] : { align: { centerY: rest.y ?? (rest.parts ? -30 : 0) } };
  const root = part(panel(rest), { ...place, name: path.at(-1)!, components: { Animation: spring, Align: align } });
  const back = path
    .slice(0, -1)
    .reduceRight<NodeData[]>((children, name) => [part(WHOLE, { name, children })], [dim(), ...behind, root]);
  return part(WHOLE, { name: view, components: { [view]: {}, BlockInput: {} }, children: [...back, ...over] });
}
