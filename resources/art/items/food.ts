/*
 * Maps item keys to SVG strings, all built once at load. Simple items are a single emoji; the
 * others join emoji and hand-drawn shapes by adding strings, and that order is the painting order,
 * so a crown or a flag added after a lunch box lies over it. The helpers at the top each return a
 * finished fragment that can be moved and scaled again as a whole, which is how one grilled fish
 * serves both a plate and a stick. Plates and bowls take the food as an argument and decide
 * themselves where it lies between their layers.
 */
import { emoji, line, place } from '../drawing';
import { bowl, dot, fill, halves, plate, steam } from './shapes';

/**
 * The shade starts at x 56 and has a fixed tone, so another colour passed in changes only the part
 * left of it. The three creases all start at 50 34, where the dough is gathered.
 */
const bun = (x: number, y: number, size: number, colour = '#fff6e6') =>
  place(
    `${halves('M8 70Q8 30 50 26t42 44q0 14-14 14H22Q8 84 8 70z', colour, 56, '#f0dfc2')}${line('M50 34q-14 6-20 20M50 34q14 6 20 20M50 34v20', '#e3cda6', 4)}`,
    { x, y, scale: size },
  );

/**
 * Light and dark are the two halves of the body; the eye and the three grill marks keep their own
 * colours. On the stick of item6020 the fish is painted second and, at a scale of 0.78, its 92
 * units shrink to about 72, so the 100 units of wood stick out at both ends.
 */
const grilled = (light: string, dark: string) =>
  `${halves('M4 50Q24 22 58 28q14 4 22 16l16-14v40L80 56q-8 12-22 16Q24 78 4 50z', light, 50, dark)}${dot(20, 46, 4, '#4a2c1c')}${line('M38 36l8 26M52 36l8 26M66 40l6 18', '#7a4424', 5)}`;

/**
 * The contents are painted last, over the box and its pale rim, and move along with y. In item6403
 * the lower box has its top at 44 + 10 = 54 and the upper one its bottom at 88 - 22 = 66, so they
 * overlap by 12 units. The lower box has to come first for the upper one to stand on it, and its
 * own contents are empty because they would be hidden.
 */
const lunchBox = (colour: string, inside: string, y = 0) =>
  place(
    `${halves('M8 44h84v34q0 10-10 10H18Q8 88 8 78z', colour)}${fill('M8 44h84v9H8z', '#fff', 'opacity=".35"')}${inside}`,
    { y },
  );
/**
 * Rice, egg and greens are drawn in the box's own plane. The flat foot of the rice lies at y 44,
 * exactly the upper edge of the box; moving that edge means moving the fillings too.
 */
const rice = fill('M12 44q4-20 22-18 16-2 20 18z', '#ffffff') + dot(33, 36, 5, '#e5534b');
/**
 * Reaches down to 36 + 14 = 50, so it hangs 6 units over the rim. In the upper box of item6403 a
 * shrimp takes this place.
 */
const eggHalf = dot(72, 36, 14, '#ffffff') + dot(72, 36, 7, '#ffc53d');
const greens = fill('M48 44q2-14 12-14l-4 14z', '#6ccb5f');

/**
 * Drawn on the full plane and then shrunk, so x and y shift a finished roll. Item6002 paints the
 * upper left one first, and the lower right one overlaps it.
 */
const roll = (x: number, y: number) =>
  place(
    `${halves('M8 76Q4 32 34 30h32q30 2 26 46 0 8-8 8H16q-8 0-8-8z', '#fff3dc', 54, '#ecd9b5')}${line('M24 44q6-6 16-6', '#ffffff', 6)}${line('M14 78h72', '#dcc294', 4)}`,
    { x, y, scale: 0.72 },
  );

