import { Container, Sprite } from 'pixi.js';
import { director } from '../director';
import type { Block } from './block';
import { givePaintingBack, type Painting, type Style, takePainting } from './paint';

/** Shows a text that has been broken into lines, with its upper left corner at its own place. */
export class TextPicture extends Container<Sprite> {
  private painting: Painting | null = null;

  show(block: Block, style: Style) {
    // Without a screen nobody sees the letters, and painting them takes time.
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
      const tiles = painting?.tiles ?? [];
      while (this.children.length > tiles.length) this.children.at(-1)!.destroy();
      tiles.forEach(({ texture, x, y }, index) => {
        // Letters are sharp only where their pixels meet those of the screen.
        const sprite = this.children[index] ?? this.addChild(new Sprite({ roundPixels: true }));
        sprite.texture = texture;
        sprite.position.set(x, y);
      });
    }
    if (last) givePaintingBack(last);
  }

  override destroy() {
    this.clear();
    super.destroy();
  }
}
