import { button, call, picture, popup, text } from '../../resources/kit';

export default popup('TurntableShareView', {
  ...{ width: 800, height: 700 },
  title: 'TID_SHARE',
  about: 'hero',
  close: call('close'),
  children: [
    picture('062', { name: 'picture', width: 190, height: 190, y: 130 }),
    text('×10', { name: 'num', kind: 'number', size: 56, x: 110, y: 70 }),
    text('', { name: 'text', y: -50, width: 640, height: 110 }),
    button('TID_SHARE', { name: 'share', y: -210, width: 360, click: call('share') }),
  ],
});
