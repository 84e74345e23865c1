import { below } from '../KvoClient';
import { settings } from '../settings';

/** The platform's own pictures: two fingers that point at the account, and the button under a code. */
export const platformPictures = ['finger-icon', 'finger-icon2', 'save-code'] as const;

export const platformPicture = (name: (typeof platformPictures)[number]) =>
  below(settings.kvoPictureAddress, `m/wx/${name}.png`);

/** The places for portrait and landscape, in units of which the canvas is `base` wide. */
export const layouts = {
  portrait: {
    base: 750,
    /** In pixels from the upper edge, for usual and for tall screens. */
    top: { usual: 250, tall: 350 },
    card: 640,
    header: 130,
    subtitle: (_title: string) => ({ x: 30, y: 75 }),
    finger: { name: 'finger-icon', x: 520, y: -74 },
    banner: { width: 580, height: 196 },
    /** The place of the picture that shows how to follow the account; null puts it at the end of the list. */
    step: null,
  },
  landscape: {
    base: 1334,
    top: { usual: 173, tall: 173 },
    card: 1150,
    header: 100,
    subtitle: (title: string) => ({ x: 30 * title.length + 70, y: 35 }),
    finger: { name: 'finger-icon2', x: 1059, y: -63 },
    banner: { width: 480, height: 160 },
    step: { x: 545, y: 150, widest: 575 },
  },
} as const;

export type Layout = (typeof layouts)[keyof typeof layouts];
