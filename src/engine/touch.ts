import { director } from './director';
import type { Node, TouchType } from './node';
import type { Vec } from './place';

/** One finger on the screen, as the nodes under it are told of it. All places are in the scene's design units. */
export class TouchEvent {
  /** The node whose listeners run now. */
  currentTarget: Node;
  stopped = false;
  /** How many steps of `dispatch` the start of the touch has taken before it was stopped. */
  begun = 0;
  previous: Vec;
  /** The node that has taken the finger for itself: a slider that is drawn, a list that is scrolled. */
  taker: Node | null = null;
  /** Meant for what lay here before: it can scroll, but presses nothing. */
  isLate = false;
  /** From the target up to the root, as it was when the finger came down: the target may be removed meanwhile. */
  readonly path: readonly Node[];

  constructor(
    readonly id: number,
    /** The topmost node under the finger when it came down. */
    readonly target: Node,
    readonly start: Vec,
    public location: Vec = start,
  ) {
    this.currentTarget = target;
    this.previous = start;
    const path: Node[] = [];
    for (let node: Node | null = target; node; node = node.parent) path.push(node);
    this.path = path;
  }

  /** How far the finger has moved since the last event. */
  get delta(): Vec {
    return { x: this.location.x - this.previous.x, y: this.location.y - this.previous.y };
  }

  /** Nodes further up do not get this event. */
  stopPropagation() {
    this.stopped = true;
  }
}

const touches = new Map<number, TouchEvent>();

/** The design units and seconds in which a further tap is meant for what the last one has reached. */
const NEAR = 60;
const SOON = 0.5;
/** The seconds after a tap in which what it has set off counts, such as answers of the server, and a moment after those. */
const PATIENCE = 3;
const MOMENT = 0.4;
/** The last tap that could press something: how much that it has set off goes on, and until when it counts otherwise. */
let last: { tap: TouchEvent; time: number; waits: number; until: number } | null = null;

const counts = ({ time, waits, until }: NonNullable<typeof last>) => director.time <= (waits ? time + PATIENCE : until);

function remember(tap: TouchEvent) {
  const { time } = director;
  const next = { tap, time, waits: 0, until: time + SOON };
  // What an earlier tap on the same button has set off still goes on.
  last = last?.tap.target === tap.target ? Object.assign(last, { ...next, waits: last.waits }) : next;
}

/** Whether something else lies where the last tap was: the player has hardly seen it. */
function isLate({ target, start, path }: TouchEvent) {
  if (!last || !counts(last)) return false;
  const { tap } = last;
  const isNear = Math.hypot(start.x - tap.location.x, start.y - tap.location.y) <= NEAR;
  return isNear && path.at(-1) === tap.path.at(-1) && target !== tap.target && nodeAt(tap.location) !== tap.target;
}

/** What begins now has been set off by the last tap, if that was just now. Call what it returns when that has ended. */
export function holdTap() {
  const held = last;
  if (!held || !counts(held)) return () => {};
  held.waits++;
  return () => {
    held.waits--;
    held.until = Math.max(held.until, Math.min(director.time, held.time + PATIENCE) + MOMENT);
  };
}

/** The topmost node at a place that listens to touches. */
export function nodeAt(point: Vec, root = director.scene): Node | null {
  return root && under(root, root.toLocal(point));
}

/** `point` counts from the node's anchor. */
function under(node: Node, point: Vec): Node | null {
  if (!node.live) return null;
  const inside = node.holds(point);
  if (inside || !node.clipsTouches) {
    const children = node.drawOrder();
    for (let i = children.length - 1; i >= 0; i--) {
      const child = children[i]!;
      const hit = under(child, child.fromParent(point));
      if (hit) return hit;
    }
  }
  return inside && node.touchable ? node : null;
}

/**
 * Calls the capturing listeners from the scene down, then the others from the target up. Any of them can stop the
 * event. When that is the end of a touch, the nodes that were told of its start are told of a cancel instead.
 */
export function dispatch(type: TouchType, event: TouchEvent, except?: Node) {
  event.stopped = false;
  const { path, isLate } = event;
  const ends = type === 'touchend' || type === 'touchcancel';
  // Lists listen while it is captured, and buttons afterwards.
  const steps = isLate ? path.length : path.length * 2;
  for (let step = 0; step < steps; step++) {
    if (event.stopped && !(ends && step < event.begun)) return;
    const capture = step < path.length;
    const node = path[capture ? path.length - 1 - step : step - path.length]!;
    if (node.valid && node !== except) tell(node, event.stopped ? 'touchcancel' : type, event, capture);
    if (type === 'touchstart') event.begun = step + 1;
  }
}

function tell(node: Node, type: TouchType, event: TouchEvent, capture: boolean) {
  event.currentTarget = node;
  node.emit(type, event, capture);
}

export function touchStart(id: number, point: Vec) {
  // In case the host has not told of the end of this finger's last touch.
  touchCancel(id);
  const target = nodeAt(point);
  if (!target) return;
  const event = new TouchEvent(id, target, point);
  event.isLate = isLate(event);
  touches.set(id, event);
  dispatch('touchstart', event);
}

export function touchMove(id: number, point: Vec) {
  const event = touches.get(id);
  if (!event) return;
  moveOn(event, point);
  dispatch('touchmove', event);
}

/** Lifted inside the target it is an end, outside a cancel. */
export function touchEnd(id: number, point: Vec) {
  const event = touches.get(id);
  if (!event) return;
  moveOn(event, point);
  const isTap = !event.isLate && event.target.live && event.target.contains(point);
  if (isTap && !event.taker) remember(event);
  finish(event, isTap ? 'touchend' : 'touchcancel');
}

export function touchCancel(id: number) {
  const event = touches.get(id);
  if (event) finish(event, 'touchcancel');
}

function moveOn(event: TouchEvent, point: Vec) {
  event.previous = event.location;
  event.location = point;
}

function finish(event: TouchEvent, type: TouchType) {
  touches.delete(event.id);
  const { taker } = event;
  if (!taker) return dispatch(type, event);
  for (const capture of [true, false]) if (taker.valid) tell(taker, type, event, capture);
}

/**
 * Gives the finger to one node. All others are told of a cancel now and of further moves, but not of the end. False
 * when another node has taken it already.
 */
export function takeTouch(event: TouchEvent, taker: Node): boolean {
  if (event.taker) return event.taker === taker;
  event.taker = taker;
  dispatch('touchcancel', event, taker);
  event.stopped = false;
  return true;
}
