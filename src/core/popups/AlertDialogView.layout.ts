import { button, call, checkBox, popup, text } from '../../../resources/kit';

const press = (index: number) => call('press', index);

export default popup('AlertDialogView', {
  names: ['back', 'back', 'root'],
  width: 880,
  height: 680,
  title: 'TID_ALERT',
  close: call('quit'),
  children: [
    text('', { name: 'text', size: 40, y: 100, width: 740, height: 280 }),
    checkBox({ name: 'CheckBox_1', checked: false, x: -190, y: -86 }),
    text('', { name: 't2_0', align: 'left', x: -140, y: -86 }),
    button('TID_CANCEL', { name: 'button1', width: 320, x: -190, y: -216, means: 'no', click: press(0) }),
    button('TID_SURE', { name: 'button2', width: 320, x: 190, y: -216, click: press(1) }),
  ],
});
