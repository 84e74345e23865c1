/*
 * Draws the scenery of the home scene from simple SVG shapes. Most pieces are composed on a plane
 * of 100 by 100 and go through thing, while the meadow and the board need other proportions and
 * call shape with their own width and height. Inside each piece the strings are joined from back
 * to front, so their order decides what covers what.
 */
import { type Drawing, emoji, icon, line, place, shade, shape } from '../drawing';
import { halves } from '../items/shapes';
import type { Frames } from '../sheet';

/**
 * The coordinates in a body stay on the plane of 100 by 100; 160 is only the size asked of icon,
 * so changing it needs no redrawing.
 */
const thing = (body: string): Drawing => icon(body, 160);
/**
 * Used for the fence, whose rails take a shade of it with a factor of 1.12 to stand out from the
 * posts. The barrel and the furnace's chimney write the same colour out, so a new value here does
 * not reach them.
 */
const wood = '#a8683a';

/**
 * A post is 12 wide with its point at y = 22 and its foot at y = 96. Its middle, x + 6, goes to
 * halves because the post may stand anywhere: the fence's posts at 6, 44 and 82 have their middles
 * at 12, 50 and 88.
 */
const post = (x: number) => halves(`M${x} 30l6-8 6 8v66h-12z`, wood, x + 6);
/**
 * The faint disc of light comes before the glass, so it shows only around it as a halo, and the
 * roof comes last to close the top. Both disc and glass take their colour from the parameter, so
 * they change together.
 */
const lantern = (light: string) =>
  halves('M46 30h8v66h-8z', '#5b4a44') +
  `<path d="M28 34h44v-6H28z" fill="#5b4a44"/><circle cx="50" cy="20" r="18" fill="${light}" opacity=".35"/>` +
  halves('M40 10h20l4 22H36z', light) +
  `<path d="M36 10L50 0l14 10z" fill="#5b4a44"/>`;

/** A meadow below the sky, as wide as a card, for a figure to stand on. */
const meadow = shape(
  248,
  196,
  '<rect width="248" height="196" rx="28" fill="#bfe8fb"/><circle cx="196" cy="46" r="22" fill="#ffe9a0"/>' +
    '<path d="M30 62a18 18 0 0 1 32-10 14 14 0 0 1 22 10z" fill="#fff"/>' +
    '<path d="M0 118Q52 84 118 108T248 96V168a28 28 0 0 1-28 28H28a28 28 0 0 1-28-28z" fill="#b7e07f"/>' +
    '<path d="M0 148Q70 124 140 142T248 138V168a28 28 0 0 1-28 28H28a28 28 0 0 1-28-28z" fill="#93cc5e"/>',
);

/** Things on the home scene. */
export default {
  meadow,
  fence: thing(`${post(6)}${post(44)}${post(82)}${halves('M0 44h100v9H0zM0 68h100v9H0z', shade(wood, 1.12))}`),
  lamp: thing(lantern('#ffd96b')),
  sign: thing(`${halves('M45 40h10v56H45z', '#7b4524')}${halves('M10 14h66l16 15-16 15H10z', '#c98a52')}`),
  board: shape(
    180,
    84,
    `<path d="M6 10h132l38 34-38 34H6l8-34z" fill="#7b4524"/><path d="M6 5h132l38 34-38 34H6l8-34z" fill="#c98a52"/><path d="M14 12h120l30 27H18z" fill="#d79c66"/>`,
  ),
  barrel: thing(
    `${halves('M20 18q30-8 60 0 10 34 0 72-30 8-60 0-10-38 0-72z', '#a8683a')}${line('M17 36q33 8 66 0M17 72q33 8 66 0', '#6d6a75', 7)}`,
  ),
  crate: thing(`${halves('M12 16h76v76H12z', '#c98a52')}${line('M18 22h64v64H18zM18 22l64 64', '#8a5530', 8)}`),
  anvil: thing(
    `${halves('M4 30h72q18 0 20 8-14 14-30 14l-6 14h10v12H30V66h10l-6-14Q10 50 4 30z', '#6d7a8c')}${halves('M22 78h56v18H22z', '#8a5530')}`,
  ),
  furnace: thing(
    halves('M36 2h28v18H36z', '#a8683a') +
      halves('M8 92V50q0-36 42-36t42 36v42z', '#98909c') +
      line('M12 46h24M64 46h24M22 28h20M58 28h20M10 68h14M76 68h14', '#7b7482', 3) +
      '<path d="M26 92V66q0-22 24-22t24 22v26z" fill="#4a2c22"/>' +
      place(emoji('fire'), { scale: 0.42, y: 24 }) +
      halves('M2 88h96v10H2z', '#7b7482'),
  ),
  gifts: thing(
    place(emoji('wrapped-gift'), { scale: 0.62, x: -18, y: 18 }) +
      place(emoji('wrapped-gift'), { scale: 0.5, x: 24, y: 24 }),
  ),
  banner: thing(`${halves('M46 4h8v92h-8z', '#7b4524')}${halves('M54 8h40l-12 16 12 16H54z', '#e5534b', 74)}`),
  minecart: thing(
    `${place(emoji('rock'), { scale: 0.42, x: -14, y: -22 })}${place(emoji('gem-stone'), { scale: 0.3, x: 14, y: -20 })}${halves('M8 38h84l-10 42H18z', '#8b7a86')}${halves('M4 32h92v10H4z', '#a99aa6')}<circle cx="30" cy="86" r="11" fill="#5b4a55"/><circle cx="70" cy="86" r="11" fill="#5b4a55"/><circle cx="30" cy="86" r="4" fill="#c9bcc6"/><circle cx="70" cy="86" r="4" fill="#c9bcc6"/>`,
  ),
} satisfies Frames;
