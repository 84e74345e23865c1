import { Container, Rectangle, Sprite, Texture } from 'pixi.js';
import { readAssets } from './assets';
import type { SpriteFrame } from './frames';
import { beside, readJson } from './reader';

interface FontFile {
  /** The picture's file beside this one. */
  image: string;
  lineHeight: number;
  /** Place in the picture, size, and how far the next glyph stands. */
  glyphs: Record<string, readonly [x: number, y: number, width: number, height: number, advance: number]>;
}

interface Glyph {
  texture: Texture;
  advance: number;
}

/** A type whose letters are pictures, for numbers and signs. */
export class BitmapFont {
  private readonly glyphs: ReadonlyMap<string, Glyph>;

  constructor(
    readonly lineHeight: number,
    { texture: { source } }: SpriteFrame,
    glyphs: FontFile['glyphs'],
  ) {
    this.glyphs = new Map(
      Object.entries(glyphs).map(([sign, [x, y, width, height, advance]]) => [
        sign,
        { texture: new Texture({ source, frame: new Rectangle(x, y, width, height) }), advance },
      ]),
    );
  }

  /** The pictures of a text; signs that the font lacks are left out. */
  spell(text: string): Glyph[] {
    return [...text].flatMap((sign) => this.glyphs.get(sign) ?? []);
  }

  widthOf(text: string) {
    return this.spell(text).reduce((sum, { advance }) => sum + advance, 0);
  }
}

/** A line of such pictures, with its upper left corner at its own place. */
export class GlyphRow extends Container<Sprite> {
  show(font: BitmapFont, text: string) {
    const glyphs = font.spell(text);
    while (this.children.length > glyphs.length) this.children.at(-1)!.destroy();
    let x = 0;
    glyphs.forEach(({ texture, advance }, index) => {
      const sprite = this.children[index] ?? this.addChild(new Sprite());
      sprite.texture = texture;
      sprite.x = x;
      x += advance;
    });
  }
}

readAssets('font', {
  async read(path, need) {
    const { image, lineHeight, glyphs } = (await readJson(path)) as FontFile;
    return new BitmapFont(lineHeight, await need('frame', beside(path, image.replace(/\.png$/, ''))), glyphs);
  },
});
