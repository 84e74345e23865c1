import { director } from '../director';
import { View } from '../View';
import type { Block } from './block';
import { givePaintingBack, type Painting, type Style, takePainting } from './paint';

/** Shows a text that has been broken into lines, with its upper left corner at its own place. */
export class TextPicture extends View {
  private painting: Painting | null = null;

  constructor() {
    super();
    // Letters are sharp only when their pixels lie exactly on those of the screen.
    this.roundPixels = true;
  }

  write(block: Block, style: Style) {
    // Without a screen there is no need to paint the letters.
    if (director.pixels) this.use(takePainting(block, style, director.pixels));
  }

  /** Out of sight the letters need no memory. */
  clear() {
    this.use(null);
  }

  private use(painting: Painting | null) {
    const last = this.painting;
    this.painting = painting;
    if (painting !== last) {
      const [first, ...others] = painting?.tiles ?? [];
      for (const child of [...this.children]) child.destroy();
      if (first) this.show(first.texture, first.x, first.y, first.texture.width, first.texture.height);
      else this.hide();
      for (const { texture, x, y } of others) {
        const part = this.addChild(new View());
        part.roundPixels = true;
        part.show(texture, x, y, texture.width, texture.height);
      }
    }
    if (last) givePaintingBack(last);
  }

  override destroy() {
    this.clear();
    super.destroy();
  }
}
