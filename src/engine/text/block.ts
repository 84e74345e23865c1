import { DOMAdapter } from 'pixi.js';
import { host } from '../../host/host';
import { EMOJI } from './emoji';

/** The game's type; hosts load it in slices. */
const TYPE = '"Noto Sans SC", sans-serif';

/** Letters in one style. */
export interface Run {
  text: string;
  size: number;
  /** The least height of the lines that it stands on. */
  lineHeight: number;
  bold: boolean;
  /** 0xRRGGBB */
  color: number;
}

/** A run, or the part of it that stands on one line. */
interface Piece extends Run {
  x: number;
  width: number;
}

export interface Line {
  pieces: Piece[];
  /** From the top of the text to the top of the line. */
  y: number;
  width: number;
  height: number;
}

/** A text broken into lines. */
export interface Block {
  lines: Line[];
  width: number;
  height: number;
}

/** Marks that must not begin a line, and marks that must not end one. */
const NOT_FIRST = '，。、；：？！）》〉」』】〕”’…—～·％,.!?;:)]}%\u200d\ufe0f';
const NOT_LAST = '（《〈「『【〔“‘([{￥¥$#\u200d';

/** An emoji, a flag, or several joined emoji that are drawn as one picture. */
const SIGN = String.raw`[${EMOJI}][\ufe0f\u{1f3fb}-\u{1f3ff}]*`;
const FACE = String.raw`[\u{1f1e6}-\u{1f1ff}]{2}|${SIGN}(?:\u200d${SIGN})*`;
const LETTERS = new RegExp(String.raw`${FACE}|[\s\S]`, 'gu');
/** Lines can end between these: line ends, spaces, emoji, words of a western script, and single Chinese letters. */
const ATOMS = new RegExp(String.raw`\n|[^\S\n]+|${FACE}|[!-\u1fff\u2070-\u2bff]+|[\s\S]`, 'gu');

/** Smaller letters cannot be read. */
const SMALLEST = 18;

/** Widths are measured once in this size and hold for every other. */
const MEASURE = 100;
const widths = new Map<string, number>();
let measuring: CanvasRenderingContext2D | null = null;

/** The weight is a word, since not every phone knows the numbers. */
export const fontOf = (size: number, bold: boolean) =>
  `${bold ? 'bold' : 'normal'} ${size}px ${host.screen?.type ?? TYPE}`;

/** Letters have loaded, so all widths are measured anew. */
export function forgetWidths() {
  widths.clear();
}

export function widthOf(text: string, size: number, bold: boolean) {
  const key = bold ? `*${text}` : ` ${text}`;
  let width = widths.get(key);
  if (width === undefined) {
    measuring ??= DOMAdapter.get().createCanvas(1, 1).getContext('2d') as CanvasRenderingContext2D;
    measuring.font = fontOf(MEASURE, bold);
    width = measuring.measureText(text).width;
    host.screen?.wantType(text, bold);
    if (widths.size > 10_000) widths.clear();
    widths.set(key, width);
  }
  return (width * size) / MEASURE;
}

/** Breaks runs into lines that are at most `maxWidth` wide; 0 breaks only where the text says so. */
export function breakLines(runs: readonly Run[], maxWidth = 0): Block {
  const limit = maxWidth > 0 ? maxWidth + 0.01 : Number.POSITIVE_INFINITY;
  let line: Line = { pieces: [], y: 0, width: 0, height: 0 };
  const lines = [line];
  /** Atoms that stay together, waiting for the first place after them where a line may end. */
  let group: Piece[] = [];
  for (const run of runs) {
    for (const [text] of run.text.matchAll(ATOMS)) {
      const before = group.at(-1)?.text.at(-1) ?? '';
      const bound = before && (NOT_FIRST.includes(text[0]!) || NOT_LAST.includes(before));
      if (!bound || text === '\n') flush();
      line.height = Math.max(line.height, run.lineHeight);
      if (text === '\n') next(run.lineHeight);
      else group.push({ ...run, text, x: 0, width: widthOf(text, run.size, run.bold) });
    }
  }
  flush();
  return { lines, width: Math.max(...lines.map(({ width }) => width)), height: line.y + line.height };

  function next(height = 0) {
    line = { pieces: [], y: line.y + line.height, width: 0, height };
    lines.push(line);
  }

  function flush() {
    const width = group.reduce((sum, piece) => sum + piece.width, 0);
    const full = line.width > 0 && line.width + width > limit;
    if (full) next();
    // Spaces at the end of a line are dropped.
    const pieces = full && group.every(({ text }) => !text.trim()) ? [] : group;
    group = [];
    for (const piece of width > limit ? pieces.flatMap(lettersOf) : pieces) {
      if (line.width > 0 && line.width + piece.width > limit) next();
      add(piece);
    }
  }

  function add(piece: Piece) {
    const last = line.pieces.at(-1);
    line.height = Math.max(line.height, piece.lineHeight);
    if (last && last.size === piece.size && last.bold === piece.bold && last.color === piece.color) {
      last.text += piece.text;
      last.width += piece.width;
    } else {
      line.pieces.push({ ...piece, x: line.width });
    }
    line.width += piece.width;
  }
}

