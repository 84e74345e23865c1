import {
  assetsSettled,
  director,
  loadAsset,
  loadedAsset,
  Node,
  type SkeletonSource,
  type SpriteAtlas,
  startEngine,
} from '../../src/engine';
import { useHost } from '../../src/host/host';
import { lookHost } from '../../src/host/test/lookHost';
import { openBareScene } from './bareScene';
import { ATLAS, FIGURE } from './content';
import { makeSprite, openEngineScene } from './engineScene';

const FRAME = 1000 / 60;

const { host, screen, frame } = lookHost();
useHost(host);
await startEngine();
loadAsset('atlas', ATLAS);
loadAsset('skeleton', FIGURE);
await assetsSettled();
const { frames } = loadedAsset('atlas', ATLAS) as SpriteAtlas;
const source = loadedAsset('skeleton', FIGURE) as SkeletonSource;

const canvas = document.createElement('canvas');
[canvas.width, canvas.height] = [screen.canvas.width, screen.canvas.height];
const drawBare = await openBareScene(frames, source, canvas);
const moveEngine = openEngineScene(frames, source);

const empty = new Node('Scene');

/** The functions that the command line measures. */
const bench = {
  frameWithEngine() {
    moveEngine();
    frame(FRAME);
  },
  frameWithRendererAlone() {
    drawBare(FRAME / 1000);
  },
  /** Adds a hundred nodes with a picture to an empty scene, runs one frame, and destroys them. */
  hundredNodes() {
    if (director.scene !== empty) director.run(empty);
    const nodes = Array.from({ length: 100 }, (_, index) => empty.addChild(makeSprite(frames[index % frames.length]!)));
    director.step(0);
    for (const node of nodes) node.destroy();
  },
  /** Reads a pixel back, which waits until everything is drawn. */
  finish() {
    for (const surface of [screen.canvas, canvas]) {
      const context = surface.getContext('webgl2');
      context?.readPixels(0, 0, 1, 1, context.RGBA, context.UNSIGNED_BYTE, new Uint8Array(4));
    }
  },
};
export type Bench = typeof bench;
Object.assign(window, { bench });
