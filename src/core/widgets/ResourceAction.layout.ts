import { picture, track } from '../../../resources/kit';

/** Turns while it flies. */
const fly = {
  seconds: 0.6,
  loop: true,
  tracks: [track('rotation', [0, 0], [0.6, 360])],
} as const;

export default picture('064', {
  name: 'ResourceAction',
  width: 150,
  height: 150,
  components: { Animation: { clips: { fly } } },
});
