/*
 * Makes a picture for every entry of `itemPictures`, under the entry's own name. `bodyOf` picks
 * the source: a scrap of another picture, a drawing from `food` or `goods`, or the art a figure
 * wears, which `thing` fits to the square. An item without any source stops the build with an
 * error.
 */
import { type ItemPicture, itemPictures } from '../../data/pictures';
import { itemArt, type Slot } from '../../figures/wear';
import { type Drawing, icon, place } from '../drawing';
import { food } from '../items/food';
import { goods } from '../items/goods';
import { marks } from '../items/marks';
import { boundsOf } from '../render';
import type { Frames } from '../sheet';

const SIZE = 88;

/**
 * Finished bodies by slot and style. Items that differ only in their mark or as a blueprint share
 * one, so its bounds are measured once.
 */
const fitted = new Map<string, string>();
/** A worn thing as an item: drawn from the same art as on the figure, as large as the picture allows. */
function thing(slot: number, style: number) {
  const key = `${slot} ${style}`;
  const known = fitted.get(key);
  if (known) return known;
  const art = itemArt(slot as Slot, style);
  const { x, y, width, height } = boundsOf(art)!;
  // The longer side is fitted to 94 of the 100 units, but small things grow no further than 1.3. A
  // length of 188 gives 0.5; a length of 20 gives 1.3 and not 4.7.
  const scale = Math.min(1.3, 94 / Math.max(width, height));
  // Brings the middle of the measured bounds to 50, 50, wherever the art lies on the figure.
  const [left, top] = [50 - (x + width / 2) * scale, 50 - (y + height / 2) * scale];
  const body = `<g transform="translate(${left} ${top}) scale(${scale})">${art}</g>`;
  fitted.set(key, body);
  return body;
}

const blueprint = (body: string) =>
  `<path d="M8 10h76q8 0 8 8v66q0 8-8 8H8z" fill="#3f78c9"/><path d="M8 10h12v82H8a8 8 0 0 1-8-8V18a8 8 0 0 1 8-8z" fill="#2f57ad"/><path d="M26 26h58M26 42h58M26 58h58M26 74h58M40 16v70M56 16v70M72 16v70" stroke="#6fa0e6" stroke-width="1.5"/>${place(body, { scale: 0.68, x: 5, y: 1 })}`;

/** The whole picture in pale colours, with the ninth that belongs to this scrap in full colour. */
function scrap({ of, part }: { of: string; part: number }) {
  const whole = goods[of];
  // Parts count from 1, row by row in a grid of three. Part 5 gives 4 + 1 × 31 = 35 for both x and
  // y, the middle cell.
  const [x, y] = [4 + ((part - 1) % 3) * 31, 4 + Math.floor((part - 1) / 3) * 31];
  const cell = `<rect x="${x}" y="${y}" width="30" height="30" rx="4"`;
  return `<clipPath id="scrap">${cell}/></clipPath><rect x="2" y="2" width="96" height="96" rx="10" fill="#fff3da"/><g opacity=".28">${whole}</g>${cell} fill="#fff"/><g clip-path="url(#scrap)">${whole}</g>${cell} fill="none" stroke="#f2433a" stroke-width="5"/>`;
}

/**
 * The order decides. A scrap wins over everything, and a drawing of the item's own over worn art,
 * so `blueprint` and `line` matter only for worn things without such a drawing. `line` counts from
 * 1, hence the minus one.
 */
function bodyOf(picture: ItemPicture): string {
  const { name, worn } = picture;
  if (picture.scrap) return scrap(picture.scrap);
  const drawn = food[name] ?? goods[name];
  if (drawn) return drawn;
  if (!worn) throw new Error(`nobody has drawn ${name}: ${picture.shows}`);
  const body = thing(worn.slot, worn.style);
  if (picture.blueprint) return blueprint(body);
  return worn.line ? body + marks[worn.line - 1] : body;
}

/** Every item of the game. */
export default Object.fromEntries(
  itemPictures.map((picture): [string, Drawing] => [picture.name, icon(bodyOf(picture), SIZE)]),
) satisfies Frames;
