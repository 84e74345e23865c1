import { button, call, popup, text } from '../../resources/kit';

export default popup('ServerPauseView', {
  width: 880,
  height: 620,
  title: 'TID_ALERT',
  children: [
    text('', { name: 'text', size: 40, y: 70, width: 740, height: 260 }),
    button('TID_SURE', { name: 'sure', width: 360, y: -190, click: call('close') }),
  ],
});
