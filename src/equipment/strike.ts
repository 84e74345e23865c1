import { game } from '../core/views/game';
import type { Animation } from '../engine';

/** Lets the smith's hammer strike, with its sound, unless it is striking already. */
export function strike(anvil: Animation, sound: 'forge_ok' | 'equipUpgrade') {
  if (anvil.isPlaying('strike')) return;
  anvil.play('strike');
  game.audio?.play(sound);
}
