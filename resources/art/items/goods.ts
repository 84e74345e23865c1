/*
 * Gathers the pictures of several modules into one record by item key. Where two sources share a
 * key the later spread wins, so the order of the spreads counts. The collected scenes come as a
 * plain list and get both their frame and their key here, counted up from 9001.
 */
import { emoji, place } from '../drawing';
import { cards } from './cards';
import { card, chest, dot, fill, halves, question } from './shapes';
import { eggs, stones } from './stones';
import { tools } from './tools';

/**
 * A chest brings its own pale disc for the sign, so the question mark is passed in bare. The money
 * bag has none, so a disc is painted under the mark there.
 */
const secrets: Record<string, string> = {
  item40001:
    place(emoji('crossed-swords'), { scale: 0.8, y: -18 }) + place(chest('#a8683a', question), { scale: 0.84, y: 10 }),
  item40002:
    place(emoji('money-bag'), { scale: 1 }) + dot(50, 64, 20, '#fff8e6') + place(question, { scale: 0.34, y: 14 }),
  item40003: chest('#a09ca8', question),
  item40013: chest('#57b84d', question),
  item40023: chest('#3f8fe0', question),
};

/**
 * Layers run from back to front: in item2110 the sparkles go first and the small stars last, on
 * top of the cloth.
 */
const outfits: Record<string, string> = {
  item2100:
    halves('M50 6Q84 8 84 46L96 94H4L16 46Q16 8 50 6z', '#454258') +
    fill('M50 20q20 2 20 26 0 16-20 16T30 46q0-24 20-26z', '#231f33') +
    dot(42, 44, 4, '#ffe27a') +
    dot(58, 44, 4, '#ffe27a') +
    halves('M20 58q30 18 60 0l4 16Q50 92 16 74z', '#e5534b') +
    fill('M66 72l16 22-14-2-8-16z', '#c3402f'),
  item2110:
    place(emoji('sparkles'), { scale: 0.24, x: -35, y: -34 }) +
    place(emoji('sparkles'), { scale: 0.24, x: 35, y: -34 }) +
    halves('M26 44h48l20 50H6z', '#3f6fd0') +
    halves('M50 2L78 40H22z', '#3f6fd0') +
    halves('M12 38h76q0 10-38 10T12 38z', '#2f57ad') +
    fill('M46 48h8v46h-8z', '#ffd25a') +
    place(emoji('star'), { scale: 0.2, x: 0, y: -26 }) +
    place(emoji('star'), { scale: 0.18, x: -22, y: 28 }) +
    place(emoji('star'), { scale: 0.18, x: 24, y: 32 }) +
    place(emoji('star'), { scale: 0.14, x: -16, y: 10 }),
};

/** Every item that is not worn or eaten, on the plane of 100 x 100. */
export const goods: Record<string, string> = {
  ...tools,
  ...eggs,
  ...stones,
  ...outfits,
  ...secrets,
  ...Object.fromEntries(cards.map((scene, index) => [`item${9001 + index}`, card('#fff6e0', scene)])),
};
