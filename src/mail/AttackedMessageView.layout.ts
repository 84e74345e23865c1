import { avatar, button, call, card, picture, popup, text } from '../../resources/kit';

export default popup('AttackedMessageView', {
  names: ['back', 'b'],
  ...{ width: 840, height: 640 },
  title: 'TID_ATTACKED',
  about: 'ask',
  children: [
    card({ look: 'inset', width: 740, height: 300, y: 66 }),
    {
      name: 'head',
      ...{ x: -230, y: 66 },
      children: [
        avatar({ name: 'icon', width: 170, y: 30 }),
        text('', { name: 'name', kind: 'heading', size: 32, y: -86, width: 250, height: 44 }),
      ],
    },
    picture('texture/icon#message_1', { width: 84, height: 84, x: -150, y: 164 }),
    text('', { name: 'text', size: 38, align: 'left', x: -80, y: 66, width: 420, height: 240 }),
    button('TID_SURE', { name: 'sure', width: 360, y: -180, click: call('close') }),
  ],
});
