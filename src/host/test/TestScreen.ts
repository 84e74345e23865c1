import { createCanvas } from '@napi-rs/canvas';
import type { HostScreen } from '../host';

type Finger = Parameters<HostScreen['onTouch']>[0];

/** A phone's screen on which a test makes the touches and frames. */
export class TestScreen implements HostScreen {
  readonly canvas = createCanvas(1, 1) as unknown as HTMLCanvasElement;
  private readonly fingers: Finger[] = [];
  private readonly frames: ((time: number) => void)[] = [];

  constructor(
    private readonly width: number,
    private readonly height: number,
    private readonly ratio = 1,
  ) {}

  size() {
    const { width, height, ratio } = this;
    return { width, height, ratio };
  }
  onResize() {}
  wantType() {}
  hasType() {
    return true;
  }
  onType() {}

  onTouch(callback: Finger) {
    this.fingers.push(callback);
  }
  touch(type: Parameters<Finger>[0], x: number, y: number) {
    for (const callback of this.fingers) callback(type, 1, x, y);
  }

  onFrame(callback: (time: number) => void) {
    this.frames.push(callback);
  }
  frame(time = 0) {
    for (const callback of this.frames) callback(time);
  }
}
