import { call, INSIDE, list, popup, richText, text } from '../../resources/kit';

const WIDTH = INSIDE.large;

export default popup('NoticeView', {
  title: 'TID_NOTICE',
  about: 'people',
  close: call('quit'),
  closeSound: '',
  gap: 8,
  parts: [
    text('', { name: 'heading', kind: 'heading', width: WIDTH - 60, height: 60 }),
    text('', { name: 'time', kind: 'hint' }),
    list({
      ...{ width: WIDTH, height: 400, padding: 24, grows: true },
      children: [richText('', { name: 'label', width: WIDTH - 80, x: 40 - WIDTH / 2 })],
    }),
  ],
});
