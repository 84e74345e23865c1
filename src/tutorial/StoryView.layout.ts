import { edges, type NodeData, outlook, part, row, SIZE, screen, sliced, text, track } from '../../resources/kit';

const PAGES = [1, 2, 3, 4, 5, 6];
const PICTURE = { width: 860, height: 640 };
/** Seconds from one page to the next, and until its words stand there. */
const [TURN, READ] = [1.6, 1.3];

const page = (number: number): NodeData => ({
  name: `page${number}`,
  opacity: 0,
  children: [
    sliced('panel', { width: 980, height: 1180 }),
    outlook(`texture/story#story${number}`, { ...PICTURE, shown: PICTURE, y: 210 }),
    text(`TID_START_STORY_${number}`, { size: 46, y: -300, width: 800, height: 230 }),
  ],
});

/** Each page comes from the right, is read, and makes room for the next one. */
const Storyview = {
  seconds: PAGES.length * TURN,
  tracks: PAGES.flatMap((number, index) => {
    const [begin, last] = [index * TURN, number === PAGES.length];
    const end = begin + TURN;
    return [
      {
        node: `back.page${number}`,
        ...track('x', [0, 160], [begin, 160, 'out'], [begin + 0.5, 0], [end, 0, 'in'], [end + 0.3, -160]),
      },
      {
        node: `back.page${number}`,
        ...track(
          'opacity',
          [0, 0],
          [begin, 0],
          [begin + 0.4, 255],
          [end, 255],
          [end + (last ? 1 : 0.3), last ? 255 : 0],
        ),
      },
    ];
  }),
  calls: PAGES.map((_, index): [number, string] => [index * TURN + READ, 'onAnimEvent']),
};

const WHOLE = { ...SIZE.screen, components: edges({ left: 0, right: 0, top: 0, bottom: 0 }) };

export default part(screen('StoryView'), {
  components: { Animation: { clips: { Storyview } } },
  children: [
    {
      ...WHOLE,
      name: 'back',
      children: [
        sliced('dim', { ...WHOLE, name: 'background' }),
        ...PAGES.map(page),
        {
          name: 'time',
          ...{ width: 400, height: 60, y: -700 },
          children: row(
            [
              text('TID_SURE_DOWN', { kind: 'number', width: 200, height: 50 }),
              text('(0)', { name: 'timeLabel', kind: 'number', width: 80, height: 50 }),
            ],
            { gap: 10 },
          ),
        },
        { ...WHOLE, name: 'click' },
      ],
    },
  ],
});
