import { banner, button, call, editBox, iconButton, land, panel, picture, screen, text, ui } from '../../resources/kit';
import { cloud } from './cloud.parts';
import { looks, sexes } from './figure.parts';

const choices = panel({
  name: 'choices',
  width: 1000,
  height: 850,
  y: -475,
});

const bg = {
  name: 'bg',
  children: [
    ...banner('TID_CREATE_ROLE', { y: 850, about: 'hero' }),
    text('TID_CLICK_ON_SEX', { name: 'hint', kind: 'number', y: 742 }),
    picture(ui('podium'), { y: 36, width: 560, height: 181 }),
    // The highest hair ends below the words.
    { name: 'spine', y: 64, scale: 2 },
    sexes({ y: 440, gap: 600 }),
    choices,
    looks({ y: -272 }),
    ...editBox('TID_NAME_HINT', { name: 'editbox', x: -130, y: -540, width: 560 }),
    iconButton('texture/ui#dice', { name: 'randName', x: 330, y: -540, click: call('randName') }),
    button('TID_SURE', { name: 'start', width: 480, y: -735, click: call('onClickStart') }),
  ],
};

export default screen('SelectRoleView', {
  children: [
    {
      name: 'background',
      children: [
        land('texture/glade'),
        cloud('texture/cloud_1', 790, 0.9, 100, -330),
        cloud('texture/cloud_2', 610, 0.8, 70, 380),
        bg,
      ],
    },
  ],
});
