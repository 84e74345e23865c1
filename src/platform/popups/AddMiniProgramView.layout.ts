import { button, COLOR, call, card, grid, type NodeData, picture, popup, text } from '../../../resources/kit';

const CARD = { width: 430, height: 400 };

/** A picture of what to tap, and the words for it. */
const step = (source: string, does: string, what: string, over: readonly NodeData[] = []): NodeData =>
  card({
    ...CARD,
    children: [
      picture(`texture/mini#${source}`, { width: 398, height: 250, y: 58, children: over }),
      text(does, { kind: 'heading', size: 34, y: -100, width: 400, height: 46 }),
      text(what, { kind: 'heading', size: 34, color: COLOR.bad, y: -148, width: 410, height: 46 }),
    ],
  });

const label = (words: string, x: number, y: number): NodeData =>
  text(words, { size: 26, align: 'left', x, y, width: 200, height: 36 });

const steps = [
  step('menu', 'TID_ADD_MINI_PROGRAM_1', 'TID_ADD_MINI_PROGRAM_2'),
  step('add', 'TID_ADD_MINI_PROGRAM_3', 'TID_ADD_MINI_PROGRAM_4'),
  step('leave', 'TID_ADD_MINI_PROGRAM_5', 'TID_ADD_MINI_PROGRAM_6'),
  step('list', 'TID_ADD_MINI_PROGRAM_7', 'TID_ADD_MINI_PROGRAM_8', [
    label('TID_ADD_MINI_PROGRAM_10', -178, 98),
    label('TID_ADD_MINI_PROGRAM_12', -178, -26),
    label('TID_ADD_MINI_PROGRAM_11', -98, -82),
  ]),
];

export default popup('AddMiniProgramView', {
  ...{ width: 980, height: 1190 },
  title: 'TID_ADD_MINI_PROGRAM',
  close: call('onBtnClose'),
  children: [
    card({
      name: 'top',
      look: 'inset',
      ...{ width: 880, height: 170, y: 430 },
      children: [
        picture('texture/icon#store_gem_3', { width: 130, height: 130, x: -350, y: 4 }),
        text('', { name: 'gift', kind: 'heading', size: 40, align: 'left', x: -266, y: 4, width: 400, height: 60 }),
        button('TID_NOT_FINISHED', { name: 'btnGet', label: 'label', width: 250, x: 290, click: call('onBtnGet') }),
      ],
    }),
    ...grid(steps, { columns: 2, y: -95 }),
  ],
});
