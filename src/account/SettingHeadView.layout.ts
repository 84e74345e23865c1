import { avatar, button, call, grid, picture, popup, ui } from '../../resources/kit';

const heads = [1, 2, 3, 4, 5, 6].map((head) =>
  avatar({ name: `${head}`, head: `heads/${head}`, width: 200, click: call('onHeadSettingImageClick') }),
);

export default popup('SettingHeadView', {
  size: 'small',
  title: 'TID_CHOOSE_HEAD',
  about: 'people',
  gap: 48,
  parts: [
    {
      name: 'headSetting',
      height: 2 * 200 + 44,
      children: [
        ...grid(heads, { columns: 3, gap: 44 }),
        picture(ui('ring-on'), { name: 'light', width: 200, height: 200 }),
      ],
    },
    button('TID_SURE', { width: 400, click: call('onHeadSettingQuitClick') }),
  ],
});
