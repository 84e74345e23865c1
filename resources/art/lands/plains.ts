/*
 * Composes the first chapter's page, a green land with a river. Only two sights are given, so page
 * uses lake and village in turn from the upper bend down. Everything is built once, while the
 * module loads, and the parts of a sight must be joined from far to near.
 */
import { Chapters } from '../../../src/stage/Chapters';
import { emoji, shade } from '../drawing';
import { bush, flower, grass, group, house, stone, strewn, tree } from '../world';
import { page, pond, stands } from './land';

const shadow = '<ellipse cy="2" rx="52" ry="10" fill="#000" opacity=".1"/>';

/** A golden field in rows. */
const field = (x: number, y: number, width: number, colour: string) =>
  group(
    x,
    y,
    1,
    `<path d="M${-width / 2} -60L${width / 2 - 20} -76L${width / 2} 44L${-width / 2 + 26} 60z" fill="${colour}"/>${[0, 1, 2, 3].map((row) => `<path d="M${-width / 2 + 10 + row * 6} ${-36 + row * 26}L${width / 2 - 18 + row * 5} ${-52 + row * 26}" stroke="${shade(colour, 0.86)}" stroke-width="7" stroke-linecap="round"/>`).join('')}`,
  );

/**
 * Four sails a quarter turn apart, tilted by 20 degrees, all turn about the hub at y = -118. The
 * hub's circle comes last to cover the place where they meet.
 */
const mill =
  '<ellipse cy="2" rx="60" ry="11" fill="#000" opacity=".1"/><path d="M-34 0L-24-120H24L34 0z" fill="#f6ead0"/><path d="M0-120h24L34 0H0z" fill="#e2d2b0"/><path d="M-32-116L0-164 32-116z" fill="#e5604f"/><path d="M0-164L32-116H0z" fill="#c94d3d"/><path d="M-9 0v-26a9 9 0 0 1 18 0V0z" fill="#7b4524"/>' +
  [20, 110, 200, 290]
    .map(
      (turn) =>
        `<g transform="translate(0 -118) rotate(${turn})"><path d="M-3 0v-92h6V0z" fill="#8a5530"/><path d="M3-88h22v62H3z" fill="#fffaf0"/></g>`,
    )
    .join('') +
  '<circle cy="-118" r="8" fill="#7b4524"/>';

/**
 * The fields lie flat and go first; after them the houses, mill, rice and cow follow by growing y,
 * so nearer ones cover those behind.
 */
const village =
  field(120, 60, 230, '#f4d06a') +
  field(-150, 84, 200, '#cfe07a') +
  house(-40, -96, 1.25, '#e5604f', shadow) +
  house(84, -60, 1.1, '#5b8fd6', shadow) +
  group(-130, 20, 1.15, mill) +
  house(36, 40, 1.3, '#f0a53a', shadow) +
  stands(emoji('sheaf-of-rice'), 150, 96, 60) +
  stands(emoji('cow'), -30, 130, 84) +
  tree(180, -40, 1);

/**
 * The nine tufts stand in a row along the near shore, 42 apart from x = -170 to 166; chance moves
 * them only up or down.
 */
const lake =
  group(0, 30, 1, pond(330, 170, '#7fd0f2', '#e7dca6')) +
  stands(emoji('duck'), -60, 40, 58) +
  stands(emoji('duck'), 30, 70, 46, true) +
  stands(emoji('sailboat'), 70, 16, 86) +
  tree(-190, -20, 1.3) +
  tree(-130, -66, 1.1, '#7cc25f') +
  tree(150, -70, 1.4) +
  bush(190, 90, 1.1) +
  strewn(9, 5, (random, i) => grass(-170 + i * 42, 130 + random() * 16, 1.2)) +
  stands(emoji('ewe'), -150, 140, 76);

/** The green plains of the first chapter. */
export const plains = page(
  Chapters[0]!,
  {
    ground: '#a6dc86',
    road: '#f3dca4',
    count: 330,
    river: ['#7fd0f2', '#e7dca6'],
    sights: [lake, village],
    things: (x, y, size, i) => {
      if (i % 4 === 0) return tree(x, y, size, i % 8 ? '#6dbb4f' : '#7cc25f');
      if (i % 4 === 1) return flower(x, y, size * 1.5, ['#ffffff', '#ff9fb0', '#ffd25a'][i % 3]!);
      // Comes after trees and flowers, so of i = 2, 11, 20 and 29 only 2 and 11 become stones: 20
      // is already a tree and 29 a flower. That makes two stones in 36 indices.
      if (i % 9 === 2) return stone(x, y, size * 0.8);
      return i % 4 === 2 ? bush(x, y, size) : grass(x, y, size * 1.2, '#86c964');
    },
  },
  41,
);
