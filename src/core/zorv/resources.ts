import {
  Animation,
  type AssetType,
  type Clip,
  loadAsset,
  loadedAsset,
  Node,
  releaseAsset,
  Skeleton,
  Sprite,
  type SpriteFrame,
} from '../../engine';
import { loadResource } from './load';

/** One attempt; a picture that does not load calls nothing back. */
export function loadSpriteFrame(path: string | null, callback?: (frame: SpriteFrame | null) => void) {
  if (!path || !callback) return callback?.(null);
  loadAsset('frame', path, (error, frame) => {
    if (error) console.error(`zorv   load sprite frame fail:  ${path}, ${error}`);
    else callback(frame);
  });
}

/** One attempt; an atlas that does not load calls nothing back. */
export function loadSpriteFrameAtlas(path: string, name: string, callback?: (frame: SpriteFrame | null) => void) {
  loadAsset('atlas', path, (error, atlas) => {
    if (error) console.error(`zorv, load sprite frame from atlas < ${path} > fail: ${name}`);
    else callback?.(atlas?.frame(name) ?? null);
  });
}

/**
 * Plays all pictures of an atlas one after the other, one round a second, `repeat` times or for ever with 0. `created`
 * gets the new node and its clip before it plays, or nothing when there is nothing to show.
 */
export function loadSpriteFrameAnimation(
  path: string,
  parent: Node,
  repeat: number,
  created?: (node?: Node, clip?: Clip) => void,
  finished?: (node: Node) => void,
) {
  loadResource(path, 'atlas', 3, (atlas) => {
    const frames = atlas?.frames ?? [];
    if (!parent.valid || !frames.length) return created?.();
    const keys = frames.map((frame, index) => [index / frames.length, frame, 'step'] as const);
    const clip: Clip = { seconds: 1, tracks: [{ property: 'frame', keys }] };
    const node = new Node();
    node.addComponent(Sprite, { frame: frames[0], ownSize: true });
    const animation = node.addComponent(Animation, { clips: { 1: clip } });
    parent.addChild(node);
    created?.(node, clip);
    animation.play('1', {
      repeat: repeat > 0 ? repeat : Number.POSITIVE_INFINITY,
      onEnd: (ended) => ended && finished?.(node),
    });
  });
}

/** Takes back what was loaded by name; `deep` also what it needs itself, but for the paths in `keep`. */
export const releaseResource = (path: string, type: AssetType, deep = false, keep?: readonly string[]) =>
  releaseAsset(type, path, deep, keep);

export const releasePrefab = (path: string, deep = false, keep?: readonly string[]) =>
  releaseAsset('prefab', path, deep, keep);

/** Releases a single picture. */
export const releaseTexture = (path: string) => releaseAsset('frame', path);

/** Takes back the picture or the figure that a node shows. */
export function releaseNodeResource(node: Node) {
  const frame = node.getComponent(Sprite)?.frame;
  const source = node.getComponent(Skeleton)?.source;
  if (frame) releaseAsset('frame', frame.name, true);
  else if (source) releaseAsset('skeleton', source.name, true);
}

export function releaseSpriteAtlas(path: string) {
  if (loadedAsset('atlas', path)) releaseAsset('atlas', path, true);
}
