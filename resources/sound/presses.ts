/*
 * Builds the short sounds of buttons, with the same layering on a `Take` as the sounds of fights.
 * Each has a layer that starts at 0, so that a press is answered at once. The loudness given to a
 * layer matters mainly against the other layers of its sound, because `master` later brings the
 * whole to the level of its kind.
 */
import { chord, type Effect, effect, run } from './effect';
import { bell, coin, skin, wood } from './Take';

/** The sounds of buttons with a special meaning. */
export const presses: Readonly<Record<string, Effect>> = {
  101: effect('tap', 0.3, (take) => take.strike(0, 'E4', skin, 1, 0.5).strike(0.1, 'C4', skin, 1, 0.5)),
  103: effect('tap', 0.32, (take) => take.thump(0, 150, 90, 0.7, 0.12).wind(0, 0.3, 900, 400, 1.2, { peak: 0.05 })),
  105: effect('tap', 0.25, (take) => take.pluck(0, 'D5', 1.5, 0.7, 0.22)),
  106: effect('tap', 0.28, (take) => run(take, 0, 0.075, 'A4 E4', wood, 1, 0.6)),
  107: effect('tap', 0.35, (take) => run(take, 0, 0.075, 'C5 G5', wood, 1, 0.8)),
  108: effect('tap', 0.22, (take) => take.strike(0, 'E5', wood, 1, 0.6).strike(0, 'E4', skin, 0.4, 0.5)),
  109: effect('tap', 0.4, (take) => run(take, 0, 0.09, 'E6 A6', coin, 0.7, 0.8)),
  110: effect('tap', 0.32, (take) => take.pluck(0, 'G4', 1.3, 0.6, 0.2).pluck(0.08, 'D4', 1.3, 0.6, 0.22)),
  111: effect('gain', 0.45, (take) => run(take, 0, 0.08, 'G5 C6', bell, 0.6, 0.4)),
  113: effect('gain', 0.9, (take) => {
    run(take, 0, 0.07, 'E6 A6 E6', coin, 0.4, 0.7);
    // The coins above start at 0, 0.07 and 0.14 seconds, so the chord answers after the last of
    // them.
    chord(take, 0.24, 'C5 E5 G5', wood, 0.7).room(0.2);
  }),
  114: effect('gain', 0.7, (take) => run(take, 0, 0.045, 'A5 B5 D6 E6 G6 A6', bell, 0.3, 0.35).room(0.25)),
  open_view: effect('tap', 0.34, (take) =>
    take.strike(0, 'C5', wood, 0.7, 0.6).wind(0, 0.22, 500, 1500, 1.2, { peak: 0.05 }),
  ),
};
