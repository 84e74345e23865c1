/** The one place for colours, type and measures. All lengths are design units (the screen is 1080 x 1920). */

/** Of letters. */
export const COLOR = {
  ink: 0x4a3426,
  soft: 0x8a6845,
  white: 0xffffff,
  rim: 0x3b2a20,
  wood: 0x7b4524,
  gold: 0xffe27a,
  good: 0x3f9b3b,
  bad: 0xd8402f,
  blue: 0x2a84c4,
} as const;

/** What the parts themselves are painted with; lips are the shaded lower edges. */
export const PAINT = {
  paper: '#fff3da',
  paperDark: '#f6dfb4',
  wood: '#a8683a',
  woodDark: '#7b4524',
  woodLight: '#c98a52',
  gold: '#ffd25a',
  tones: { orange: '#ffa52c', green: '#6ccb5f', blue: '#4fb4f5', red: '#f26d5b' },
  lips: { orange: '#d97a12', green: '#3f9b3b', blue: '#2a84c4', red: '#c3402f' },
} as const;

/** What to press next is orange; blue and green stand beside it; red takes away; plain is for the rest. */
export const TONES = ['orange', 'green', 'blue', 'red', 'plain'] as const;
export type Tone = (typeof TONES)[number];
/** The rim of white letters on each. */
export const TONE_RIM = { orange: 0xb0600c, green: 0x2f7d30, blue: 0x1f6aa3, red: 0xa93426, plain: 0xd2ab6c } as const;

export interface TextStyle {
  size: number;
  color: number;
  bold?: boolean;
  /** The dark rim that keeps white letters readable on any ground. */
  rim?: number;
}

export const TEXT = {
  /** On a banner. */
  title: { size: 54, color: COLOR.white, bold: true, rim: 4 },
  /** Names and headings on paper. */
  heading: { size: 42, color: COLOR.ink, bold: true },
  body: { size: 36, color: COLOR.ink },
  /** Asides and empty lists. */
  hint: { size: 30, color: COLOR.soft },
  /** White with a dark rim: counts, levels, and whatever stands on a picture. */
  number: { size: 38, color: COLOR.white, bold: true, rim: 5 },
  small: { size: 30, color: COLOR.white, bold: true, rim: 4 },
} as const satisfies Record<string, TextStyle>;
export type TextKind = keyof typeof TEXT;

/** No text is ever smaller. */
export const SMALLEST_TEXT = 26;

export const SIZE = {
  screen: { width: 1080, height: 1920 },
  slot: 172,
  /** From the horizon of the home scene down to the middle that it turns around. */
  wheel: 1150,
  /** Height and letters of buttons. */
  button: { large: [128, 50], medium: [108, 42], small: [84, 34] },
} as const;
export type ButtonSize = keyof typeof SIZE.button;
