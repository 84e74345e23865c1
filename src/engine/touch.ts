import { director } from './director';
import type { Node, TouchType, Vec } from './node';

/** One finger on the screen, as the nodes under it hear of it. All places are in the scene's design units. */
export class TouchEvent {
  /** The node whose listeners run now. */
  currentTarget: Node;
  stopped = false;
  previous: Vec;
  /** Who has the finger to itself: a slider that is drawn, a list that is scrolled. */
  taker: Node | null = null;

  constructor(
    readonly id: number,
    /** The topmost node under the finger when it came down. */
    readonly target: Node,
    readonly start: Vec,
    public location: Vec = start,
  ) {
    this.currentTarget = target;
    this.previous = start;
  }

  /** How far the finger has moved since the last event. */
  get delta(): Vec {
    return { x: this.location.x - this.previous.x, y: this.location.y - this.previous.y };
  }

  /** Nodes further up do not hear of this event. */
  stopPropagation() {
    this.stopped = true;
  }
}

const touches = new Map<number, TouchEvent>();

/** The topmost node at a place that listens to touches. */
export function nodeAt(point: Vec, root: Node | null = director.scene): Node | null {
  if (!root?.live) return null;
  if (!root.clipsTouches || root.contains(point)) {
    const children = root.drawOrder();
    for (let i = children.length - 1; i >= 0; i--) {
      const hit = nodeAt(point, children[i]);
      if (hit) return hit;
    }
  }
  return root.touchable && root.contains(point) ? root : null;
}

/** First the capturing listeners from the scene down, then the others from the target up. */
export function dispatch(type: TouchType, event: TouchEvent, except?: Node) {
  const path: Node[] = [];
  for (let node: Node | null = event.target; node; node = node.parent) path.push(node);
  event.stopped = false;
  for (const [nodes, capture] of [[[...path].reverse(), true] as const, [path, false] as const]) {
    for (const node of nodes) {
      if (event.stopped) return;
      if (!node.valid || node === except) continue;
      event.currentTarget = node;
      node.emit(type, event, capture);
    }
  }
}

export function touchStart(id: number, point: Vec) {
  const target = nodeAt(point);
  if (!target) return;
  const event = new TouchEvent(id, target, point);
  touches.set(id, event);
  dispatch('touchstart', event);
}

export function touchMove(id: number, point: Vec) {
  const event = touches.get(id);
  if (!event) return;
  event.previous = event.location;
  event.location = point;
  dispatch('touchmove', event);
}

/** Lifted inside the target it is an end, outside a cancel. */
export function touchEnd(id: number, point: Vec) {
  const event = touches.get(id);
  if (!event) return;
  event.previous = event.location;
  event.location = point;
  finish(event, event.target.live && event.target.contains(point) ? 'touchend' : 'touchcancel');
}

export function touchCancel(id: number) {
  const event = touches.get(id);
  if (event) finish(event, 'touchcancel');
}

function finish(event: TouchEvent, type: TouchType) {
  touches.delete(event.id);
  const { taker } = event;
  if (!taker || taker === event.target) return dispatch(type, event);
  event.currentTarget = taker;
  taker.emit(type, event, true);
  taker.emit(type, event);
}

/**
 * Gives the finger to one node. All others hear a cancel; they still hear of the moves, but no more of the end. False
 * when another node has it already.
 */
export function takeTouch(event: TouchEvent, taker: Node): boolean {
  if (event.taker) return event.taker === taker;
  event.taker = taker;
  dispatch('touchcancel', event, taker);
  event.stopped = false;
  return true;
}