/** What travellers eat. */
export const food: Record<string, string> = {
  item3301: place(emoji('bone', { '#fff': '#f3c07b' }), { scale: 0.96 }),
  item3302: plate(
    place(
      `${halves('M12 40q20-14 38-4t38-4l4 20q-20 12-40 4t-36 6z', '#b5523c')}${line('M22 46q14-6 28 0t28-4', '#e39a7d', 5)}`,
      { y: 6 },
    ),
  ),
  item3303: plate(place(grilled('#e3a15f', '#bd7340'), { scale: 0.82, y: 4 })),
  item3304: plate(
    place(emoji('poultry-leg'), { scale: 0.86, y: -10 }) + place(emoji('herb'), { scale: 0.4, x: -28, y: 14 }),
  ),

  item6001: bun(0, 0, 1.02) + steam(38) + steam(62),
  item6002: roll(-12, -18) + roll(10, 16),
  item6003: emoji('roasted-sweet-potato'),
  item6004: emoji('ear-of-corn'),
  item6005: plate(
    halves('M16 66Q18 26 72 30q16 2 14 20L82 66z', '#f3c07b', 60) +
      line('M26 58q6-18 36-18M40 62q8-10 30-10', '#d3883e', 4) +
      dot(46, 46, 3, '#5fa846') +
      dot(62, 58, 3, '#5fa846') +
      dot(34, 62, 3, '#5fa846'),
  ),
  item6006: emoji('red-apple'),
  item6007: emoji('banana'),
  item6008: emoji('bread'),
  item6009: emoji('cheese-wedge'),
  item6010: place(
    halves('M50 12C72 12 84 40 84 60S70 90 50 90 16 80 16 60 28 12 50 12z', '#ffffff', 58, '#e8edf2') +
      dot(50, 60, 20, '#ffb02e') +
      dot(44, 54, 6, '#ffd98a'),
    { turn: 18 },
  ),
  item6011: emoji('rice-ball'),
  item6012: place(
    `${line('M14 86L50 50', '#9aa7b5', 8)}${line('M36 64Q44 34 78 24', '#b5432f', 26)}${line('M38 58Q46 34 74 26', '#d9674a', 10)}${line('M48 46l10 8M58 36l10 9M70 28l8 9', '#8c2f20', 4)}`,
    { x: 2 },
  ),
  item6013: bowl(
    '#a56b3c',
    '#e0b074',
    place(emoji('mushroom'), { scale: 0.4, x: -14, y: -16 }) +
      place(emoji('brown-mushroom'), { scale: 0.36, x: 16, y: -14 }),
  ),
  item6014: emoji('poultry-leg'),
  item6015: emoji('honey-pot'),
  item6016: emoji('grapes'),
  item6017: emoji('watermelon'),
  item6018: plate(
    place(emoji('dumpling'), { scale: 0.42, x: -20, y: 12 }) +
      place(emoji('dumpling'), { scale: 0.42, x: 20, y: 12 }) +
      place(emoji('dumpling'), { scale: 0.44, y: -4 }),
  ),
  item6019: bowl(
    '#d9574a',
    '#f3d27a',
    line('M20 46q8-10 16 0t16 0 16 0 12-2', '#fff0b8', 5) +
      line('M24 40q10-8 18 0t18 0 14 0', '#fff0b8', 5) +
      dot(36, 40, 7, '#fff') +
      dot(36, 40, 3.5, '#ffb02e') +
      line('M56 42L84 4M64 42L94 8', '#a56b3c', 5),
  ),
  item6020: place(`${fill('M0 47h100v6H0z', '#b97f45')}${place(grilled('#e39a5a', '#b56a34'), { scale: 0.78 })}`, {
    turn: -40,
    scale: 1.04,
  }),
  item6021: emoji('pie'),
  item6022: emoji('pot-of-food'),
  item6023:
    place(emoji('shortcake', { '#f8312f': '#ff8b3d' }), { y: 4 }) +
    place(emoji('carrot'), { scale: 0.34, x: 4, y: -32 }),
  item6024:
    place(emoji('fried-shrimp'), { scale: 0.66, x: -20, y: -14 }) +
    place(emoji('fried-shrimp'), { scale: 0.66, x: 20, y: 14 }),
  item6025: emoji('moon-cake'),
  item6026: place(
    `${halves('M10 54Q10 20 46 18t44 34q0 30-38 34T10 54z', '#e2705f', 56)}${dot(34, 52, 17, '#f6b3a4')}${dot(34, 52, 7, '#fff3e2')}${line('M86 34l10-12', '#fff3e2', 11)}`,
  ),
  item6027: emoji('crab'),
  item6028: emoji('custard'),
  item6029:
    place(emoji('leafy-green'), { scale: 0.62, x: -22, y: 20 }) +
    place(emoji('leafy-green'), { scale: 0.62, x: 22, y: 20, flip: true }) +
    halves('M18 60Q14 30 44 28q30-2 40 22 6 26-26 30T18 60z', '#c9803f') +
    line('M24 44q-12-2-12-14', '#a8612f', 9) +
    line('M74 66q16 2 18 14', '#a8612f', 9) +
    line('M34 40q10-8 22-5', '#efb878', 6),
  item6030:
    halves('M12 46h76q2 42-20 46H32Q10 88 12 46z', '#9c5a3c') +
    halves('M10 38q6-14 40-14t40 14v10H10z', '#b97048') +
    dot(50, 22, 7, '#7b4524') +
    line('M28 62h44', '#e8b871', 6) +
    steam(34) +
    steam(66),

  item6401:
    halves('M10 52q4-12 40-12t40 12l-4 32q-2 8-10 8H24q-8 0-10-8z', '#5fb5a8') +
    fill('M50 42Q24 44 12 14q26 0 38 28zM50 42Q76 44 88 14q-26 0-38 28z', '#7fd0c3') +
    dot(50, 44, 10, '#4a978b'),
  item6402: lunchBox('#c98a52', rice + greens + eggHalf),
  item6403:
    lunchBox('#3f78c9', '', 10) +
    lunchBox('#4fb4f5', rice + greens + place(emoji('fried-shrimp'), { scale: 0.36, x: 24, y: -20 }), -22),
  item6404:
    lunchBox('#ffc53d', rice + greens + eggHalf, 8) +
    place(emoji('crown'), { scale: 0.24, y: 24 }) +
    fill('M56 0h5v42h-5z', '#7b4524') +
    fill('M61 0l26 9-26 10z', '#f2433a'),
  item6501: plate(
    halves('M16 56q-2-24 26-26 14-8 30 2t12 22q-2 16-24 16-36 2-44-14z', '#a8503a') +
      fill('M58 36q14 0 18 14-2 10-12 8-12-6-6-22z', '#fff0dc') +
      line('M28 50l14-12M36 58l16-14', '#7a3324', 4) +
      line('M26 66q16-8 30-2', '#5fa846', 4),
  ),
  item6502: bowl(
    '#4fb4f5',
    '#fffaf0',
    place(emoji('fish', { '#00a6ed': '#c9d6e0', '#0074ba': '#9aabba' }), { scale: 0.46, y: -16 }) +
      dot(74, 46, 4, '#6ccb5f') +
      dot(26, 46, 4, '#6ccb5f'),
  ),
  item6503:
    halves('M4 58q46 16 92-2-6 28-22 32H28Q10 84 4 58z', '#b97f45') +
    [22, 40, 58, 76]
      .map((x, i) =>
        place(
          `${halves('M20 34h60q8 24-30 26T20 34z', i % 2 ? '#ffd9d3' : '#ff8b6a')}${line('M36 38l4 14M50 38v16M64 38l-4 14', '#ffffff', 4)}`,
          { scale: 0.4, x: x - 50, y: 2 - (i % 2) * 4 },
        ),
      )
      .join('') +
    fill('M48 10h4v40h-4z', '#7b4524') +
    fill('M52 12q26 8 26 26H52z', '#fff6e6'),
};
