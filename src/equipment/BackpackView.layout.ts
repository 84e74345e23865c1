import {
  burst,
  button,
  call,
  card,
  column,
  hung,
  INSIDE,
  LAND,
  type NodeData,
  outlook,
  part,
  picture,
  popup,
  ROOM,
  redDot,
  richText,
  scroll,
  tab,
  table,
  text,
  track,
  ui,
} from '../../resources/kit';
import { bagRow, itemCell, slotShade } from './cell.parts';

const WIDTH = INSIDE.full;
const HEIGHT = 1400;
const TOP = 612;
/** The hero's field, and beside it the details of the chosen thing. */
const HERO = { width: 520, height: 540 };
const SAID = { width: WIDTH - HERO.width - 20, height: HERO.height };
const HERO_X = (HERO.width - WIDTH) / 2;
const SAID_X = (WIDTH - SAID.width) / 2;
const MIDDLE = TOP - HERO.height / 2;

const shine = {
  seconds: 2,
  loop: true,
  tracks: [{ node: 'effect', ...track('opacity', [0, 90, 'inOut'], [1, 255, 'inOut'], [2, 90]) }],
} as const;

const WORN = 126;
const worn = (slot: number): NodeData => {
  const cell = itemCell({ name: `equ_${slot}`, width: WORN, click: call('onRoleItemClick', slot) });
  const light = picture(ui('glow'), { name: 'effect', width: WORN * 1.5, height: WORN * 1.5, active: false });
  const [place, ...rest] = cell.children ?? [];
  return {
    ...cell,
    components: { ...cell.components, Animation: { clips: { equipmentLight: shine } } },
    // The shade lies on the ground of an empty slot, below all else.
    children: [light, place!, slotShade(slot - 1, WORN * 0.74), ...rest],
  };
};
const side = (slots: readonly number[], x: number) =>
  column(slots.map(worn), { x: HERO_X + x, y: MIDDLE + 20, gap: 18 });

const ground = TOP - HERO.height + 130;
const hero: NodeData[] = [
  outlook('texture/glade', { ...HERO, x: HERO_X, y: MIDDLE, shown: { ...LAND, x: -200, y: -40 } }),
  picture(ui('podium'), { width: 290, height: 94, x: HERO_X, y: ground - 12 }),
  burst({ x: HERO_X, y: ground + 130, width: 460 }),
  { name: 'heroNode', x: HERO_X, y: ground, scale: 1.15, children: [{ name: 'p' }] },
  ...side([1, 2, 3], WORN / 2 + 24 - HERO.width / 2),
  ...side([4, 5, 6], HERO.width / 2 - WORN / 2 - 24),
];

const LINE = SAID.width - 40;
const EDGE = -LINE / 2;
const details: NodeData = part(card({ look: 'inset', ...SAID }), {
  name: 'details',
  x: SAID_X,
  y: MIDDLE,
  children: [
    itemCell({ name: 'equ', width: 120, x: EDGE + 60, y: SAID.height / 2 - 80 }),
    text('', {
      name: 'title',
      ...{ kind: 'heading', size: 34, align: 'left' },
      ...{ x: EDGE + 134, y: SAID.height / 2 - 48, width: LINE - 134, height: 44 },
    }),
    text('', { name: 'slot', kind: 'hint', size: 30, align: 'left', x: EDGE + 134, y: SAID.height / 2 - 86 }),
    scroll({
      name: 'words',
      width: LINE,
      height: 270,
      y: -16,
      content: 'page',
      contentComponents: { Layout: { direction: 'vertical', fits: true } },
      children: [
        part(richText('', { name: 'description', width: LINE, x: EDGE }), {
          components: { RichText: { fontSize: 30, lineHeight: 38 } },
        }),
      ],
    }),
    button('TID_EQUIP', {
      name: 'use',
      size: 'small',
      width: LINE,
      y: 54 - SAID.height / 2,
      click: call('onUseClick'),
    }),
    {
      name: 'buttons',
      y: 54 - SAID.height / 2,
      children: [
        button('TID_INTENSIFY', {
          name: 'intensify',
          size: 'small',
          width: LINE / 2 - 8,
          x: -LINE / 4 - 4,
          click: call('onIntensifyClick'),
        }),
        button('TID_REFINING_1', {
          name: 'refining',
          means: 'beside',
          size: 'small',
          width: LINE / 2 - 8,
          x: LINE / 4 + 4,
          click: call('onRefiningClick'),
        }),
      ],
    },
  ],
});

const TAB = { width: 228, height: 88 };
const tabs: NodeData = {
  name: 'toggleContainer',
  y: TOP - HERO.height - 60,
  components: { ToggleGroup: {} },
  children: ['TID_EQUIP', 'TID_TRAVEL', 'TID_TRAVEL_PROP', 'TID_ELSE'].map((words, index) =>
    part(
      tab(words, {
        name: `toggle${index + 1}`,
        tag: index + 1,
        ...TAB,
        x: (index - 1.5) * (TAB.width + 16),
        checked: !index,
        check: call('onUpdatePageClick'),
      }),
      { children: [redDot(TAB, { name: 'red', active: false })] },
    ),
  ),
};

export default popup('BackpackView', {
  size: 'full',
  title: 'TID_BAG',
  about: 'hero',
  close: call('onQuitClick'),
  keeps: 'purse',
  parts: [
    { height: HEIGHT / 2 - TOP + HERO.height + 112 - ROOM.top - ROOM.gap },
    // The free height keeps the player's purse and the tabs of the home screen in sight.
    table({ name: 'scrollview', view: 'view', width: WIDTH, height: 0, grows: { free: 310 } }),
  ],
  children: [...hung(HEIGHT, [...hero, details, tabs]), bagRow(WIDTH, call('onItemClick'))],
});
