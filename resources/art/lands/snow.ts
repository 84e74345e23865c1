/*
 * Composes the third chapter's page, a white land with a pale river and six sights. The pines,
 * peaks and cabins are functions that place themselves at (x, y), while the igloo and the ice are
 * finished strings around their own origin. The page puts the sights into the bends and calls
 * things for the free spots between them.
 */
import { Chapters } from '../../../src/stage/Chapters';
import { emoji, shade } from '../drawing';
import { group, pine, stone } from '../world';
import { page, pond, stands } from './land';

const PINE = '#5f9a92';

/**
 * The snow is a fixed path laid over pine at the same place and size. If the outline of pine
 * changes, the snow has to be redrawn to fit.
 */
export const snowyPine = (x: number, y: number, size: number) =>
  pine(x, y, size, PINE) +
  group(
    x,
    y,
    size,
    '<path d="M0-110L18-80q-9 6-18 0t-18 0zM-20-62l-12 17q8 8 16 2t16 2 16-4 16-2L20-62q-10 6-20 4t-20-4z" fill="#fff"/>',
  );

export const peak = (x: number, y: number, size: number) =>
  group(
    x,
    y,
    size,
    '<path d="M-120 0L-10-170 110 0z" fill="#a9bfd8"/><path d="M-10-170L110 0H26z" fill="#8fa8c6"/><path d="M-48-111L-10-170 30-111 14-120-4-100-22-122z" fill="#fff"/>',
  );

/**
 * The chimney is drawn before the roof, which hides its foot, and the snow after the roof. The
 * shaded side of the roof derives from the colour given.
 */
export const cabin = (x: number, y: number, size: number, roof: string) =>
  group(
    x,
    y,
    size,
    `<ellipse cy="2" rx="52" ry="10" fill="#4f6488" opacity=".14"/><path d="M18-92h14v30H18z" fill="#8a9cb8"/><path d="M-36-44H36V0H-36z" fill="#b97f4f"/><path d="M6-44H36V0H6z" fill="#9c6840"/><path d="M-50-38L0-88 50-38z" fill="${roof}"/><path d="M0-88L50-38H12z" fill="${shade(roof, 0.86)}"/><path d="M-26-62L0-88 26-62q-8 8-14 0-6 9-12 0-6 9-12 0-6 8-14 0z" fill="#fff"/><path d="M-8 0v-20a9 9 0 0 1 18 0V0z" fill="#5b3620"/><path d="M-28-30h12v12h-12zM20-30h12v12H20z" fill="#ffe27a"/>`,
  );

/**
 * The entrance comes last, because the joints between the blocks run right across it. Having no
 * position of its own, the igloo needs a group around it.
 */
const igloo =
  '<ellipse cy="4" rx="100" ry="14" fill="#4f6488" opacity=".14"/><path d="M-90 0a90 86 0 0 1 180 0z" fill="#fff"/><path d="M20-84a90 86 0 0 1 70 84H34z" fill="#dbe7f2"/><path d="M-78-40H78M-54-68H54M-30-40v40M30-40v40M0-86v46M-60-40v-20M60-40v-20" stroke="#c4d6e6" stroke-width="5"/><path d="M-30 0v-20a30 30 0 0 1 60 0V0z" fill="#4f6488"/>';

const lake =
  group(0, 20, 1, pond(320, 160, '#a9dcf2', '#ffffff')) +
  '<path d="M-90 0l60 24 34-18M40 50l50-14" stroke="#e9f7fd" stroke-width="6" fill="none"/>' +
  stands(emoji('penguin'), -60, 30, 72) +
  stands(emoji('penguin'), 0, 56, 60, true) +
  stands(emoji('penguin'), 76, 24, 66, true) +
  snowyPine(-170, -20, 1.2) +
  snowyPine(160, -40, 1.4);

const hamlet =
  cabin(-90, -20, 1.4, '#5f87c9') +
  cabin(50, -50, 1.2, '#e5604f') +
  cabin(30, 70, 1.5, '#7f6fc4') +
  stands(emoji('snowman'), -80, 96, 92) +
  snowyPine(150, 10, 1.3) +
  snowyPine(-170, 30, 1);

const northerners =
  group(-40, 10, 1.2, igloo) +
  stands(emoji('seal'), 110, 60, 120) +
  stands(emoji('fish'), -50, 80, 56) +
  snowyPine(130, -50, 1.2);

/**
 * Joined by growing y, from -20 to 110, so each nearer peak overlaps the one behind and the deer
 * stands before them all.
 */
const range = peak(60, -20, 1.1) + peak(-70, 30, 1.4) + peak(130, 60, 0.9) + stands(emoji('deer'), 10, 110, 90);

/**
 * Each plume of steam rises 76 units from just above the middle of the water. Stones and monkey
 * are joined later and so stand in front of the steam.
 */
const spring =
  group(0, 20, 1, pond(240, 120, '#7fd6cf', '#cfd9e3')) +
  ['-50', '0', '50']
    .map(
      (x) =>
        `<path d="M${x}-4q-14-20 0-38t0-38" stroke="#fff" stroke-width="12" stroke-linecap="round" fill="none" opacity=".8"/>`,
    )
    .join('') +
  stone(-130, 60, 1.6, '#b4c4d6') +
  stone(120, 70, 1.9, '#a5b7cc') +
  stone(90, -44, 1.3, '#b4c4d6') +
  stands(emoji('monkey'), -30, 30, 70) +
  snowyPine(-150, -30, 1.3);

/**
 * Each row holds x, y, size and turn in degrees. SVG applies the transforms from right to left: a
 * crystal is scaled and tilted about its foot and only then moved, so tilting never shifts the
 * foot. The outer two lean away from the middle one, which is 210 units tall.
 */
const crystals = [
  [-70, 30, 1.5, -12],
  [0, 0, 2.1, 4],
  [70, 40, 1.4, 14],
].map(
  ([x, y, size, turn]) =>
    `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size})"><path d="M-20 0L-26-64 0-100V0z" fill="#bfe9fb"/><path d="M20 0L26-64 0-100V0z" fill="#8fcdf0"/></g>`,
);
const ice = `<ellipse cy="30" rx="150" ry="26" fill="#4f6488" opacity=".12"/>${crystals.join('')}${stands(emoji('mammoth'), 120, 100, 120, true)}`;

/** The whispering snow of the third chapter. */
export const snow = page(
  Chapters[2]!,
  {
    ground: '#e6f0f8',
    road: '#cfdff0',
    count: 300,
    river: ['#a9dcf2', '#ffffff'],
    sights: [lake, hamlet, range, northerners, spring, ice],
    things: (x, y, size, i) => {
      if (i % 3 === 0) return snowyPine(x, y, size);
      if (i % 6 === 1) return stone(x, y, size * 1.1, '#b4c4d6');
      // Of six indices, 0 and 3 are snowy pines, 1 a stone and 2 a bare pine; 4 and 5 are left for
      // heaps of snow.
      return i % 6 === 2
        ? pine(x, y, size * 0.9, '#7fb3a8')
        : group(x, y, size, '<path d="M-44 0q8-22 30-20 12-12 30 0 20 0 26 20z" fill="#fff"/>');
    },
  },
  47,
);
