import { loadAsset, type Node, releaseAsset, Sprite, type SpriteFrame } from '../../engine';
import { choiceBy, type Id } from '../tables/Id';

let ownFigure = () => 0;

/** The hero's room tells which figure the player has: 1 is the man. */
export function useOwnFigure(read: () => number) {
  ownFigure = read;
}

const latest = new WeakMap<Node, object>();

/**
 * Asks for a node's next picture. The result shows it, unless the node is gone by then or waits for a later one, and
 * tells whether it did.
 */
export function awaitPicture(node: Node) {
  const ticket = {};
  latest.set(node, ticket);
  return (frame: SpriteFrame | null) => {
    const sprite = node.valid && latest.get(node) === ticket && node.getComponent(Sprite);
    if (sprite) sprite.frame = frame;
    return !!sprite;
  };
}

/** Built-in heads by figure: 1 to 4 for the man, 4 to 6 for the woman. */
function headOf(userId: Id) {
  const head = choiceBy(userId, 6) + 1;
  if (ownFigure() === 1) return head > 4 ? head - 3 : head;
  return head < 4 ? head + 3 : head;
}

/** `about` says in the log what the picture is of: the address itself can hold a token. */
function fetchPicture(address: string, about: string, arrived: (frame: SpriteFrame | null) => void) {
  if (!address.startsWith('https://'))
    return console.error(`Utils, load URL picture fail: ${about}, not a safe address`);
  loadAsset('frame', address, (error, frame) => {
    if (error) return console.error(`Utils, load URL picture fail: ${about}, ${error}`);
    arrived(frame);
    // It stays in memory as long as someone shows it, and no longer.
    releaseAsset('frame', address);
  });
}

/** Shows a picture from elsewhere, if its address is a safe one and it comes. */
export function loadURLPicture(node: Node, address: string, about: string, shown?: () => void) {
  const show = awaitPicture(node);
  fetchPicture(address, about, (frame) => show(frame) && shown?.());
}

/** Shows a built-in head by user, or an unknown face, until the player's own picture comes from its address. */
export function loadURLAvatar(node: Node, address: string, width: number, height: number, userId: Id = 0) {
  const show = awaitPicture(node);
  let isOwn = false;
  const head = userId ? `heads/${headOf(userId)}` : 'texture/texture2#1206';
  loadAsset('frame', head, (error, frame) => {
    if (error) console.error(`Utils, load URL avatar fail: ${head}, ${error}`);
    else if (!isOwn) show(frame);
  });
  if (address.length <= 30) return;
  fetchPicture(address, `user ${userId}`, (frame) => {
    isOwn = true;
    if (show(frame)) node.setSize(width, height);
  });
}
