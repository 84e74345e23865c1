import { button, COLOR, call, card, INSIDE, line, picture, popup, richText, text, ui } from '../../resources/kit';

const around = (icon: string, x: number, y: number) => picture(icon, { width: 112, height: 112, x, y });

/** A picture of the income of two hours. */
const haul = card({
  look: 'inset',
  width: INSIDE.small,
  height: 290,
  children: [
    picture(ui('glow'), { width: 480, height: 290 }),
    around('064', -282, -34),
    around('136', -156, 36),
    around('063', 156, 36),
    around('item3301', 282, -34),
    picture('item2009', { width: 216, height: 216 }),
  ],
});

export default popup('QuickBattlePanel', {
  size: 'small',
  title: 'TID_SCROLL_MAP_1',
  about: 'hero',
  close: call('close'),
  parts: [
    haul,
    richText('', { name: 'content', width: 740, anchor: [0.5, 0.5], components: { RichText: { align: 'center' } } }),
    line(
      [
        text('TID_SCROLL_MAP_14', { name: 'freeText', kind: 'heading', size: 38 }),
        text('10', { name: 'free', kind: 'heading', color: COLOR.bad }),
      ],
      { name: 'today', gap: 16 },
    ),
    line(
      [
        picture('item2009', { name: 'goodsIcon', width: 80, height: 80 }),
        text('0/1', { name: 'goods', kind: 'number', height: 80 }),
      ],
      { name: 'ticket', gap: 10 },
    ),
    line(
      [
        button('TID_PET_DEC_NO', { name: 'no', means: 'no', width: 290, click: call('close') }),
        button('PET_CALL_FREE', {
          name: 'start',
          ...{ width: 420, click: call('onQuickStartClick') },
          children: [text('x2', { name: 'free', kind: 'number', color: COLOR.gold, align: 'left', x: 84, y: 4 })],
        }),
      ],
      { name: 'answers' },
    ),
  ],
});
