import {
  Button,
  call,
  director,
  Label,
  type Node,
  runAction,
  sequence,
  stopActions,
  type TouchHandler,
  type TouchType,
  delay as wait,
} from '../../engine';
import { AudioSystem } from '../device/AudioSystem';
import type { SoundName } from '../tables/SoundTable';

type Handler = TouchHandler | null;
/** What a function takes besides the node. */
type Rest<F extends (...all: never) => unknown> = Parameters<F> extends [unknown, ...infer R] ? R : never;

/** The node at a dotted path below the root, or below the running scene. */
export function seekNode(path: string, root: Node | null = director.scene): Node | null {
  if (!root) {
    console.error(`seek node fail, active scene null : ${path}`);
    return null;
  }
  const [first = '', ...rest] = path.split('.');
  let node = root.child(first);
  // A missing first name is how callers ask whether a part is there at all.
  if (!node) return null;
  for (const name of rest) {
    node = node.child(name);
    if (!node) {
      console.warn(`seek node fail: ${path}`);
      return null;
    }
  }
  return node;
}

/** Writes into a label that need not be there. */
export function write(label: Label | null | undefined, text: string | number) {
  if (label) label.text = String(text);
}

/** Writes into the label at a dotted path; gives that label. For what stands on another feature's screen. */
export function setText(root: Node, path: string, text: string) {
  const label = seekNode(path, root)?.getComponent(Label) ?? null;
  write(label, text);
  return label;
}

/** Binds the phases of a touch in place of whatever was bound to the node this way before. */
function bind(node: Node, handlers: Partial<Record<TouchType, Handler>>) {
  node.offOwner(node);
  for (const [type, handler] of Object.entries(handlers)) if (handler) node.on(type as TouchType, handler, node);
}

export function bindNodeTouchEvent(
  node: Node | null,
  end: Handler,
  start: Handler = null,
  move: Handler = null,
  cancel: Handler = null,
) {
  if (!node) return console.warn('node is null');
  bind(node, { touchstart: start, touchend: end, touchmove: move, touchcancel: cancel });
}

/**
 * A tap calls `click` and sounds; a finger held for `delay` seconds calls `long`, and its release `cancel`. The delay
 * runs on the node itself and ends whatever else moves it.
 */
export function bindNodeLongTouchEvent(
  node: Node | null,
  click: Handler,
  start: Handler = null,
  move: Handler = null,
  cancel: Handler = null,
  sound: SoundName | null = null,
  long: Handler = null,
  delay = 0,
) {
  if (!node) return;
  let held = false;
  let fired = false;
  bind(node, {
    touchstart(event) {
      held = true;
      if (!delay) return start?.(event);
      stopActions(node);
      const fire = call(() => {
        if (!held) return;
        long?.(event);
        fired = true;
      });
      runAction(node, sequence(wait(delay), fire));
    },
    touchend(event) {
      held = false;
      if (fired) {
        fired = false;
        return cancel?.(event);
      }
      if (!click) return;
      click(event);
      if (!move) AudioSystem.share().play(sound || 'click');
    },
    touchmove: move,
    touchcancel(event) {
      held = fired = false;
      cancel?.(event);
    },
  });
}

/** `bindNodeTouchEvent` for the node at a path, which it returns; null when there is none. */
export function bindTouchEvent(root: Node, path: string, ...handlers: Rest<typeof bindNodeTouchEvent>) {
  const node = seekNode(path, root);
  if (node) bindNodeTouchEvent(node, ...handlers);
  return node;
}

/** `bindNodeLongTouchEvent` in the same way. */
export function bindLongTouchEvent(root: Node, path: string, ...how: Rest<typeof bindNodeLongTouchEvent>) {
  const node = seekNode(path, root);
  if (node) bindNodeLongTouchEvent(node, ...how);
  return node;
}

/** From now on a button calls one method, of the named component on `target`, with the touch and `data`. */
export function bindButtonNodeTouchEvent(
  place: Node | Button,
  target: Node,
  component: string,
  handler: string,
  data?: unknown,
) {
  const button = place instanceof Button ? place : place.getComponent(Button);
  if (button) button.clicks = [{ target, component, handler, data }];
}

/** The same for the button at a path. */
export function bindButtonTouchEvent(root: Node, path: string, ...how: Rest<typeof bindButtonNodeTouchEvent>) {
  const node = seekNode(path, root);
  if (node) bindButtonNodeTouchEvent(node, ...how);
  return node;
}

let inchesPerUnit = 0;

/** Design units as inches of the screen, by the scale that the window had at the first call. */
export function inchOfDistance(length: number) {
  inchesPerUnit ||= director.pixels / 72;
  return length * inchesPerUnit;
}
