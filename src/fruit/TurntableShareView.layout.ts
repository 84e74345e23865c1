import { button, call, picture, popup, text } from '../../resources/kit';

export default popup('TurntableShareView', {
  size: 'small',
  title: 'TID_SHARE',
  about: 'hero',
  close: call('close'),
  parts: [
    picture('062', {
      name: 'picture',
      ...{ width: 190, height: 190 },
      children: [text('*10', { name: 'num', kind: 'number', size: 56, x: 110, y: -60 })],
    }),
    text('', { name: 'text', width: 700 }),
    { height: 8 },
    button('', { name: 'share', label: 'words', width: 360, click: call('share') }),
  ],
});
