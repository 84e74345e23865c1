/*
 * Maps pet ids to pictures of their faces. Most hand-listed pets are portraits of their own
 * figure, and the dogs are one figure tinted in several coats. The remaining ids from 6 to 44 get
 * a goblin, built from one shared head with a cap and a sign that follow from its position in the
 * list.
 */
import { figures as monsters } from '../../figures/monsters';
import { figures as pets } from '../../figures/pets';
import { type Drawing, emoji, icon, place } from '../drawing';
import { atRest, faceOf, portrait, tinted } from '../portrait';
import type { Frames } from '../sheet';

const thief = monsters.dijingxiaotou!;
const onHead = ['head', 'earL', 'earR'];
/**
 * Keeps only the art that sits on the head or the ears and blanks the rest, so the body does not
 * show. It is computed once and shared by all goblins.
 */
const thiefsHead = atRest(thief, ({ on, art }) => (onHead.includes(on) ? art : ''));

/** A thief of the goblin family; each has its own cap, so that brothers can be told apart. */
function goblin(index: number): Drawing {
  // Six caps times five signs make 30 different looks. The cap changes with every index and the
  // sign after each round of caps: index 11 gets cap 5 and sign 1, the feather. From index 30 on
  // the looks would repeat.
  const caps = ['#e5534b', '#4fa0f0', '#3f9b6b', '#f0f0f0', '#9b6be0', '#6d4534'];
  const signs = ['star', 'feather', 'bell', 'cherries', 'key'];
  const cap = caps[index % caps.length]!;
  const sign = emoji(signs[Math.floor(index / caps.length) % signs.length]!);
  const hat = `<path d="M14 44Q14 4 50 4t36 40q-36-16-72 0z" fill="${cap}"/><path d="M50 4q36 0 36 40-18-8-36-8z" fill="#000" opacity=".14"/><circle cx="50" cy="22" r="14" fill="#fff6e0"/>${place(sign, { scale: 0.2, y: -28 })}`;
  const [x, y] = faceOf(thief);
  // Read from right to left: the face moves to the origin, shrinks to .72 and lands at 50, 58.
  // Scaling first would shift it off its place.
  const head = `<g transform="translate(50 58) scale(.72) translate(${-x} ${-y})">${thiefsHead}</g>`;
  return icon(`${head}${place(hat, { scale: 0.9, y: -4 })}`, 112);
}

const SIDE = 168;
const face = (name: string) => portrait(pets[name]!, SIDE);
/** One of the dogs of heaven, in another coat. */
const dog = (coat: string) => portrait(pets.tiangou!, SIDE, tinted(atRest(pets.tiangou!), coat));

const others = {
  1: face('tuboshu'),
  2: face('IndianWarrior'),
  3: face('deer'),
  4: face('robot'),
  5: face('refrigerator'),
  17: face('tiangou'),
  18: dog('#77708a'),
  19: dog('#fff0cc'),
  20: dog('#ffc58f'),
  22: face('laohu'),
  29: face('chanchu'),
  33: face('shehuiji'),
  34: face('zhu'),
  36: face('sangshi'),
  81: face('youling'),
  97: face('tianmao'),
  101: face('feitong'),
  102: face('yingwu'),
  113: face('kun'),
  118: face('feichuan'),
  124: face('dujiaoshou'),
};

/**
 * Of the 39 ids from 6 to 44, nine are in `others`, which leaves 30, just as many as there are
 * looks. Adding or removing an entry in that range shifts the index, and so the look, of every
 * goblin after it.
 */
const goblins = Array.from({ length: 39 }, (_, i) => 6 + i).filter((id) => !(id in others));

/** The pets' faces by their id. */
export default { ...Object.fromEntries(goblins.map((id, index) => [id, goblin(index)])), ...others } satisfies Frames;
