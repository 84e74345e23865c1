/*
 * Builds the sounds of fights, each as a kind, a length in seconds and a function that layers
 * wind, thumps, strikes and blown tones on a `Take`. The small helpers add to the take they are
 * given and return it, so they can be chained or called just for their effect. All times are
 * seconds from the start of the sound, and those in `LANDS` tie the loud moment to the blow in the
 * animation. Where `room` is used, it is the last call on the take.
 */
import { type Effect, effect, run } from './effect';
import { bell, metal, type Take, wood } from './Take';

/**
 * By animation: the seconds from the start of an attack at which its blows land. For the critical one they count from
 * the leap on.
 */
export const LANDS = {
  skillDouble: [0.3, 0.42, 0.55, 0.67, 0.79, 0.91, 1.23],
  skillPoison: [0.68],
  skillStun: [0.41],
  critical: [0.17],
  ranged_bow: [0.62],
  ranged_bom: [0.64],
} as const;
/** The seconds at which a beaten fighter, and one who leaps into the fight, reach the ground. */
const FALLS = 0.63;
/**
 * Only the heavy second thump of `monsterEnter` follows this; its growl starts at a fixed 0.5. The
 * test of blow times goes through `LANDS` alone, so it does not notice when this no longer fits
 * the animation.
 */
const ENTERS = 0.3;
/** The seconds at which a pet's spell flies off, and strikes. */
const FLIES = 0.5;
/**
 * Must stay later than `FLIES`, since sound 210 uses the difference, 0.3 seconds, as the length of
 * its flight.
 */
const STRIKES = 0.8;

/** A rush of air that is loudest right before `lands`. */
const swing = (take: Take, lands: number, from = 900, to = 2600, loudness = 1) =>
  take.wind(Math.max(0, lands - 0.16), 0.2, from, to, loudness, { peak: 0.7, width: 0.5 });

/** A step at the start, so that slow attacks are heard at once too. */
const step = (take: Take) => take.wind(0, 0.12, 800, 500, 0.5, { peak: 0.04 });

/** A blade lands; a heavier one is lower. */
const cut = (note: string, weight: number) =>
  effect('blow', 0.35, (take) =>
    take
      .strike(0, note, metal, 0.25, 0.4 + 0.3 * weight)
      .thump(0, 260 / weight, 100, 0.8, 0.1 + 0.06 * weight)
      .wind(0, 0.12, 3000 / weight, 900, 0.9, { peak: 0.03, width: 0.8 }),
  );

/** A shield of wood and iron takes a blow. */
const parry = (note: string) =>
  effect('blow', 0.4, (take) =>
    take.strike(0, note, wood, 1).strike(0, note, metal, 0.3, 0.7).thump(0, 260, 120, 0.7, 0.14),
  );

/** The string is drawn and let go. */
const bowShot = (note: string) =>
  effect('blow', 0.75, (take) => {
    // Six creaks from 0 to 0.35 seconds, rising from 190 to 260, so the last one starts well
    // before the string is let go at 0.5.
    for (let i = 0; i < 6; i++) take.strike(i * 0.07, 190 + i * 14, wood, 0.1, 0.2);
    const [lands] = LANDS.ranged_bow;
    // The string sounds 0.12 seconds before the arrow lands: 0.62 - 0.12 = 0.5. The rush of air
    // lasts 0.2 seconds from there, so it still covers the hit.
    return take.pluck(lands - 0.12, note, 1.2, 0.35, 0.22).wind(lands - 0.12, 0.2, 1500, 900, 0.8, { peak: 0.15 });
  });

