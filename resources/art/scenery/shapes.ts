import { shade } from '../drawing';
import { grass } from '../world';

/** A body of two tones: its right side lies in the shade. */
export const rounded = (x: number, y: number, rx: number, ry: number, colour: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${colour}"/><path d="M${x} ${y - ry}a${rx} ${ry} 0 0 1 0 ${2 * ry}a${rx * 0.5} ${ry} 0 0 0 0-${2 * ry}z" fill="${shade(colour, 0.88)}"/>`;

/** A birch; its crown has the colour of the season. */
export const birch = (crown: string) =>
  `<path d="M-9-230H9L12 0H-12z" fill="#f7f4ec"/><path d="M2-230H9L12 0H3z" fill="#dcd8cc"/><path d="M-10-40h12v7h-12zM0-84h10v7H0zM-10-122h11v7h-11zM0-160h9v6H0z" fill="#4d4a4a"/>${rounded(-20, -206, 44, 52, crown)}${rounded(22, -234, 46, 60, crown)}${rounded(4, -282, 36, 46, crown)}`;

/** A broad tree with a full crown. */
export const oak = (colour: string, trunk = '#8a5530') =>
  `<path d="M-16-70H14L24 0H-26z" fill="${trunk}"/>${[
    [-62, -116, 54],
    [58, -118, 56],
    [0, -166, 66],
    [-8, -112, 58],
  ]
    .map(([x = 0, y = 0, r = 0]) => rounded(x, y, r, r * 0.94, colour))
    .join('')}`;

/** Boughs without leaves. */
export const bare = (colour: string) =>
  `<path d="M-12 0q10-70 0-120l-46-54M0-96q8-40 48-76M-2-110q-6-50 4-100M-30-146q-4-30-24-44M28-144q0-34 22-56M2-160l22-40" stroke="${colour}" stroke-width="13" stroke-linecap="round" fill="none"/><path d="M-18 0H16L4-110h-12z" fill="${colour}"/>`;

/** Pointed crystals that grow out of the ground. */
export const spikes = (colour: string) =>
  `<path d="M-64 0L-78-74-52-112-28-70V0z" fill="${colour}"/><path d="M-34 0V-150L0-206 32-150V0z" fill="${shade(colour, 1.12)}"/><path d="M0-206L32-150V0H0z" fill="${shade(colour, 0.86)}"/><path d="M30 0V-66L56-104 80-66 70 0z" fill="${shade(colour, 0.95)}"/><path d="M-20-140l14-26v80z" fill="#fff" opacity=".45"/>`;

/** Grass that gets its colour from the land. */
export const tuft = grass(-14, 0, 2.2, '#e6e6e6') + grass(12, 0, 2.8, '#ffffff');
