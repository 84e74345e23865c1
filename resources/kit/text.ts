import type { NodeData } from '../../src/engine/prefab';
import { COLOR, SMALLEST_TEXT, TEXT, type TextKind } from './look';
import { part } from './part';

export interface TextOptions extends NodeData {
  /** The style, "body" when left out. */
  kind?: TextKind;
  size?: number;
  /** 0xRRGGBB of the rim, for the styles that have one. */
  rim?: number;
  align?: 'left' | 'center' | 'right';
  /** By default a given width wraps the text, and a given width and height shrink it to fit. */
  overflow?: 'grow' | 'wrap' | 'shrink' | 'clamp';
}

let texts: Readonly<Record<string, string>> = {};
/** Called by the build before it reads the layouts, since the width of parts depends on their texts. */
export function useTexts(table: Readonly<Record<string, string>>) {
  texts = table;
}

/** How much room a line takes, roughly: Chinese letters are square, others about half as wide. */
export const textWidth = (value: string, size: number) =>
  [...(texts[value] ?? value)].reduce((sum, letter) => sum + size * (letter > '\u2e80' ? 1 : 0.58), 0);

/**
 * A line or block of text: literal, or a text key ("TID_SURE"), which the build turns into its text. The node stands
 * on its left edge, middle or right edge as it is aligned.
 */
export function text(value: string, options: TextOptions = {}): NodeData {
  const { kind = 'body', size, rim = COLOR.rim, align = 'center', overflow, ...own } = options;
  const style: { size: number; color: number; bold?: boolean; rim?: number } = TEXT[kind];
  const fontSize = Math.max(SMALLEST_TEXT, size ?? style.size);
  const fits = own.width === undefined ? 'grow' : own.height === undefined ? 'wrap' : 'shrink';
  return part(
    {
      color: style.color,
      height: Math.round(fontSize * 1.3),
      anchor: [{ left: 0, center: 0.5, right: 1 }[align], 0.5],
      components: {
        Label: {
          text: value,
          fontSize,
          lineHeight: Math.round(fontSize * 1.3),
          bold: style.bold ?? false,
          align,
          overflow: overflow ?? fits,
          ...(style.rim ? { outline: { color: rim, width: style.rim } } : {}),
        },
      },
    },
    own,
  );
}

/** Text in which `<color=#d8402f>`, `<size=48>` and `<b>` count, as wide as `width`. It stands on its left edge. */
export const richText = (value: string, { width = 700, ...own }: NodeData = {}): NodeData =>
  part(
    {
      color: TEXT.body.color,
      anchor: [0, 0.5],
      components: { RichText: { text: value, fontSize: TEXT.body.size, lineHeight: 54, maxWidth: width } },
    },
    own,
  );

/** Digits as pictures, `size` units tall: "font/n1" to "font/n4" and "font/font1". */
export function bitmapNumber(value: string, font: string, options: NodeData & { size?: number } = {}): NodeData {
  const { size = 100, ...own } = options;
  const overflow = own.width === undefined ? 'grow' : 'shrink';
  return part({ components: { Label: { text: value, font: { $font: font }, fontSize: size, overflow } } }, own);
}
