import { button, call, popup, text } from '../../resources/kit';

const ANSWERS = ['next', 'beside', 'no'] as const;

export default popup('StandInView', {
  size: 'small',
  title: 'TID_STAND_IN',
  about: 'people',
  close: call('leave'),
  parts: [
    text('', { name: 'text', kind: 'heading', size: 46, width: 700 }),
    { height: 8 },
    ...ANSWERS.map((means, index) =>
      button('', {
        name: `answer${index + 1}`,
        ...{ width: 560, means, label: 'words', click: call('choose', index) },
      }),
    ),
  ],
});
