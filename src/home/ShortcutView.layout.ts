import { button, call, popup, sliced, text } from '../../resources/kit';

const ROAD = { width: 250, height: 236 };

export default popup('ShortcutView', {
  width: 900,
  height: 1330,
  title: 'TID_SHORTCAT_VIEW',
  about: 'world',
  close: call('close'),
  children: [
    {
      name: 'roads',
      ...{ width: 3 * ROAD.width + 2 * 20, height: 0, y: 585, anchor: [0.5, 1] },
      components: { Layout: { direction: 'grid', spacingX: 20, spacingY: 20, fits: true } },
    },
    button('TID_MSG_NOTIFY', { name: 'notify', means: 'beside', width: 380, y: -562, click: call('onNotifyClick') }),
    sliced('tile', {
      name: 'road',
      ...{ ...ROAD, active: false },
      components: { Button: { feedback: 'scale', clicks: [call('go')] } },
      children: [
        { name: 'icon', width: 130, height: 130, y: 36, components: { Sprite: {} } },
        text('', { name: 'name', kind: 'heading', size: 38, y: -68 }),
      ],
    }),
  ],
});
