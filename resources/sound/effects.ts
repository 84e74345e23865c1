/*
 * A table of sounds by name, each with its kind, its length in seconds and a function that is
 * handed a take and adds notes to it. Nothing is computed while the table is built; that happens
 * when an effect is played. Instruments add to the samples already there, so notes may overlap,
 * and whatever runs past the end of the take is dropped. An echo made by `room` takes in only what
 * was added before it, so it closes a chain. An entry written out here replaces one of the same
 * name from the three tables spread in first.
 */
import { calls } from './calls';
import { chord, type Effect, effect, run } from './effect';
import { fights } from './fights';
import { presses } from './presses';
import { bell, coin, metal, skin, type Take, wood } from './Take';

/** A rocket climbs, bursts and glitters down. */
const firework = (top: number, sparks: string) =>
  effect('feat', 1.5, (take) => {
    // The tone climbs by equal ratios, not equal steps: from 420 to 1050 Hz it passes about 664 Hz
    // halfway.
    take.blow(0, 0.45, 420, 0.18, { to: top, rough: 0.05 }).wind(0, 0.45, 600, 1800, 0.3, { peak: 0.8 });
    // The burst starts 0.01 seconds after the climb ends, and its wind peaks 0.02 seconds later
    // (0.04 of 0.5).
    take.thump(0.46, 170, 55, 1, 0.3).wind(0.46, 0.5, 1300, 350, 1, { peak: 0.04 });
    run(take, 0.55, 0.065, sparks, bell, 0.16, 0.5).room(0.3);
  });

/** The seconds at which the smith's hammer falls. */
export const HAMMER = [0.16, 0.44, 0.72];

/** Three blows of the hammer. */
function hammer(take: Take, note: string) {
  // The wind of the swing lasts 0.16 seconds, exactly until the first blow in `HAMMER`.
  take.strike(0, note, metal, 0.1, 0.4).wind(0, 0.16, 500, 1400, 0.5, { peak: 0.8 });
  // Metal rings for up to 0.55 seconds here, longer than the 0.28 between blows, so they overlap;
  // the last fades at 1.27.
  for (const at of HAMMER) take.strike(at, note, metal, 0.6, 1.1).thump(at, 220, 100, 0.9, 0.14);
  return take;
}