/** Skills, potions, blows and hits, by the name of the file. */
export const fights: Readonly<Record<string, Effect>> = {
  // Skills
  200: effect('feat', 1.5, (take) => {
    // One note for each blow: the index also picks the time in `LANDS.skillDouble`, so both lists
    // need the same length. An eighth note would get no time at all.
    for (const [i, note] of ['E4', 'G4', 'A4', 'C5', 'D5', 'E5', 'A5'].entries()) {
      const lands = LANDS.skillDouble[i]!;
      // Each swing is 150 higher than the one before, from 1000 for the first to 1900 for the
      // seventh, so the blows seem to speed up.
      swing(take, lands, 1000 + i * 150, 2800 + i * 150, 0.9).strike(lands, note, metal, 0.2, 0.35);
    }
    // The first swing starts only at 0.3 - 0.16 = 0.14 seconds. Without this step the sound would
    // begin with a gap, and the test wants to hear each effect within 5 milliseconds.
    return step(take);
  }),
  201: effect('feat', 1.3, (take) => {
    const [lands] = LANDS.skillPoison;
    // The same five bubbles are heard twice: from the start, every 0.1 seconds, and again a little
    // faster from 0.06 seconds after the blow. Each glides up to 1.9 times its pitch, such as from
    // 210 to 399.
    for (const [i, from] of [210, 260, 190, 300, 240].entries()) {
      take.blow(i * 0.1, 0.09, from, 0.3, { to: from * 1.9, rise: 0.015, rough: 0.05 });
      take.blow(lands + 0.06 + i * 0.08, 0.09, from, 0.5, { to: from * 1.9, rise: 0.015, rough: 0.05 });
    }
    swing(take, lands, 700, 2000);
  }),
  202: effect('feat', 1, (take) => {
    const [lands] = LANDS.skillStun;
    // The wind lasts exactly until the blow and peaks at nine tenths of that time, about 0.37
    // seconds, so it swells right into the thump at 0.41.
    step(take).wind(0, lands, 350, 1500, 0.8, { peak: 0.9 }).thump(lands, 200, 60, 1.3, 0.35);
    take.strike(lands, 'C4', wood, 1).strike(lands, 'G4', metal, 0.5, 1.5).room(0.2);
  }),
  203: effect('feat', 1.2, (take) => {
    for (const i of [0, 1, 2]) take.blow(i * 0.12, 0.09, 200 + i * 40, 0.6, { to: 120, rise: 0.02 });
    // Starts once the three gulps above are over: the last one runs from 0.24 to 0.33 seconds.
    run(take, 0.4, 0.09, 'F4 A4 C5 F5', wood, 0.6, 2).room(0.35, 1.2);
  }),
  204: effect('feat', 1.1, (take) =>
    take
      .blow(0, 0.8, 'D4', 0.5, { to: 'A4', rise: 0.2 })
      .blow(0, 0.8, 'A4', 0.3, { to: 'D5', rise: 0.2 })
      .strike(0.38, 'D5', bell, 0.5)
      .room(0.3, 1.2),
  ),

  // Potions, and the spells of pets
  205: effect('feat', 0.9, (take) => {
    for (const i of [0, 1, 2, 3]) take.blow(i * 0.09, 0.07, 260 + i * 50, 0.5, { to: 480 + i * 70, rise: 0.01 });
    run(take, 0.4, 0.08, 'C5 E5 G5', bell, 0.4, 0.5);
  }),
  206: effect('feat', 1, (take) =>
    take
      .thump(0, 110, 60, 1, 0.3)
      .thump(0.22, 120, 65, 1, 0.3)
      .blow(0.3, 0.65, 'C4', 0.6, { to: 'G4', rise: 0.15, rough: 0.7 }),
  ),
  207: effect('feat', 1.1, (take) => {
    for (const i of [0, 1, 2, 3]) take.strike(i * 0.17, i % 2 ? 'E5' : 'A5', wood, 0.8, 0.3);
    // Falls on the next beat of the ticking above, 4 * 0.17 = 0.68, so a change of that spacing
    // has to be made here too.
    take.strike(0.68, 'A5', bell, 0.5).room(0.3);
  }),
  208: effect('feat', 1.5, (take) =>
    step(take)
      .wind(0, STRIKES, 350, 900, 1.2, { peak: 0.85, width: 0.9 })
      .thump(STRIKES, 150, 50, 1, 0.4)
      .wind(STRIKES, 0.6, 1100, 300, 1.6, { peak: 0.04, width: 0.9 }),
  ),
  209: effect('feat', 1.5, (take) =>
    take
      .wind(0, STRIKES, 1000, 1400, 0.7, { peak: 0.8, width: 0.15 })
      .blow(0, FLIES, 'E4', 0.2, { to: 'B3', sway: 0.02 })
      .wind(STRIKES, 0.6, 1400, 450, 1.3, { peak: 0.08, width: 0.3 }),
  ),
  210: effect('feat', 1.7, (take) => {
    // Uneven gaps make this crackle instead of tick. The last crack ends at 0.48 seconds, right
    // before the spell flies off.
    for (const at of [0, 0.13, 0.21, 0.36, 0.42]) take.wind(at, 0.06, 2600, 1600, 0.7, { peak: 0.05 });
    take.wind(FLIES, STRIKES - FLIES, 1200, 3000, 0.6, { peak: 0.9 });
    for (const at of [0, 0.05]) take.wind(STRIKES + at, 0.08, 2600, 1200, 1.4, { peak: 0.05 });
    take.wind(STRIKES, 0.8, 700, 160, 2, { peak: 0.05, width: 0.9 }).thump(STRIKES, 150, 42, 1.2, 0.6);
  }),

  // Blows
  211: effect('blow', 0.3, (take) => take.wind(0, 0.26, 2300, 700, 1.4, { peak: 0.15, width: 0.4 })),
  212: parry('D4'),
  213: parry('F4'),
  215: effect('feat', 1.8, (take) => {
    run(take, 0, 0.11, 'C4 G4 C5 E5 G5 C6', bell, 0.45);
    take.blow(0.2, 1.4, 'C4', 0.25, { rise: 0.5 }).blow(0.2, 1.4, 'E4', 0.2, { rise: 0.5 }).room(0.45, 1.4);
  }),
  216: effect('blow', 1.4, (take) => {
    const [lands] = LANDS.ranged_bom;
    // The throw peaks just before 0.3 seconds; from there a falling whistle fills the remaining
    // 0.34 seconds until the bomb lands.
    swing(step(take), 0.3, 500, 1300, 0.6).blow(0.3, lands - 0.3, 1100, 0.12, { to: 600, rise: 0.03, rough: 0 });
    take.thump(lands, 180, 45, 1.4, 0.45).wind(lands, 0.7, 900, 250, 2.2, { peak: 0.03, width: 0.9 });
  }),
  217: bowShot('D3'),
  218: bowShot('F3'),
  219: cut('D5', 1.3),
  220: cut('A5', 0.8),
  223: effect('feat', 0.9, (take) => {
    // This time counts from the leap, so the sound has to be started then and not with the attack.
    // The swing begins almost at once, at 0.17 - 0.16 = 0.01 seconds.
    const [lands] = LANDS.critical;
    return swing(step(take), lands, 700, 3000, 1.2)
      .thump(lands, 260, 55, 1.6, 0.3)
      .strike(lands, 'A4', metal, 0.5, 1.6)
      .strike(lands, 'E6', bell, 0.15, 0.5)
      .room(0.2);
  }),
  2000: effect('blow', 1, (take) =>
    take
      .blow(0, FALLS - 0.1, 'G4', 0.5, { to: 'C3', rise: 0.02, sway: 0.02, rough: 0.25 })
      .thump(FALLS, 140, 50, 1.2, 0.3)
      .wind(FALLS, 0.3, 600, 250, 1, { peak: 0.1 }),
  ),

  // Other fighters
  monsterEnter: effect('blow', 1.1, (take) =>
    take
      .thump(0, 120, 60, 0.5, 0.2)
      .thump(ENTERS, 110, 48, 1.3, 0.35)
      .blow(0.5, 0.55, 'E3', 0.6, { to: 'B3', rise: 0.12, rough: 0.8, sway: 0.03 }),
  ),
  pet_enter_skill: effect('blow', 0.7, (take) => {
    take.blow(0, 0.1, 700, 0.5, { to: 1100, rise: 0.01 }).blow(0.13, 0.14, 900, 0.5, { to: 1400, rise: 0.02 });
    run(take, 0.28, 0.05, 'E6 G6 B6', bell, 0.2, 0.4);
  }),
  pet_range_atk: effect('blow', 0.45, (take) =>
    take.blow(0, 0.22, 950, 0.7, { to: 320, rise: 0.01 }).wind(0, 0.3, 1200, 500, 0.6).thump(0.3, 240, 110, 0.6, 0.12),
  ),
  attacked_notice: effect('feat', 1.1, (take) => {
    // Two calls of two notes each. The second note starts 0.02 seconds before the first one ends,
    // so they join, and the last ends at 1.02 seconds, within the 1.1 of the effect.
    for (const at of [0, 0.5])
      take
        .blow(at, 0.26, 'A3', 0.6, { rise: 0.04, rough: 0.6 })
        .blow(at + 0.24, 0.28, 'D4', 0.6, { rise: 0.04, rough: 0.6 });
    take.room(0.25);
  }),
};
