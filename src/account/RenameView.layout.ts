import { button, call, cost, editBox, iconButton, line, popup, text } from '../../resources/kit';

export default popup('RenameView', {
  size: 'small',
  title: 'TID_RENAME_FOR_HERO',
  gap: 44,
  parts: [
    {
      height: 124,
      children: [
        ...editBox('TID_NAME_HINT', { name: 'editBox', x: -80, width: 600 }),
        iconButton('texture/ui#dice', { name: 'randName', x: 320, click: call('randName') }),
      ],
    },
    line([text('TID_CONSUME', { name: 'consume' }), cost('item3004', 'x1', { size: 52 })], { gap: 20 }),
    line(
      [
        button('TID_CANCEL', { name: 'cancel', width: 340, means: 'no', click: call('close') }),
        button('TID_SURE', { name: 'sure', width: 340, click: call('sure') }),
      ],
      { name: 'answers' },
    ),
  ],
});
