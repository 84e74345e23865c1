import { button, call, card, giftSlots, INSIDE, picture, popup, text, track, ui } from '../../resources/kit';

const BOX = { width: INSIDE.small, height: 560 };

const turn = { seconds: 24, loop: true, tracks: [track('rotation', [0, 0], [24, 360])] };
const sway = {
  seconds: 2.4,
  loop: true,
  tracks: [track('rotation', [0, -4, 'inOut'], [1.2, 4, 'inOut'], [2.4, -4])],
};

export default popup('FirstFlushView', {
  size: 'small',
  title: 'TID_FIRST_FLUSH',
  close: call('close'),
  parts: [
    text('', { name: 'leftTime', kind: 'hint', size: 34 }),
    card({
      look: 'inset',
      ...BOX,
      children: [
        {
          ...BOX,
          components: { Mask: { shape: 'box' } },
          children: [
            picture(ui('rays'), {
              ...{ width: 1000, height: 1000, y: 90 },
              components: { Animation: { first: 'turn', clips: { turn } } },
            }),
          ],
        },
        picture(ui('gift'), {
          ...{ width: 300, height: 300, y: 84 },
          components: { Animation: { first: 'sway', clips: { sway } } },
        }),
        giftSlots({ name: 'rewards', slot: 156, anchor: [0.5, 0.5], y: -176 }),
      ],
    }),
    { height: 8 },
    button('', { name: 'btnGet', means: 'buy', width: 480, click: call('press') }),
  ],
});
