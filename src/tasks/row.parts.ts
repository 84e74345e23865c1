import {
  call,
  card,
  column,
  goButton,
  INSIDE,
  itemSlot,
  type NodeData,
  part,
  picture,
  progressBar,
  received,
  shining,
  text,
} from '../../resources/kit';

// Parts for the screens of tasks.

/** The inner width of their panels. */
export const WIDTH = INSIDE.large;
const HALF = WIDTH / 2;
const CARD = { width: WIDTH, height: 176 };
export const GAP = 14;

const END = HALF - 118;

/** The progress, as a bar with numbers on it. */
const reached = (x: number, y: number, width: number) => [
  progressBar({ name: 'p', width, height: 40, x: x + width / 2, y }),
  text('', { name: 'p_text', kind: 'small', size: 30, x: x + width / 2, y: y + 1 }),
];

const LEFT = 176 - HALF;
const BAR = 480;
const line = { align: 'left', x: LEFT, width: BAR, height: 46 } as const;

/** The row of a task. With `hasName` there is a name above the text. Its button calls `functionGo`. */
const taskRow = ({ hasName = false, ...own }: NodeData & { hasName?: boolean } = {}): NodeData => {
  const words = hasName
    ? [
        text('', { name: 'name', kind: 'heading', size: 38, ...line, y: 52 }),
        text('', { name: 'desc', kind: 'hint', size: 30, ...line, y: 10 }),
      ]
    : [text('', { name: 'desc', kind: 'heading', size: 36, ...line, y: 34 })];
  const parts = [
    itemSlot({ name: 'item', width: 132, x: 90 - HALF, click: call('explain') }),
    ...words,
    ...reached(LEFT, hasName ? -40 : -32, BAR),
    ...goButton(END, call('functionGo')),
    received(END),
  ];
  const components = { TaskRow: {}, Animation: { clips: shining() } };
  return part(card({ ...CARD, components, children: parts }), own);
};

/** Room for `count` rows. The popup keeps its height when there are fewer. */
export const taskRows = (count: number, own: Parameters<typeof taskRow>[0] = {}): NodeData => ({
  name: 'rows',
  height: count * (CARD.height + GAP) - GAP,
  children: column(
    Array.from({ length: count }, (_, index) => taskRow({ ...own, name: `row${index + 1}`, active: false })),
    { gap: GAP },
  ),
});

const TEXT = { x: 164 - HALF, width: 380 };

const star = (index: number): NodeData => ({
  name: `star_${index}`,
  ...{ width: 38, height: 38 },
  children: [
    picture('texture/pet/star#0', { width: 38, height: 38 }),
    picture('texture/pet/star#4', { name: 'on', width: 38, height: 38, active: false }),
  ],
});

/** The row of an achievement, with a star for each tier, in a cell with a gap to the next one. */
export const achieveRow = (own: NodeData): NodeData => {
  const parts = [
    { name: 'icon', width: 116, height: 116, x: 84 - HALF, y: 18, components: { Sprite: {} } },
    {
      name: 'stars',
      ...{ x: 84 - HALF, y: -58 },
      components: { Layout: { direction: 'horizontal', fits: true } },
      children: [1, 2, 3, 4].map(star),
    } as const,
    text('', { name: 'desc', kind: 'heading', size: 34, align: 'left', ...TEXT, y: 34, height: 46 }),
    ...reached(TEXT.x, -32, TEXT.width),
    itemSlot({ name: 'item', width: 116, x: TEXT.x + TEXT.width + 78, click: call('explain') }),
    // A tap before the tier is reached shows that.
    ...goButton(END, call('functionGo'), 'TID_NOT_FINISHED', {
      components: { Button: { refusals: [call('functionGo')] } },
    }),
    received(END),
  ];
  const components = { AchieveRow: {}, Animation: { clips: shining('card.') } };
  const inside = card({ ...CARD, name: 'card', children: parts });
  return part({ width: WIDTH, height: CARD.height + GAP, components, children: [inside] }, own);
};
