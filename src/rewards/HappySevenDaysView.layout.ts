import {
  call,
  card,
  giftRow,
  giftSlots,
  list,
  type NodeData,
  part,
  popup,
  redDot,
  tabs,
  text,
} from '../../resources/kit';
import { HALF, PANEL, ROWS, TOP, WIDTH } from './page.parts';

const DAYS = ['ONE', 'TWO', 'THREE', 'FOUR', 'FIVE', 'SIX', 'SEVEN'].map((day) => `TID_SEVEN_${day}`);
const dayTabs = tabs(DAYS, {
  name: 'days',
  width: WIDTH,
  height: 88,
  gap: 6,
  y: TOP - 268,
  check: call('onToggleChange'),
});
const dotted = (tab: NodeData) =>
  part(tab, { children: [redDot({ width: tab.width! - 10, height: tab.height! }, { name: 'red', active: false })] });

/** Seven goals for each day. */
const goals: NodeData = {
  name: 'goal',
  components: { SevenDayGoals: {} },
  children: [
    text('', { name: 'now', kind: 'heading', size: 36, align: 'left', x: 10 - HALF, y: TOP - 186 }),
    { ...dayTabs, children: dayTabs.children!.map(dotted) },
    list({ ...ROWS, name: 'tasks', height: 1160, y: -142 }),
    giftRow({ name: 'task', active: false, hasBar: true, click: call('onBtnGet') }),
  ],
};

const bracket = card({
  name: 'bracket',
  ...{ width: WIDTH, height: 200, active: false },
  children: [
    { name: 'iconRank', width: 130, height: 130, x: 104 - HALF, components: { Sprite: {} } },
    text('', { name: 'place', kind: 'heading', size: 44, x: 104 - HALF, width: 150, height: 60 }),
    giftSlots({ slot: 140, x: 210 - HALF }),
  ],
});

/** Three boards, and what a place on them brings in the end. */
const boards: NodeData = {
  name: 'rank',
  active: false,
  components: { SevenDayBoards: {} },
  children: [
    text('', { name: 'own', kind: 'heading', size: 36, align: 'left', x: 10 - HALF, y: TOP - 186 }),
    tabs(['TID_RANK_30', 'TID_RANK_31', 'TID_RANK_32'], {
      ...{ name: 'boards', width: WIDTH, height: 88, y: TOP - 268 },
      check: call('requestRankList'),
    }),
    list({ ...ROWS, name: 'brackets', height: 1090, y: -108 }),
    text('TID_SEVEN_DESC', { kind: 'hint', y: 62 - TOP, width: WIDTH, height: 44 }),
    bracket,
  ],
};

export default popup('HappySevenDaysView', {
  ...PANEL,
  title: 'TID_SEVEN_TITLE',
  about: 'hero',
  close: call('close'),
  children: [
    tabs(['TID_SEVEN_GOALS', 'TID_SEVEN_BOARDS'], {
      ...{ name: 'pages', width: 560, height: 84, y: TOP - 116 },
      check: call('notifyChoose'),
    }),
    text('', { name: 'time', kind: 'hint', size: 32, align: 'right', x: HALF - 10, y: TOP - 186 }),
    goals,
    boards,
  ],
});
