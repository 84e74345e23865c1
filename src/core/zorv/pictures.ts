import { type AssetTypes, loadAsset, type Node, releaseAsset, Sprite, type SpriteFrame } from '../../engine';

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
function headOf(userId: number) {
  const head = (((userId % 6) + 6) % 6) + 1;
  if (ownFigure() === 1) return head > 4 ? head - 3 : head;
  return head < 4 ? head + 3 : head;
}

/**
 * Shows a picture from elsewhere, if its address is a safe one and it comes. `about` says in the log what it is of: the
 * address itself can hold a token.
 */
export function loadURLPicture(node: Node, address: string, about: string, shown?: () => void) {
  const show = awaitPicture(node);
  if (!address.startsWith('https://'))
    return console.error(`Utils, load URL picture fail: ${about}, not a safe address`);
  loadAsset('frame', address, (error, frame) => {
    if (error) return console.error(`Utils, load URL picture fail: ${about}, ${error}`);
    if (show(frame)) shown?.();
    // It stays in memory as long as someone shows it, and no longer.
    releaseAsset('frame', address);
  });
}

/** Shows a player's picture: the one from the address, else a built-in head by user, else an unknown face. */
export function loadURLAvatar(node: Node, address: string, width: number, height: number, userId = 0) {
  if (address.length > 30) return loadURLPicture(node, address, `user ${userId}`, () => node.setSize(width, height));
  const show = awaitPicture(node);
  const loaded =
    <T>(source: string, use: (asset: T) => void) =>
    (error: Error | null, asset: T | null) => {
      if (error) console.error(`Utils, load URL avatar fail: ${source}, ${error}`);
      else if (asset) use(asset);
    };
  if (userId) {
    const path = `heads/${headOf(userId)}`;
    loadAsset('frame', path, loaded(path, show));
  } else {
    const use = (atlas: AssetTypes['atlas']) => show(atlas.frame('1206'));
    loadAsset('atlas', 'texture/texture2', loaded('1206', use));
  }
}
