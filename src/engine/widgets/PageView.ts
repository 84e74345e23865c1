import type { Node } from '../node';
import type { Vec } from '../place';
import { callHandlers, type Handler } from './handler';
import { ScrollView } from './ScrollView';

/** A finger that leaves the page faster than this, in design units a second, turns it. */
const FLICK = 400;

/** Pages as large as the window, side by side. One at a time comes to rest. */
export class PageView extends ScrollView {
  static override readonly copied = [...ScrollView.copied, 'turns'];

  /** Called with the view when another page is the current one. */
  turns: Handler[] = [];
  private current = 0;

  override horizontal = true;
  override vertical = false;

  /** Changes at the call of `scrollToPage`, not when the page has arrived. */
  get page() {
    return this.current;
  }

  get pages(): readonly Node[] {
    return this.content?.children ?? [];
  }

  scrollToPage(index: number, seconds = 0.3) {
    const next = Math.min(this.pages.length - 1, Math.max(0, index));
    if (next < 0) return;
    this.arrange();
    const turned = next !== this.current;
    this.current = next;
    this.scrollTo(this.placeOf(next), seconds);
    if (turned) callHandlers(this.turns, this);
  }

  override onEnable() {
    super.onEnable();
    this.arrange();
  }

  /** The current page fills the window again at once. */
  protected override fit() {
    this.stopScrolling();
    this.arrange();
    this.moveTo(this.placeOf(this.current));
  }

  protected override letGo(speed: Vec) {
    const { offset, step, vertical } = this;
    const along = vertical ? speed.y : speed.x;
    const place = (vertical ? offset.y : offset.x) / step;
    const flicked = Math.abs(along) > FLICK;
    this.scrollToPage(flicked ? (along > 0 ? Math.floor(place) + 1 : Math.ceil(place) - 1) : Math.round(place));
  }

  private get step() {
    const window = this.content?.parent;
    return (this.vertical ? window?.height : window?.width) ?? 0;
  }

  private placeOf(page: number): Vec {
    return this.vertical ? { x: 0, y: page * this.step } : { x: page * this.step, y: 0 };
  }

  /** Puts the pages side by side, or one below the other. */
  private arrange() {
    const { content, pages, step, vertical } = this;
    const window = content?.parent;
    if (!content || !window) return;
    const { width, height } = window;
    const length = step * pages.length;
    content.setSize(vertical ? width : length, vertical ? length : height);
    pages.forEach((page, index) => {
      page.setSize(width, height);
      const middle = (index + 0.5) * step;
      page.setPosition(
        (vertical ? 0.5 * content.width : middle) - content.width * content.anchorX + (page.anchorX - 0.5) * width,
        content.height * (1 - content.anchorY) -
          (vertical ? middle : 0.5 * content.height) +
          (page.anchorY - 0.5) * height,
      );
    });
  }
}