const lettersOf = (piece: Piece): Piece[] =>
  (piece.text.match(LETTERS) ?? []).map((text) => ({
    ...piece,
    text,
    width: widthOf(text, piece.size, piece.bold),
  }));

/** A last line up to this share of the width counts as lonely, and is avoided. */
const LONELY = 0.3;
const hasLonely = ({ lines }: Block, width: number) => lines.length > 1 && lines.at(-1)!.width <= LONELY * width;

/** Breaks a text at a width, or before it if the last line would be lonely. */
export function evenLines(run: Run, width: number): Block {
  let block = breakLines([run], width);
  if (!hasLonely(block, width)) return block;
  for (let limit = block.width - run.size / 2; limit > 0; limit -= run.size / 2) {
    const narrower = breakLines([run], limit);
    if (narrower.lines.length > block.lines.length || narrower.width > limit + 0.01) break;
    block = narrower;
  }
  return block;
}

/** To avoid a lonely line, letters shrink to this share of their size at most. */
const A_LITTLE = 0.8;
/** To avoid a lonely line, letters never become smaller than this. */
const EASY = 26;

/** Breaks a text in the largest size that fits a box. What would be too small to be read is cut instead. */
export function shrinkLines(run: Run, width: number, height: number): Block {
  const room = Math.max(height, run.lineHeight) + 0.01;
  const inSize = (size: number): Run => ({ ...run, size, lineHeight: (run.lineHeight * size) / run.size });
  for (let size = run.size; ; size--) {
    const block = breakLines([inSize(size)], width);
    if (block.width <= width + 0.01 && block.height <= room) return withoutLonely(block, size);
    if (size <= SMALLEST) return cutLines(block, width, room);
  }

  function withoutLonely(block: Block, largest: number) {
    if (!hasLonely(block, width)) return block;
    for (let size = largest - 1; size >= Math.max(EASY, largest * A_LITTLE); size--) {
      const smaller = breakLines([inSize(size)], width);
      if (smaller.lines.length < block.lines.length) return smaller;
    }
    return evenLines(inSize(largest), width);
  }
}

/** Leaves out all but the first letters, whose places stay as they are. */
export function firstLetters(block: Block, count: number): Block {
  let left = count;
  const begun = (piece: Piece) => {
    const text = piece.text.slice(0, left);
    left -= text.length;
    return { ...piece, text };
  };
  return { ...block, lines: block.lines.map((line) => ({ ...line, pieces: line.pieces.map(begun) })) };
}

/** Keeps the lines that fit; what is left out becomes "…". */
export function cutLines(block: Block, width: number, height: number): Block {
  const fitting = block.lines.filter((line) => line.y + line.height <= height + 0.01).length;
  const lines = block.lines.slice(0, Math.max(1, fitting));
  const last = lines.at(-1)!;
  const piece = last.pieces.at(-1);
  if (lines.length < block.lines.length && piece) {
    const rest = piece.text;
    const letters = [...rest];
    const dots = (text: string) => widthOf(`${text}…`, piece.size, piece.bold);
    while (letters.length && piece.x + dots(letters.join('')) > width) letters.pop();
    piece.text = `${letters.join('')}…`;
    piece.width = dots(letters.join(''));
    last.width = piece.x + piece.width;
  }
  return { lines, width: Math.max(...lines.map((line) => line.width)), height: last.y + last.height };
}
