/*
 * Builds a scientist figure with a mechanical left arm and a flask in the right hand. The flask
 * hangs on `armR`, so in the second attack it is tipped by its own turn on top of the arm's. The
 * bubbles hang on `body` instead and have their own path: shown and raised in `ready2`, then moved
 * forward, enlarged and faded out in `strike2`. Both tufts of hair hang on the head and are listed
 * before it, so their roots disappear behind the skull.
 */
import { eyes, leg, monster, part, shadowUnder, standing } from '../fighter';
import { box, dot, fill, halves, line, mirror, oval } from '../paint';
import { darkIron, gold, iron, steel, white } from '../wear/colours';

/**
 * Colours the face alone: the right hand is gloved and the left arm is metal.
 */
const skin = '#C9D9A8';
/**
 * Shared by the sleeve and the coat's body; the tails use a greyer tone, which sets them back.
 */
const coat = '#F4F6FA';
/**
 * Only the right arm uses this. The glove's centre is 46 below the shoulder, and 134 + 46 = 180 is
 * the flask's joint. Cuff and glove repeat the colour of the shirt, so change them together.
 */
const arm = halves('M-9-6Q0-12 9-6L11 36H-11z', coat) + box(-11, 32, 22, 7, '#5BB7A6', 2) + dot(0, 46, 9, '#5BB7A6');
/**
 * Replaces the left arm from the shoulder down. Gold dots at y 0 and 40 mark its two ends, and one
 * finger is drawn and mirrored so that the grip stays symmetrical.
 */
const claw =
  halves('M-6-6H6V40H-6z', darkIron) +
  dot(0, 0, 9, gold) +
  dot(0, 40, 9, gold) +
  mirror(fill('M4 44Q26 50 20 84L10 74Q12 60 2 56z', steel));
/**
 * Long enough to reach 184 + 60 = 244, below the foot joint at 239; the shoe is listed later and
 * hides the overlap.
 */
const shin = halves('M-8-6H8V60H-8z', '#4F5A70');
/**
 * The sole at y 7 brings the shoe down to 239 + 7 = 246, level with the shadow.
 */
const shoe = halves('M-12-8Q0-14 8-8 26-6 28 7H-13z', '#2F3646');
/**
 * The brew has to follow the glass. The side runs from 7, -4 to 22, 26, so at the liquid's
 * surface, y 12, it is 7 + 15 × 16 / 30 = 15 wide on either side, which is where the green fill
 * starts. Below that both shapes share the same outline, so reshaping the glass means changing
 * both paths.
 */
const flask =
  halves('M-7-20H7V-4L22 26Q26 38 14 38H-14Q-26 38-22 26L-7-4z', '#D8F2F5') +
  fill('M-15 12H15L22 26Q26 38 14 38H-14Q-26 38-22 26z', '#9BE15D') +
  dot(-6, 22, 4, '#D4F7A8') +
  dot(6, 28, 3, '#D4F7A8') +
  box(-9, -24, 18, 6, iron, 2);

