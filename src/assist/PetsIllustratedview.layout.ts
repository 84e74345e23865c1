import {
  ALL,
  COLOR,
  card,
  grid,
  list,
  type NodeData,
  PAGE_TABS,
  picture,
  qualityFrame,
  row,
  sliced,
  text,
  ui,
} from '../../resources/kit';
import { statName } from '../hero/hero.parts';
import { page, WIDTH } from './book.parts';

const SUM = { width: WIDTH, height: 236 };
const STAT = { width: 216, height: 88 };

/** What one stat gains from all pets together. */
const total = (index: number): NodeData => ({
  ...STAT,
  children: [
    ...statName(index, { x: -STAT.width / 2, y: 0, size: 32 }, { size: 30, y: 20 }),
    text('0', { name: `total${index + 1}`, kind: 'heading', size: 36, align: 'left', x: 58 - STAT.width / 2, y: -18 }),
  ],
});

const sum = card({
  look: 'inset',
  ...SUM,
  children: [
    text('PET_ILLUSTRATED_ADD', { kind: 'heading', size: 34, align: 'left', x: 28 - SUM.width / 2, y: 84 }),
    ...grid(
      [0, 1, 2, 3, 4, 5, 6, 7].map((index) => total(index)),
      { columns: 4, y: -26, gap: 4 },
    ),
  ],
});

const CARD = { width: 292, height: 328 };
const WINDOW = { width: 268, height: 216 };

/** A pet where it lives, or its shadow. */
const pet = (index: number): NodeData =>
  card({
    name: `card${index}`,
    ...CARD,
    children: [
      qualityFrame(1, { name: 'q', ...WINDOW, y: 46 }),
      picture('texture/texture3#meadow', { name: 'meadow', width: 248, height: 192, y: 49 }),
      { name: 'figure', y: -34 },
      picture('texture/pet/star#s', { name: 'gd', anchor: [0, 0.5], x: 2 - WINDOW.width / 2, y: 128, scale: 0.8 }),
      picture(ui('lock'), { name: 'lock', width: 60, height: 60, x: WINDOW.width / 2 - 38, y: 112 }),
      text('', { name: 'name', kind: 'heading', size: 32, y: -86, width: CARD.width - 20, height: 42 }),
      text('', { name: 'bonus', kind: 'heading', size: 30, color: COLOR.good, y: -128 }),
    ],
  });

const chapter: NodeData = {
  name: 'chapter',
  ...{ width: WIDTH, height: 84, active: false },
  components: { BookChapter: {} },
  children: [
    sliced('line', { width: WIDTH, height: 8, y: -34 }),
    text('', { name: 'rank', kind: 'heading', size: 40, align: 'left', x: 12 - WIDTH / 2, y: 4 }),
  ],
};

const shelf: NodeData = {
  name: 'shelf',
  ...{ width: WIDTH, height: CARD.height, active: false },
  components: { BookShelf: {} },
  children: row([1, 2, 3].map(pet), { gap: 22 }),
};

export default page('PetsIllustratedview', {
  open: 'tag_1',
  ways: ['tag_2'],
  parts: [
    sum,
    list({
      name: 'pages',
      ...{ width: WIDTH, height: ALL, grows: { free: PAGE_TABS }, gap: 14, components: { ListView: {} } },
    }),
  ],
  children: [chapter, shelf],
});
