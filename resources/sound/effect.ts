import type { Kind } from './loudness';
import { bell, type Take, wood } from './Take';

/** A short sound: its kind, which gives its loudness, its length in seconds, and how it is made. */
export interface Effect {
  kind: Exclude<Kind, 'music'>;
  seconds: number;
  play(take: Take): unknown;
}

export const effect = (kind: Effect['kind'], seconds: number, play: Effect['play']): Effect => ({
  kind,
  seconds,
  play,
});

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
