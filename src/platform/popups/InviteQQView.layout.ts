import { button, call, card, popup, richText } from '../../../resources/kit';

export default popup('InviteQQView', {
  names: ['back', 'back', 'root'],
  ...{ width: 880, height: 700 },
  title: 'TID_INVITE_QQ',
  about: 'hero',
  close: call('close'),
  children: [
    card({ width: 780, height: 340, y: 70 }),
    richText('', { name: '2', x: -340, y: 70, width: 680 }),
    button('TID_INVITE_QQ_COPY', { name: 'copy', width: 420, y: -210, click: call('copy') }),
  ],
});
