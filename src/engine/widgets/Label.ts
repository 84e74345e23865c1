import { host } from '../../host/host';
import { type BitmapFont, GlyphRow } from '../font';
import { grayColor } from '../gray';
import { type Block, breakLines, cutLines, evenLines, firstLetters, shrinkLines } from '../text/block';
import type { Outline } from '../text/paint';
import { looks } from './Look';
import { TextLook } from './TextLook';

/** Plain text. Markup in it has no effect, so it can show what players write. */
export class Label extends TextLook {
  declare bold: boolean;
  declare verticalAlign: 'top' | 'center' | 'bottom';
  /**
   * "grow": the node takes the size of the text. "wrap": the width is given, the height follows. "shrink": the text
   * gets smaller until it fits the box. "clamp": what does not fit the box ends in "…".
   */
  declare overflow: 'grow' | 'wrap' | 'shrink' | 'clamp';
  /** 0xRRGGBB and width in design units. */
  declare outline: Outline | null;
  /** Pictures in place of type; they are as tall as `fontSize`. */
  declare font: BitmapFont | null;
  /** Shown without colour, as on a button that cannot be pressed. */
  declare gray: boolean;
  /** The number of letters that can be seen. The others keep their room. */
  declare shown: number;
  /** Shows nothing until all its letters are there. */
  declare waits: boolean;

  private block: Block = { lines: [], width: 0, height: 0 };
  private glyphs: GlyphRow | null = null;

  /** The width of the longest line. */
  get lineWidth() {
    this.measure();
    return this.block.width;
  }

  protected layOut() {
    const { node, overflow } = this;
    this.block = this.broken();
    if (overflow === 'grow') node.setSize(this.block.width, this.block.height);
    if (overflow === 'wrap') node.setSize(node.width, this.block.height);
  }

  private broken(): Block {
    const { node, overflow, font, fontSize: size, text, bold, lineStep: lineHeight } = this;
    if (font) return { lines: [], width: (font.widthOf(text) * size) / font.lineHeight, height: size };
    // Without a box there is nothing that the text must fit.
    const width = overflow === 'grow' ? 0 : node.width;
    const run = { text, size, lineHeight, bold, color: this.gray ? grayColor(node.color) : node.color };
    if (width && overflow === 'shrink') return shrinkLines(run, width, node.height);
    if (width && overflow === 'wrap') return evenLines(run, width);
    const block = breakLines([run], width);
    return width && overflow === 'clamp' ? cutLines(block, width, node.height) : block;
  }

  override draw() {
    const { letters, block, align, outline, gray } = this;
    if (this.glyphs) this.glyphs.visible = !!this.font;
    if (this.font) return this.drawGlyphs(this.font);
    if (this.waits && host.screen?.hasType(this.text, this.bold) === false) return letters.clear();
    letters.write(this.shown < this.text.length ? firstLetters(block, this.shown) : block, {
      align,
      outline: outline && gray ? { ...outline, color: grayColor(outline.color) } : outline,
    });
    this.place(letters, block, this.verticalAlign);
  }

  private drawGlyphs(font: BitmapFont) {
    const { node, letters, block, fontSize } = this;
    letters.clear();
    if (!this.glyphs) this.glyphs = node.addLook(new GlyphRow());
    this.glyphs.tint = node.color;
    this.glyphs.show(font, this.text);
    // Shrinks the number to the width of its box, if it has one.
    const fit = this.overflow === 'grow' || !node.width ? 1 : Math.min(1, node.width / block.width);
    this.glyphs.scale.set((fit * fontSize) / font.lineHeight);
    this.place(this.glyphs, { width: block.width * fit, height: block.height * fit }, this.verticalAlign);
  }

  override onDisable() {
    super.onDisable();
    if (this.glyphs) this.glyphs.visible = false;
  }

  override end() {
    super.end();
    this.glyphs?.destroy();
    this.glyphs = null;
  }
}
looks(Label, {
  text: '',
  fontSize: 40,
  lineHeight: 0,
  align: 'center',
  bold: false,
  verticalAlign: 'center',
  overflow: 'grow',
  outline: null,
  font: null,
  gray: false,
  shown: Number.POSITIVE_INFINITY,
  waits: false,
});
