import { call, edges, SIZE, screen, sliced, TONE_RIM, text, track } from '../../../resources/kit';

const breathe = {
  seconds: 1.6,
  loop: true,
  tracks: [track('scale', [0, 1, 'inOut'], [0.8, 1.06, 'inOut'], [1.6, 1])],
};

export default screen('TransferView', {
  background: 'texture/sky_1',
  components: { Button: { feedback: 'none', clicks: [call('go')] } },
  children: [
    {
      name: 'image',
      ...SIZE.screen,
      components: { ...edges({ left: 0, right: 0, top: 0, bottom: 0 }), Sprite: { mode: 'cover' } },
    },
    {
      components: edges({ bottom: 190 }),
      children: [
        sliced('button-orange', {
          ...{ width: 460, height: 128 },
          components: { Animation: { first: 'breathe', clips: { breathe } } },
          children: [text('TID_TRANSFER', { kind: 'number', size: 50, rim: TONE_RIM.orange, y: 6 })],
        }),
      ],
    },
  ],
});
