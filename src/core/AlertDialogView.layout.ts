/*
 * Lays out a question with its text, a check box and two buttons, under the node names by which
 * `AlertDialogView` fills, hides or moves them.
 */
import { button, call, checkBox, popup, text, ui } from '../../resources/kit';

/**
 * The index is the button's place in the dialog's `buttons`, from 0.
 */
const press = (index: number) => call('AlertDialogView', 'press', index);

const view = popup('AlertDialogView', {
  width: 880,
  height: 620,
  close: call('AlertDialogView', 'quit'),
  children: [
    text('', { name: 'text', size: 40, y: 100, width: 740, height: 290 }),
    checkBox({ name: 'CheckBox_1', checked: false, x: -190, y: -86 }),
    text('', { name: 't2_0', align: 'left', x: -140, y: -86 }),
    button('TID_CANCEL', { name: 'button1', width: 320, x: -190, y: -182, tone: 'blue', click: press(0) }),
    button('TID_SURE', { name: 'button2', width: 320, x: 190, y: -182, click: press(1) }),
  ],
});

export default {
  ...view,
  components: {
    ...view.components,
    AlertDialogView: { next: ui('button-orange'), other: ui('button-blue') },
  },
};
