import { call, card, emptyHint, list, popup, text } from '../../../resources/kit';

const PICTURE = { width: 210, height: 210 };

export default popup('MoreGameView', {
  ...{ width: 940, height: 1180 },
  title: 'TID_MORE_GAME',
  about: 'people',
  close: call('close'),
  children: [
    list({ ...{ width: 840, height: 1000, y: -24 }, columns: 3, gap: 24, padding: 20, components: { ListView: {} } }),
    emptyHint('TID_MORE_GAME_NONE', { active: false }),
    card({
      name: 'template',
      ...{ width: 250, height: 340, active: false },
      components: { Button: { feedback: 'scale', clicks: [call('gameClick')] } },
      children: [
        {
          name: 'mask',
          ...{ ...PICTURE, y: 45 },
          components: { Mask: { shape: 'box' } },
          children: [{ name: 'sprite', ...PICTURE, components: { Sprite: {} } }],
        },
        text('', { name: 'name', kind: 'heading', size: 28, y: -114, width: 230, height: 74 }),
      ],
    }),
  ],
});
