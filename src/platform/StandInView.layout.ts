import { button, call, popup, text } from '../../resources/kit';

const ANSWERS = ['next', 'beside', 'no'] as const;

export default popup('StandInView', {
  ...{ width: 840, height: 860 },
  title: 'TID_STAND_IN',
  about: 'people',
  close: call('leave'),
  children: [
    text('', { name: 'text', kind: 'heading', size: 46, y: 210, width: 700, height: 220 }),
    ...ANSWERS.map((means, index) =>
      button('', {
        name: `answer${index + 1}`,
        ...{ width: 560, y: 20 - index * 150, means, label: 'words', click: call('choose', index) },
      }),
    ),
  ],
});
