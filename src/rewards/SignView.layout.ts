import {
  button,
  call,
  card,
  checkBox,
  grid,
  INSIDE,
  itemSlot,
  type NodeData,
  picture,
  popup,
  sliced,
  text,
  track,
  ui,
} from '../../resources/kit';

const GAP = 20;
const WEEK = INSIDE.large;
const DAY = { width: (WEEK - 2 * GAP) / 3, height: 272 };
const LAST = { width: WEEK, height: 212 };

const beat = {
  seconds: 1.2,
  loop: true,
  tracks: [track('opacity', [0, 120, 'inOut'], [0.6, 255, 'inOut'], [1.2, 120])],
};

/** One day of the week: what it brings, whether that is taken, and whether it is today. */
const day = (number: number, { width, height } = DAY): NodeData => {
  const isLast = width > DAY.width;
  const place = isLast ? { x: 0, y: 0 } : { x: 0, y: -30 };
  return card({
    name: `sign${number}`,
    ...{ width, height },
    children: [
      {
        name: 'now',
        active: false,
        components: { Animation: { first: 'beat', clips: { beat } } },
        children: [
          picture(ui('glow'), { width: 300, height: 300, ...place }),
          sliced('chosen', { width: width + 14, height: height + 10, y: 3 }),
        ],
      },
      ...(isLast ? [picture(ui('crown'), { width: 120, height: 120, x: 270 })] : []),
      text('', { name: 'day', kind: 'heading', size: 34, ...(isLast ? { x: -270 } : { y: height / 2 - 38 }) }),
      itemSlot({ name: 'item', width: 156, ...place, click: call('explain') }),
      {
        name: 'ok',
        ...place,
        active: false,
        children: [
          sliced('dark', { width: 156, height: 156, opacity: 150 }),
          picture(ui('tick'), { width: 118, height: 118 }),
        ],
      },
    ],
  });
};

export default popup('SignView', {
  title: 'TID_SIGN_TILE',
  about: 'hero',
  close: call('close'),
  parts: [
    text('TID_SIGN_TILE_1', { kind: 'hint', width: WEEK }),
    {
      name: 'week',
      height: 2 * (DAY.height + GAP) + LAST.height,
      children: [
        ...grid(
          [1, 2, 3, 4, 5, 6].map((number) => day(number)),
          { columns: 3, gap: GAP, y: (LAST.height + GAP) / 2 },
        ),
        { ...day(7, LAST), y: -DAY.height - GAP },
      ],
    },
    checkBox({ name: 'double', words: '', label: 'twice' }),
    button('TID_GET', {
      ...{ name: 'get', width: 440, click: call('claim') },
      components: { Button: { refusals: [call('refuse')] } },
    }),
  ],
});
