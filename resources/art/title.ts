/*
 * Composes the game's title as one SVG drawing. Each sign is painted by `words`, then placed and
 * turned by `letter`, while the weapon, shield and crown are gathered apart in `things`. Only the
 * letters pass through the paper filter, which widens their outline by 9 for the cream rim and
 * lays a shadow 12 lower.
 */
import { put } from '../figures/paint';
import { shields } from '../figures/wear/shields';
import { weapons } from '../figures/wear/weapons';
import { type Drawing, emoji, place } from './drawing';
import { words } from './words';

const gold = { light: '#fff3a8', dark: '#ffb62e', rim: '#7a3a12' };
const silver = { light: '#ffffff', dark: '#cfeaff', rim: '#24578a' };

/** One letter around a point, a little turned. */
function letter(text: string, size: number, x: number, y: number, turn: number, colours = gold) {
  const { body, width, height } = words(text, size, colours);
  // Transforms apply from right to left: the picture first moves back by half its size, so that it
  // turns around its own middle and (x, y) becomes its centre.
  return `<g transform="translate(${x} ${y}) rotate(${turn}) translate(${-width / 2} ${-height / 2})">${body}</g>`;
}

const letters =
  letter('冒', 176, 336, 116, -7, silver) +
  letter('险', 176, 528, 100, 5, silver) +
  letter('小', 218, 196, 344, -8) +
  letter('英', 236, 440, 336, 2) +
  letter('雄', 226, 690, 344, 8);

/**
 * Painted before the letters, so the letters cover them where they meet.
 */
const things =
  put(weapons[5]!, 700, 220, 28, 1.9) +
  put(shields[5]!, 738, 168, 14, 1.9) +
  `<g transform="translate(170 150) rotate(-16) scale(1.55)">${place(emoji('crown'), { x: -50, y: -50 })}</g>`;

/** The name of the game: letters that hop over a sword, cut out of cream paper. */
export const title: Drawing = {
  body: `<filter id="paper" x="-5%" y="-5%" width="110%" height="115%"><feMorphology in="SourceAlpha" operator="dilate" radius="9" result="wide"/><feFlood flood-color="#fff8e4"/><feComposite in2="wide" operator="in" result="rim"/><feOffset in="wide" dy="12" result="low"/><feFlood flood-color="#2b1d14" flood-opacity=".3"/><feComposite in2="low" operator="in" result="shadow"/><feMerge><feMergeNode in="shadow"/><feMergeNode in="rim"/><feMergeNode in="SourceGraphic"/></feMerge></filter>${things}<g filter="url(#paper)">${letters}</g>`,
  box: [30, -20, 840, 550],
  width: 840,
  height: 550,
};
