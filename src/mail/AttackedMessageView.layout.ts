import { avatar, button, call, card, INSIDE, picture, popup, text } from '../../resources/kit';

export default popup('AttackedMessageView', {
  names: ['back', 'b'],
  size: 'small',
  title: 'TID_ATTACKED',
  gap: 24,
  parts: [
    card({
      look: 'inset',
      ...{ width: INSIDE.small, height: 290 },
      children: [
        {
          name: 'head',
          x: -250,
          children: [
            avatar({ name: 'icon', width: 170, y: 30 }),
            text('', { name: 'name', kind: 'heading', size: 32, y: -86, width: 250, height: 44 }),
          ],
        },
        picture('texture/icon#message_1', { width: 84, height: 84, x: -170, y: 98 }),
        text('', { name: 'text', size: 38, align: 'left', x: -90, width: 450, height: 240 }),
      ],
    }),
    button('TID_SURE', { name: 'sure', label: 'words', width: 360, click: call('close') }),
  ],
});
