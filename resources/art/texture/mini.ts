import { PAINT } from '../../kit/look';
import { type Drawing, emoji, line, place, shape } from '../drawing';
import type { Frames } from '../sheet';

const { paper, paperDark, gold, lips } = PAINT;
const [WIDTH, HEIGHT] = [398, 250];
const SKY = '#9bd8f7';
const GRAY = '#d8cfc0';
const DARK = '#4a3426';

const box = (x: number, y: number, width: number, height: number, radius: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;
const disc = (x: number, y: number, radius: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;
const sign = (name: string, x: number, y: number, size: number) =>
  place(emoji(name), { scale: size / 100, x: x - 50, y: y - 50 });

const ring = (x: number, y: number, radius: number, colour: string, width: number) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;

/** Part of a phone's screen, with round corners. */
const screen = (...bodies: string[]): Drawing => {
  const corners = `<clipPath id="screen"><rect width="${WIDTH}" height="${HEIGHT}" rx="26"/></clipPath>`;
  return shape(WIDTH, HEIGHT, `${corners}<g clip-path="url(#screen)">${bodies.join('')}</g>`);
};

/** What the player is to tap, and the finger that does. */
const tapped = (x: number, y: number, radius: number) =>
  ring(x, y, radius, lips.orange, 11) +
  ring(x, y, radius, gold, 6) +
  sign('backhand-index-pointing-up', x + 6, y + radius + 44, 84);

const land = [
  box(0, 0, WIDTH, HEIGHT, 0, SKY),
  disc(60, 330, 170, '#7cc25f'),
  disc(320, 380, 200, '#5fae4c'),
  sign('castle', 110, 142, 128),
].join('');

/** The host's own buttons lie over every game: three dots for its menu, and a circle for the way out. */
const [MENU, OUT, TOP] = [270, 344, 52];
const buttons = [
  box(224, 20, 164, 64, 32, '#fff'),
  ...[-22, 0, 22].map((x) => disc(MENU + x, TOP, 7, DARK)),
  line('M308 36v32', GRAY, 3),
  ring(OUT, TOP, 17, DARK, 6),
  disc(OUT, TOP, 6, DARK),
].join('');

const tiles = (y: number, ...places: number[]) => places.map((x) => box(x - 30, y - 30, 60, 60, 18, GRAY)).join('');

/** How a player adds the game to his mini programs, step by step. */
export default {
  menu: screen(land, buttons, tapped(MENU, TOP, 40)),
  add: screen(
    land,
    box(0, 0, WIDTH, HEIGHT, 0, 'rgba(29,19,12,.45)'),
    box(0, 50, WIDTH, 240, 30, paper),
    tiles(116, 56, 151, 246, 342),
    line('M246 102v28M232 116h28', DARK, 7),
    tapped(246, 116, 44),
  ),
  leave: screen(land, buttons, tapped(OUT, TOP, 32)),
  list: screen(
    box(0, 0, WIDTH, HEIGHT, 0, paper),
    tiles(86, 50, 124, 198, 272, 346),
    line('M20 132h358', paperDark, 4),
    box(22, 176, 64, 64, 20, SKY),
    sign('castle', 54, 208, 52),
    sign('backhand-index-pointing-left', 306, 206, 84),
  ),
} satisfies Frames;
