import type { HostScreen } from '../host';
import type { Canvas, Fingers, MiniGame } from './MiniGame';

/** The most device pixels for each of the host's. More can hardly be seen, and would slow cheap phones down. */
const FINEST = 2;
/** How far down the host's buttons reach on most phones, and below a notch, for hosts that do not tell. */
const [BUTTONS, BELOW_NOTCH] = [80, 56];
/** Every phone is wider than this, in units of its host. The second width is assumed when a host tells no `pixelRatio`. */
const [NARROWEST, USUAL] = [300, 360];

/** The whole window. The host removes its own loading sign at the first frame. */
export class MiniGameScreen implements HostScreen {
  readonly canvas: HTMLCanvasElement;
  readonly onlyWebGL1 = true;
  /** Some phones ignore the size of letters of any other type. */
  readonly type = 'sans-serif';

  constructor(private readonly game: MiniGame) {
    this.canvas = canvasOf(game.createCanvas());
    // The renderer listens for the loss of the graphics memory, of which not every host's canvas can tell.
    this.canvas.addEventListener ??= () => {};
  }

  size() {
    const { canvas, game } = this;
    // The host's first canvas is as large as its screen.
    const {
      windowWidth: width = canvas.width,
      windowHeight: height = canvas.height,
      pixelRatio = 1,
    } = game.getSystemInfoSync() ?? {};
    const buttons = game.getMenuButtonBoundingClientRect?.()?.bottom;
    // A wide window can also be a tablet's, but hosts that tell where their buttons are never count in pixels.
    const isInPixels = !buttons && width / pixelRatio >= NARROWEST;
    // Some hosts that count in pixels tell a ratio of 1.
    const finest = pixelRatio > 1 ? pixelRatio : width / USUAL;
    const unit = isInPixels ? finest : 1;
    const notch = game.getNotchHeightSync?.()?.height ?? 0;
    const top = buttons ?? Math.max(BUTTONS * unit, notch + BELOW_NOTCH * unit);
    return { width, height, ratio: isInPixels ? 1 : Math.min(pixelRatio, FINEST), top };
  }

  /** Phones hold the game upright, but some can be unfolded. */
  onResize(callback: () => void) {
    this.game.onWindowResize?.(callback);
  }

  onTouch(callback: Parameters<HostScreen['onTouch']>[0]) {
    const tell =
      (type: 'start' | 'move' | 'end' | 'cancel') =>
      ({ changedTouches }: Fingers) => {
        for (const { identifier, clientX, clientY } of changedTouches) callback(type, identifier, clientX, clientY);
      };
    this.game.onTouchStart(tell('start'));
    this.game.onTouchMove(tell('move'));
    this.game.onTouchEnd(tell('end'));
    this.game.onTouchCancel(tell('cancel'));
  }

  onFrame(callback: (time: number) => void) {
    // The time that they pass differs from host to host.
    const next = () => {
      requestAnimationFrame(next);
      callback(Date.now());
    };
    requestAnimationFrame(next);
  }

  /** The phone's own type is there from the start. */
  wantType() {}
  hasType() {
    return true;
  }
  onType() {}
  endLoading() {}
}

/** The host's canvas has all that the renderer and the painter of texts use of an `HTMLCanvasElement`. */
export const canvasOf = (canvas: Canvas) => canvas as unknown as HTMLCanvasElement;
