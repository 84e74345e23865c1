/*
 * Lays a text out into lines and draws them. The layout runs when `overflow` is set, which the
 * constructor does once; drawing then uses the stored lines. A later change of the text or
 * `maxWidth` therefore shows only after `overflow` has been set again.
 */
import { Node, type NodeOptions } from './Node';

interface FontOptions extends NodeOptions {
  text?: string;
  fillStyle?: string;
  fontSize?: number;
  maxWidth?: number;
  lineHeight?: number;
  textAlign?: CanvasTextAlign;
  overflow?: Overflow;
}

/** A text wider than `maxWidth` gets smaller letters, an end in dots, or more lines; otherwise it is cut. */
type Overflow = 'auto' | 'ellipsis' | 'multi';

/** A text. Each character counts as a square of the font's size. */
export class Font extends Node {
  text: string;
  fillStyle: string;
  fontSize: number;
  maxWidth: number | undefined;
  lineHeight: number;
  textAlign: CanvasTextAlign;

  private mode: Overflow | undefined;
  private lines: string[] = [];

  constructor(options: FontOptions) {
    super(options);
    const { text = '', fillStyle = '#000000', fontSize = 16, textAlign = 'left' } = options;
    this.text = text;
    this.fillStyle = fillStyle;
    this.fontSize = fontSize;
    this.textAlign = textAlign;
    this.maxWidth = options.maxWidth;
    this.lineHeight = options.lineHeight ?? fontSize;
    // Has to stay last: the setter reads the text, both sizes and the line height set above.
    this.overflow = options.overflow;
  }

  get overflow() {
    return this.mode;
  }

  /** Lays the text out anew. */
  set overflow(mode: Overflow | undefined) {
    this.mode = mode;
    // Spreading splits by code points, so a character made of two UTF-16 units is not cut in half.
    const letters = [...this.text];
    const { fontSize, maxWidth } = this;
    this.lines = [this.text];
    this.height = fontSize;
    this.width = maxWidth ?? letters.length * fontSize;
    if (!maxWidth) return;

    // At least 1, or the loop for "multi" would never advance. A `maxWidth` of 100 at size 16
    // gives 6.
    const fitting = Math.max(1, Math.floor(maxWidth / fontSize));
    const part = (from: number, to: number) => letters.slice(from, to).join('');
    if (mode === 'auto') {
      // Ten characters in a width of 100 get size 10; an empty text counts as one character.
      this.fontSize = Math.floor(maxWidth / Math.max(1, letters.length));
      this.height = this.fontSize;
    } else if (mode === 'ellipsis') {
      this.lines = [`${part(0, fitting - 1)}...`];
    } else if (mode === 'multi') {
      this.lines = [];
      // With 6 to a line, 14 characters become lines of 6, 6 and 2.
      for (let at = 0; at < letters.length; at += fitting) this.lines.push(part(at, at + fitting));
      this.height = this.lines.length * this.lineHeight;
    } else {
      this.lines = [part(0, fitting)];
    }
  }

  protected override paint(context: CanvasRenderingContext2D) {
    context.font = `${this.fontSize}px arial`;
    context.textBaseline = 'top';
    context.textAlign = this.textAlign;
    context.fillStyle = this.fillStyle;
    // Centres the letters in their line: a line height of 40 and size 16 leave 12 above.
    const top = this.y + (this.lineHeight - this.fontSize) / 2;
    this.lines.forEach((line, index) => {
      context.fillText(line, this.x, top + index * this.lineHeight);
    });
  }
}
