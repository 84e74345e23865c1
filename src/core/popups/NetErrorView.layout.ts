import { button, call, dim, panel, picture, screen, text, track, ui } from '../../../resources/kit';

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
      size: 'small',
      title: 'TID_ALERT',
      gap: 36,
      parts: [
        picture(ui('storm'), {
          width: 260,
          height: 230,
          components: { Animation: { first: 'sway', clips: { sway } } },
        }),
        text('TID_NET_ERROR_DESC', { name: 't1', kind: 'heading', width: 720 }),
        button('TID_RETRY', { name: 'try', label: 't2', width: 400, click: call('onTryClick') }),
      ],
    }),
  ],
});
