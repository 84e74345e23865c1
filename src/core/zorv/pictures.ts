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

/** Shows a player's picture: the one from the address, else a built-in head by user, else an unknown face. */
export function loadURLAvatar(node: Node, address: string, width: number, height: number, userId = 0) {
  const show = awaitPicture(node);
  const loaded =
    <T>(source: string, use: (asset: T) => void) =>
    (error: Error | null, asset: T | null) => {
      if (error) console.error(`Utils, load URL avatar fail: ${source}, ${error}`);
      else if (asset) use(asset);
    };
  if (address.length > 30) {
    // The address itself can hold a token.
    const own = `of user ${userId}`;
    const use = (frame: SpriteFrame) => {
      if (show(frame)) node.setSize(width, height);
      // It stays in memory as long as someone shows it, and no longer.
      releaseAsset('frame', address);
    };
    if (address.startsWith('https://')) loadAsset('frame', address, loaded(own, use));
    else console.error(`Utils, load URL avatar fail: ${own}, not a safe address`);
  } else if (userId) {
    const path = `heads/${headOf(userId)}`;
    loadAsset('frame', path, loaded(path, show));
  } else {
    const use = (atlas: AssetTypes['atlas']) => show(atlas.frame('1206'));
    loadAsset('atlas', 'texture/texture2', loaded('1206', use));
  }
}
