import { call, card, giftRow, list, popup, text } from '../../resources/kit';
import { ROWS, WIDTH } from './page.parts';

export default popup('LevelGiftView', {
  title: 'LEVEL_GIFT_TIP_2',
  about: 'hero',
  close: call('close'),
  gap: 14,
  parts: [
    card({
      look: 'inset',
      ...{ width: WIDTH, height: 92 },
      children: [text('', { name: 'levelLabel', kind: 'heading' })],
    }),
    list({ ...ROWS, name: 'scrollList' }),
  ],
  children: [giftRow({ name: 'row', active: false, click: call('claim') })],
});
