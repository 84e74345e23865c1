import { avatar, button, call, grid, picture, popup, ui } from '../../resources/kit';

const heads = [1, 2, 3, 4, 5, 6].map((head) =>
  avatar({ name: `${head}`, head: `heads/${head}`, width: 200, click: call('onHeadSettingImageClick') }),
);

export default popup('SettingHeadView', {
  width: 860,
  height: 860,
  title: 'TID_CHOOSE_HEAD',
  about: 'people',
  children: [
    {
      name: 'headSetting',
      y: 80,
      children: [
        ...grid(heads, { columns: 3, gap: 44 }),
        picture(ui('ring-on'), { name: 'light', width: 200, height: 200 }),
      ],
    },
    button('TID_SURE', { width: 400, y: -300, click: call('onHeadSettingQuitClick') }),
  ],
});