/** By the name of the file. Sounds at home are in C major, like the music there. */
export const effects: Readonly<Record<string, Effect>> = {
  ...fights,
  ...calls,
  ...presses,
  // Results
  10: effect('triumph', 2.4, (take) => {
    run(take, 0, 0.13, 'G4 C5 E5', wood, 0.9, 1.6);
    chord(take, 0.42, 'C4 G4 C5 E5 G5', wood, 0.8);
    // Two steps of 0.13 from 0.8 lead right to the closing chord at 1.06.
    run(take, 0.8, 0.13, 'A5 B5', bell, 0.35);
    chord(take, 1.06, 'C4 E5 G5 C6', bell, 0.55);
    take.thump(0.42, 120, 65, 0.7, 0.35).thump(1.06, 130, 65, 0.9, 0.5).room(0.3, 1.2);
  }),
  11: effect('feat', 2.2, (take) => {
    run(take, 0, 0.3, 'E5 D5 C5 A4', wood, 0.8, 2.4);
    // Both tones enter with the last note of the run, at 0.9; the lower one sinks while the other
    // holds its pitch.
    take.blow(0.9, 1.2, 'A3', 0.3, { to: 'G3', rough: 0.1 }).blow(0.9, 1.2, 'C4', 0.2, { rough: 0.1 }).room(0.35, 1.3);
  }),

  // Buttons and screens
  100: effect('tap', 0.14, (take) => take.strike(0, 'G5', wood, 1, 0.35).thump(0, 400, 220, 0.4, 0.05)),
  close_view: effect('tap', 0.3, (take) =>
    take.wind(0, 0.2, 1400, 450, 1.2, { peak: 0.05 }).strike(0.05, 'F4', wood, 0.7, 0.5),
  ),
  fanye: effect('tap', 0.42, (take) =>
    take
      .wind(0, 0.2, 1300, 2600, 1.1, { peak: 0.05, width: 0.9 })
      .wind(0.18, 0.22, 2400, 1100, 1, { peak: 0.2, width: 0.9 }),
  ),
  shuzigundong: effect('tick', 0.1, (take) => take.strike(0, 'E5', wood, 0.6, 0.25)),

  // What the player gains
  102: effect('gain', 0.7, (take) => run(take, 0, 0.06, 'C5 E5 G5 C6 E6', bell, 0.5, 0.5)),
  112: effect('gain', 0.45, (take) =>
    take.blow(0, 0.16, 'F4', 0.6, { rise: 0.02, rough: 0.3 }).blow(0.18, 0.24, 'D4', 0.6, { rise: 0.02, rough: 0.3 }),
  ),
  115: effect('gain', 1, (take) => {
    run(take, 0, 0.055, 'A6 E6 A6 B6 E6', coin, 0.3, 0.6);
    take.wind(0, 0.2, 2500, 1500, 0.4);
    chord(take, 0.34, 'F5 A5 C6', bell, 0.4).room(0.2);
  }),
  signok: effect('gain', 0.7, (take) =>
    take
      .thump(0, 190, 80, 1.3, 0.14)
      .wind(0, 0.08, 900, 500, 1)
      .strike(0.17, 'E5', bell, 0.5)
      .strike(0.25, 'A5', bell, 0.4),
  ),
  collect: effect('gain', 0.55, (take) => {
    // Three quick chirps, 420 to 760 Hz, 530 to 920 and 640 to 1080, over at 0.22, just before the
    // coins.
    for (const i of [0, 1, 2]) take.blow(i * 0.08, 0.06, 420 + i * 110, 0.6, { to: 760 + i * 160, rise: 0.01 });
    run(take, 0.24, 0.06, 'G5 C6', coin, 0.35, 0.7);
  }),
  shilianchou: effect('feat', 1.8, (take) => {
    // A drum roll that swells from 0.25 to 0.775, its last stroke at 0.825, before the chord at
    // 0.95.
    for (let i = 0; i < 16; i++) take.strike(i * 0.055, 'D3', skin, 0.25 + i * 0.035, 0.5);
    run(take, 0.5, 0.05, 'C5 D5 E5 G5 A5 C6 D6 E6', bell, 0.2, 0.4);
    chord(take, 0.95, 'C4 G4 E5 C6', bell, 0.55).room(0.35, 1.2);
  }),

  dropBottle: effect('gain', 0.7, (take) => {
    // The gaps shrink from 0.2 to 0.04 seconds and the loudness is divided by 1 to 5, like
    // something bouncing to rest.
    for (const [i, at] of [0, 0.2, 0.32, 0.39, 0.43].entries())
      take.strike(at, 'B5', bell, 0.7 / (i + 1), 0.2).strike(at, 'D4', wood, 0.5 / (i + 1), 0.4);
  }),

  // Castles, raids and the mine
  castle_up_start: effect('blow', 1.1, (take) => {
    for (const at of [0, 0.22, 0.44]) take.strike(at, 'A3', wood, 1, 0.7).thump(at, 180, 80, 0.9, 0.14);
    take.blow(0.6, 0.5, 'F3', 0.4, { to: 'C4', rise: 0.2, rough: 0.4 });
  }),
  castle_up_end: effect('triumph', 1.7, (take) => {
    // `as const` keeps each pair a time and a note; otherwise both would be typed as string or
    // number.
    for (const [at, note] of [
      [0, 'C4'],
      [0.16, 'C4'],
      [0.3, 'G4'],
    ] as const)
      take.blow(at, 0.2, note, 0.5, { rise: 0.02, rough: 0.6 });
    for (const note of ['C4', 'E4', 'G4', 'C5']) take.blow(0.5, 1, note, 0.32, { rise: 0.04, rough: 0.45 });
    take.thump(0.5, 120, 60, 0.9, 0.4).room(0.35, 1.2);
  }),
  fire: effect('blow', 0.6, (take) =>
    take.pluck(0, 'A2', 1.6, 0.6, 0.25).wind(0.04, 0.45, 350, 1300, 1.4, { peak: 0.2 }).thump(0.02, 170, 80, 0.8, 0.15),
  ),
  shot_on: effect('feat', 0.8, (take) => {
    take.thump(0, 230, 58, 1.5, 0.25);
    // The remainder scatters the pitches: 240, 337, 274, 371 and 308 Hz. Loudness falls by a fixed
    // step, so a seventh hit would reach zero.
    for (const [i, at] of [0.02, 0.1, 0.17, 0.27, 0.4].entries())
      take.strike(at, 240 + ((i * 97) % 160), wood, 0.6 - i * 0.1, 0.35).wind(at, 0.09, 700, 400, 0.8 - i * 0.14);
  }),
  wakuang: effect('blow', 0.5, (take) => take.strike(0, 'F5', metal, 0.6, 0.5).strike(0, 'A3', wood, 0.8, 0.5)),

  // At the smith's, and at the furnace
  tiejiangpu: effect('blow', 0.9, (take) => {
    for (const at of [0, 0.26, 0.4]) take.strike(at, 'C5', metal, 0.5, 1.1).thump(at, 200, 110, 0.5, 0.1);
  }),
  equipUpgrade: effect('blow', 1.3, (take) => hammer(take, 'E5')),
  equipUpgradeComplete: effect('feat', 1.2, (take) => run(take, 0, 0.09, 'G4 C5 E5 G5', wood, 0.7, 1.8).room(0.3)),
  forge_ok: effect('blow', 1.5, (take) => hammer(take, 'G4').wind(0.2, 1, 250, 700, 0.8, { peak: 0.5, width: 0.9 })),
  forge_show: effect('feat', 1.2, (take) => {
    chord(take, 0, 'C4 G4 C5 E5 G5', bell, 0.5);
    run(take, 0.22, 0.07, 'C6 E6 G6', bell, 0.15, 0.5).room(0.4, 1.3);
  }),
  fireing: effect('gain', 1.6, (take) => {
    take.wind(0, 1.6, 420, 380, 1.2, { peak: 0.5, width: 0.9 });
    // Crackles of 0.035 seconds at uneven times, over the steady roar that fills the whole take.
    for (const at of [0, 0.12, 0.3, 0.38, 0.61, 0.8, 0.86, 1.07]) take.wind(at, 0.035, 1900, 1300, 1.3, { peak: 0.1 });
  }),

  // The wheel of prizes: its lever, the moving light, luck, and the prize
  fruit_click: effect('tap', 0.35, (take) =>
    take.thump(0, 300, 130, 1, 0.08).strike(0.09, 'C4', wood, 0.9, 0.4).strike(0.09, 'G4', metal, 0.15, 0.3),
  ),
  zhuandong: effect('tick', 0.08, (take) => take.strike(0, 'D5', skin, 0.7, 0.25)),
  baodeng: effect('feat', 1.3, (take) => {
    // Even steps play C6 and odd ones G5; the last starts at 0.63, ahead of the chord.
    for (let i = 0; i < 10; i++) take.strike(i * 0.07, i % 2 ? 'G5' : 'C6', bell, 0.4, 0.25);
    chord(take, 0.74, 'C5 E5 G5 C6', bell, 0.4).room(0.2);
  }),
  frut_item: effect('gain', 0.5, (take) =>
    take.blow(0, 0.08, 350, 0.7, { to: 800, rise: 0.01 }).strike(0.09, 'F5', wood, 0.9, 1.2),
  ),
  fruit_star1: effect('gain', 0.6, (take) => run(take, 0, 0.08, 'E5 B5', bell, 0.6, 0.5)),
  fruit_star2: effect('gain', 0.8, (take) => run(take, 0, 0.08, 'E5 G5 B5 E6', bell, 0.45, 0.6)),
  firegold1: firework(1050, 'G6 E6 C6 B5'),
  firegold2: firework(820, 'D6 B5 G5 E5 D5'),
  firegold3: firework(1300, 'A6 G6 E6 D6 C6 A5'),
};
