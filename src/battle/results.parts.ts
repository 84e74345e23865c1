import {
  banner,
  button,
  buttonFace,
  buttonWords,
  call,
  cost,
  itemSlot,
  type NodeData,
  type PopupOptions,
  part,
  picture,
  popup,
  rays,
  rewardSlot,
  SIZE,
  sliced,
  text,
  track,
  ui,
} from '../../resources/kit';

// Parts for the layouts of all result screens.

const WIDTH = 920;

interface ResultOptions extends Omit<PopupOptions, 'width'> {
  height: number;
  won: boolean;
}

/** The panel lies below the middle, so that both fighters have room on its upper edge. */
const DOWN = -260;

/** The height of the headline above the fighters' feet. */
const ABOVE = 560;

const headline = (words: string, { won, y }: { won: boolean; y: number }) =>
  banner(words, { about: won ? 'hero' : 'ask', width: 600, y });

/** The layout of a result screen. */
export function result(view: string, { won, title, children = [], height, ...own }: ResultOptions): NodeData {
  const edge = height / 2 + 70;
  const fighters: NodeData[] = [
    picture(ui('podium'), { width: 800, height: 190, y: edge }),
    { name: 'spine1', x: -190, y: edge },
    { name: 'spine2', x: 200, y: edge, scale: [-1, 1] },
  ];
  const words = title ? headline(title, { won, y: edge + ABOVE }) : [];
  return popup(view, {
    ...own,
    ...{ width: WIDTH, height, y: DOWN },
    behind: won ? [rays({ y: 260 })] : [],
    children: [...words, ...fighters, ...children],
  });
}

/** The layout for a duel. It has its own headline on the banner, and the reward below. */
export function duelResult(view: string, { children = [], ...options }: ResultOptions): NodeData {
  const { won, height } = options;
  const spoils = itemSlot({ name: 'reward', width: 140, quality: 1, y: height / 2 - 122 });
  const node = result(view, { ...options, children: [spoils, ...children] });
  const [ground, words] = headline('', { won, y: DOWN + height / 2 + 70 + ABOVE });
  const top = { name: 'top', children: [ground!, { ...words!, name: 'text' }] };
  const [back, ...rest] = node.children ?? [];
  return { ...node, children: [part(back!, { children: [top] }), ...rest] };
}

const { components: { Button: _, ...looks } = {}, ...slot } = rewardSlot({ name: 'templete', active: false });
/** The model of a reward, of which screens fill copies. It does not react to taps. */
const reward: NodeData = { ...slot, components: looks };

const WAY = { width: 500, height: SIZE.button.large[0] };
const WAYS_GAP = 20;
/** The height of the buttons for growing stronger, one below the other. */
export const WAYS_HEIGHT = 2 * WAY.height + WAYS_GAP;

const way = part(
  buttonFace('beside', {
    name: 'templete',
    ...{ ...WAY, active: false },
    children: [
      sliced('card', { width: 98, height: 98, x: -174, y: 8 }),
      { name: 'icon', width: 80, height: 80, x: -174, y: 11, components: { Sprite: {} } },
      buttonWords('', 'beside', { name: 'name', size: 46, align: 'left', x: -106 }),
    ],
  }),
  { components: { Button: { feedback: 'scale' } } },
);

export const ways = (y: number): NodeData[] => [
  text('TID_FIGHT_RESULT_FAIL', { kind: 'heading', y: y + WAYS_HEIGHT / 2 + 54 }),
  { name: 'list', y, width: WAY.width, components: { Layout: { spacingY: WAYS_GAP, fits: true } } },
  way,
];

/** The buttons to share a win and to go on. */
export const waysOut = (y: number): NodeData => ({
  ...line('l', y, 40),
  children: [
    button('TID_SHARE_6', { name: 'share', means: 'beside', width: 300, click: call('onShareClick') }),
    button('TID_QUIT', { name: 'quit', width: 380, click: call('onQuitClick') }),
  ],
});

/** The blinking text that asks for a tap. */
export const clickText = (y: number) =>
  text('TID_CLICK_CLOSE', {
    name: 'clicktext',
    kind: 'number',
    size: 34,
    y,
    components: {
      Animation: {
        first: 'blink',
        clips: {
          blink: {
            seconds: 2,
            loop: true,
            tracks: [track('opacity', [0, 255, 'inOut'], [1, 90, 'inOut'], [2, 255])],
          },
        },
      },
    },
  });

/** A row of children around its middle. */
export const line = (name: string, y: number, gap = 24): NodeData => ({
  name,
  y,
  height: SIZE.slot,
  components: { Layout: { direction: 'horizontal', spacingX: gap, fits: true } },
});

const GAP = 16;
/** The rewards: rows of four, or a single row in the middle. */
const spoils = (rows: number): NodeData => ({
  name: 'list',
  width: 4 * SIZE.slot + 3 * GAP,
  height: SIZE.slot,
  components: {
    Layout: { direction: rows > 1 ? 'grid' : 'horizontal', spacingX: GAP, spacingY: GAP, fits: true },
  },
});

/** The layout for a win over monsters, with room for 1 or 2 rows of rewards. */
export const victory = (view: string, rows: 1 | 2, children: readonly NodeData[] = []): NodeData => {
  const top = 330 + 110 * (rows - 1);
  return result(view, {
    won: true,
    height: 2 * top,
    title: 'TID_FIGHT_WIN',
    children: [
      {
        name: 'r',
        children: [
          text('TID_FIGHT_RESULT_SUCCESS', { kind: 'heading', y: top - 96 }),
          part(spoils(rows), { y: 66 }),
          reward,
        ],
      },
      cost('064', '', { name: 'gd', label: 'gd', y: 242 - top, width: 240 }),
      waysOut(126 - top),
      ...children,
    ],
  });
};
