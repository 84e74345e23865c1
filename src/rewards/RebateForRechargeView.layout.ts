import { button, call, picture, popup, text } from '../../resources/kit';

export default popup('RebateForRechargeView', {
  ...{ width: 880, height: 860 },
  title: 'TID_HOMEVIEW_REBATE',
  about: 'hero',
  close: call('close'),
  children: [
    picture('texture/icon#message_27', { width: 190, height: 190, y: 228 }),
    text('', { name: 'text', size: 40, y: 16, width: 740, height: 200 }),
    text('TID_REBATE_RECHARGE_HINT', { kind: 'hint', y: -136, width: 740, height: 50 }),
    button('TID_GET', { name: 'getBtn', width: 400, y: -268, click: call('claim') }),
  ],
});
