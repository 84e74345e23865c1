import { call, card, list, popup, richText, text } from '../../resources/kit';

const WIDTH = 800;

export default popup('NoticeView', {
  width: 920,
  height: 1070,
  title: 'TID_NOTICE',
  about: 'people',
  close: call('quit'),
  closeSound: '',
  children: [
    text('', { name: 'heading', kind: 'heading', y: 415, width: WIDTH, height: 60 }),
    text('', { name: 'time', kind: 'hint', y: 355 }),
    card({ width: WIDTH + 20, height: 790, y: -90 }),
    list({
      width: WIDTH,
      height: 750,
      y: -90,
      padding: 24,
      children: [richText('', { name: 'label', width: WIDTH - 60, x: 30 - WIDTH / 2 })],
    }),
  ],
});
