/*
 * Composes the second chapter's page from a sand ground, four sights and a rule for scattered
 * things. The sights are strings drawn around their own (0, 0), which page moves into the bends of
 * the road. Since page runs while the module loads, they must be defined above that call.
 */
import { Chapters } from '../../../src/stage/Chapters';
import { emoji, shade } from '../drawing';
import { bush, grass, group, stone } from '../world';
import { page, pond, stands } from './land';

const SAND = '#f3d08c';

export const dune = (x: number, y: number, size: number) =>
  group(
    x,
    y,
    size,
    `<path d="M-110 0Q-40-56 20-50Q70-40 120 0z" fill="${shade(SAND, 1.05)}"/><path d="M20-50Q70-40 120 0H30Q44-26 20-50z" fill="${shade(SAND, 0.88)}"/>`,
  );

export const pyramid = (x: number, y: number, size: number) =>
  group(
    x,
    y,
    size,
    '<path d="M-110 0L0-130 110 0z" fill="#eab766"/><path d="M0-130L110 0H34z" fill="#c98f4a"/><path d="M-84-31H0M-56-64H-6M-30-95H-4M-46-10H20" stroke="#d29f55" stroke-width="5"/><path d="M-14 0v-24h24V0z" fill="#7b4524"/>',
  );

/**
 * The shaft is height tall and the capital ends 12 above it. The number is written straight after
 * a minus sign, so it must not be negative.
 */
const column = (x: number, y: number, height: number) =>
  group(
    x,
    y,
    1,
    `<path d="M-22-12H22V0H-22z" fill="#d9c3a0"/><path d="M-14-${height}H14V-12H-14z" fill="#f3e4c6"/><path d="M2-${height}H14V-12H2z" fill="#dcc7a2"/><path d="M-20-${height + 12}H20v14H-20z" fill="#e9d7b4"/>`,
  );

const oasis =
  group(0, 30, 1, pond(280, 140, '#5cc8d8', '#b9cf72')) +
  stands(emoji('palm-tree'), -150, 24, 170) +
  stands(emoji('palm-tree'), 150, 0, 150, true) +
  stands(emoji('palm-tree'), 96, -46, 120) +
  stands(emoji('hut'), -20, -52, 110) +
  stands(emoji('two-hump-camel'), -96, 128, 104) +
  grass(40, 116, 1.6, '#8fb24e') +
  grass(96, 104, 1.3, '#8fb24e');

const pyramids =
  pyramid(70, -40, 1.1) + pyramid(-70, 20, 1.5) + pyramid(140, 50, 0.9) + stands(emoji('camel'), 30, 96, 90, true);

/**
 * The beam is a fixed path over the two columns of 150: their capitals span y = -206 to -192, the
 * beam -210 to -188. Move or resize those columns and the beam must follow.
 */
const ruins =
  column(-130, -30, 120) +
  column(-60, -44, 150) +
  column(10, -44, 150) +
  '<path d="M-84-210H34v22H-84z" fill="#e9d7b4"/><path d="M-84-194H34v6H-84z" fill="#cdb68e"/>' +
  column(90, -20, 70) +
  stands(emoji('moai'), -90, 76, 104) +
  stands(emoji('amphora'), 40, 70, 80) +
  stone(110, 60, 1.6, '#d2b489') +
  stands(emoji('lizard'), 130, 110, 64);

const market =
  stands(emoji('circus-tent'), -80, -10, 190) +
  stands(emoji('hut'), 90, -30, 120) +
  stands(emoji('camel'), 60, 80, 110) +
  stands(emoji('two-hump-camel'), 150, 64, 96, true) +
  stands(emoji('amphora'), -20, 72, 62) +
  stands(emoji('basket'), -140, 76, 62);

/** The golden desert of the second chapter. */
export const desert = page(
  Chapters[1]!,
  {
    ground: SAND,
    road: '#fff0c4',
    count: 250,
    sights: [oasis, ruins, market, pyramids],
    // Ten indices in a row give two cacti, two dunes, one palm, two stones, one bush and two tufts
    // of grass. The index also counts spots that page rejects, so the land itself only comes close
    // to these shares.
    things: (x, y, size, i) => {
      if (i % 5 === 0) return stands(emoji('cactus'), x, y, 70 * size);
      if (i % 5 === 1) return dune(x, y, size * 0.8);
      if (i % 10 === 2) return stands(emoji('palm-tree'), x, y, 110 * size);
      if (i % 5 === 3) return stone(x, y, size * 1.1, '#d2a468');
      // Takes 4, 7 and 9 of each ten: 4 becomes a bush, while 7, which failed the palm test, and 9
      // become grass.
      return i % 10 === 4 ? bush(x, y, size * 0.6, '#a9a850') : grass(x, y, size * 1.3, '#b9a852');
    },
  },
  43,
);
