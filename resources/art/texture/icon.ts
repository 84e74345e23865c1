/*
 * Holds the general icons of the game in one record, from skills and properties to messages and
 * shop offers. Almost all are bodies of SVG, taken from emojis or emblems, joined in painting
 * order and passed through `picture` for a common size. The helpers above the record make the
 * pieces that recur: badges, drops, an arrow and heaps of gems. They return bare strings, so they
 * can be placed and scaled again inside another picture.
 */
import { emoji, icon, line, place } from '../drawing';
import { anvil, fairyMap, friends, guest, heroFace, podium, signpost, stall } from '../emblems';
import type { Frames } from '../sheet';
import { words } from '../words';

/**
 * One size for all, so that icons are interchangeable wherever they are shown. Only `miss` goes
 * round it, as it is lettering made by `words`.
 */
const picture = (body: string) => icon(body, 112);
/**
 * Maps colours in the emoji's own drawing to new ones: the two greys of the dagger turn green. A
 * key has to match the colour in that drawing exactly.
 */
const POISONED = { '#9b9b9b': '#6fae2c', '#d3d3d3': '#b5e34a' };

/**
 * The same kind of map, which turns the white and grey of the speech balloon blue. `chat` and
 * `private` share it, so the two stay alike.
 */
const SKY = { '#fff': '#9bd8ff', '#9b9b9b': '#3f93cf' };

/**
 * The drop is drawn around the origin, from its tip at -10 to its bottom at 14, then scaled and
 * moved. So `size` does not affect `x` and `y`: `drop(22, 78, 1)` reaches from 68 to 92.
 */
const drop = (x: number, y: number, size: number) =>
  `<path d="M0-10C5-3 8 1 8 6a8 8 0 0 1-16 0C-8 1-5-3 0-10z" transform="translate(${x} ${y}) scale(${size})" fill="#8fd42e"/>`;

/** So many gems on a heap, the lower rows wider. */
function gems(...rows: number[]) {
  // More rows mean smaller gems, so that the heap keeps about the same height. One row gives 1.1 /
  // 1.3, about 0.85; three rows give 1.1 / 3.3, a third.
  const scale = 1.1 / (rows.length + 0.3);
  // The distance between neighbours, smaller than the 100 units of an emoji's ground at this
  // scale, so the gems sit close together. Rows are closer still, by the factor 0.62.
  const step = scale * 70;
  const gem = (row: number, count: number, index: number) =>
    place(emoji('gem-stone'), {
      scale,
      x: (index - (count - 1) / 2) * step,
      y: (row - (rows.length - 1) / 2) * step * 0.62,
    });
  // Each row is centred by itself, and the rows together around the middle. For `gems(1, 2, 3)`
  // the step is about 23.3: the last row stands at -23.3, 0 and 23.3, and the rows at -14.5, 0 and
  // 14.5. Lower rows come later in the string and so lie in front.
  return rows
    .map((count, row) => Array.from({ length: count }, (_, index) => gem(row, count, index)).join(''))
    .join('');
}

/**
 * The same arrow twice: the dark one, 32 wide, lies under the light one, 16 wide, which leaves a
 * rim of 8 on each side. Swapped, the dark arrow would hide the light one.
 */
const raised = line('M50 82V26M24 48l26-26 26 26', '#3f9b3b', 32) + line('M50 82V26M24 48l26-26 26 26', '#8ee57f', 16);
/**
 * A badge of half size in the lower right quarter. It has to be added after the main picture, or
 * it would vanish behind it.
 */
const corner = (name: string) => place(emoji(name), { scale: 0.5, x: 25, y: 25 });

/**
 * Several keys show the same drawing, such as `property_3`, `property_13` and the shield within
 * `skill5`. Each entry builds its own, so a change to one does not reach the others. `satisfies`
 * checks the entries yet keeps the exact keys in the type.
 */
