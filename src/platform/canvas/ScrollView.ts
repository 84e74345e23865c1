import { AnimationClip } from './AnimationClip';
import { isNear, type TouchPoint } from './EventManger';
import { Node, type NodeOptions, type TouchEvent } from './Node';
import { React } from './React';

/** Shows a part of higher content, which the finger moves up and down. */
export class ScrollView extends Node {
  private static order = 100;

  override readonly clips = true;
  private readonly container = new Node();
  private readonly slide = new AnimationClip({ y: 0 }, { duration: 120, forwards: true });
  /** Where the touch began, and where the content was then. */
  private hold: { point: TouchPoint; top: number } | null = null;

  constructor(options: NodeOptions) {
    super({ ...options, zIndex: ScrollView.order++ });
    super.addChild(this.container);
    super.addChild(new React({ width: this.width, height: this.height, fillStyle: 'transparent' }));
    this.container.addAnimationClip('scroll', this.slide);
  }

  override addChild(child: Node) {
    this.container.addChild(child);
  }

  override emit(event: TouchEvent, point: TouchPoint) {
    if (event === 'touchstart' && this.stage) {
      this.slide.stop();
      this.hold = { point, top: this.container.y };
      this.stage.held = this;
      // Until the finger moves, the touch may be meant for the content.
      this.through = true;
    }
    super.emit(event, point);
  }

  /** Called when the finger has moved or was lifted, also outside of this view. */
  follow(event: TouchEvent, point: TouchPoint) {
    if (!this.hold) return;
    if (event === 'touchend') return this.letGo();
    const { point: start, top } = this.hold;
    if (!isNear(start, point)) this.through = false;
    this.container.setPosition(undefined, top + point.y - start.y);
  }

  private letGo() {
    this.hold = null;
    const bottom = Math.max(...this.container.childNodes.map(({ y, height }) => y + height));
    const furthest = Math.max(0, bottom - this.container.y - this.height);
    const top = this.container.y - this.y;
    this.slide.setClipValue({ y: this.y + Math.min(0, Math.max(-furthest, top)) });
    this.slide.start();
  }
}
