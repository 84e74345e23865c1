import { button, call, picture, popup, text } from '../../resources/kit';

export default popup('RebateForRechargeView', {
  size: 'small',
  title: 'TID_HOMEVIEW_REBATE',
  about: 'hero',
  close: call('close'),
  gap: 30,
  parts: [
    picture('texture/icon#message_27', { width: 190, height: 190 }),
    text('', { name: 'text', size: 40, width: 740 }),
    text('TID_REBATE_RECHARGE_HINT', { kind: 'hint', width: 740 }),
    button('TID_GET', { name: 'getBtn', width: 400, click: call('claim') }),
  ],
});