export default {
  skill1: picture(emoji('crossed-swords')),
  skill2: picture(place(emoji('dagger', POISONED), { scale: 0.92, y: -4 }) + drop(22, 78, 1) + drop(40, 88, 0.7)),
  skill3: picture(place(emoji('shield'), { scale: 0.9, x: -6 }) + place(emoji('dizzy'), { scale: 0.56, x: 22, y: 22 })),
  skill4: picture(
    `${emoji('red-heart')}<path d="M50 30v34M33 47h34" stroke="#fff" stroke-width="12" stroke-linecap="round"/>`,
  ),
  skill5: picture(
    `<circle cx="50" cy="50" r="46" fill="#8cdcff" opacity=".55"/><circle cx="50" cy="50" r="46" fill="none" stroke="#4fb4f5" stroke-width="6"/>${place(emoji('shield'), { scale: 0.7 })}`,
  ),
  talent2: picture(
    emoji('thought-balloon', { '#e1d8ec': '#8fb4f2' }) + place(emoji('hourglass-not-done'), { scale: 0.4, y: -10 }),
  ),
  talent3: picture(emoji('dove')),
  talent4: picture(emoji('bat')),
  miss: words('闪避', 72, { light: '#ffffff', dark: '#bfe3f7', rim: '#2f4a66' }),
  property_1: picture(emoji('flexed-biceps')),
  property_2: picture(emoji('bullseye')),
  property_3: picture(emoji('shield')),
  property_4: picture(emoji('feather')),
  property_5: picture(emoji('collision')),
  property_10: picture(emoji('red-heart')),
  property_11: picture(emoji('dagger')),
  property_12: picture(emoji('bow-and-arrow')),
  property_13: picture(emoji('shield')),
  property_14: picture(emoji('collision')),
  property_15: picture(emoji('feather')),
  property_16: picture(emoji('bullseye')),
  property_17: picture(emoji('brick')),
  lock_1: picture(emoji('wrapped-gift')),
  lock_2: picture(emoji('party-popper')),
  lock_4: picture(emoji('bullseye')),
  lock_5: picture(emoji('shopping-cart')),
  lock_7: picture(fairyMap),
  lock_8: picture(stall),
  lock_9: picture(anvil),
  lock_10: picture(emoji('hammer')),
  lock_11: picture(emoji('crossed-swords')),
  lock_12: picture(emoji('pick')),
  lock_14: picture(emoji('alembic')),
  lock_15: picture(emoji('postal-horn')),
  lock_16: picture(emoji('hourglass-done')),
  lock_17: picture(emoji('compass')),
  lock_18: picture(emoji('open-book')),
  friends: picture(friends),
  hero: picture(heroFace),
  rank: picture(podium),
  shortcut: picture(signpost),
  title: picture(place(emoji('military-medal'), { scale: 0.94 })),
  chat: picture(emoji('speech-balloon', SKY)),
  private: picture(emoji('speech-balloon', SKY) + corner('red-heart')),
  sign: picture(emoji('spiral-calendar')),
  newSign: picture(emoji('tear-off-calendar')),
  seven: picture(emoji('birthday-cake')),
  mini: picture(emoji('pushpin') + corner('gem-stone')),
  achieve_1: picture(emoji('compass')),
  achieve_2: picture(emoji('crossed-swords')),
  achieve_3: picture(fairyMap),
  achieve_4: picture(emoji('paw-prints')),
  petLevel: picture(place(emoji('paw-prints'), { scale: 0.8, y: 10 }) + place(raised, { scale: 0.56, x: 25, y: -24 })),
  petStar: picture(
    place(emoji('paw-prints'), { scale: 0.8, y: 10 }) + place(emoji('star'), { scale: 0.5, x: 25, y: -25 }),
  ),
  guest: picture(guest),
  achieve_6: picture(emoji('castle')),
  achieve_7: picture(emoji('bullseye')),
  achieve_8: picture(emoji('ogre')),
  achieve_9: picture(emoji('scroll')),
  message_1: picture(emoji('castle') + corner('fire')),
  message_2: picture(emoji('wrapped-gift')),
  message_3: picture(emoji('scroll')),
  message_4: picture(emoji('pick') + corner('chains')),
  message_5: picture(emoji('cherries')),
  message_6: picture(emoji('busts-in-silhouette') + corner('red-heart')),
  message_14: picture(emoji('flower-playing-cards')),
  message_16: picture(emoji('envelope')),
  message_18: picture(emoji('coin')),
  message_19: picture(emoji('gem-stone')),
  message_20: picture(emoji('high-voltage')),
  message_21: picture(emoji('spiral-calendar')),
  message_22: picture(emoji('trophy')),
  message_23: picture(emoji('military-medal')),
  message_24: picture(emoji('crown')),
  message_25: picture(emoji('love-letter')),
  message_26: picture(emoji('party-popper')),
  message_27: picture(emoji('money-bag') + place(emoji('coin'), { scale: 0.44, y: 12 })),
  message_28: picture(emoji('red-paper-lantern')),
  message_29: picture(emoji('bell')),
  store_gem_1: picture(gems(1)),
  store_gem_2: picture(gems(1, 2)),
  store_gem_3: picture(gems(1, 2, 3)),
  store_gem_4: picture(emoji('basket') + place(gems(2, 3), { scale: 0.6, y: -20 })),
  store_gem_5: picture(place(emoji('toolbox'), { y: 10 }) + place(gems(2, 3), { scale: 0.66, y: -26 })),
  store_gem_6: picture(gems(1, 2, 3, 4) + place(emoji('crown'), { scale: 0.36, y: -38 })),
  store_gem_month: picture(emoji('spiral-calendar') + corner('gem-stone')),
  store_gem_month_2: picture(emoji('spiral-calendar') + corner('paw-prints')),
  store_gem_week: picture(emoji('tear-off-calendar') + corner('gem-stone')),
} satisfies Frames;
