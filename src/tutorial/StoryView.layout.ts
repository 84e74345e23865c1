import { edges, type NodeData, outlook, part, row, SIZE, screen, sliced, text, track } from '../../resources/kit';

const PAGES = [1, 2, 3, 4, 5, 6];
const PICTURE = { width: 860, height: 640 };
/** Seconds from one page to the next, and until a page has arrived. */
const [TURN, LAID] = [0.55, 0.5];
/** The x of a page that is out of sight. */
const ASIDE = 1200;

/** The places of the player's own hero on the last two pages. */
const HEROES: Readonly<Record<number, NodeData>> = {
  5: { name: 'hero1', x: 190, y: -95, scale: 1.2 },
  6: { name: 'hero2', x: -200, y: -85, scale: 1.9 },
};

const page = (number: number): NodeData => ({
  name: `page${number}`,
  opacity: 0,
  children: [
    sliced('panel', { width: 980, height: 1180 }),
    outlook(`texture/story#story${number}`, { ...PICTURE, shown: PICTURE, y: 210 }),
    text(`TID_START_STORY_${number}`, { size: 52, y: -340, width: 860, height: 230 }),
    ...(HEROES[number] ? [HEROES[number]] : []),
  ],
});

/** The clip of the story. Each page comes from the right, and covers the last one. */
const Storyview = {
  seconds: PAGES.length * TURN,
  tracks: PAGES.flatMap((number, index) => {
    const begin = index * TURN;
    const node = `back.page${number}`;
    return [
      { node, ...track('x', [0, ASIDE], [begin, ASIDE, 'out'], [begin + LAID, 0]) },
      { node, ...track('opacity', [0, 0], [begin, 0], [begin + 0.05, 255]) },
    ];
  }),
  calls: PAGES.map((_, index): [number, string] => [index * TURN + LAID, 'onAnimEvent']),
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
          // The countdown lies on the page, since other things show through the shade below it.
          ...{ width: 400, height: 60, y: -520 },
          children: row(
            [
              text('TID_SURE_DOWN', { kind: 'hint', size: 36, width: 160, height: 50 }),
              text('(0)', { name: 'timeLabel', kind: 'hint', size: 36, width: 60, height: 50 }),
            ],
            { gap: 0 },
          ),
        },
        { ...WHOLE, name: 'click' },
      ],
    },
  ],
});
