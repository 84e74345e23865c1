import { bell, type Take, wood } from './Take';

/** A short sound: its length in seconds, how it is made, and how loud it is beside the others. */
export interface Effect {
  seconds: number;
  play(take: Take): unknown;
  loudness?: number;
}

export const effect = (seconds: number, play: Effect['play'], loudness = 1): Effect => ({ seconds, play, loudness });
/** Buttons are pressed a thousand times: they stay in the background. */
const quiet = 0.55;
export const button = (seconds: number, play: Effect['play']) => effect(seconds, play, quiet);

/** Notes one after the other. */
export function run(take: Take, at: number, gap: number, notes: string, body = wood, loudness = 1, fade = 1) {
  notes.split(' ').forEach((note, i) => {
    take.strike(at + i * gap, note, body, loudness, fade);
  });
  return take;
}
/** Notes at once. */
export const chord = (take: Take, at: number, notes: string, body = bell, loudness = 0.5) =>
  run(take, at, 0.012, notes, body, loudness);
