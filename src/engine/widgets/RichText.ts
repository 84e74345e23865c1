import { type Block, breakLines, type Run } from '../text/block';
import { looks } from './Look';
import { TextLook } from './TextLook';

/** `<color=#rrggbb>`, `<size=n>`, `<b>`, what ends them, and `<br/>`. */
const TAG = /<(?:color=#([0-9a-f]{6})|size=(\d{1,3})|(b)|\/(color|size|b)|(br) ?\/?)>/gi;

type Styles = Pick<Run, 'color' | 'size' | 'bold'>;

/** An invisible sign: behind "<" it keeps what follows from being a tag. */
const JOINER = '\u2060';
/** Players' names and words have to go through this before they are put into a rich text: their tags have no effect. */
export const asWritten = (text: string) => text.replaceAll('<', `<${JOINER}`);

/** Cuts a text at its tags. All that is not one of them stays in the text as it is written. */
export function readTags(text: string, first: Styles): (Styles & { text: string })[] {
  const runs: (Styles & { text: string })[] = [];
  const open: { tag: string; before: Styles }[] = [];
  let styles = first;
  let end = 0;
  const add = (piece: string) => {
    if (piece) runs.push({ ...styles, text: piece.replaceAll(`<${JOINER}`, '<') });
  };
  for (const match of text.matchAll(TAG)) {
    const [whole, color, size, bold, closed, lineBreak] = match;
    add(text.slice(end, match.index));
    end = match.index + whole.length;
    if (lineBreak) add('\n');
    else if (closed) {
      const tag = closed.toLowerCase();
      // The end of a tag that was never opened is ignored.
      const index = open.findLastIndex((entry) => entry.tag === tag);
      if (index >= 0) styles = open.splice(index)[0]!.before;
    } else {
      open.push({ tag: color ? 'color' : size ? 'size' : 'b', before: styles });
      if (color) styles = { ...styles, color: Number.parseInt(color, 16) };
      if (size) styles = { ...styles, size: Number(size) };
      if (bold) styles = { ...styles, bold: true };
    }
  }
  add(text.slice(end));
  return runs;
}

/** Text with `<color=#rrggbb>`, `<size=n>`, `<b>` and line breaks; every other tag is shown as it is written. */
export class RichText extends TextLook {
  /** 0: no wrapping. */
  declare maxWidth: number;

  private block: Block = { lines: [], width: 0, height: 0 };

  protected layOut() {
    const { node, fontSize, lineStep } = this;
    const runs = readTags(this.text, { color: node.color, size: fontSize, bold: false });
    const lineHeight = (size: number) => (lineStep * Math.max(size, fontSize)) / fontSize;
    this.block = breakLines(
      runs.map((run) => ({ ...run, lineHeight: lineHeight(run.size) })),
      this.maxWidth,
    );
    node.setSize(this.block.width, this.block.height);
  }

  override draw() {
    this.letters.write(this.block, { align: this.align, outline: null });
    this.place(this.letters, this.block);
  }
}
looks(RichText, { text: '', fontSize: 40, lineHeight: 0, align: 'left', maxWidth: 0 });
