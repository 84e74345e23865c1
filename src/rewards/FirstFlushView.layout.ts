import { button, call, card, giftSlots, picture, popup, text, track, ui } from '../../resources/kit';

const BOX = { width: 800, height: 560 };

const turn = { seconds: 24, loop: true, tracks: [track('rotation', [0, 0], [24, 360])] };
const sway = {
  seconds: 2.4,
  loop: true,
  tracks: [track('rotation', [0, -4, 'inOut'], [1.2, 4, 'inOut'], [2.4, -4])],
};

export default popup('FirstFlushView', {
  ...{ width: 920, height: 1080 },
  title: 'TID_FIRST_FLUSH',
  close: call('close'),
  children: [
    text('', { name: 'leftTime', kind: 'hint', size: 34, y: 428 }),
    card({
      look: 'inset',
      ...{ ...BOX, y: 104 },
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
    button('', { name: 'btnGet', width: 480, y: -346, click: call('press') }),
  ],
});
