import { type Drawing, shade } from './drawing';
import { screen } from './skies';
import { air, cloud, strewn } from './world';

/** Where a stage's boss is fought: a wide ground to stand on, a different land behind. */
export function field(sky: string, land: string, floor: string, light: string, things: string) {
  const patches = strewn(16, 21, (random) => {
    const [x, y] = [random() * 1080, 1230 + random() * 640];
    return `<ellipse cx="${x}" cy="${y}" rx="${30 + random() * 50}" ry="${8 + random() * 8}" fill="#000" opacity=".07"/>`;
  });
  return screen(
    `${sky}${land}<path d="M0 1120q540-110 1080 0v800H0z" fill="${light}"/><path d="M0 1172q540-96 1080 0v748H0z" fill="${floor}"/>${patches}${things}`,
  );
}

/** Where the sky meets the land. */
const HORIZON = 1110;

/** The sky over a stretch of the road, and some ground below it. The land itself stands before it. */
const sky = (colours: readonly string[], ground: string, things: string) =>
  screen(
    air(1080, HORIZON, ...colours) +
      things +
      `<path d="M0 ${HORIZON}h1080v810H0z" fill="${ground}"/>` +
      `<path d="M0 1190q540-60 1080 0v730H0z" fill="${shade(ground, 0.95)}"/>`,
  );

/** Clouds, the smaller ones lower down, where they are further away. */
const clouds = (colour = '#ffffff', under = shade(colour, 0.93)) =>
  cloud(250, 420, 1.8, colour, under) +
  cloud(840, 590, 1.4, colour, under) +
  cloud(420, 730, 0.9, colour, under) +
  cloud(120, 850, 0.7, colour, under) +
  cloud(960, 880, 0.8, colour, under);

const aurora = (y: number, colour: string, opacity: number) =>
  `<path d="M-40 ${y}q220-160 420-40t380-30 360-60v170q-200 20-380 90t-400 20-380 60z" fill="${colour}" opacity="${opacity}"/>`;

const stars = strewn(
  70,
  5,
  (random) =>
    `<circle cx="${random() * 1080}" cy="${random() * 950}" r="${1.5 + random() * 3}" fill="#fff" opacity=".8"/>`,
);

export const fields: Record<string, Drawing> = {
  'texture/pve_bg1': sky(['#5fbcf0', '#a9defa', '#effaff'], '#a9dc86', clouds()),
  'texture/pve_bg2': sky(['#4fb0ea', '#bde4f2', '#fff3d6'], '#f3d594', clouds('#fff9ec')),
  'texture/pve_bg3': sky(['#6fa4de', '#b5dbf2', '#f4fafd'], '#e6f0f8', clouds()),
  'texture/pve_bg4': sky(['#4a2f52', '#a8485a', '#ffa862'], '#7b5a6e', clouds('#8d5a68')),
  /** A late afternoon. */
  'texture/pve_bg5': sky(['#62b2ec', '#cbe4ee', '#ffefc6'], '#e9c65a', clouds('#fff8ea')),
  /** A morning in the mist. */
  'texture/pve_bg6': sky(['#9fc3ec', '#d9d8f2', '#fdeee6'], '#cfe9da', clouds('#fffafc')),
  /** The sun has just gone. */
  'texture/pve_bg7': sky(['#4a5fae', '#a983c0', '#ffbf9a'], '#6f8f9a', stars + clouds('#c79ac4')),
  /** A night in the north. */
  'texture/pve_bg8': sky(
    ['#16245e', '#2b4f8f', '#6fb0b8'],
    '#b9d2e6',
    stars + aurora(420, '#57e0a8', 0.34) + aurora(560, '#7fe8d0', 0.3) + aurora(330, '#a68af0', 0.26),
  ),
  /** Before a thunderstorm. */
  'texture/pve_bg9': sky(
    ['#2f3048', '#5b5672', '#b89aa0'],
    '#6a5a6c',
    clouds('#6f6a86') + cloud(600, 330, 2.6, '#5d5874', '#55506b') + cloud(60, 600, 2, '#645f7c', '#5b5672'),
  ),
  /** An evening in the desert. */
  'texture/pve_bg10': sky(['#6a4a9a', '#e0787a', '#ffc77a'], '#e08a5a', clouds('#f7a58a')),
};
