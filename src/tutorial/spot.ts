import { boxOf } from '../core/views/boxOf';
import { ViewMan } from '../core/views/ViewMan';
import { Button, director, type Node, nodeAt, type Vec } from '../engine';
import type { GuideStep } from './GuideStep';

/** Where something stands in the window. */
export interface Spot {
  x: number;
  y: number;
  width: number;
  height: number;
}

export function spotOf(node: Node): Spot {
  const { left, right, bottom, top } = boxOf(node);
  return { x: (left + right) / 2, y: (bottom + top) / 2, width: right - left, height: top - bottom };
}

function nodeOf(path: string) {
  const [view = '', ...names] = path.split('.');
  return ViewMan.share().activedView(view)?.at(names.join('.')) ?? null;
}

/** What the step wants to be tapped, when a finger reaches it. */
export function widgetOf({ maskWidget = '', isShot }: GuideStep): Node | null {
  const widget = nodeOf(maskWidget);
  return widget && (isShot ? widget.live : isReachable(widget)) ? widget : null;
}

export function isInReach(path: string) {
  const node = nodeOf(path);
  return !!node && isReachable(node);
}

function isReachable(widget: Node) {
  if (!widget.live || widget.hidden || widget.getComponent(Button)?.interactable === false) return false;
  const spot = spotOf(widget);
  const isInWindow = spot.x > 0 && spot.x < director.width && spot.y > 0 && spot.y < director.height;
  return isInWindow && !!hitAt(spot)?.isWithin(widget);
}

/** How many buttons that can be pressed lie there, as far as a finger would find them with a few taps. */
export function buttonsAt({ x, y, width, height }: Spot) {
  const found = new Set<Node>();
  for (const across of [-0.45, -0.15, 0.15, 0.45]) {
    for (const up of [-0.4, 0, 0.4]) {
      for (let at = hitAt({ x: x + across * width, y: y + up * height }); at; at = at.parent) {
        if (at.getComponent(Button)?.interactable) found.add(at);
      }
    }
  }
  return found.size;
}

/** Closes a screen. */
const CROSS = /^(btnQuit|quit|close|sure)$/;

/** The path of the cross on the screen in front. */
export function crossInFront() {
  const screens = [...(ViewMan.share().layer()?.drawOrder() ?? [])].reverse();
  for (const screen of screens) {
    const cross = crossBelow(screen);
    if (cross) return cross;
  }
  return null;
}

function crossBelow(node: Node): string | null {
  if (!node.live) return null;
  if (CROSS.test(node.name) && isReachable(node)) return node.name;
  for (const child of node.children) {
    const cross = crossBelow(child);
    if (cross) return `${node.name}.${cross}`;
  }
  return null;
}

/** What a finger would meet there if the guide kept out of its way. */
function hitAt(point: Vec) {
  const screens = [...(ViewMan.share().layer()?.drawOrder() ?? [])].reverse();
  for (const screen of screens) {
    const hit = screen.name === 'GuideView' ? null : nodeAt(point, screen);
    if (hit) return hit;
  }
  return null;
}
