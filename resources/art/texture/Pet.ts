import { figures } from '../../figures/monsters';
import { type Drawing, emoji, icon, place } from '../drawing';
import { atRest } from '../portrait';
import type { Frames } from '../sheet';

const face = (name: string, colours?: Record<string, string>) => icon(emoji(name, colours), 112);

const thief = figures.dijingxiaotou;
const [eyeX, eyeY] = thief?.parts.find(({ name }) => name === 'eyes')?.at ?? [100, 90];
const onHead = ['head', 'earL', 'earR'];
const thiefsHead = thief ? atRest(thief, ({ on, art }) => (onHead.includes(on) ? art : '')) : '';

/** A thief of the goblin family; each has its own cap, so that brothers can be told apart. */
function goblin(index: number): Drawing {
  const caps = ['#e5534b', '#4fa0f0', '#3f9b6b', '#f0f0f0', '#9b6be0', '#6d4534'];
  const signs = ['star', 'feather', 'bell', 'cherries', 'key'];
  const cap = caps[index % caps.length]!;
  const sign = emoji(signs[Math.floor(index / caps.length) % signs.length]!);
  const hat = `<path d="M14 44Q14 4 50 4t36 40q-36-16-72 0z" fill="${cap}"/><path d="M50 4q36 0 36 40-18-8-36-8z" fill="#000" opacity=".14"/><circle cx="50" cy="22" r="14" fill="#fff6e0"/>${place(sign, { scale: 0.2, y: -28 })}`;
  const head = `<g transform="translate(50 58) scale(.72) translate(${-eyeX} ${-eyeY})">${thiefsHead}</g>`;
  return icon(`${head}${place(hat, { scale: 0.9, y: -4 })}`, 112);
}

const goblins = [...Array(45).keys()].filter((id) => id >= 6 && ![17, 18, 19, 20, 22, 29, 33, 34, 36].includes(id));

/** The pets' faces by their id. */
export default {
  ...Object.fromEntries(goblins.map((id, index) => [id, goblin(index)])),
  1: face('chipmunk'),
  2: face('eagle'),
  3: face('deer'),
  4: face('robot'),
  5: icon(
    `${emoji('ice')}<circle cx="38" cy="58" r="5" fill="#2b3f5e"/><circle cx="60" cy="58" r="5" fill="#2b3f5e"/><path d="M42 68q7 7 14 0" fill="none" stroke="#2b3f5e" stroke-width="4" stroke-linecap="round"/>`,
    112,
  ),
  17: face('dog-face'),
  18: face('dog-face', { '#f3c07b': '#5a5568', '#ffdea7': '#8a8498', '#6d4534': '#37334a' }),
  19: face('dog-face', { '#f3c07b': '#f2f2f7', '#ffdea7': '#ffffff', '#6d4534': '#c9c6d8' }),
  20: face('dog-face', { '#f3c07b': '#fff3dc', '#6d4534': '#d9823b' }),
  22: face('tiger-face'),
  29: face('frog'),
  33: face('rooster'),
  34: face('pig-face'),
  36: face('ghost'),
  81: face('bat'),
  97: face('owl'),
  101: face('honeybee'),
  102: face('parrot'),
  113: face('dragon-face'),
  118: face('phoenix-bird'),
  124: face('unicorn'),
} satisfies Frames;
