import type { HostScreen } from '../host';
import type { Canvas, Fingers, MiniGame } from './MiniGame';

/** Sharper than two device pixels for each of the host's only costs a cheap phone its frames. */
const FINEST = 2;
/** How far down the host's buttons reach on most phones, and below a notch: not every host tells. */
const [BUTTONS, BELOW_NOTCH] = [80, 56];
/** No phone is narrower in units of its host; and so wide are those that do not tell how fine their screen is. */
const [NARROWEST, USUAL] = [320, 360];

/** The whole window: what the host shows before the game goes by itself with the first picture. */
export class MiniGameScreen implements HostScreen {
  readonly canvas: HTMLCanvasElement;

  constructor(private readonly game: MiniGame) {
    this.canvas = canvasOf(game.createCanvas());
  }

  size() {
    const { windowWidth: width, windowHeight: height, pixelRatio } = this.game.getSystemInfoSync();
    const buttons = this.game.getMenuButtonBoundingClientRect?.()?.bottom;
    // Tablets are wide in units too, but who tells of his buttons never counts in pixels.
    const isInPixels = !buttons && width / (pixelRatio ?? 1) >= NARROWEST;
    const unit = isInPixels ? (pixelRatio ?? width / USUAL) : 1;
    const notch = this.game.getNotchHeightSync?.()?.height ?? 0;
    const top = buttons ?? Math.max(BUTTONS * unit, notch + BELOW_NOTCH * unit);
    return { width, height, ratio: isInPixels ? 1 : Math.min(pixelRatio ?? 1, FINEST), top };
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
    // The hosts disagree on what time they hand over.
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

/** The renderer and the painter of texts use nothing of it that the host's canvas lacks. */
export const canvasOf = (canvas: Canvas) => canvas as unknown as HTMLCanvasElement;
