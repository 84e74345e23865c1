import { Container, WebGLRenderer } from 'pixi.js';
import type { HostScreen } from '../host/host';
import { DESIGN, director } from './director';
import { touchCancel, touchEnd, touchMove, touchStart } from './touch';

/** After a pause the game goes on where it was, and does not run through all that time in one frame. */
const LONGEST_FRAME = 0.1;

/** Shows the running scene, its origin in the middle of the screen, and hands it frames and fingers. */
export async function openScreen(screen: HostScreen) {
  const renderer = new WebGLRenderer();
  await renderer.init({ canvas: screen.canvas, backgroundAlpha: 0 });
  const stage = new Container();
  /** The host's pixels per design unit. */
  let scale = 1;

  const resize = () => {
    const { width, height, ratio } = screen.size();
    scale = Math.min(width / DESIGN.width, height / DESIGN.height);
    renderer.resize(width * ratio, height * ratio);
    stage.position.set((width * ratio) / 2, (height * ratio) / 2);
    stage.scale.set(scale * ratio);
    director.resize(width / scale, height / scale, scale * ratio);
  };
  resize();
  screen.onResize(resize);

  screen.onTouch((type, finger, left, top) => {
    const { width, height } = screen.size();
    const point = { x: (left - width / 2) / scale, y: (height / 2 - top) / scale };
    if (type === 'start') touchStart(finger, point);
    else if (type === 'move') touchMove(finger, point);
    else if (type === 'end') touchEnd(finger, point);
    else touchCancel(finger);
  });

  let last = 0;
  screen.onFrame((time) => {
    const dt = Math.min(LONGEST_FRAME, (time - last) / 1000);
    last = time;
    director.step(dt);
    if (!director.scene) return;
    if (director.scene.view.parent !== stage) {
      stage.removeChildren();
      stage.addChild(director.scene.view);
    }
    renderer.render(stage);
  });
}
