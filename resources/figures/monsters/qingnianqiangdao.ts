/*
 * Builds a masked robber with a dagger in each hand. Each knife hangs on its arm and has a turn of
 * its own, so the poses set arm and blade separately. The first attack moves the right knife
 * alone, with the left arm only swinging along; the second raises both arms to 156 on opposite
 * sides and brings both knives down. The left knife and arm are listed before the chest and the
 * right ones after it, which puts one behind him and one in front.
 */
import { eyes, leg, monster, part, shadowUnder, standing } from '../fighter';
import { box, dot, fill, halves, line, mirror, oval } from '../paint';
import { darkLeather, gold, leather, skin, steel } from '../wear/colours';

/**
 * Shared by sleeves, chest and headcloth, so he wears one colour throughout.
 */
const cloth = '#3E7D6B';
/**
 * Used for the trailing scarf and for the mask over his face, which makes them read as a single
 * cloth.
 */
const scarf = '#E0523F';
/**
 * The hand's centre is 40 below the shoulder, and 156 + 40 = 196 is the height of both knife
 * joints. If the arm's length changes, those joints must move too. The skin tone is imported here,
 * not set locally, so it changes with the shared colours.
 */
const arm = halves('M-8-6Q0-12 8-6L9 26Q0 32-9 26z', cloth) + box(-8, 24, 16, 12, darkLeather) + dot(0, 40, 9, skin);
/**
 * Ends at 194 + 44 = 238, right on the foot joint.
 */
const shin = halves('M-9-6H9V44H-9z', '#4A4152');
/**
 * The path goes down to y -4 + 12 = 8, so a shoe placed at 238 stands on 246.
 */
const shoe = halves('M-12-16Q0-20 10-16L10-4q14 0 16 12H-13z', darkLeather);
/**
 * The grip surrounds the origin, from y -4 to 16, so the dagger turns in the fist while its blade
 * points up to -62. Both hands use this drawing at different resting turns, -150 on the left and
 * 60 on the right.
 */
const dagger =
  box(-4, -4, 8, 20, darkLeather) + box(-12, -8, 24, 7, gold) + halves('M-7-8Q-8-40 8-62 14-36 7-8z', steel);

/** Young and quick: a mask, a long scarf, and a dagger in each hand. */
export const qingnianqiangdao = monster(
  {
    ...standing([100, 246], [98, 196], 34),
    ...leg('L', [86, 192], [76, 238]),
    ...leg('R', [110, 192], [122, 238]),
    scarf: { at: [84, 148], to: [22, 166], on: 'body', swings: 0.7 },
    armL: { at: [74, 156], on: 'body' },
    knifeL: { at: [74, 196], on: 'armL' },
    armR: { at: [124, 156], on: 'body' },
    knifeR: { at: [124, 196], on: 'armR' },
    head: { at: [100, 144], on: 'body' },
  },
  [
    shadowUnder([100, 246], 48),
    part(
      'scarf',
      'scarf',
      halves('M88 140Q56 136 34 150L14 146 24 160 10 172Q44 176 60 164 76 168 92 160z', scarf, 999),
    ),
    part('knifeL', 'knifeL', dagger, { at: [74, 196], turn: -150 }),
    part('armL', 'armL', arm, { at: [74, 156], tint: '#D8D8D8' }),
    part('legL', 'legL', shin, { at: [86, 194] }),
    part('legR', 'legR', shin, { at: [110, 194], tint: '#D0D0D0' }),
    part('footL', 'footL', shoe, { at: [76, 238] }),
    part('footR', 'footR', shoe, { at: [122, 238], tint: '#D0D0D0' }),
    part(
      'chest',
      'body',
      halves('M70 150Q98 138 128 150L126 206Q98 216 72 206z', cloth, 100) +
        line('M74 154L122 198', leather, 8) +
        box(70, 190, 58, 9, darkLeather) +
        box(92, 187, 14, 15, gold) +
        box(104, 200, 16, 14, leather),
    ),
    part('knifeR', 'knifeR', dagger, { at: [124, 196], turn: 60 }),
    part('armR', 'armR', arm, { at: [124, 156] }),
    part(
      'head',
      'head',
      oval(98, 104, 48, 44, skin) +
        halves(
          'M48 108Q40 44 104 44 112 30 130 34 126 42 130 52 156 70 148 108 146 88 132 82H66Q52 88 48 108z',
          cloth,
          104,
        ) +
        halves('M50 110Q100 124 147 108 146 150 102 152 56 152 50 110z', scarf, 104) +
        fill('M92 128l10-4 12 4-10 8z', '#B93A2B') +
        line('M74 74L92 78', '#2F5F52', 4),
    ),
    eyes(
      'head',
      [108, 96],
      mirror(oval(17, 0, 8, 9, '#2B1D14')) +
        dot(-14, -3, 2.6, '#fff') +
        dot(20, -3, 2.6, '#fff') +
        line('M-28-12l20 5M28-12l-20 5', '#5B3A22', 5),
      0.8,
    ),
  ],
  {
    weight: 0.9,
    reach: 118,
    breath: { armL: 8, armR: -8, head: { y: 3 } },
    ready: { armR: 60, knifeR: 40, armL: -40, head: 6, footL: { x: -10 } },
    strike: { armR: -96, knifeR: 126, armL: 60, head: -6, footR: { x: 14 } },
    ready2: { armR: -156, knifeR: 96, armL: 156, knifeL: 60 },
    strike2: { armR: -70, knifeR: 100, armL: -84, knifeL: -40, head: -8 },
    hurt: { armL: 50, armR: -60, head: -18 },
    fallen: {
      body: { x: -34, y: 26, turn: -84 },
      armL: -30,
      armR: -60,
      footL: { x: 20, y: -6, turn: -70 },
      footR: { x: 0, y: -16, turn: -84 },
    },
    dizzy: [
      { head: 12, armL: 20, armR: 4 },
      { head: -12, armL: -6, armR: -20 },
    ],
    airborne: { footL: { x: -10, turn: 34 }, footR: { x: -4, y: 2, turn: 10 } },
  },
);
