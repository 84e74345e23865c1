import {
  ALL,
  avatar,
  button,
  call,
  card,
  emptyHint,
  line,
  type NodeData,
  part,
  picture,
  popup,
  stack,
  table,
  tabs,
  text,
  ui,
} from '../../resources/kit';
import { achieveRow, WIDTH } from './row.parts';

const HALF = WIDTH / 2;

const head = (own: NodeData, name: string): NodeData => {
  const round = avatar(own);
  const [mask, ring] = round.children!;
  return { ...round, children: [{ ...mask, children: [{ ...mask!.children![0]!, name }] }, ring!] };
};

const who = card({
  look: 'inset',
  ...{ width: WIDTH, height: 230 },
  children: [
    head({ name: '', width: 176, x: 124 - HALF }, 'head_1'),
    text('', { name: 'name_1', kind: 'heading', align: 'left', x: 240 - HALF, y: 66, width: 580, height: 56 }),
    text('TID_LIVE_1', { kind: 'hint', align: 'left', x: 240 - HALF, y: 4 }),
    text('', { name: 't1', kind: 'heading', size: 38, align: 'left', x: 240 - HALF, y: -50 }),
  ],
});

const TILE = { width: (WIDTH - 40) / 3, height: 230 };

/** The card of one number, with its unit, and below it the words for what it counts. */
const tile = (icon: string, id: number, words: string, unit: string) =>
  card({
    ...TILE,
    children: [
      picture(icon, { width: 96, height: 96, y: 56 }),
      text('', { name: `t${id}`, kind: 'heading', size: 46, y: -24, width: 132, height: 60 }),
      text(unit, { kind: 'hint', size: 30, x: 86, y: -27 }),
      text(words, { kind: 'hint', size: 30, y: -76, width: TILE.width - 24, height: 40 }),
    ],
  });

const rival = (id: number, words: string, x: number): NodeData[] => [
  text(words, { kind: 'hint', size: 30, x, y: 76, width: 380, height: 40 }),
  head({ name: '', width: 140, x: x - 110, y: -20 }, `head_${id}`),
  text('', { name: `name_${id}`, kind: 'heading', size: 34, align: 'left', x: x - 24, y: 8, width: 200, height: 46 }),
  text('', { name: `t${id}`, kind: 'heading', size: 34, align: 'left', x: x - 24, y: -46 }),
];

const numbers = [
  tile('message_21', 2, 'TID_LIVE_2', 'TID_LIVE_DAYS'),
  tile('achieve_1', 9, 'TID_TRAVEL', 'TID_LIVE_TIME'),
  tile('achieve_2', 3, 'TID_LIVE_3', 'TID_LIVE_TIME'),
  tile('achieve_6', 4, 'TID_LIVE_4', 'TID_LIVE_TIME'),
  tile('achieve_8', 5, 'TID_REVENGE', 'TID_LIVE_TIME'),
  tile('achieve_7', 6, 'TID_WANTED', 'TID_LIVE_TIME'),
];

const rivals = card({
  look: 'inset',
  ...{ width: WIDTH, height: 240 },
  children: [
    ...rival(7, 'TID_LIVE_6', -HALF / 2),
    picture(ui('swords'), { width: 72, height: 72, y: -20 }),
    ...rival(8, 'TID_LIVE_7', HALF / 2 + 20),
  ],
});

/** The page with the numbers. They are in lines, so that all of them are at the same level of the layout. */
const life: NodeData = stack(
  [
    line([who]),
    ...[0, 3].map((first) => line(numbers.slice(first, first + 3), { gap: 20 })),
    text('TID_LIVE_5', { kind: 'heading', size: 38 }),
    line([rivals]),
    button('TID_SHARE_9', { name: 'share', means: 'beside', width: 360, click: call('shareLife') }),
  ],
  { name: 'list_2', active: false, components: { GameLife: {} } },
);

export default popup('AchievementView', {
  title: 'TID_ACHIEVEMENT',
  about: 'world',
  close: call('close'),
  keeps: 'top',
  parts: [
    tabs(['TID_ACHIEVEMENT', 'TID_GAME_LIVE'], { name: 'btngroup', width: 640, check: call('turn') }),
    table({ name: 'list_1', view: 'view', width: WIDTH, height: ALL, grows: true }),
    life,
  ],
  children: [
    achieveRow({ name: 'template', active: false }),
    part(emptyHint('TID_TASKS_EMPTY', { active: false }), { components: { Align: { centerY: 0 } } }),
  ],
});
