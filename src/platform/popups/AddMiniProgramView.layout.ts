import { button, COLOR, call, card, INSIDE, line, type NodeData, picture, popup, text } from '../../../resources/kit';

const CARD = { width: 450, height: 400 };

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
  text(words, { size: 30, align: 'left', x, y, width: 200, height: 36 });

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
  title: 'TID_ADD_MINI_PROGRAM',
  close: call('onBtnClose'),
  parts: [
    card({
      name: 'top',
      look: 'inset',
      ...{ width: INSIDE.large, height: 170 },
      children: [
        picture('texture/icon#store_gem_3', { width: 130, height: 130, x: -370, y: 4 }),
        text('', { name: 'gift', kind: 'heading', size: 40, align: 'left', x: -286, y: 4, width: 400, height: 60 }),
        button('TID_NOT_FINISHED', { name: 'btnGet', label: 'label', width: 250, x: 310, click: call('onBtnGet') }),
      ],
    }),
    line(steps.slice(0, 2), { gap: 20 }),
    line(steps.slice(2), { gap: 20 }),
  ],
});
