import { director, type Node } from '../../engine';
import { boxOf } from './boxOf';
import { ViewMan } from './ViewMan';

/** Between a notice and the window below it, and up to the edge of the screen. */
const GAP = 16;
/** So far a banner stands out above its window. */
const BANNER = 66;

/** How high a notice is, and the height in the scene at which its middle stands. */
export interface Standing {
  height: number;
  middle: number;
}

/**
 * The height in the scene at which a notice stands: `wanted`, or above the window in front, which shows what has just
 * changed. Under the upper edge of the screen it covers the window's banner instead, or with `sparesTitle` the window's
 * lower edge. Where `other` stands already, it comes below that.
 */
export function asideOf(height: number, wanted: number, other?: Standing | null, sparesTitle = false) {
  const middle = besideWindow(height, wanted, sparesTitle);
  if (!other) return middle;
  const apart = (height + other.height) / 2;
  return Math.abs(middle - other.middle) < apart ? other.middle - apart - GAP : middle;
}

function besideWindow(height: number, wanted: number, sparesTitle: boolean) {
  const panel = frontPanel();
  if (!panel) return wanted;
  const { top, bottom } = boxOf(panel);
  const room = GAP + height / 2;
  const [above, highest] = [top + BANNER + room, director.height - director.top - room];
  if (above > highest && sparesTitle && panel.child('banner')) return Math.max(room, bottom);
  return Math.min(highest, above);
}

/** The window before all others. */
function frontPanel(): Node | null {
  const screens = ViewMan.share().layer()?.drawOrder() ?? [];
  const panels = [...screens].flatMap((screen) => (screen.live && screen.at('back.root')) || []);
  return panels.at(-1) ?? null;
}
