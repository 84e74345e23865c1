import { button, call, cost, editBox, iconButton, popup, row, text } from '../../resources/kit';

export default popup('RenameView', {
  width: 900,
  height: 680,
  title: 'TID_RENAME_FOR_HERO',
  children: [
    ...editBox('TID_NAME_HINT', { name: 'editBox', x: -80, y: 130, width: 600 }),
    iconButton('texture/ui#dice', { name: 'randName', x: 320, y: 130, click: call('randName') }),
    text('TID_CONSUME', { name: 'consume', align: 'right', x: -20, y: 0 }),
    cost('item3004', 'x1', { x: 90, y: 0, size: 52 }),
    ...row(
      [
        button('TID_CANCEL', { name: 'cancel', width: 320, means: 'no', click: call('close') }),
        button('TID_SURE', { name: 'sure', width: 320, click: call('sure') }),
      ],
      { y: -180, gap: 50 },
    ),
  ],
});
