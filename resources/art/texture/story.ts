/*
 * Builds six scenes by stacking SVG strings from back to front: page lays down the sky and then
 * each piece in the order given. Figures and emblems are brought to their places by stand and at,
 * and the first three pages share the placements in castles. The drawing plane is 860 by 640,
 * while the width and height set after the spread are three quarters of it, 645 by 480.
 */
import type { Figure } from '../../figures/figure';
import { figures as monsters } from '../../figures/monsters';
import { king } from '../../figures/people';
import { castle } from '../castles';
import { emoji, shape } from '../drawing';
import { atRest, faceOf } from '../portrait';
import type { Frames } from '../sheet';

/**
 * The sky, the hills and the stars have coordinates written out for this size, so a new size has
 * to reach them too.
 */
const [WIDTH, HEIGHT] = [860, 640];

/** Moves art of the 100 x 100 plane to a place, by its middle. */
const at = (body: string, x: number, y: number, size: number, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size / 100}) translate(-50 -50)">${body}</g>`;
/** A figure, placed by its face. */
function stand(figure: Figure | undefined, x: number, y: number, scale: number) {
  // A lookup by a name that does not exist gives undefined. The pages are drawn while the module
  // loads, so a missing figure stops the load instead of leaving a gap in a scene.
  if (!figure) throw new Error('nobody of that name is drawn');
  const [faceX, faceY] = faceOf(figure);
  // The face goes to the origin first, so the scaling happens around it: at a scale of 1.7 the
  // face in story2 still lands on (500, 250).
  return `<g transform="translate(${x} ${y}) scale(${scale}) translate(${-faceX} ${-faceY})">${atRest(figure)}</g>`;
}
/**
 * The fill needs the gradient from SHINE, which page puts into each drawing. It fades to nothing
 * at the edge of the circle, whatever the size.
 */
const light = (x: number, y: number, size: number) => `<circle cx="${x}" cy="${y}" r="${size}" fill="url(#light)"/>`;
const hills = (far: string, near: string) =>
  `<path d="M0 470Q180 380 380 450T860 420V640H0z" fill="${far}"/><path d="M0 560Q240 470 470 540T860 510V640H0z" fill="${near}"/>`;
const stars = ['90 80', '230 140', '380 60', '520 150', '700 70', '800 190']
  .map((place) => `<circle r="5" fill="#fff6d0" transform="translate(${place})"/>`)
  .join('');

const SHINE =
  '<radialGradient id="light"><stop offset="0" stop-color="#ffe27a" stop-opacity=".95"/><stop offset="1" stop-color="#ffe27a" stop-opacity="0"/></radialGradient>';
/** A page of the story: a sky, the land, and who is there. */
const page = (sky: string, ...things: readonly string[]) => ({
  ...shape(WIDTH, HEIGHT, `${SHINE}<path d="M0 0h860v640H0z" fill="${sky}"/>${things.join('')}`),
  width: 645,
  height: 480,
  shown: { width: WIDTH, height: HEIGHT },
});

/**
 * The first entry is the sky and the rest are layers, so the hills come after the stars and would
 * cover them. Being a tuple, it can be spread into page, whose first parameter is required.
 */
const night = ['#2c3566', stars, hills('#3c4a7d', '#2f3b69')] as const;
const gloom = ['#1b1f3a', hills('#262c4d', '#1f2441')] as const;
/**
 * Each entry holds x, y, size, the number for castle and the emblem. Their order is the painting
 * order, so the large middle one stands in front. In story1 its light gets a radius of 320 * 0.9 =
 * 288.
 */
const castles = [
  [180, 410, 230, 5, 'sunflower'],
  [690, 410, 230, 7, 'bell'],
  [435, 390, 320, 13, 'crown'],
] as const;
const castleAt = ([x, y, size, number, sign]: (typeof castles)[number]) =>
  at(castle(0, number, emoji(sign)), x, y, size);

/** The pages of the opening story. On the last two the client adds the player's hero. */
export default {
  story1: page(...night, ...castles.map((one) => light(one[0], one[1], one[2] * 0.9) + castleAt(one))),
  story2: page(
    ...night,
    at(emoji('full-moon'), 690, 140, 150),
    castleAt(castles[0]),
    stand(monsters.long, 500, 250, 1.7),
  ),
  story3: page(
    ...gloom,
    `<g opacity=".25">${castles.map(castleAt).join('')}</g>`,
    stand(monsters.long, 290, 250, 1.9),
    at(emoji('dashing-away'), 550, 268, 230),
  ),
  story4: page(
    ...gloom,
    at(castle(0, 13, emoji('skull')), 430, 300, 520),
    at(emoji('locked'), 430, 470, 110),
    stand(monsters.yemanren, 170, 420, 1.3),
    stand(monsters.zhongnianqiangdao, 690, 420, 1.3),
  ),
  story5: page(
    '#6b4a3a',
    '<path d="M0 470H860V640H0z" fill="#4f3428"/><path d="M230 70h400v400H230z" fill="#8a5f48"/>',
    light(430, 280, 330),
    stand(king, 310, 310, 1.9),
  ),
  story6: page(
    '#ffb36b',
    light(600, 380, 420),
    hills('#e08a4f', '#7fae58'),
    at(castle(0, 13, emoji('crown')), 600, 370, 300),
  ),
} satisfies Frames;
