import { type Effect, effect, run } from './effect';
import { bell, metal, type Take, wood } from './Take';

const swing = (take: Take, at: number, from = 900, to = 2600, loudness = 1) =>
  take.wind(at, 0.2, from, to, loudness, { peak: 0.6, width: 0.5 });

/** A blade goes through the air and lands; a heavier one is lower and slower. */
const cut = (note: string, weight: number) =>
  effect(0.45, (take) => {
    const lands = 0.1 + 0.05 * weight;
    swing(take, 0, 1300 / weight, 3400 / weight).strike(lands, note, metal, 0.25, 0.4 + 0.3 * weight);
    return take.thump(lands, 260 / weight, 100, 0.8, 0.1 + 0.06 * weight);
  });

/** A shield of wood and iron takes a blow. */
const parry = (note: string) =>
  effect(0.4, (take) => take.strike(0, note, wood, 1).strike(0, note, metal, 0.3, 0.7).thump(0, 260, 120, 0.7, 0.14));

const bowShot = (note: string) =>
  effect(0.4, (take) => take.pluck(0, note, 1.2, 0.35, 0.22).wind(0.05, 0.3, 1500, 700, 0.8, { peak: 0.15 }));

/** Skills, potions, blows and whoever takes them, by the name of the file. */
export const fights: Readonly<Record<string, Effect>> = {
  // Skills
  200: effect(0.75, (take) => {
    for (const [i, note] of ['E4', 'F#4', 'G#4', 'A4'].entries()) {
      swing(take, i * 0.13, 1000 + i * 250, 2800 + i * 300, 0.9).strike(i * 0.13 + 0.1, note, metal, 0.2, 0.35);
    }
  }),
  201: effect(0.9, (take) => {
    swing(take, 0, 700, 2000);
    for (const [i, from] of [210, 260, 190, 300, 240].entries()) {
      take.blow(0.2 + i * 0.1, 0.09, from, 0.5, { to: from * 1.9, rise: 0.015, rough: 0.05 });
    }
  }),
  202: effect(0.8, (take) =>
    take.thump(0, 200, 60, 1.3, 0.35).strike(0, 'C4', wood, 1).strike(0, 'G3', metal, 0.4, 1.5).room(0.2),
  ),
  203: effect(1.2, (take) => {
    for (const i of [0, 1, 2]) take.blow(i * 0.12, 0.09, 200 + i * 40, 0.6, { to: 120, rise: 0.02 });
    run(take, 0.42, 0.09, 'F4 A4 C5 F5', wood, 0.6, 2).room(0.35, 1.2);
  }),
  204: effect(1.1, (take) =>
    take
      .blow(0, 0.8, 'D4', 0.5, { to: 'A4', rise: 0.3 })
      .blow(0, 0.8, 'A4', 0.3, { to: 'D5', rise: 0.3 })
      .strike(0.5, 'D5', bell, 0.5)
      .room(0.3, 1.2),
  ),

  // Potions and scrolls
  205: effect(0.9, (take) => {
    for (const i of [0, 1, 2, 3]) take.blow(i * 0.09, 0.07, 260 + i * 50, 0.5, { to: 480 + i * 70, rise: 0.01 });
    run(take, 0.4, 0.08, 'C5 E5 G5', bell, 0.4, 0.5);
  }),
  206: effect(1, (take) =>
    take
      .thump(0, 110, 60, 1, 0.3)
      .thump(0.22, 120, 65, 1, 0.3)
      .blow(0.3, 0.65, 'C3', 0.6, { to: 'G3', rise: 0.15, rough: 0.7 }),
  ),
  207: effect(1.1, (take) => {
    for (const i of [0, 1, 2, 3]) take.strike(i * 0.17, i % 2 ? 'E5' : 'A5', wood, 0.8, 0.3);
    take.strike(0.68, 'A5', bell, 0.5).room(0.3);
  }),
  208: effect(1, (take) => take.wind(0, 0.9, 350, 900, 2.2, { peak: 0.25, width: 0.9 }).thump(0.05, 130, 50, 0.8, 0.4)),
  209: effect(1.1, (take) =>
    take.wind(0, 1.1, 1400, 450, 1.3, { peak: 0.45, width: 0.15 }).blow(0.1, 0.9, 'E4', 0.2, { to: 'B3', sway: 0.02 }),
  ),
  210: effect(1.1, (take) => {
    for (const at of [0, 0.05, 0.12]) take.wind(at, 0.08, 2600, 1200, 1.4, { peak: 0.05 });
    take.wind(0.12, 0.9, 500, 120, 2, { peak: 0.05, width: 0.9 }).thump(0.12, 150, 42, 1.2, 0.6);
  }),

  // Blows
  211: effect(0.3, (take) => take.wind(0, 0.26, 2300, 700, 1.4, { peak: 0.25, width: 0.4 }), 0.8),
  212: parry('D4'),
  213: parry('F4'),
  214: parry('C4'),
  215: effect(1.8, (take) => {
    run(take, 0, 0.11, 'C4 G4 C5 E5 G5 C6', bell, 0.45);
    take.blow(0.2, 1.4, 'C4', 0.25, { rise: 0.5 }).blow(0.2, 1.4, 'E4', 0.2, { rise: 0.5 }).room(0.45, 1.4);
  }),
  216: effect(0.9, (take) => take.thump(0, 180, 45, 1.4, 0.45).wind(0, 0.7, 900, 180, 2.2, { peak: 0.03, width: 0.9 })),
  217: bowShot('D3'),
  218: bowShot('F3'),
  219: cut('D5', 1.3),
  220: cut('A5', 0.8),
  221: cut('C5', 1.5),
  222: cut('F5', 1),
  223: effect(0.9, (take) =>
    swing(take, 0, 700, 3000, 1.2)
      .thump(0.15, 260, 55, 1.6, 0.3)
      .strike(0.15, 'A4', metal, 0.5, 1.6)
      .strike(0.15, 'E6', bell, 0.15, 0.5)
      .room(0.2),
  ),
  2000: effect(0.9, (take) =>
    take
      .blow(0, 0.5, 'G4', 0.5, { to: 'C3', rise: 0.02, sway: 0.02, rough: 0.25 })
      .thump(0.5, 140, 50, 1.2, 0.3)
      .wind(0.5, 0.3, 600, 250, 1),
  ),
  monsterEnter: effect(1.1, (take) =>
    take
      .thump(0, 110, 48, 1.3, 0.35)
      .thump(0.28, 110, 48, 1.3, 0.35)
      .blow(0.5, 0.55, 'E2', 0.8, { to: 'B2', rise: 0.12, rough: 0.8, sway: 0.03 }),
  ),
  pet_enter_skill: effect(0.7, (take) => {
    take.blow(0, 0.1, 700, 0.5, { to: 1100, rise: 0.02 }).blow(0.13, 0.14, 900, 0.5, { to: 1400, rise: 0.02 });
    run(take, 0.28, 0.05, 'E6 G6 B6', bell, 0.2, 0.4);
  }),
  pet_range_atk: effect(0.35, (take) =>
    take.blow(0, 0.22, 950, 0.7, { to: 320, rise: 0.01 }).wind(0, 0.25, 1200, 500, 0.6),
  ),
  attacked_notice: effect(1.1, (take) => {
    for (const at of [0, 0.5])
      take
        .blow(at, 0.26, 'A3', 0.6, { rise: 0.04, rough: 0.6 })
        .blow(at + 0.24, 0.28, 'D4', 0.6, { rise: 0.04, rough: 0.6 });
    take.room(0.25);
  }),
};
