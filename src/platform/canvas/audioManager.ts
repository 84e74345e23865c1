import { load } from './Loader';

/** Plays the game's own sounds; one that is missing is silent. */
export const audioManager = {
  play(address: string, loop = false) {
    load(address).then(
      (sound) => 'play' in sound && sound.play({ loop, volume: 1 }),
      () => {},
    );
  },
};
