import { button, call, dim, panel, picture, screen, text, track, ui } from '../../../resources/kit';

/** The cloud shakes itself out. */
const sway = {
  seconds: 3,
  loop: true,
  tracks: [track('rotation', [0, -4, 'inOut'], [1.5, 4, 'inOut'], [3, -4])],
} as const;

/** Lies over everything while there is no connection. */
export default screen('NetErrorView', {
  active: false,
  z: 10,
  children: [
    dim({ name: 'back' }),
    panel({
      name: 'background',
      width: 860,
      height: 760,
      children: [
        picture(ui('storm'), {
          width: 260,
          height: 260,
          y: 190,
          components: { Animation: { first: 'sway', clips: { sway } } },
        }),
        text('TID_NET_ERROR_DESC', { name: 't1', kind: 'heading', y: -30, width: 720, height: 130 }),
        button('TID_RETRY', { name: 'try', label: 't2', width: 400, y: -230, click: call('onTryClick') }),
      ],
    }),
  ],
});
