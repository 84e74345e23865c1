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
  stack,
  tabs,
  text,
} from '../../resources/kit';
import { HALF, ROWS, WIDTH } from './page.parts';

const DAYS = ['ONE', 'TWO', 'THREE', 'FOUR', 'FIVE', 'SIX', 'SEVEN'].map((day) => `TID_SEVEN_${day}`);
const dayTabs = tabs(DAYS, {
  name: 'days',
  width: WIDTH,
  height: 88,
  gap: 6,
  check: call('onToggleChange'),
});
const dotted = (tab: NodeData) =>
  part(tab, { children: [redDot({ width: tab.width! - 10, height: tab.height! }, { name: 'red', active: false })] });

/** The text at the left above the list, beside the time that is left. */
const where = (name: string) =>
  text('', { name, kind: 'heading', size: 36, align: 'left', x: 10 - HALF, width: 460, height: 45 });

/** Seven goals for each day. */
const goals: NodeData = stack(
  [
    where('now'),
    { ...dayTabs, children: dayTabs.children!.map(dotted) },
    list({ ...ROWS, name: 'tasks' }),
    giftRow({ name: 'task', active: false, hasBar: true, click: call('onBtnGet') }),
  ],
  { name: 'goal', gap: 14, components: { SevenDayGoals: {} } },
);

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
const boards: NodeData = stack(
  [
    where('own'),
    tabs(['TID_RANK_30', 'TID_RANK_31', 'TID_RANK_32'], {
      ...{ name: 'boards', width: WIDTH, height: 88 },
      check: call('requestRankList'),
    }),
    list({ ...ROWS, name: 'brackets' }),
    text('TID_SEVEN_DESC', { kind: 'hint', width: WIDTH, height: 44 }),
    bracket,
  ],
  { name: 'rank', gap: 14, active: false, components: { SevenDayBoards: {} } },
);

export default popup('HappySevenDaysView', {
  title: 'TID_SEVEN_TITLE',
  about: 'hero',
  close: call('close'),
  keeps: 'top',
  gap: 14,
  parts: [
    tabs(['TID_SEVEN_GOALS', 'TID_SEVEN_BOARDS'], {
      name: 'pages',
      width: 560,
      height: 84,
      check: call('notifyChoose'),
    }),
    goals,
    boards,
  ],
  children: [
    part(text('', { name: 'time', kind: 'hint', size: 32, align: 'right', x: HALF - 10 }), {
      components: { Align: { top: 202 } },
    }),
  ],
});
