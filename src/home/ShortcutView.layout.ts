import { button, call, INSIDE, popup, sliced, text } from '../../resources/kit';

const GAP = 20;
const ROAD = { width: (INSIDE.small - 2 * GAP) / 3, height: 236 };

export default popup('ShortcutView', {
  size: 'small',
  title: 'TID_SHORTCAT_VIEW',
  about: 'world',
  close: call('close'),
  parts: [
    {
      name: 'roads',
      width: INSIDE.small,
      components: { Layout: { direction: 'grid', spacingX: GAP, spacingY: GAP, fits: true } },
    },
    button('TID_MSG_NOTIFY', { name: 'notify', means: 'beside', width: 380, click: call('onNotifyClick') }),
  ],
  children: [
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
