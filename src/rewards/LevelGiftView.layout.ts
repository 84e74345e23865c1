import { call, card, giftRow, list, popup, text } from '../../resources/kit';

const WIDTH = 880;

export default popup('LevelGiftView', {
  ...{ width: 980, height: 1460 },
  title: 'LEVEL_GIFT_TIP_2',
  about: 'hero',
  close: call('close'),
  children: [
    card({
      look: 'inset',
      ...{ width: WIDTH, height: 92, y: 590 },
      children: [text('', { name: 'levelLabel', kind: 'heading' })],
    }),
    list({ name: 'scrollList', width: WIDTH, height: 1180, gap: 14, y: -74, components: { ListView: {} } }),
    giftRow({ name: 'row', active: false, click: call('claim') }),
  ],
});
