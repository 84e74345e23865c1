import { button, COLOR, call, card, picture, popup, richText, text, ui } from '../../resources/kit';

const WIDTH = 860;

const around = (icon: string, x: number, y: number) => picture(icon, { width: 112, height: 112, x, y });

/** Two hours of the road in one picture. */
const haul = card({
  look: 'inset',
  width: 740,
  height: 290,
  y: 184,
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
  width: WIDTH,
  height: 870,
  title: 'TID_SCROLL_MAP_1',
  about: 'hero',
  close: call('close'),
  children: [
    haul,
    richText('', {
      name: 'content',
      width: 740,
      anchor: [0.5, 0.5],
      y: -14,
      components: { RichText: { align: 'center' } },
    }),
    text('TID_SCROLL_MAP_14', { name: 'freeText', kind: 'heading', size: 38, align: 'right', x: 96, y: -92 }),
    text('10', { name: 'free', kind: 'heading', color: COLOR.bad, align: 'left', x: 112, y: -92 }),
    picture('item2009', { name: 'goodsIcon', width: 80, height: 80, x: 100, y: -172 }),
    text('0/1', { name: 'goods', kind: 'number', align: 'left', x: 150, y: -172 }),
    button('TID_PET_DEC_NO', {
      name: 'no',
      means: 'no',
      width: 280,
      x: -216,
      y: -290,
      click: call('close'),
    }),
    button('PET_CALL_FREE', {
      name: 'start',
      width: 400,
      x: 156,
      y: -290,
      click: call('onQuickStartClick'),
      children: [text('x2', { name: 'free', kind: 'number', color: COLOR.gold, align: 'left', x: 84, y: 4 })],
    }),
  ],
});
