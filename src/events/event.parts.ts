import {
  call,
  card,
  emptyHint,
  giftSlots,
  INSIDE,
  iconButton,
  LAND,
  list,
  type NodeData,
  outlook,
  part,
  picture,
  popup,
  STRIP_PICTURE,
  type Subject,
  sliced,
  stack,
  strip,
  stripCell,
  text,
  track,
  ui,
} from '../../resources/kit';

// What the screens of timed activities are made of.

/** The room inside of them. */
export const WIDTH = INSIDE.large;

const { width, y } = STRIP_PICTURE;

/** One of the activities, to be chosen. */
const icon = stripCell({
  name: 'icon',
  components: { ActivityIcon: {}, Button: { feedback: 'scale', clicks: [call('choose')] } },
  children: [
    sliced('tile', { width, height: width + 4, y }),
    { name: 'picture', width: 96, height: 96, y: y + 4, components: { Sprite: {} } },
  ],
});

/** A popup with all activities of one kind in a strip, over a page for the chosen one. */
export const activitiesPopup = (
  view: string,
  { pages, ...options }: { title: string; about: Subject; pages: readonly NodeData[] },
) =>
  popup(view, {
    ...options,
    keeps: 'top',
    close: call('close'),
    parts: [
      stack(
        [
          strip({ components: { ActivityStrip: {} }, children: [icon] }),
          {
            height: 48,
            children: [
              text('', { name: 'tip', kind: 'hint', align: 'left', width: 560, height: 44, x: 10 - WIDTH / 2 }),
              text('', {
                name: 'leftTime',
                ...{ kind: 'heading', size: 30, align: 'right', width: 340, height: 44, x: WIDTH / 2 - 10 },
              }),
            ],
          },
          ...pages.map((page) => ({ ...page, active: false })),
        ],
        { name: 'have', gap: 14 },
      ),
      emptyHint('TID_PRE_ACTIVITY_NO', { active: false }),
    ],
  });

/** Rows for all that an activity gives, and `more` below them. */
export const rowsPage = (
  name: string,
  component: string,
  rows: readonly NodeData[],
  more: readonly NodeData[] = [],
): NodeData =>
  stack(
    [
      list({
        name: 'list',
        ...{ width: WIDTH, height: 0, grows: true, gap: 14, components: { ListView: {} } },
      }),
      { name: 'template', active: false, children: rows },
      ...more,
    ],
    { name, components: { [component]: {} } },
  );

const SCENE = { width: WIDTH, height: 580 };

const float = {
  seconds: 2.6,
  loop: true,
  tracks: [track('y', [0, 6, 'inOut'], [1.3, 22, 'inOut'], [2.6, 6])],
};

/** What is offered, before a landscape: `source` is its picture, unless the page shows it itself. */
export const counter = (source?: string, over: readonly NodeData[] = [], thing: NodeData = {}): NodeData => ({
  height: SCENE.height,
  children: [
    outlook('texture/glade', {
      ...SCENE,
      shown: { ...LAND, y: -130 },
      inside: [picture(ui('rays'), { width: 1000, height: 1000, opacity: 150 })],
    }),
    picture(ui('shadow'), { width: 440, height: 84, y: -206 }),
    part(
      {
        name: 'thing',
        ...{ width: 300, height: 300, y: 6, scale: 1.3 },
        components: { Animation: { first: 'float', clips: { float } } },
        children: [source ? picture(source) : { name: 'picture', components: { Sprite: { ownSize: true } } }],
      },
      thing,
    ),
    ...over,
  ],
});

/** A heading over the things that it speaks of. */
export const giftCard = (words: string, own: NodeData): NodeData =>
  part(
    card({
      look: 'inset',
      children: [
        text(words, { name: 'title', kind: 'heading', size: 34, y: 96, width: (own.width ?? 0) - 30, height: 46 }),
        giftSlots({ slot: 150, anchor: [0.5, 0.5], y: -30 }),
      ],
    }),
    own,
  );

export const help = (own: NodeData): NodeData =>
  iconButton('texture/ui#info', { name: 'btnRule', width: 84, x: WIDTH / 2 - 70, click: call('help'), ...own });
