import {
  button,
  type Call,
  COLOR,
  call,
  card,
  emptyHint,
  INSIDE,
  list,
  type NodeData,
  part,
  picture,
  popup,
  qualityFrame,
  sliced,
  text,
} from '../../resources/kit';

// What pets look like on every screen; `showPet.ts` fills it.

/** Of the panel of pets that are raised; the inside begins at `TOP`. */
export const HEIGHT = 1700;
export const WIDTH = INSIDE.large;
export const TOP = 766;

/** A pet's head on the ground of its quality, with its growth class in the corner: "q", "head" and "gd". */
export function petHead({ width = 140, ...own }: NodeData = {}): NodeData {
  const size = { width, height: width };
  const scale = width / 230;
  return part(
    {
      ...size,
      children: [
        qualityFrame(1, { name: 'q', ...size }),
        { name: 'head', width: width * 0.8, height: width * 0.8, y: width * 0.02, components: { Sprite: {} } },
        picture('texture/pet/star#b', { name: 'gd', anchor: [0, 0.5], x: -width / 2 - 4, y: width / 2 - 22, scale }),
      ],
    },
    own,
  );
}

/** Room for five stars of that size: "s1" to "s5". Fewer keep together at the anchor, which is the left edge. */
export const starRow = (size: number, own: NodeData = {}): NodeData =>
  part(
    {
      name: 'star',
      ...{ height: size, anchor: [0, 0.5] },
      components: { Layout: { direction: 'horizontal', spacingX: -size * 0.06, padding: 0, fits: true } },
      children: [1, 2, 3, 4, 5].map((star) =>
        picture('texture/pet/star#1', { name: `s${star}`, width: size, height: size }),
      ),
    },
    own,
  );

const LINE = { width: WIDTH, height: 184 };
const HEAD = 146;
const BUTTON = { width: 210, x: LINE.width / 2 - 130, y: 4 };
const WORDS = HEAD + 42 - LINE.width / 2;

/** A `PetLine`, to be copied for a list: a pet with what matters for choosing it, and a button with these words. */
export const petLine = (words: string, click: Call, own: NodeData = {}): NodeData =>
  part(
    card({
      name: 'templete',
      ...{ ...LINE, active: false },
      components: { PetLine: {} },
      children: [
        petHead({ name: 'pet', width: HEAD, x: HEAD / 2 + 18 - LINE.width / 2, y: 3 }),
        text('', { name: 'name', kind: 'number', size: 38, align: 'left', x: WORDS, y: 50, width: 220, height: 50 }),
        text('', { name: 'lv', kind: 'heading', size: 32, color: COLOR.blue, align: 'left', x: WORDS + 236, y: 50 }),
        starRow(44, { x: WORDS, y: 0 }),
        text('', { name: 'pow', kind: 'heading', size: 32, align: 'left', x: WORDS, y: -50 }),
        button(words, { name: 'btn', size: 'medium', ...BUTTON, click }),
        sliced('pill', {
          name: 'fight',
          ...{ ...BUTTON, width: 180, height: 64 },
          children: [text('', { name: 'fight', kind: 'small', size: 32 })],
        }),
      ],
    }),
    own,
  );

/** A popup with a list of pets, and what it says while there is none. */
export const petList = (
  view: 'PetSetView' | 'PetDecoView' | 'PetAddView',
  title: string,
  nothing: string,
  template: NodeData,
): NodeData =>
  popup(view, {
    title,
    about: 'world',
    close: call('close'),
    parts: [
      list({
        name: 'tablelist',
        ...{ width: WIDTH, height: 0, grows: true, gap: 12, components: { ListView: {} } },
      }),
      emptyHint(nothing, { active: false }),
    ],
    children: [template],
  });
