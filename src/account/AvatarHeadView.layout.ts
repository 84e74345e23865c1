import { button, call, cost, popup, text } from '../../resources/kit';
import { looks, sexes } from './figure.parts';

export default popup('AvatarHeadView', {
  names: ['background', 'bg'],
  height: 1500,
  title: 'TID_REVISE_FIGURE',
  about: 'people',
  close: call('close'),
  children: [
    text('TID_CLICK_ON_SEX', { name: 'hint', kind: 'hint', y: 640 }),
    { name: 'spine', y: 50, scale: 1.6 },
    sexes({ y: 380, gap: 460 }),
    looks({ y: -220 }),
    text('TID_CONSUME', { name: 'consume', align: 'right', x: -60, y: -470 }),
    cost('item3005', 'x1', { x: 60, y: -470, size: 52 }),
    button('TID_SURE', { name: 'start', width: 420, y: -610, click: call('onStart') }),
  ],
});
