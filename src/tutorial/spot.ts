import { boxOf } from '../core/views/boxOf';
import { ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { BlockInput, Button, director, Label, type Node, nodeAt, type Vec } from '../engine';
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

/** The screens, the front one first. The guide itself is none of them. */
const screens = () =>
  [...(ViewMan.share().layer()?.drawOrder() ?? [])].reverse().filter(({ name, live }) => live && name !== 'GuideView');

/** The name of the window that lies over all others, unless the player is at home or on a tab. */
export const popupInFront = () => screens().find(({ z }) => z === ZIndex.Secondary)?.name;

/** What a sign should not lie on, and how much it would harm there. */
export interface Neighbour extends Spot {
  harm: number;
}
/** A button under a sign seems to be meant, words under it can't be read. */
export const BUTTON = 3;
const WORDS = 1;
/** Tabs listen to fingers without being buttons. So do whole pages, but they are wider. */
const PAGE = 300;

/** The buttons and words beside a widget. */
export function neighbours(widget: Node): Neighbour[] {
  const found: Neighbour[] = [];
  const look = (node: Node) => {
    if (!node.live || node.hidden || node === widget) return;
    // The tabs of a row are alike, also the one that can't be pressed now.
    const isAlike = node.parent === widget.parent && node.width === widget.width && node.height === widget.height;
    const isButton = !!node.getComponent(Button) || (node.touchable && node.width < PAGE);
    if (isAlike || isButton) found.push({ ...spotOf(node), harm: BUTTON });
    else if (node.getComponent(Label)?.text) found.push({ ...spotOf(node), harm: WORDS });
    else for (const child of node.children) look(child);
  };
  for (const screen of screens()) {
    look(screen);
    // Nothing behind it is meant.
    if (screen.getComponent(BlockInput)) break;
  }
  return found;
}

/** Closes a screen. */
const CROSS = /^(btnQuit|quit|close|sure)$/;

/** The path of the cross on the screen in front. */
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

/** What a finger would meet there if the guide kept out of its way. */
function hitAt(point: Vec) {
  for (const screen of screens()) {
    const hit = nodeAt(point, screen);
    if (hit) return hit;
  }
  return null;
}
