import { call, INSIDE, list, popup, text } from '../../../resources/kit';

const WIDTH = INSIDE.large;

export default popup('HelpView', {
  title: 'TID_HELP',
  about: 'people',
  close: call('close'),
  closeName: 'btnQuit',
  closeSound: 'click',
  parts: [
    list({
      ...{ width: WIDTH, height: 200, padding: 24, grows: true },
      children: [text('', { name: 'label', align: 'left', width: WIDTH - 80, x: 40 - WIDTH / 2 })],
    }),
  ],
});
