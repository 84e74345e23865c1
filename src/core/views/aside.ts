import { director, type Node } from '../../engine';
import { boxOf } from './boxOf';
import { ViewMan } from './ViewMan';

/** Between a notice and the window it speaks of, and to the edge of the screen. */
const GAP = 16;
/** So far a banner stands out above its window. */
const BANNER = 66;

/**
 * How high in the scene a notice stands: where it is wanted, but above the window that is open, since what has just changed
 * is in there. Where that reaches up to the edge of the screen, the notice lies on its banner.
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
