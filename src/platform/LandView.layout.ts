import { button, call, editBox, type NodeData, popup, text } from '../../resources/kit';

const field = (name: 'account' | 'password', placeholder: string, y: number): NodeData[] => [
  text(`TID_${name.toUpperCase()}`, { align: 'right', x: -270, y, width: 140 }),
  ...editBox(placeholder, {
    ...{ name, x: 70, y, width: 560, maxLength: 40, password: name === 'password' },
    components: { EditBox: { ends: [call('check', `TID_LAND_${name.toUpperCase()}_SHORT`)] } },
  }),
];

export default popup('LandView', {
  size: 'small',
  title: 'TID_LAND',
  about: 'people',
  close: call('close'),
  gap: 36,
  parts: [
    { height: 230, children: [...field('account', '请输入账号', 62), ...field('password', '请输入密码', -62)] },
    button('TID_LAND', { name: 'login', width: 420, click: call('onLoginClick') }),
  ],
});