/** The mad scientist: thin as a rake under a cloud of white hair, one hand of steel and a brew in the other. */
export const kexueguairen = monster(
  {
    ...standing([100, 246], [100, 182], 4),
    ...leg('L', [88, 182], [82, 239]),
    ...leg('R', [112, 182], [118, 239]),
    tails: { at: [100, 176], to: [96, 222], on: 'body', swings: 0.4 },
    claw: { at: [74, 134], on: 'body' },
    armR: { at: [126, 134], on: 'body' },
    flask: { at: [128, 180], on: 'armR' },
    bubble: { at: [132, 130], on: 'body' },
    head: { at: [102, 118], on: 'body' },
    hairL: { at: [66, 70], to: [10, 50], on: 'head', swings: 0.4 },
    hairR: { at: [142, 70], to: [196, 50], on: 'head', swings: 0.4 },
  },
  [
    shadowUnder([100, 246], 48),
    part('tails', 'tails', halves('M72 166H130L142 224 118 218 102 228 84 218 62 224z', '#DCE2EC', 100)),
    part('legL', 'legL', shin, { at: [88, 184] }),
    part('legR', 'legR', shin, { at: [112, 184], tint: '#D6D6D6' }),
    part('footL', 'footL', shoe, { at: [82, 239] }),
    part('footR', 'footR', shoe, { at: [118, 239], tint: '#D6D6D6' }),
    part(
      'coat',
      'body',
      halves('M70 130Q100 116 130 130L134 206 112 210 100 160 90 210 66 206z', coat, 100) +
        fill('M88 124h24l-8 40-4 8-4-8z', '#5BB7A6') +
        fill('M97 128h8l4 26-8 10-7-10z', '#E5533D') +
        line('M112 172h12', '#C7CFDC', 4) +
        box(114, 160, 4, 12, '#3F78C9', 1) +
        box(120, 162, 4, 10, '#E5533D', 1),
    ),
    part(
      'hairL',
      'hairL',
      halves('M78 40Q40 14 20 34 30 38 34 42 6 40 0 64 16 60 24 66 8 78 16 94 30 82 44 90 62 100 76 92z', white, 999),
    ),
    part(
      'hairR',
      'hairR',
      halves(
        'M126 40Q164 14 184 34 174 38 170 42 198 40 204 64 188 60 180 66 196 78 188 94 174 82 160 90 142 100 128 92z',
        '#E3E7EF',
        999,
      ),
    ),
    part(
      'head',
      'head',
      halves('M64 70Q60 18 104 16t42 54Q144 124 106 126T64 70z', skin, 108) +
        line('M84 34Q104 26 124 34M90 44Q106 38 120 44', '#A9BC86', 4) +
        halves('M110 82Q128 84 130 98 120 104 106 98z', '#AFC28A', 999) +
        line('M72 70L62 66M144 70l8-4', darkIron, 5) +
        mirror(dot(18, 0, 17, darkIron) + dot(18, 0, 12.5, '#BFF0C4'), 108, 74) +
        fill('M80 106Q106 116 134 104 130 124 108 124 86 122 80 106z', '#6B2B35') +
        fill('M88 109h8v6h-7zM100 111h8v6h-8zM112 110h8v6h-7z', white),
    ),
    eyes('head', [108, 74], dot(-16, 2, 3.4, '#2B1D14') + dot(22, 0, 6.5, '#2B1D14'), 0.7),
    part('claw', 'claw', claw, { at: [74, 134] }),
    part('flask', 'flask', flask, { at: [128, 176] }),
    part('armR', 'armR', arm, { at: [126, 134] }),
    part(
      'bubble',
      'bubble',
      oval(150, 120, 9, 9, '#B5F08C') + dot(166, 104, 6, '#9BE15D') + dot(146, 98, 5, '#D4F7A8'),
      { hidden: true },
    ),
  ],
  {
    weight: 0.95,
    reach: 96,
    breath: { armR: -5, claw: 6, head: { y: 3 }, hairL: 3, hairR: -3 },
    ready: { claw: 50, armR: 10, head: 6, body: { turn: -8 } },
    strike: { claw: { turn: -96, x: 10, high: 1.5 }, armR: 40, head: -8, body: { turn: 14 } },
    ready2: { armR: { turn: -140 }, flask: 130, claw: 60, bubble: { alpha: 1, y: -20 } },
    strike2: { armR: -64, flask: 160, claw: 40, body: { turn: 12 }, bubble: { alpha: 0, x: 40, y: 10, size: 2.2 } },
    hurt: { head: -18, claw: 50, armR: -60, flask: 30 },
    fallen: {
      body: { x: -44, y: 38, turn: -84 },
      claw: -20,
      armR: -30,
      flask: 60,
      footL: { x: 20, y: -4, turn: -70 },
      footR: { x: -2, y: -16, turn: -80 },
    },
    dizzy: [
      { head: 12, claw: 16, armR: -8, bubble: { alpha: 1 } },
      { head: -12, claw: -8, armR: 8, bubble: { alpha: 0, y: -40, size: 1.3 } },
    ],
    airborne: { footL: { x: -10, turn: 26 }, footR: { x: 2, turn: -8 } },
  },
);
