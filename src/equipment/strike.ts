import { game } from '../core/views/game';
import type { Animation } from '../engine';

/** Brings the smith's hammer down, with its sound. One that is at work already goes on. */
export function strike(anvil: Animation, sound: 'forge_ok' | 'equipUpgrade') {
  if (anvil.isPlaying('strike')) return;
  anvil.play('strike');
  game.audio?.play(sound);
}
