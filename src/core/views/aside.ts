import { director, type Node } from '../../engine';
import { boxOf } from './boxOf';
import { ViewMan } from './ViewMan';

/** Between a notice and the window below it, and up to the edge of the screen. */
const GAP = 16;
/** So far a banner stands out above its window. */
const BANNER = 66;

/**
 * The height in the scene at which a notice stands: `wanted`, or above the window in front, which shows what has just
 * changed. Under the upper edge of the screen it covers the window's banner instead.
 */
export function asideOf(height: number, wanted: number) {
  const panel = frontPanel();
  if (!panel) return wanted;
  const highest = director.height - director.top - GAP - height / 2;
  return Math.min(highest, boxOf(panel).top + BANNER + GAP + height / 2);
}

/** The window before all others. */
function frontPanel(): Node | null {
  const screens = ViewMan.share().layer()?.drawOrder() ?? [];
  const panels = [...screens].flatMap((screen) => (screen.live && screen.at('back.root')) || []);
  return panels.at(-1) ?? null;
}
