import { INK, RIM } from '../../src/core/widgets/inks';

/** The one place for colours, type and measures. All lengths are design units (the screen is 1080 x 1920). */

/** The colours of letters. */
export const COLOR = {
  ink: INK.plain,
  soft: INK.soft,
  white: 0xffffff,
  rim: 0x3b2a20,
  wood: 0x7b4524,
  gold: 0xffe27a,
  good: INK.good,
  bad: INK.bad,
  blue: INK.blue,
} as const;

/** The colours of the parts themselves; lips are the shaded lower edges. */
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

/** A button's ground, the lip below it, and the rim of the white letters on it. */
interface ButtonPaint {
  fill: string;
  lip: string;
  rim: number;
}

/** Layouts name the meaning of a button, and that gives it its colours. */
export const BUTTONS = {
  /** The main thing to do on this screen: claim, confirm, fight. */
  next: { fill: PAINT.tones.orange, lip: PAINT.lips.orange, rim: RIM.next },
  /** Another way from here: to another screen, to other things, to a smaller step. */
  beside: { fill: PAINT.tones.blue, lip: PAINT.lips.blue, rim: RIM.beside },
  /** Costs something: gems, money, points or materials. */
  buy: { fill: PAINT.tones.green, lip: PAINT.lips.green, rim: RIM.buy },
  /** Leaves everything as it is. */
  no: { fill: '#fbe6bd', lip: '#d2ab6c', rim: 0xd2ab6c },
  /** Deletes or ends something. */
  end: { fill: PAINT.tones.red, lip: PAINT.lips.red, rim: 0xa93426 },
} as const satisfies Record<string, ButtonPaint>;
export type Meaning = keyof typeof BUTTONS;

/** The colour of a screen's banner, by the subject of the screen. */
export const BANNERS = {
  /** The hero: what he wears, fights and wins, and what he is given. */
  hero: 'orange',
  /** Pets, journeys and tasks. */
  world: 'green',
  /** Other people, and the game itself: friends, mails, settings, help. */
  people: 'blue',
  /** Screens that ask for something: an answer, attention, a price. */
  ask: 'red',
} as const satisfies Record<string, keyof typeof PAINT.tones>;
export type Subject = keyof typeof BANNERS;

/** The kinds of small signs on other things. They are flat, since they cannot be pressed. */
export const SIGNS = {
  /** Look here: something is new, lost, or runs short. */
  note: { fill: PAINT.tones.red, rim: 0xa93426 },
  good: { fill: PAINT.tones.green, rim: 0x2f7d30 },
  /** The place that counts now. */
  here: { fill: PAINT.tones.orange, rim: 0xb0600c },
} as const;
export type Sign = keyof typeof SIGNS;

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
export const SMALLEST_TEXT = 30;

export const SIZE = {
  screen: { width: 1080, height: 1920 },
  slot: 172,
  /** How wide popups are: a question, a page, and one that needs every inch. */
  popup: { small: 880, large: 1000, full: 1040 },
  /** From the horizon of the home scene down to the middle that it turns around. */
  wheel: 1150,
  /** Height and letters of buttons. */
  button: { large: [128, 50], medium: [108, 42], small: [84, 34] },
} as const;
export type ButtonSize = keyof typeof SIZE.button;
export type PopupSize = keyof typeof SIZE.popup;
/** The width inside of each popup. */
export const INSIDE = { small: 800, large: 920, full: 960 } as const satisfies Record<PopupSize, number>;
