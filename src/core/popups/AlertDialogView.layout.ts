import { button, call, checkBox, line, popup, text } from '../../../resources/kit';

const press = (index: number) => call('press', index);

export default popup('AlertDialogView', {
  names: ['back', 'back', 'root'],
  size: 'small',
  title: 'TID_ALERT',
  close: call('quit'),
  gap: 56,
  parts: [
    text('', { name: 'text', size: 40, width: 740 }),
    checkBox({ name: 'CheckBox_1', words: '', label: 't2_0', checked: false }),
    line(
      [
        button('TID_CANCEL', { name: 'button1', width: 340, means: 'no', click: press(0) }),
        button('TID_SURE', { name: 'button2', width: 340, click: press(1) }),
      ],
      { name: 'answers' },
    ),
  ],
});
