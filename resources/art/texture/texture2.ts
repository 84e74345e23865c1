import { type Drawing, emoji, icon, place, shade, shape } from '../drawing';
import { lessons } from '../emblems';
import type { Frames } from '../sheet';
import { words } from '../words';

/** Half way to white. */
const pale = (colour: string) =>
  `#${[1, 3, 5]
    .map((at) =>
      Math.round(255 - (255 - Number.parseInt(colour.slice(at, at + 2), 16)) * 0.42)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;

/**
 * The ground of an item by its quality; better ones shine. The edge has the full colour and the middle a pale one, so
 * that items of the same colour stand out.
 */
function ground(colour: string, shine = 0): Drawing {
  const dark = shade(colour, 0.82);
  const light = `<radialGradient id="l"><stop offset="0" stop-color="#fff" stop-opacity="${shine}"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient><circle cx="64" cy="60" r="62" fill="url(#l)"/>`;
  const edge = `<path d="M10 30A24 24 0 0 1 30 9h68a24 24 0 0 1 20 21A26 26 0 0 0 98 16H30a26 26 0 0 0-20 14z" fill="#fff" opacity=".5"/>`;
  const body = `<rect width="128" height="128" rx="28" fill="${dark}"/><rect width="128" height="119" rx="28" fill="${colour}"/><rect x="10" y="10" width="108" height="99" rx="20" fill="${pale(colour)}"/>${light}${edge}`;
  return { ...shape(128, 128, body), borders: { left: 32, right: 32, top: 32, bottom: 40 } };
}

const empty: Drawing = {
  ...shape(
    128,
    128,
    '<rect width="128" height="128" rx="28" fill="#d9bf8f"/><rect y="6" width="128" height="122" rx="28" fill="#ead6ae"/>',
  ),
  borders: { left: 32, right: 32, top: 36, bottom: 32 },
};

const small = (name: string) => icon(emoji(name), 112);
/** A round sign for an effect on a fighter. */
const sign = (colour: string, body: string) =>
  icon(
    `<circle cx="50" cy="53" r="46" fill="${shade(colour, 0.7)}"/><circle cx="50" cy="48" r="46" fill="${colour}"/><path d="M50 2a46 46 0 0 1 0 92z" fill="${shade(colour, 0.88)}"/>${place(body, { scale: 0.66, y: -2 })}`,
    72,
  );
const pip = (colour: string, size: number) =>
  icon(
    `<circle cx="50" cy="50" r="${size + 10}" fill="#3b2a20"/><circle cx="50" cy="50" r="${size}" fill="${colour}"/>`,
    36,
  );

/** The head of a player without a picture. */
const nobody = icon(
  '<path d="M0 0h100v100H0z" fill="#cfe6f5"/><circle cx="50" cy="42" r="21" fill="#8fb6cf"/><path d="M12 100q4-34 38-34t38 34z" fill="#8fb6cf"/>',
  112,
);

const button = (colour: string, picture: string) =>
  icon(
    `<rect x="4" y="10" width="92" height="88" rx="28" fill="${shade(colour, 0.74)}"/><rect x="4" y="2" width="92" height="88" rx="28" fill="${colour}"/>${place(picture, { scale: 0.62, y: -4 })}`,
    96,
  );

/** A stretching ground for a line of a list. */
const row = (fill: string, edge: string): Drawing => ({
  ...shape(
    80,
    84,
    `<rect y="4" width="80" height="80" rx="26" fill="${edge}"/><rect width="80" height="78" rx="26" fill="${edge}"/><rect x="4" y="4" width="72" height="70" rx="22" fill="${fill}"/>`,
  ),
  borders: { left: 32, right: 32, top: 32, bottom: 38 },
});

const gold = { light: '#ffe88a', dark: '#ffc53d', rim: '#5b3620' };

export default {
  1: empty,
  261: ground('#e6dfd0'),
  262: ground('#a6de86', 0.2),
  263: ground('#8cc8f8', 0.3),
  264: ground('#cfa3f3', 0.45),
  265: ground('#ffcb6b', 0.65),
  '062': small('gem-stone'),
  '063': small('high-voltage'),
  '064': small('coin'),
  136: icon(lessons, 112),
  210: small('crossed-swords'),
  203: small('castle'),
  208: small('four-leaf-clover'),
  212: small('star'),
  zhandouli: words('战斗力', 64, gold),
  1206: nobody,
  1249: pip('#8a7a66', 26),
  1250: pip('#f2433a', 34),
  1251: pip('#6ccb5f', 26),
  1253: icon(emoji('skull'), 56),
  buff1: sign('#f26d5b', emoji('flexed-biceps')),
  buff2: sign('#8f6bd6', emoji('dizzy')),
  buff3: sign('#8fd42e', emoji('skull')),
  buff4: sign('#4fb4f5', emoji('shield')),
  buff5: sign('#8a7ab5', emoji('see-no-evil-monkey')),
  // The friends' buttons: invite, done, take and give.
  34: button('#4fb4f5', emoji('love-letter')),
  1916: button(
    '#c9bca8',
    '<path d="M16 52l24 26 44-52" fill="none" stroke="#fff" stroke-width="18" stroke-linecap="round" stroke-linejoin="round"/>',
  ),
  1917: button('#ffa52c', emoji('high-voltage', { '#ff822d': '#fff3a0' })),
  1918: button('#6ccb5f', emoji('wrapped-gift')),
  // The chosen one among the equipment slots, and the others.
  28: row('#ffdf9a', '#ffa52c'),
  1238: row('#fffaf0', '#e6cc9a'),
  // A line of the leaderboard, and the player's own.
  138: row('#fffaf0', '#e6cc9a'),
  u72: row('#e2f5c8', '#8fce6a'),
  // Behind a line that flies over the whole screen.
  u75: row('#ffdf6b', '#e58a2e'),
  rank1: icon(emoji('1st-place-medal'), 96),
  rank2: icon(emoji('2nd-place-medal'), 96),
  rank3: icon(emoji('3rd-place-medal'), 96),
} satisfies Frames;
