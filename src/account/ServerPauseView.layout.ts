import { button, call, popup, text } from '../../resources/kit';

export default popup('ServerPauseView', {
  size: 'small',
  title: 'TID_ALERT',
  gap: 56,
  parts: [
    text('', { name: 'text', size: 40, width: 740 }),
    button('TID_SURE', { name: 'sure', width: 360, click: call('close') }),
  ],
});
