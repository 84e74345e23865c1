import { banner, button, call, editBox, iconButton, panel, picture, screen, text, ui } from '../../resources/kit';
import { looks, sexes } from './figureParts';

const view = 'SelectRoleView';

const choices = panel({
  name: 'choices',
  width: 1000,
  height: 850,
  y: -475,
});

const bg = {
  name: 'bg',
  children: [
    ...banner('TID_CREATE_ROLE', { y: 850, tone: 'orange' }),
    text('TID_CLICK_ON_SEX', { name: 'hint', kind: 'number', y: 742 }),
    picture(ui('podium'), { y: 36, width: 600, height: 194 }),
    { name: 'spine', y: 66, scale: 2.2 },
    sexes({ y: 440, gap: 600 }),
    choices,
    looks({ y: -272 }),
    ...editBox('TID_NAME_HINT', { name: 'editbox', x: -130, y: -540, width: 560 }),
    iconButton('texture/ui#dice', { name: 'randName', x: 330, y: -540, click: call('randName') }),
    button('TID_SURE', { name: 'start', width: 480, y: -735, click: call('onClickStart') }),
  ],
};

export default screen(view, {
  components: {
    [view]: {
      startBtn: { $component: 'Button', of: 'background.bg.start' },
      editbox: { $component: 'EditBox', of: 'background.bg.editbox' },
    },
  },
  children: [{ name: 'background', children: [picture('texture/glade', { width: 1440, height: 2400 }), bg] }],
});
