import type { NodeData } from '../../src/engine/prefab';
import { BUTTONS, type ButtonSize, type Meaning, SIZE } from './look';
import { type Call, part, picture, sliced, ui } from './part';
import { type TextOptions, text, textWidth } from './text';

export interface ButtonOptions extends NodeData {
  /** "next" when left out. */
  means?: Meaning;
  size?: ButtonSize;
  /** A picture before the words. */
  icon?: string;
  /** What the words' node is called, "text" when left out. */
  label?: string;
  click?: Call;
}

/** Grows with its words unless a width is given. */
export function button(words: string, options: ButtonOptions = {}): NodeData {
  const { means = 'next', size = 'large', icon, label = 'text', click, ...own } = options;
  const [height, letters] = SIZE.button[size];
  const iconSize = icon ? height * 0.62 : 0;
  const room = own.width ?? Math.max(height * 1.8, Math.round(textWidth(words, letters) + iconSize + height));
  const side = iconSize ? iconSize + 12 : 0;
  const wordsWidth = Math.min(textWidth(words, letters), room - height * 0.5 - side);
  return part(
    buttonGround(means, {
      width: room,
      height,
      ...(click && { click }),
      children: [
        ...(icon
          ? [picture(icon, { name: 'icon', width: iconSize, height: iconSize, x: -(wordsWidth + 12) / 2, y: 5 })]
          : []),
        buttonWords(words, means, {
          name: label,
          size: letters,
          x: side / 2,
          width: room - height * 0.4 - side,
          height: letters * 1.3,
        }),
      ],
    }),
    own,
  );
}

/** A button without words, to which other children can be added. */
export const buttonGround = (means: Meaning, { click, ...own }: NodeData & { click?: Call }): NodeData =>
  part(
    buttonFace(means, {
      components: { Button: { feedback: 'scale', grays: true, ...(click ? { clicks: [click] } : {}) } },
    }),
    own,
  );

/** The look of a button that is not one itself: something larger around it takes the tap. */
export const buttonFace = (means: Meaning, own: NodeData): NodeData => sliced(`button-${means}`, own);

/** The letters on such a button. */
export const buttonWords = (words: string, means: Meaning, own: TextOptions = {}): NodeData =>
  text(words, { name: 'text', kind: means === 'no' ? 'heading' : 'number', rim: BUTTONS[means].rim, y: 6, ...own });

/** A picture that can be pressed; with words it is one of the round places at the edge of the home screen. */
export function iconButton(source: string, options: NodeData & { words?: string; click?: Call } = {}): NodeData {
  const { words, click, ...own } = options;
  const size = own.width ?? 124;
  return part(
    {
      width: size,
      height: size,
      components: {
        Sprite: { frame: ui('tile'), mode: 'sliced' },
        Button: { feedback: 'scale', ...(click ? { clicks: [click] } : {}) },
      },
      children: [
        picture(source, { name: 'icon', width: size * 0.74, height: size * 0.74, y: words ? 12 : 4 }),
        // Inside the button, so that the words can be tapped too.
        ...(words ? [text(words, { name: 'text', kind: 'small', y: 16 - size / 2 })] : []),
      ],
    },
    own,
  );
}

/** The cross that closes a screen; `sound` replaces its usual sound. */
export const closeButton = (options: NodeData & { click?: Call; sound?: string } = {}): NodeData => {
  const { click, sound = 'close_view', ...own } = options;
  const components = {
    Sprite: { frame: ui('close') },
    Button: { feedback: 'scale', sound, ...(click ? { clicks: [click] } : {}) },
  } as const;
  return part({ name: 'quit', width: 112, height: 112, components }, own);
};

/**
 * Chooses one of several things by arrows to the one before and the next: for the number 3 these are the nodes "text3",
 * "sub3" and "add3". Spread them into `children`.
 */
export function stepper(
  words: string,
  {
    number,
    sub,
    add,
    x = 0,
    y = 0,
    width = 560,
  }: { number: number; sub: Call; add: Call; x?: number; y?: number; width?: number },
): NodeData[] {
  const side = (width - 100) / 2;
  const arrow = (name: string, look: string, click: Call, at: number) =>
    iconButton(`texture/ui#${look}`, { name: `${name}${number}`, width: 100, x: x + at, y, click });
  return [
    sliced('inset', { width: width - 60, height: 84, x, y }),
    text(words, { name: `text${number}`, kind: 'heading', size: 40, x, y, width: width - 230, height: 56 }),
    arrow('sub', 'back', sub, -side),
    arrow('add', 'arrow', add, side),
  ];
}
