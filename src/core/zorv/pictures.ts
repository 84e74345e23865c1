import { loadAsset, Node, releaseAsset, Sprite, type SpriteFrame } from '../../engine';
import { faceOf } from '../tables/face';

let ownHead = (_userId: number) => 0;

/** The hero's room tells what the player's own hero looks like; 0 for anybody else. */
export function useOwnHead(read: typeof ownHead) {
  ownHead = read;
}

const latest = new WeakMap<Node, object>();

/**
 * Asks for a node's next picture. The result shows it, unless the node is gone by then or waits for a later one, and
 * tells whether it did.
 */
export function awaitPicture(node: Node) {
  const ticket = {};
  latest.set(node, ticket);
  return (frame: SpriteFrame | null, features: readonly (SpriteFrame | null)[] = []) => {
    const sprite = node.valid && latest.get(node) === ticket && node.getComponent(Sprite);
    if (!sprite) return false;
    sprite.frame = frame;
    showFeatures(node, features);
    return true;
  };
}

/** Where the eyes and the mouth lie on a head, whose picture is one unit wide and high. */
const FEATURES = [
  { x: 0.038, y: -0.087, width: 0.435, height: 0.272 },
  { x: 0.038, y: -0.201, width: 0.217, height: 0.163 },
];

/** Puts them on a head, or takes away those of who was there before. */
function showFeatures(node: Node, features: readonly (SpriteFrame | null)[]) {
  const old = node.child('features');
  if (!features.length) return old?.destroy();
  const face = old ?? node.addChild(new Node('features'));
  for (const [index, { x, y, width, height }] of FEATURES.entries()) {
    const feature = face.children[index] ?? face.addChild(new Node());
    feature.setPosition(x * node.width, y * node.height);
    feature.setSize(width * node.width, height * node.height);
    const sprite = feature.getComponent(Sprite) ?? feature.addComponent(Sprite);
    sprite.frame = features[index] ?? null;
  }
}

/** A head, and what lies on it. There are six built-in ones, for players of whom nothing is known. */
function picturesOf(userId: number, head: number) {
  const face = faceOf(ownHead(userId) || head);
  if (face) {
    const { hid, h, e, m } = face;
    return [`heads/${hid}_${h}`, `texture/skin${hid}#yanjing${e}`, `texture/skin${hid}#zuiba${m}`] as const;
  }
  if (!userId) return ['texture/texture2#1206'] as const;
  return [`heads/${head >= 1 && head <= 6 ? head : (((userId % 6) + 6) % 6) + 1}`] as const;
}

const picture = (path: string) =>
  new Promise<SpriteFrame | null>((done) => {
    loadAsset('frame', path, (error, frame) => {
      if (error) console.error(`Utils, load URL avatar fail: ${path}, ${error}`);
      done(frame);
    });
  });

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

/**
 * Shows what a player's hero looks like, or an unknown face, until the player's own picture comes from its address.
 * `headId` is what is told of the player's head.
 */
export function loadURLAvatar(node: Node, address: string, width: number, height: number, userId = 0, headId = 0) {
  const show = awaitPicture(node);
  let isOwn = false;
  Promise.all(picturesOf(userId, headId).map(picture)).then(([head, ...features]) => {
    if (head && !isOwn) show(head, features);
  });
  if (address.length <= 30) return;
  fetchPicture(address, `user ${userId}`, (frame) => {
    isOwn = true;
    if (show(frame)) node.setSize(width, height);
  });
}
