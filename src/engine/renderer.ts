import { Container, DOMAdapter, Sprite, Texture, WebGLRenderer } from 'pixi.js';
import type { HostScreen } from '../host/host';
import { DESIGN, director } from './director';
import { graphics } from './graphics';
import { lettersCame } from './text/lettersCame';
import { touchCancel, touchEnd, touchMove, touchStart } from './touch';

/** The most seconds of one frame: after a pause the game goes on where it was. */
const LONGEST_FRAME = 0.1;

/**
 * The renderer would open a second context only to ask what the device can do, and then end it: some tenths of a second
 * on a cheap phone. The game's own context answers in its place, and is not ended.
 */
async function openRenderer(canvas: HTMLCanvasElement) {
  const renderer = new WebGLRenderer();
  const options = { canvas, backgroundAlpha: 0, manageImports: false };
  const context = canvas.getContext('webgl2', { antialias: false, stencil: true });
  if (!context) return renderer.init(options).then(() => renderer);
  const asked = new Proxy(context, {
    get(gl, name) {
      if (name === 'getExtension') return () => null;
      const value = Reflect.get(gl, name);
      return typeof value === 'function' ? value.bind(gl) : value;
    },
  });
  const adapter = DOMAdapter.get();
  const createCanvas = () => ({ getContext: () => asked }) as unknown as HTMLCanvasElement;
  DOMAdapter.set({ ...adapter, createCanvas });
  await renderer.init({ ...options, context });
  DOMAdapter.set(adapter);
  return renderer;
}

/** Draws the running scene on the screen, and passes frames and touches on to it. */
export async function openScreen(screen: HostScreen) {
  const renderer = await openRenderer(screen.canvas);
  // The first picture takes long, since its shaders are compiled. This one is drawn while the files are still loading.
  renderer.render(new Sprite(Texture.EMPTY));
  graphics.renderer = renderer;
  // Phones take the graphics memory from a game in the background. The renderer then uploads all pictures again, but
  // still believes that some old ones are bound.
  screen.canvas.addEventListener('webglcontextrestored', () => renderer.resetState());
  /** Its origin is the lower left corner of the screen. */
  const stage = new Container();
  /** The host's pixels per design unit. */
  let scale = 1;

  const fit = () => {
    const { width, height, ratio, top = 0 } = screen.size();
    // A hidden page has no size; `onResize` is called when it has one again.
    if (!width || !height) return;
    scale = Math.min(width / DESIGN.width, (height - top) / DESIGN.height);
    renderer.resize(width * ratio, height * ratio);
    stage.scale.set(scale * ratio);
    stage.y = height * ratio;
    director.resize({
      width: width / scale,
      height: height / scale,
      top: top / scale,
      pixels: scale * ratio,
      toScreen: ({ x, y }) => ({ x: x * scale, y: height - y * scale }),
    });
  };
  fit();
  screen.onResize(fit);

  screen.onType(lettersCame);

  screen.onTouch((type, finger, x, y) => {
    const point = { x: x / scale, y: director.height - y / scale };
    if (type === 'start') touchStart(finger, point);
    else if (type === 'move') touchMove(finger, point);
    else if (type === 'end') touchEnd(finger, point);
    else touchCancel(finger);
  });

  let last = 0;
  screen.onFrame((time) => {
    director.step(Math.min(LONGEST_FRAME, (time - last) / 1000));
    last = time;
    const view = director.scene?.view;
    if (stage.children[0] !== view) {
      stage.removeChildren();
      if (view) stage.addChild(view);
    }
    renderer.render(stage);
  });
}
