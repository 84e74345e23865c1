import { boxOf } from '../core/views/boxOf';
import { ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { BlockInput, Button, director, Label, type Node, nodeAt, type Vec } from '../engine';
import type { GuideStep } from './GuideStep';

/** The area of a node in the window. */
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

/** The node that a step wants to be tapped, if a finger can reach it. */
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

/** All screens but the guide itself. The front one comes first. */
const screens = () =>
  [...(ViewMan.share().layer()?.drawOrder() ?? [])].reverse().filter(({ name, live }) => live && name !== 'GuideView');

/** The name of the front popup; undefined when the player is at home or on a tab. */
export const popupInFront = () => screens().find(({ z }) => z === ZIndex.Secondary)?.name;

/** A thing that the hand and the text should not cover, and how bad that would be. */
export interface Neighbour extends Spot {
  harm: number;
}
/** Covering a button is worse than covering words, since the player could take it for the one to tap. */
export const BUTTON = 3;
const WORDS = 1;
/** The width from which on a node with touch handlers is a page. Narrower ones are tabs, which count as buttons. */
const PAGE = 300;

/** The buttons and words beside a widget. */
export function neighbours(widget: Node): Neighbour[] {
  const found: Neighbour[] = [];
  const look = (node: Node) => {
    if (!node.live || node.hidden || node === widget) return;
    // All tabs of a row count, also the chosen one, which does not react to taps.
    const isAlike = node.parent === widget.parent && node.width === widget.width && node.height === widget.height;
    const isButton = !!node.getComponent(Button) || (node.touchable && node.width < PAGE);
    if (isAlike || isButton) found.push({ ...spotOf(node), harm: BUTTON });
    else if (node.getComponent(Label)?.text) found.push({ ...spotOf(node), harm: WORDS });
    else for (const child of node.children) look(child);
  };
  for (const screen of screens()) {
    look(screen);
    // Screens behind this one cannot be tapped.
    if (screen.getComponent(BlockInput)) break;
  }
  return found;
}

/** The names of buttons that close a screen. */
const CROSS = /^(btnQuit|quit|close|sure)$/;

/** The path of the cross that closes the front screen. */
export function crossInFront() {
  for (const screen of screens()) {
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

/** The node that a finger would hit at a point without the guide. */
function hitAt(point: Vec) {
  for (const screen of screens()) {
    const hit = nodeAt(point, screen);
    if (hit) return hit;
  }
  return null;
}
