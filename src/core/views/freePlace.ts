import { BlockInput, Button, director, Label, Mask, type Node, RichText, type Size } from '../../engine';
import { type Box, boxOf } from './boxOf';

/** What should stay in sight, and how much: a text whole, a button less, since its picture is known. */
interface Thing {
  box: Box;
  weight: number;
}
const BUTTON = 0.1;

/** Kept free at the edges of the window, and the step from one place to the next that is tried. */
const EDGE = 20;
const STEP = 20;
/** So much text may be covered to come one unit nearer to the wanted place. */
const WORTH = 1.5;

/**
 * How high in the scene something of that size covers least of what can be read or pressed below `root`, not far from
 * where it is wanted. It stands in the middle from left to right.
 */
export function freePlace(root: Node, { width, height }: Size, wanted: number) {
  const window = { left: 0, right: director.width, bottom: 0, top: director.height };
  const things = thingsIn(root, window);
  const left = (director.width - width) / 2;
  const highest = director.height - director.top - EDGE - height / 2;
  let best = { y: wanted, cost: Number.POSITIVE_INFINITY };
  for (let y = EDGE + height / 2; y <= highest; y += STEP) {
    const place = { left, right: left + width, bottom: y - height / 2, top: y + height / 2 };
    const covered = things.map(({ box, weight }) => weight * area(cut(box, place)));
    const cost = covered.reduce((sum, one) => sum + one, WORTH * Math.abs(y - wanted));
    if (cost < best.cost) best = { y, cost };
  }
  return best.y;
}

/** What matters now. Behind a screen that keeps all touches to itself nobody reads. */
function thingsIn(node: Node, window: Box, found: Thing[] = []): Thing[] {
  if (!node.live || !node.opacity) return found;
  const own = boxOf(node);
  if (node.getComponent(BlockInput) && area(cut(own, window)) === area(window)) found.length = 0;
  const text = node.getComponent(Label) ?? node.getComponent(RichText);
  const add = (box: Box, weight: number) => node.hidden || found.push({ box: cut(box, window), weight });
  if (text?.text) add(boxOf(node, text.filled, text.filled), 1);
  if (node.getComponent(Button)) add(own, BUTTON);
  const seen = node.getComponent(Mask) ? cut(own, window) : window;
  for (const child of node.drawOrder()) thingsIn(child, seen, found);
  return found;
}

/** What two boxes have in common. */
const cut = (a: Box, b: Box): Box => ({
  left: Math.max(a.left, b.left),
  right: Math.min(a.right, b.right),
  bottom: Math.max(a.bottom, b.bottom),
  top: Math.min(a.top, b.top),
});
const area = ({ left, right, bottom, top }: Box) => Math.max(0, right - left) * Math.max(0, top - bottom);
