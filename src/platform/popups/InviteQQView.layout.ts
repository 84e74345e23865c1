import { button, call, popup, richText } from '../../../resources/kit';

export default popup('InviteQQView', {
  names: ['back', 'back', 'root'],
  size: 'small',
  title: 'TID_INVITE_QQ',
  about: 'hero',
  close: call('close'),
  gap: 48,
  parts: [
    richText('', { name: '2', x: -350, width: 700 }),
    button('TID_INVITE_QQ_COPY', { name: 'copy', width: 420, click: call('copy') }),
  ],
});
