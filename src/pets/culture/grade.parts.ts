/*
 * Lays out the page on which a pet's grade is raised. Eight cards name the growth values, and two
 * columns of labels, before and after, are laid over them from the cards' own positions. Below are
 * the pet with its name and number, the castle hint and the button. The labels start empty, and
 * the light starts inactive until its clip plays.
 */
import { COLOR, call, card, grid, type NodeData, picture, text, track, ui } from '../../../resources/kit';
import { petHead, WIDTH } from '../pet.parts';
import { PAGE, raisePet } from './page.parts';

/**
 * Two cards and the gap of 12 between them take WIDTH - 28, which leaves 14 free on either side.
 * Four rows with three gaps are 364 high, about half of the page.
 */
const ROW = { width: (WIDTH - 40) / 2, height: 82 };

/** In display order. */
const GROWTH = [
  [10, 'TID_PET_HP_VALUE'],
  [11, 'TID_PET_CLOSE_HURT'],
  [16, 'TID_PET_RANGE_VALUE'],
  [12, 'TID_PET_RANGE_HURT'],
  [13, 'TID_PET_BLOCK_HURT'],
  [17, 'TID_PET_BLOCK_VALUE'],
  [15, 'TID_PET_DODGE_VALUE'],
  [14, 'TID_PET_CRIT_VALUE'],
] as const;

/**
 * Must be built before the labels, since values reads x and y from these cards by index. The order
 * of GROWTH therefore ties both together: v3 lies on the third card, which is property 16, so the
 * number in a label's name is a place and not a property. The arrow at 89 is 24 wide and spans 77
 * to 101, between the label columns at 76 and 206.
 */
const rows = grid(
  GROWTH.map(([property, words]) =>
    card({
      look: 'inset',
      ...ROW,
      children: [
        picture(`property_${property}`, { width: 44, height: 44, x: 30 - ROW.width / 2, y: 2 }),
        text(words, { kind: 'hint', size: 30, align: 'left', x: 55 - ROW.width / 2, y: 2 }),
        picture(ui('up'), { width: 24, height: 24, x: 89, y: 2, rotation: 90 }),
      ],
    }),
  ),
  { columns: 2, gap: 12, y: 162 },
);

/** What each level brings at this grade, or at the next; the labels lie on the rows. */
const values = (name: string, x: number, color: number): NodeData => ({
  name,
  children: GROWTH.map((_, index) =>
    text('', {
      name: `v${index + 1}`,
      ...{ kind: 'heading', size: 30, color, align: 'right' },
      ...{ x: rows[index]!.x! + x, y: rows[index]!.y! + 2 },
    }),
  ),
});

/**
 * The first key switches the node on and the last one off again, so it ends as inactive as it
 * began. The node is anchored at its bottom edge, which makes scaleY grow it upwards only. The
 * light stays opaque until 0.6, just after full height, and then fades.
 */
const UP = {
  seconds: 1,
  tracks: [
    track('active', [0, true], [1, false]),
    track('scaleY', [0, 0.1, 'out'], [0.5, 1.1]),
    track('opacity', [0, 255], [0.6, 255], [1, 0]),
  ],
};

/** A light that runs up behind the values. */
const light: NodeData = {
  name: 'qualitySpine',
  ...{ width: PAGE.width, height: 340, y: 0, anchor: [0.5, 0], active: false },
  components: { Animation: { clips: { upPin: UP } } },
  children: [picture(ui('glow'), { width: PAGE.width, height: 400, y: 170 })],
};

/** A copy of the pet raises its grade, and with it what each level adds. */
export const gradePage: NodeData = {
  name: 'o2',
  ...PAGE,
  components: { GradePage: {} },
  children: [
    ...rows,
    light,
    { name: 'values', children: [values('before', 76, COLOR.ink), values('after', 206, COLOR.good)] },
    {
      name: 'tenBe',
      ...{ x: -220, y: -188 },
      children: [
        petHead({ name: 'pet', width: 170, x: -110 }),
        text('', { name: 'name', kind: 'heading', size: 34, align: 'left', x: 0, y: 52, width: 220, height: 46 }),
        text('', { name: 'num', kind: 'heading', size: 44, align: 'left', x: 0, y: -4 }),
      ],
    },
    text('', { name: 'castle', kind: 'hint', size: 30, color: COLOR.bad, x: 236, y: -92, width: 400 }),
    raisePet('TID_PET_GRADE', call('raise'), { width: 380, x: 236, y: -200 }),
  ],
};
