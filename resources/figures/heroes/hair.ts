/*
 * Draws the hair styles as SVG text, men's and women's, from closed shapes, lines and a few
 * ornaments. Each style comes in pieces because the head lies between them, and in a second form
 * for wearing a hat, made by `tucked` in the same colour. Inside a piece, later elements cover
 * earlier ones. The place in the list is the number of the style: `hero` names the first one
 * `toufa1` and its form under a hat `tucked1`, so moving an entry gives that number to other hair.
 */
import { dot, fill, halves, line, mirror, oval, put, shade } from '../paint';

/** Hair around the middle of the head at (0, 0): what lies on the forehead, and what hangs behind the head. */
export interface Hair {
  /**
   * Sits on the joint of the head and is listed after it, so it covers the skull and does not
   * swing by itself.
   */
  top: string;
  /**
   * Painted before the body but after the cape, on a joint of its own that lags behind the head.
   */
  back: string;
  /** The hair that shows under a hat, before and behind the head. */
  tucked?: { top: string; back: string };
}

/**
 * Shared by both lists, so that a style keeps its colour under a hat. Only the men have silver;
 * the pink of the women is written out where it is used.
 */
const [brown, black, blond, red, silver, violet] = ['#6B3F22', '#33303F', '#F0C24F', '#C4502B', '#D9DBE6', '#6C4BA6'];
/**
 * A flat arch over the forehead: from y -46 at both ends, its curve rises to -57 halfway, since
 * the control point at -68 only pulls it. The factor above 1 sets it off from the hair, while hair
 * at the back gets factors below 1.
 */
const gloss = (colour: string, path = 'M-38-46Q0-68 40-46') => line(path, shade(colour, 1.22), 6);
/** Close to the skull, seen beside a hat. */
const short = (colour: string) => fill('M-63-2Q-66-66 0-66T63-2Q62 28 40 40H-40Q-62 28-63-2z', shade(colour, 0.8));

/** Long hair under a hat: only the temples show, and a lock beside each ear. */
const tucked = (colour: string, lock = '') => ({
  top: halves(`M-60 8Q-68-66 0-66T60 8Q58-14 46-27H-46Q-58-14-60 8z`, colour, 40) + mirror(fill(lock, colour)),
  back: short(colour),
});
/**
 * One side only, from x 50 outwards; `tucked` mirrors it for the other ear. The women's styles
 * pass it, the men's leave it out.
 */
const LOCK = 'M50-22Q74-4 64 24 60 44 50 50 58 26 50 8z';

/**
 * The red curls sit on an arc: at x 12 the root gives about 53, so y is about -52, and at x 52 it
 * gives about 17, so y is about -37. An x beyond 54 makes the root negative and the path NaN. The
 * cap is drawn after the curls and hides their lower halves.
 */
export const mensHair: readonly Hair[] = [
  {
    top:
      halves(
        'M-62 6Q-74-70 0-70T62 6q-6-14-13-32-10 8-22 10 2-8 0-13-10 9-26 10-20 2-36-10-10 6-17 12T-62 6z',
        brown,
        40,
      ) + gloss(brown),
    back: short(brown),
    tucked: tucked(brown),
  },
  {
    top: halves('M-64 10Q-76-72 4-72 74-68 64 10 60-10 44-22-6-12-36-34-50-18-64 10z', black, 40) + gloss(black),
    back: short(black),
    tucked: tucked(black),
  },
  {
    top: halves(
      'M-62 8q-10-24-4-42l-14-4 18-14-6-18 22 4 4-20 20 10 14-20 14 18 20-10 2 22 22-4-6 20 16 12-14 6Q66-14 62 8L46-24 34-12 20-28 4-14-10-30-26-14-40-26z',
      blond,
      30,
    ),
    back: short(blond),
    tucked: tucked(blond),
  },
  {
    top:
      [-52, -34, -12, 12, 34, 52].map((x) => dot(x, -30 - Math.sqrt(3000 - x * x) / 2.4, 21, red)).join('') +
      halves('M-64 4Q-72-60 0-62T64 4Q56-14 46-26q-10 12-22 2-12 12-24 2-12 10-24-2-10 10-22-2T-64 4z', red, 40) +
      [-40, -14, 14, 40].map((x) => line(`M${x - 7}-46q7-9 14 0`, shade(red, 1.25), 4)).join(''),
    back: short(red),
    tucked: tucked(red),
  },
  {
    top:
      halves('M-62 2Q-70-72 6-74 72-72 62 4 58-20 50-30 10-44-30-30-52-22-62 2z', silver, 40) +
      line('M-44-36Q0-62 48-38M-30-50Q4-66 40-52', '#FFFFFF', 4),
    back: halves('M-52-20Q-92-6-84 40-80 58-66 66-66 44-56 34-30 20-30 0z', shade(silver, 0.86), 99) + short(silver),
    tucked: tucked(silver),
  },
  {
    top:
      halves('M-18-66Q-24-98 4-98T22-66z', violet, 6) +
      line('M-16-68Q2-62 20-68', '#E5534B', 7) +
      halves('M-62 6Q-72-70 0-70T62 6Q56-22 40-30-14-20-40-30-54-22-62 6z', violet, 40) +
      gloss(violet),
    back: short(violet),
    tucked: tucked(violet),
  },
];

