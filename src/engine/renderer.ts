import { Container, DOMAdapter, type Geometry, Sprite, Texture, WebGLRenderer } from 'pixi.js';
import type { HostScreen } from '../host/host';
import { DESIGN, director } from './director';
import { graphics } from './graphics';
import { lettersCame } from './text/lettersCame';
import { touchCancel, touchEnd, touchMove, touchStart } from './touch';
import { RendererWithoutArrays } from './withoutArrays';

/** The most seconds of one frame: after a pause the game goes on where it was. */
const LONGEST_FRAME = 0.1;

/**
 * The renderer would open a second context only to ask what the device can do, and then end it: some tenths of a second
 * on a cheap phone. The game's own context answers in its place, and is not ended.
 */
async function openRenderer({ canvas, onlyWebGL1 }: HostScreen) {
  const renderer = onlyWebGL1 ? new RendererWithoutArrays() : new WebGLRenderer();
  const open = (kind: 'webgl' | 'webgl2') =>
    canvas.getContext(kind, { antialias: false, stencil: true }) as WebGL2RenderingContext | null;
  const context = (!onlyWebGL1 && open('webgl2')) || open('webgl');
  if (!context) throw new Error('this device has no WebGL');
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
  await renderer.init({ canvas, context, backgroundAlpha: 0, manageImports: false });
  DOMAdapter.set(adapter);
  if (!renderer.context.supports.uint32Indices) shortenIndices(renderer);
  return renderer;
}

/** The renderer's own shapes for tiles and for masks of pictures have 32-bit indices, which some phones cannot draw. */
function shortenIndices({ geometry }: WebGLRenderer) {
  const bind = geometry.bind.bind(geometry);
  geometry.bind = (shape: Geometry, program) => {
    const { indexBuffer } = shape;
    if (indexBuffer?.data instanceof Uint32Array) indexBuffer.data = new Uint16Array(indexBuffer.data);
    bind(shape, program);
  };
}

/** Draws the running scene on the screen, and passes frames and touches on to it. */
export async function openScreen(screen: HostScreen) {
  const renderer = await openRenderer(screen);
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
