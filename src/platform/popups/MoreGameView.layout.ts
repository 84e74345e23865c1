import { call, card, emptyHint, INSIDE, list, popup, text } from '../../../resources/kit';

const PICTURE = { width: 210, height: 210 };

export default popup('MoreGameView', {
  title: 'TID_MORE_GAME',
  about: 'people',
  close: call('close'),
  parts: [
    list({
      ...{ width: INSIDE.large, height: 0, grows: true },
      ...{ columns: 3, gap: 24, padding: 8, components: { ListView: {} } },
    }),
    emptyHint('TID_MORE_GAME_NONE', { active: false }),
  ],
  children: [
    card({
      name: 'template',
      ...{ width: 280, height: 340, active: false },
      components: { Button: { feedback: 'scale', clicks: [call('gameClick')] } },
      children: [
        {
          name: 'mask',
          ...{ ...PICTURE, y: 45 },
          components: { Mask: { shape: 'box' } },
          children: [{ name: 'sprite', ...PICTURE, components: { Sprite: {} } }],
        },
        text('', { name: 'name', kind: 'heading', size: 30, y: -114, width: 260, height: 74 }),
      ],
    }),
  ],
});