/**
 * The length is the y of the lower corners, measured from the middle of the head. The hem hangs a
 * little lower between them: with 96 its middle lies at 100 and its control points at 108. The
 * black style passes 42 for a short cut.
 */
const long = (colour: string, length = 96) =>
  halves(
    `M-62-10Q-66-64 0-66T62-10Q76 40 64 ${length}Q34 ${length + 12} 0 ${length + 4}-34 ${length + 12}-64 ${length}-76 40-62-10z`,
    shade(colour, 0.84),
    10,
  );

/**
 * The flower in the red hair is one petal turned five times by 72 degrees, with a yellow dot drawn
 * last to cover where the petals meet, and then moved as a whole to the temple.
 */
export const womensHair: readonly Hair[] = [
  {
    top: halves('M-64 16Q-78-72 4-72 76-68 64 16 62-10 46-24 4-14-34-36-52-16-64 16z', brown, 40) + gloss(brown),
    back: long(brown),
    tucked: tucked(brown, LOCK),
  },
  {
    top: halves('M-66 34Q-78-72 0-72T66 34L52 30Q56-6 48-20H-48Q-56-6-52 30z', black, 40) + gloss(black),
    back: long(black, 42),
    tucked: tucked(black, LOCK),
  },
  {
    top:
      halves('M-62 8Q-74-72 0-72T62 8Q50-16 40-26 20-10 0-36-20-10-40-26-50-16-62 8z', blond, 40) +
      gloss(blond) +
      mirror(dot(62, -30, 9, '#E5534B')),
    back: mirror(halves('M54-40Q100-44 102 6 102 44 82 66 84 30 68 10 58-4 54-40z', blond, 99)) + short(blond),
    tucked: tucked(blond, LOCK),
  },
  {
    top:
      halves('M-64 18Q-78-72 0-72T64 18Q62-8 50-22 30-8 8-32-22-6-46-24-60-8-64 18z', red, 40) +
      gloss(red) +
      put(
        [0, 72, 144, 216, 288].map((turn) => put(oval(0, -8, 6, 8, '#FFFFFF'), 0, 0, turn)).join('') +
          dot(0, 0, 5, '#FFC94D'),
        46,
        -44,
      ),
    back: halves(
      'M-62-10Q-66-64 0-66T62-10q18 18 6 36 14 18 2 36 6 20-10 34-18 8-30-2-14 10-30 2-14 8-30 0-18 8-30-2-16-14-10-34-12-18 2-36-12-18 6-36z',
      shade(red, 0.84),
      10,
    ),
    tucked: tucked(red, LOCK),
  },
  {
    top:
      halves('M-30-64Q-34-98 0-98T30-64z', '#F3A7C3', 6) +
      line('M-28-66Q0-58 28-66', '#FFFFFF', 7) +
      halves('M-62 12Q-74-72 0-72T62 12Q58-20 44-28 0-40-44-28-58-20-62 12z', '#F3A7C3', 40) +
      gloss('#F3A7C3') +
      mirror(line('M58 0Q66 24 58 46', '#F3A7C3', 9)),
    back: short('#F3A7C3'),
    tucked: tucked('#F3A7C3', LOCK),
  },
  {
    top: halves('M-64 14Q-78-72 6-72 76-66 64 14 60-14 48-26-10-10-46-28-58-12-64 14z', violet, 40) + gloss(violet),
    back:
      halves('M-40-60Q-96-70-98-14-98 40-72 74-50 60-60 20-64-10-40-30z', violet, 99) +
      line('M-48-54L-56-34', '#FFC94D', 9) +
      short(violet),
    tucked: tucked(violet, LOCK),
  },
];
