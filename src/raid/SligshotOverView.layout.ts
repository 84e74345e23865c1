import { burst, button, call, card, checkBox, picture, popup, text } from '../../resources/kit';

export default popup('SligshotOverView', {
  names: ['back', '4', 'b'],
  ...{ width: 860, height: 800, y: -20 },
  tone: 'orange',
  title: 'TID_SLIGSHOT_OVER_TITLE',
  children: [
    { name: 'light', y: 170, active: false, children: [burst({ width: 560 })] },
    picture('item2007', { name: 'ore', width: 230, height: 230, y: 180 }),
    card({ look: 'inset', width: 720, height: 190, y: -66 }),
    text('', { name: 'text', kind: 'heading', size: 42, y: -30, width: 680, height: 56 }),
    text('', { name: 'text_0', y: -106, width: 680, height: 50 }),
    checkBox({
      name: 'CheckBox_1',
      x: -60,
      y: -212,
      children: [text('TID_SHARE', { name: 't2_0', align: 'left', x: 50 })],
    }),
    button('TID_SURE', { name: 'sure', width: 360, y: -306, click: call('sure') }),
  ],
});
