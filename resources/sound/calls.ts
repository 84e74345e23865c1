import { chord, type Effect, effect, run } from './effect';
import { bell, skin } from './Take';

/** The sound when the light changes its colour for a rarer pet. */
const sign = (notes: string, weight: number) =>
  effect('feat', 1.1 + weight * 0.3, (take) => {
    take.thump(0, 170, 48, 0.7 + weight * 0.2, 0.4);
    chord(take, 0.02, notes, bell, 0.42);
    run(take, 0.12, 0.05, notes, bell, 0.12 + weight * 0.05, 0.6).room(0.35, 1.3);
  });

/** The sounds of calling pets. */
export const calls: Readonly<Record<string, Effect>> = {
  // Eight runes, a wind that rises, a breath of silence, and the gate bursts open.
  pet_call: effect('feat', 4.2, (take) => {
    run(take, 0, 0.15, 'D4 E4 G4 A4 C5 D5 E5 G5', bell, 0.16, 0.8);
    take.wind(0.2, 2.35, 240, 2600, 0.55, { peak: 0.96 });
    take.blow(0.3, 2.2, 'D3', 0.2, { to: 'D4', rise: 1, rough: 0.3, sway: 0.01 });
    for (let at = 0.9, gap = 0.3; at < 2.45; at += gap, gap *= 0.84) take.strike(at, 'D3', skin, 0.2 + at * 0.1, 0.5);
    take.thump(2.8, 150, 38, 1.2, 0.9).wind(2.8, 1.1, 2400, 300, 0.9, { peak: 0.04 });
    chord(take, 2.82, 'C4 G4 C5 E5 G5', bell, 0.42).room(0.4, 1.4);
  }),
  pet_sign1: sign('D5 A5', 0),
  pet_sign2: sign('E5 B5 E6', 1),
  pet_sign3: sign('F5 C6 F6 A6', 2),
};
