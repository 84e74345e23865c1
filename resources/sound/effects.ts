import { calls } from './calls';
import { button, chord, type Effect, effect, run } from './effect';
import { fights } from './fights';
import { bell, coin, metal, skin, wood } from './Take';

/** A rocket climbs, bursts and glitters down. */
const firework = (top: number, sparks: string) =>
  effect(1.5, (take) => {
    take.blow(0, 0.45, 420, 0.18, { to: top, rough: 0.05 }).wind(0, 0.45, 600, 1800, 0.3, { peak: 0.8 });
    take.thump(0.46, 170, 55, 1, 0.3).wind(0.46, 0.5, 1300, 350, 1, { peak: 0.04 });
    run(take, 0.55, 0.065, sparks, bell, 0.16, 0.5).room(0.3);
  });

/** By the name of the file. */
export const effects: Readonly<Record<string, Effect>> = {
  ...fights,
  ...calls,
  // Results
  10: effect(2.4, (take) => {
    run(take, 0, 0.13, 'G4 C5 E5', wood, 0.9, 1.6);
    chord(take, 0.42, 'C4 G4 C5 E5 G5', wood, 0.8);
    run(take, 0.8, 0.13, 'A5 B5', bell, 0.35);
    chord(take, 1.06, 'C4 E5 G5 C6', bell, 0.55);
    take.thump(0.42, 120, 65, 0.7, 0.35).thump(1.06, 130, 65, 0.9, 0.5).room(0.3, 1.2);
  }),
  11: effect(2.2, (take) => {
    run(take, 0, 0.3, 'E5 D5 C5 A4', wood, 0.8, 2.4);
    take.blow(0.9, 1.2, 'A3', 0.3, { to: 'G3', rough: 0.1 }).blow(0.9, 1.2, 'C4', 0.2, { rough: 0.1 }).room(0.35, 1.3);
  }),

  // Buttons
  100: button(0.14, (take) => take.strike(0, 'G5', wood, 1, 0.35).thump(0, 400, 220, 0.4, 0.05)),
  101: button(0.3, (take) => take.strike(0, 'Eb4', skin, 1, 0.5).strike(0.1, 'C4', skin, 1, 0.5)),
  102: button(0.7, (take) => run(take, 0, 0.06, 'C5 E5 G5 C6 E6', bell, 0.5, 0.5)),
  103: button(0.32, (take) =>
    take.wind(0, 0.16, 500, 1100, 1.5).wind(0.12, 0.18, 900, 400, 1.2).thump(0.13, 150, 90, 0.7, 0.12),
  ),
  105: button(0.25, (take) => take.pluck(0, 'D5', 1.5, 0.7, 0.22)),
  106: button(0.28, (take) => run(take, 0, 0.075, 'A4 E4', wood, 1, 0.6)),
  107: button(0.35, (take) => run(take, 0, 0.075, 'C5 G5', wood, 1, 0.8)),
  108: button(0.22, (take) => take.strike(0, 'E5', wood, 1, 0.6).strike(0, 'E4', skin, 0.4, 0.5)),
  109: button(0.4, (take) => run(take, 0, 0.09, 'E6 A6', coin, 0.7, 0.8)),
  110: button(0.32, (take) => take.pluck(0, 'G4', 1.3, 0.6, 0.2).pluck(0.08, 'D4', 1.3, 0.6, 0.22)),
  111: button(0.45, (take) =>
    take
      .blow(0, 0.07, 300, 0.8, { to: 900, rise: 0.01 })
      .strike(0.08, 'G5', bell, 0.6, 0.4)
      .strike(0.15, 'C6', bell, 0.5, 0.4),
  ),
  112: button(0.45, (take) =>
    take.blow(0, 0.16, 'F4', 0.6, { rise: 0.02, rough: 0.3 }).blow(0.18, 0.24, 'Db4', 0.6, { rise: 0.02, rough: 0.3 }),
  ),
  113: effect(
    0.9,
    (take) => {
      run(take, 0, 0.07, 'E6 A6 E6', coin, 0.4, 0.7);
      chord(take, 0.24, 'C5 E5 G5', wood, 0.7).room(0.2);
    },
    0.75,
  ),
  114: button(0.7, (take) =>
    run(take, 0, 0.045, 'A5 B5 D6 E6 G6 A6', bell, 0.3, 0.35).wind(0, 0.5, 1500, 4000, 0.25).room(0.25),
  ),
  115: effect(
    1,
    (take) => {
      run(take, 0, 0.055, 'A6 E6 A6 B6 E6', coin, 0.3, 0.6);
      take.wind(0, 0.2, 2500, 1500, 0.4);
      chord(take, 0.34, 'F5 A5 C6', bell, 0.4).room(0.2);
    },
    0.75,
  ),

  // Screens
  open_view: button(0.34, (take) =>
    take.wind(0, 0.22, 500, 1500, 1.2, { peak: 0.6 }).strike(0.1, 'C5', wood, 0.7, 0.6),
  ),
  close_view: button(0.3, (take) =>
    take.wind(0, 0.2, 1400, 450, 1.2, { peak: 0.2 }).strike(0.05, 'F4', wood, 0.7, 0.5),
  ),
  signok: effect(
    0.7,
    (take) =>
      take
        .thump(0, 190, 80, 1.3, 0.14)
        .wind(0, 0.08, 900, 500, 1)
        .strike(0.17, 'E5', bell, 0.5)
        .strike(0.25, 'A5', bell, 0.4),
    0.8,
  ),
  fanye: button(0.42, (take) =>
    take
      .wind(0, 0.2, 1300, 2600, 1.1, { peak: 0.7, width: 0.9 })
      .wind(0.18, 0.22, 2400, 1100, 1, { peak: 0.2, width: 0.9 }),
  ),
  collect: effect(
    0.55,
    (take) => {
      for (const i of [0, 1, 2]) take.blow(i * 0.08, 0.06, 420 + i * 110, 0.6, { to: 760 + i * 160, rise: 0.01 });
      run(take, 0.24, 0.06, 'G5 C6', coin, 0.35, 0.7);
    },
    0.7,
  ),
  dropBottle: effect(
    0.7,
    (take) => {
      for (const [i, at] of [0, 0.2, 0.32, 0.39, 0.43].entries())
        take.strike(at, 'B5', bell, 0.7 / (i + 1), 0.2).strike(at, 'D4', wood, 0.5 / (i + 1), 0.4);
    },
    0.8,
  ),
  shuzigundong: button(0.7, (take) => {
    for (let i = 0; i < 11; i++) take.strike(i * 0.055, 330 * 2 ** (i / 12), wood, 0.6, 0.2);
  }),

  // The castle, raids and the mine
  castle_up_start: effect(1.1, (take) => {
    for (const at of [0, 0.22, 0.44]) take.strike(at, 'A3', wood, 1, 0.7).thump(at, 180, 80, 0.9, 0.14);
    take.blow(0.6, 0.5, 'F3', 0.4, { to: 'C4', rise: 0.2, rough: 0.4 });
  }),
  castle_up_end: effect(1.7, (take) => {
    for (const [at, note] of [
      [0, 'C4'],
      [0.16, 'C4'],
      [0.3, 'G4'],
    ] as const)
      take.blow(at, 0.2, note, 0.5, { rise: 0.02, rough: 0.6 });
    for (const note of ['C4', 'E4', 'G4', 'C5']) take.blow(0.5, 1, note, 0.32, { rise: 0.04, rough: 0.45 });
    take.thump(0.5, 120, 60, 0.9, 0.4).room(0.35, 1.2);
  }),
  fireing: effect(
    1.4,
    (take) => {
      take.wind(0, 1.4, 420, 380, 1.2, { peak: 0.5, width: 0.9 });
      for (const at of [0.12, 0.3, 0.38, 0.61, 0.8, 0.86, 1.07]) take.wind(at, 0.035, 1900, 1300, 1.3, { peak: 0.1 });
    },
    0.7,
  ),
  fire: effect(0.6, (take) =>
    take.pluck(0, 'A2', 1.6, 0.6, 0.25).wind(0.04, 0.45, 350, 1300, 1.4, { peak: 0.2 }).thump(0.02, 170, 80, 0.8, 0.15),
  ),
  shot_on: effect(0.8, (take) => {
    take.thump(0, 230, 58, 1.5, 0.25);
    for (const [i, at] of [0.02, 0.1, 0.17, 0.27, 0.4].entries())
      take.strike(at, 240 + ((i * 97) % 160), wood, 0.6 - i * 0.1, 0.35).wind(at, 0.09, 700, 400, 0.8 - i * 0.14);
  }),
  wakuang: effect(0.5, (take) =>
    take
      .strike(0, 'F5', metal, 0.6, 0.5)
      .strike(0, 'A3', wood, 0.8, 0.5)
      .wind(0.03, 0.22, 1500, 600, 0.7, { peak: 0.05 }),
  ),
  shilianchou: effect(1.8, (take) => {
    for (let i = 0; i < 16; i++) take.strike(i * 0.055, 'D3', skin, 0.25 + i * 0.035, 0.5);
    run(take, 0.5, 0.05, 'C5 D5 E5 G5 A5 C6 D6 E6', bell, 0.2, 0.4);
    chord(take, 0.95, 'C4 G4 E5 C6', bell, 0.55).room(0.35, 1.2);
  }),

  // The forge
  tiejiangpu: effect(
    0.9,
    (take) => {
      for (const [at, loudness] of [
        [0, 1],
        [0.26, 0.5],
        [0.4, 0.8],
      ] as const)
        take.strike(at, 'C5', metal, 0.6 * loudness, 1.1).thump(at, 200, 110, 0.6 * loudness, 0.1);
    },
    0.8,
  ),
  forge_ok: effect(1.2, (take) => {
    take.wind(0, 0.5, 250, 700, 1.6, { peak: 0.6, width: 0.9 });
    for (const at of [0.5, 0.72]) take.strike(at, 'G4', metal, 0.7, 1.2).thump(at, 220, 100, 0.9, 0.14);
  }),
  forge_show: effect(1.5, (take) => {
    take.wind(0, 0.4, 800, 3000, 0.6, { peak: 0.9 });
    chord(take, 0.38, 'D4 A4 D5 F#5 A5', bell, 0.5);
    run(take, 0.6, 0.07, 'D6 F#6 A6', bell, 0.15, 0.5).room(0.4, 1.3);
  }),
  equipUpgrade: effect(
    0.6,
    (take) => take.strike(0, 'E5', metal, 0.55, 0.9).thump(0, 220, 110, 0.8, 0.12).strike(0.13, 'B5', bell, 0.35, 0.5),
    0.8,
  ),
  equipUpgradeComplete: effect(1.3, (take) => {
    take.strike(0, 'A4', metal, 0.6, 1.1).thump(0, 220, 100, 0.9, 0.14);
    run(take, 0.2, 0.09, 'A4 C#5 E5 A5', wood, 0.7, 1.8).room(0.3);
  }),

  // The fruit machine
  fruit_click: effect(
    0.35,
    (take) => take.thump(0, 300, 130, 1, 0.08).strike(0.09, 'C4', wood, 0.9, 0.4).strike(0.09, 'G4', metal, 0.15, 0.3),
    0.8,
  ),
  fruit_star1: effect(0.6, (take) => run(take, 0, 0.08, 'E5 B5', bell, 0.6, 0.5), 0.8),
  fruit_star2: effect(0.8, (take) => run(take, 0, 0.08, 'E5 G#5 B5 E6', bell, 0.45, 0.6), 0.8),
  frut_item: effect(
    0.5,
    (take) => take.blow(0, 0.08, 350, 0.7, { to: 800, rise: 0.01 }).strike(0.09, 'F5', wood, 0.9, 1.2),
    0.8,
  ),
  zhuandong: effect(
    1.4,
    (take) => {
      for (let at = 0, gap = 0.045; at < 1.3; at += gap, gap *= 1.07) take.strike(at, 'D5', skin, 0.7, 0.25);
    },
    0.6,
  ),
  baodeng: effect(
    1.3,
    (take) => {
      for (let i = 0; i < 10; i++) take.strike(i * 0.07, i % 2 ? 'A5' : 'D6', bell, 0.4, 0.25);
      chord(take, 0.74, 'D5 F#5 A5 D6', bell, 0.4).room(0.2);
    },
    0.8,
  ),
  firegold1: firework(1050, 'G6 E6 C6 B5'),
  firegold2: firework(820, 'D6 B5 G5 F#5 D5'),
  firegold3: firework(1300, 'A6 F#6 D6 E6 C6 A5'),
};
