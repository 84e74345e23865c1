import type { HostScreen } from '../host';
import { watchGraphics } from './anew';
import { hasType, onType, wantType } from './type';

/** A window wider than this shows the game in its middle. */
const WIDEST = 3 / 4;
/** The most device pixels for each of the page's. More can hardly be seen, and would slow cheap phones down. */
const FINEST = 2;

/** The canvas in the middle of the window, and the touches on it. */
export class BrowserScreen implements HostScreen {
  readonly canvas = document.createElement('canvas');
  /** Holds the canvas and whatever lies over it. */
  readonly frame = document.createElement('div');

  /** `shown` is called when the game replaces the loading sign. */
  constructor(private readonly shown: () => void) {
    this.frame.append(this.canvas);
    Object.assign(this.frame.style, { position: 'fixed', top: '0', right: '0', bottom: '0', left: '0' });
    Object.assign(this.frame.style, { margin: 'auto', maxWidth: `${WIDEST * 100}vh`, boxShadow: '0 0 6vh #2e4a2a88' });
    // As much as the phone's notch and status line cover. The canvas lies under them all the same.
    Object.assign(this.frame.style, { boxSizing: 'border-box', paddingTop: 'env(safe-area-inset-top)' });
    Object.assign(this.canvas.style, {
      position: 'absolute',
      top: '0',
      width: '100%',
      height: '100%',
      touchAction: 'none',
    });
    this.canvas.addEventListener('contextmenu', (event) => event.preventDefault());
    watchGraphics(this.canvas);
    document.body.append(this.frame);
  }

  size() {
    const { clientWidth, clientHeight } = this.frame;
    const top = Number.parseFloat(getComputedStyle(this.frame).paddingTop);
    return { width: clientWidth, height: clientHeight, ratio: Math.min(devicePixelRatio, FINEST), top };
  }

  onResize(callback: () => void) {
    new ResizeObserver(callback).observe(this.frame);
  }

  onTouch(callback: Parameters<HostScreen['onTouch']>[0]) {
    const types = { pointerdown: 'start', pointermove: 'move', pointerup: 'end', pointercancel: 'cancel' } as const;
    for (const [name, type] of Object.entries(types)) {
      this.canvas.addEventListener(name, (event) => {
        const { pointerId, clientX, clientY } = event as PointerEvent;
        const { left, top } = this.frame.getBoundingClientRect();
        if (type === 'start') {
          try {
            this.canvas.setPointerCapture(pointerId);
          } catch {
            // On a busy phone the finger can be up already. Its tap counts.
          }
          // Not every phone closes the keyboard by itself when the player taps beside the text.
          if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
        }
        callback(type, pointerId, clientX - left, clientY - top);
      });
    }
  }

  onFrame(callback: (time: number) => void) {
    const next = (time: number) => {
      requestAnimationFrame(next);
      callback(time);
    };
    requestAnimationFrame(next);
  }

  readonly wantType = wantType;
  readonly hasType = hasType;
  readonly onType = onType;

  /** Removes the loading sign of the page. */
  endLoading() {
    document.getElementById('loading')?.remove();
    this.shown();
  }
}
