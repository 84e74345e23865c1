import { buttonWords, call, edges, SIZE, screen, sliced, track } from '../../../resources/kit';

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
        sliced('button-next', {
          ...{ width: 460, height: 128 },
          components: { Animation: { first: 'breathe', clips: { breathe } } },
          children: [buttonWords('TID_TRANSFER', 'next', { size: 50 })],
        }),
      ],
    },
  ],
});
