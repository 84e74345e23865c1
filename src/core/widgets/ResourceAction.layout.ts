import { picture, track } from '../../../resources/kit';

/** Turns while it flies. */
const fly = {
  seconds: 0.6,
  loop: true,
  tracks: [track('rotation', [0, 0], [0.6, 360])],
} as const;

export default picture('064', { name: 'ResourceAction', components: { Animation: { clips: { fly } } } });
