import {
  ALL,
  button,
  call,
  card,
  itemSlot,
  list,
  type NodeData,
  outlook,
  part,
  picture,
  popup,
  redDot,
  sliced,
  tab,
  text,
  ui,
} from '../../resources/kit';
import { DAILY_NAMES, DAILY_TYPES } from './DungeonDaily';
import { WIDTH } from './sizes';

const TAB = { width: 231, height: 92 };
const tabs: NodeData = {
  name: 'tabs',
  height: TAB.height,
  components: { ToggleGroup: {} },
  children: DAILY_TYPES.map((type) =>
    part(
      tab(DAILY_NAMES[type], {
        name: `tab${type}`,
        tag: type - 1,
        ...TAB,
        x: (type - 2.5) * (TAB.width + 12),
        checked: type === 1,
        check: call('onClickTag'),
      }),
      // Lower than elsewhere: the last one would lie below the cross.
      { children: [redDot(TAB, { name: 'red', active: false, y: TAB.height / 2 - 36 })] },
    ),
  ),
};

/** Who guards the place, what there is to win, and how often it can still be had today. */
const PLACE = { width: WIDTH, height: 400 };
const place = outlook('texture/dungeon_1', {
  ...PLACE,
  shown: { name: 'place', width: 1080, height: 1920, y: 150 },
  inside: [
    picture(ui('glow'), { name: 'light', width: 420, height: 420, x: -330, y: 20 }),
    { name: 'prize', width: 190, height: 190, x: -330, y: 30, components: { Sprite: {} } },
    { name: 'lord', x: 230, y: -128, scale: [-0.62, 0.62] },
    sliced('dim', { width: WIDTH, height: 64, y: 32 - PLACE.height / 2, opacity: 130 }),
    text('', { name: 'freeLabel', kind: 'small', size: 32, x: -230, y: 32 - PLACE.height / 2 }),
    text('', { name: 'allCountLabel', kind: 'small', size: 32, x: 230, y: 32 - PLACE.height / 2 }),
  ],
});

const ROW = { width: WIDTH, height: 156 };
const LEFT = -ROW.width / 2;
const BUTTON = { size: 'medium', width: 270, x: ROW.width / 2 - 155, click: call('onClick') } as const;
const stage = (index: number): NodeData =>
  card({
    name: `list${index}`,
    ...ROW,
    components: { DungeonDailyItem: {} },
    children: [
      text('', { name: 'diff', kind: 'heading', size: 44, align: 'left', x: LEFT + 36, y: 22 }),
      text('', { name: 'limit', kind: 'hint', size: 30, align: 'left', x: LEFT + 36, y: -34 }),
      itemSlot({ name: 'prize', width: 124, x: -120, click: call('explain') }),
      text('', { name: 'count', kind: 'heading', size: 42, align: 'left', x: -36 }),
      part(button('TID_FIGHT', { ...BUTTON, name: 'fight', label: 'words' }), {
        components: { Button: { refusals: [call('onClick')] } },
      }),
      part(button('DUNGEON_TIP_5', { ...BUTTON, name: 'sweep', label: 'price', means: 'buy', active: false }), {
        children: [picture('062', { name: 'diamonds', width: 56, height: 56, x: -92, y: 6 })],
      }),
      redDot(ROW, { name: 'red', active: false }),
    ],
  });

export default popup('DungeonDailyView', {
  size: 'full',
  title: 'DUNGEON_TIP_13',
  about: 'hero',
  close: call('quit'),
  gap: 14,
  parts: [
    tabs,
    place,
    list({
      name: 'stages',
      view: 'view',
      // The player's purse stays in sight, and the tabs of the home screen.
      ...{ width: WIDTH, height: ALL, grows: { free: 310 }, gap: 14 },
      children: [0, 1, 2, 3, 4, 5, 6, 7].map(stage),
    }),
  ],
});
