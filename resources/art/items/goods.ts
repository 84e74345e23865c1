import { emoji, glyph, place } from '../drawing';
import {
  card,
  chest,
  crystal,
  dot,
  egg,
  fill,
  flask,
  gem,
  halves,
  line,
  phial,
  pouch,
  question,
  ROUND_FLASK,
  SQUARE_FLASK,
  scroll,
  starBadge,
  ticket,
} from './shapes';

const white = (name: string) => glyph(name, '#ffffff', '#f0f0f0');

/** What a hero drinks and reads in a fight, collects and trades in. */
const tools: Record<string, string> = {
  item1001: flask(ROUND_FLASK, '#f2433a', 56, place(emoji('red-heart'), { scale: 0.28, y: 18 })),
  item1002: flask(SQUARE_FLASK, '#ff9a2e', 50, place(emoji('flexed-biceps'), { scale: 0.42, y: 14 })),
  item1003: place(emoji('hourglass-done', { '#83cbff': '#bfe6fb' }), { scale: 1.04 }),
  item1004: scroll('#f26d3a', emoji('fire')),
  item1005: scroll('#8f6bd6', emoji('cloud')),
  item1006: scroll('#3f8fe0', emoji('high-voltage', { '#ff822d': '#ffe27a' })),
  item2003: starBadge('#4fa8f5', emoji('flexed-biceps')),
  item2004: starBadge('#f2604f', emoji('crossed-swords')),
  item2005: starBadge('#9b6be0', emoji('eye')),
  item2006:
    fill('M28 4h20l8 34H38zM72 4H52l-8 34h18z', '#3f78c9') +
    dot(50, 64, 31, '#97a5b4') +
    dot(50, 61, 31, '#d5dee8') +
    place(emoji('crossed-swords'), { scale: 0.42, y: 11 }),
  item2007:
    place(emoji('rock'), { scale: 1.02 }) +
    line('M24 62l14-10 6 12 16-22 8 8', '#ffc53d', 6) +
    dot(66, 66, 5, '#ffe27a') +
    dot(38, 76, 4, '#ffc53d'),
  item2008: ticket('#ffc53d', emoji('cherries')),
  item2009:
    dot(50, 54, 43, '#7b4a26') +
    dot(50, 49, 43, '#c98a52') +
    dot(50, 49, 34, '#a8713d') +
    place(white('boots'), { scale: 0.54, x: 4 }) +
    line('M16 44h14M14 56h12', '#ffe6b8', 5),
  item2010: ticket('#4fb4f5', emoji('paw-prints', { '#321b41': '#ffffff' })),
  item3001: place(
    halves('M16 6h68v88H16z', '#f6dfb4') +
      fill('M24 16h52v8H24z', '#7b4524') +
      place(emoji('ogre'), { scale: 0.46, y: -2 }) +
      fill('M30 74h40v5H30zM36 83h28v5H36z', '#b97f45') +
      dot(50, 8, 5, '#f2433a'),
    { turn: -5 },
  ),
  item3003: emoji('postal-horn'),
  item3004:
    halves('M8 30h74v52H8z', '#fffaf0', 50, '#f0e3c6') +
    fill('M8 30h74v12H8z', '#4fb4f5') +
    line('M18 56h34M18 68h26', '#c9b48e', 5) +
    place(emoji('feather'), { scale: 0.62, x: 22, y: 2 }),
  item3005:
    halves('M8 30h74v52H8z', '#fffaf0', 50, '#f0e3c6') +
    fill('M8 30h74v12H8z', '#f28aa8') +
    place(emoji('mirror'), { scale: 0.66, x: 16, y: 2 }),
  item3007: place(
    halves('M2 41h26v18H2z', '#ffc94d', 12) +
      halves('M26 36h32v28H26z', '#8a5530', 42) +
      halves('M56 29h34v42H56z', '#ffc94d', 72) +
      fill('M24 34h7v32h-7zM54 27h7v46h-7z', '#d99a2b') +
      '<ellipse cx="90" cy="50" rx="9" ry="23" fill="#d99a2b"/><ellipse cx="91" cy="50" rx="6" ry="18" fill="#aee0fb"/><ellipse cx="90" cy="44" rx="2.5" ry="7" fill="#fff"/>',
    { turn: -34, scale: 1.02 },
  ),
  item3008:
    halves('M6 20h88v60H6z', '#fff3da', 50, '#f3deb4') +
    line('M8 22l42 34 42-34', '#d9b981', 5) +
    dot(50, 58, 19, '#a93426') +
    dot(50, 55, 19, '#f26d5b') +
    place(white('castle'), { scale: 0.26, y: 5 }),
  item3010:
    dot(50, 56, 40, '#6d6a75') +
    dot(50, 52, 40, '#a09ca8') +
    fill('M50 12a40 40 0 0 1 0 80 52 52 0 0 0 0-80z', '#8a8692') +
    dot(34, 36, 8, '#c5c1cc') +
    dot(60, 68, 5, '#807c88') +
    dot(40, 66, 4, '#807c88'),
  item6201: pouch('#e5534b', emoji('dagger')),
  item6202: pouch('#57b84d', emoji('paw-prints', { '#321b41': '#ffffff' })),
  item6203: pouch('#3f8fe0', emoji('shield')),
  item3901: place(emoji('rosette'), { scale: 0.98 }) + place(emoji('star'), { scale: 0.34, y: -12 }),
};

const curl = line('M50 62q-10-10 0-18t16 4-4 18-20 0', '#c2568a', 5);
const eggs: Record<string, string> = {
  item3201: egg(
    '#f3ead3',
    dot(30, 52, 10, '#7cc25f') +
      dot(62, 34, 9, '#7cc25f') +
      dot(68, 68, 12, '#7cc25f') +
      dot(42, 80, 8, '#7cc25f') +
      dot(46, 24, 5, '#7cc25f'),
  ),
  item3202: egg('#cfe8a8', place(emoji('herb'), { scale: 0.62, y: 10 })),
  item3203: egg(
    '#7cc25f',
    [
      [32, 40],
      [60, 30],
      [46, 60],
      [70, 56],
      [28, 70],
      [60, 80],
    ]
      .map(([x, y]) => dot(x!, y!, 6, '#a9dd8b'))
      .join(''),
    halves('M2 78q48 22 96 0-8 20-48 20T2 78z', '#2f8f5a'),
  ),
  item3204: egg('#ffb3c6', curl),
  item3205: egg('#ffcb4d', line('M50 62q-10-10 0-18t16 4-4 18-20 0', '#b97a1e', 5)),
  item3206: egg(
    '#b58cf0',
    dot(34, 62, 5, '#ffe27a') + dot(66, 62, 5, '#ffe27a') + dot(50, 76, 5, '#ffe27a'),
    place(emoji('crown'), { scale: 0.56, y: -34 }),
  ),
  item3207:
    place(egg('#fff6e0'), { scale: 0.84, y: -8 }) +
    halves('M4 60q46 20 92 0-2 34-46 36T4 60z', '#b97f45') +
    line('M12 70l20 8M40 74l26 4M70 78l18-10M24 84l22 4M56 90l20-8', '#8a5a30', 4),
  item3208: egg('#5fb8f2', line('M0 42q12-10 25 0t25 0 25 0 25 0M0 66q12-10 25 0t25 0 25 0 25 0', '#ffffff', 6)),
  item3209: egg(
    '#9b6be0',
    place(emoji('star'), { scale: 0.34, x: -14, y: -6 }) +
      place(emoji('star'), { scale: 0.26, x: 16, y: 10 }) +
      place(emoji('star'), { scale: 0.22, x: -8, y: 30 }) +
      place(emoji('star'), { scale: 0.16, x: 10, y: -24 }),
  ),
};

const [green, teal, blue, violet, gold] = ['#6ccb5f', '#3fc4b4', '#4fa0f0', '#a574ea', '#ffc53d'];
const stones: Record<string, string> = {
  item3400: crystal('#a574ea', 50, 96, 1.1) + place(emoji('star'), { scale: 0.36, y: 6 }),
  item3401: crystal(green, 50, 90, 0.86, 8),
  item3402: crystal(teal, 34, 92, 0.8, -14) + crystal(teal, 64, 92, 0.98, 8),
  item3403: crystal(blue, 26, 92, 0.72, -22) + crystal(blue, 76, 92, 0.72, 22) + crystal(blue, 50, 94, 1.04),
  item3404:
    crystal(violet, 20, 90, 0.66, -34) +
    crystal(violet, 80, 90, 0.66, 34) +
    crystal(violet, 34, 94, 0.92, -12) +
    crystal(violet, 66, 94, 1, 10),
  item3405:
    crystal(gold, 14, 88, 0.62, -44) +
    crystal(gold, 86, 88, 0.62, 44) +
    crystal(gold, 30, 94, 0.88, -20) +
    crystal(gold, 70, 94, 0.88, 20) +
    crystal(gold, 50, 96, 1.12) +
    place(emoji('sparkles', { '#f9c23c': '#fff8dc' }), { scale: 0.4, x: 26, y: -30 }),
  item3500:
    halves('M6 84Q22 78 34 58t18-16 20 22 22 20q-4 8-44 8T6 84z', '#8ee57f') +
    dot(30, 40, 4, '#d3ffc4') +
    dot(64, 26, 5, '#d3ffc4') +
    dot(46, 18, 3, '#a9f29a') +
    dot(78, 46, 4, '#a9f29a') +
    place(emoji('sparkles', { '#f9c23c': '#f2ffd9' }), { scale: 0.44, y: 18 }),
  item3501: phial(green, fill('M50 14C64 36 74 48 74 62a24 24 0 0 1-48 0c0-14 10-26 24-48z', '#d8ffcf')),
  item3502: phial(teal, fill('M16 80Q14 22 84 18 84 78 34 76l-10 12z', '#d9fff6')),
  item3503: phial(blue, emoji('white-heart')),
  item3504: phial(violet, emoji('white-flower')),
  item3505: phial(
    gold,
    emoji('sparkles', { '#f9c23c': '#fffbe6' }),
    fill('M26 56Q8 60 0 40q16 4 26-4zM74 56q18 4 26-16-16 4-26-4z', '#ffffff') +
      fill('M26 70q-16 2-22-12 12 2 22-4zM74 70q16 2 22-12-12 2-22-4z', '#e8edf2'),
  ),
  item3702:
    place(emoji('rock', { '#9b9b9b': '#7f93ad', '#d3d3d3': '#b3c4da', '#e6e6e6': '#cfdcec', '#636363': '#5d6f88' }), {
      scale: 0.52,
      x: -20,
      y: 18,
    }) +
    place(emoji('rock', { '#9b9b9b': '#7f93ad', '#d3d3d3': '#b3c4da', '#e6e6e6': '#cfdcec', '#636363': '#5d6f88' }), {
      scale: 0.46,
      x: 22,
      y: 22,
      flip: true,
    }) +
    place(emoji('rock', { '#9b9b9b': '#7f93ad', '#d3d3d3': '#b3c4da', '#e6e6e6': '#cfdcec', '#636363': '#5d6f88' }), {
      scale: 0.42,
      x: 2,
      y: -14,
    }),
  item3703:
    halves('M8 58Q8 18 50 18t42 40q0 30-42 30T8 58z', '#4fa0f0') +
    fill('M18 46q4-20 28-20-16 6-20 22z', '#bfe0ff') +
    place(white('flat-hammer'), { scale: 0.5, y: 4 }),
  item8001:
    halves('M14 66L22 34l24-20 30 10 14 30-14 32-40 6z', '#4a4456', 52) +
    fill('M46 14l30 10-20 18z', '#6b6280') +
    fill('M22 34l24-20 10 28z', '#5a5268') +
    line('M40 62l10-10 8 8 10-14', '#b58cf0', 5),
  item8101: gem('#565064'),
  item8102: gem('#3f8fe0', fill('M26 17h48l24 29-48 52L2 46z', '#c7d3df')),
  item8103: gem('#9b5fe0', fill('M26 17h48l24 29-48 52L2 46z', '#ffc94d')),
  item8104:
    place(gem('#ff8b2e'), { scale: 0.9, y: -8 }) +
    line('M12 94Q2 66 20 50M88 94q10-28-8-44M50 98V78', '#3e8a5a', 11) +
    fill('M14 54L30 42 26 60zM86 54L70 42l4 18zM44 80l6-18 6 18z', '#f3ead3'),
};

const land = (sky: string, body: string) => fill('M0 0h100v100H0z', sky) + body;
const hill = fill('M0 72q30-22 56-8t50-6v50H0z', '#7cc25f');
/** The nine pictures that are collected. */
export const cards = [
  land('#ffd9a0', dot(50, 56, 16, '#ff9a5a') + hill),
  land(
    '#bfe8fb',
    fill('M0 60h100v40H0z', '#ffcb4d') +
      line('M34 84V44M50 88V38M66 84V46', '#d99a2b', 5) +
      dot(34, 42, 5, '#d99a2b') +
      dot(50, 36, 5, '#d99a2b') +
      dot(66, 44, 5, '#d99a2b'),
  ),
  land(
    '#cdeefb',
    hill +
      fill('M42 84l4-36h10l4 36z', '#e9dcc4') +
      place(fill('M47 6h6v88h-6zM6 47h88v6H6z', '#b5523c'), { scale: 0.5, turn: 24, y: -6 }),
  ),
  land('#8ed1f5', place(emoji('rainbow'), { scale: 0.56, y: 0 }) + hill),
  land(
    '#3d4f7e',
    fill('M54 30l46-14v26z', '#ffe27a', 'opacity=".6"') +
      fill('M42 84l4-50h10l4 50z', '#ffffff') +
      fill('M43 62h16l1 10H42z', '#f2433a') +
      dot(51, 30, 7, '#ffe27a') +
      fill('M0 82h100v20H0z', '#4fa0f0'),
  ),
  land(
    '#2f4a5e',
    fill('M0 76h100v30H0z', '#2f6e52') +
      [
        [36, 40],
        [58, 30],
        [66, 56],
        [42, 62],
        [52, 48],
      ]
        .map(([x, y]) => dot(x!, y!, 4, '#e3f56a'))
        .join(''),
  ),
  land(
    '#26335e',
    fill('M24 16q20 20 0 50h12q18-30 4-50z', '#6ff0b0', 'opacity=".8"') +
      fill('M50 12q18 22 2 54h14q14-32 0-54z', '#8fa8ff', 'opacity=".8"') +
      fill('M0 78l30-16 20 12 24-18 30 22v30H0z', '#dfeaf4'),
  ),
  land(
    '#3b2f66',
    line('M78 18L46 54', '#ffe9a8', 7) +
      place(emoji('star'), { scale: 0.36, x: -10, y: 10 }) +
      dot(34, 24, 2, '#fff') +
      dot(66, 70, 2, '#fff') +
      dot(32, 78, 2, '#fff'),
  ),
  land('#f6c5d8', place(emoji('crown'), { scale: 0.5 })),
];

const secrets: Record<string, string> = {
  item40001:
    place(emoji('crossed-swords'), { scale: 0.8, y: -18 }) + place(chest('#a8683a', question), { scale: 0.84, y: 10 }),
  item40002:
    place(emoji('money-bag'), { scale: 1 }) + dot(50, 64, 20, '#fff8e6') + place(question, { scale: 0.34, y: 14 }),
  item40003: chest('#a09ca8', question),
  item40013: chest('#57b84d', question),
  item40023: chest('#3f8fe0', question),
};

const outfits: Record<string, string> = {
  item2100:
    halves('M50 6Q84 8 84 46L96 94H4L16 46Q16 8 50 6z', '#454258') +
    fill('M50 20q20 2 20 26 0 16-20 16T30 46q0-24 20-26z', '#231f33') +
    dot(42, 44, 4, '#ffe27a') +
    dot(58, 44, 4, '#ffe27a') +
    halves('M20 58q30 18 60 0l4 16Q50 92 16 74z', '#e5534b') +
    fill('M66 72l16 22-14-2-8-16z', '#c3402f'),
  item2110:
    place(emoji('sparkles'), { scale: 0.24, x: -35, y: -34 }) +
    place(emoji('sparkles'), { scale: 0.24, x: 35, y: -34 }) +
    halves('M26 44h48l20 50H6z', '#3f6fd0') +
    halves('M50 2L78 40H22z', '#3f6fd0') +
    halves('M12 38h76q0 10-38 10T12 38z', '#2f57ad') +
    fill('M46 48h8v46h-8z', '#ffd25a') +
    place(emoji('star'), { scale: 0.2, x: 0, y: -26 }) +
    place(emoji('star'), { scale: 0.18, x: -22, y: 28 }) +
    place(emoji('star'), { scale: 0.18, x: 24, y: 32 }) +
    place(emoji('star'), { scale: 0.14, x: -16, y: 10 }),
};

/** Every item that is not worn or eaten, on the plane of 100 x 100. */
export const goods: Record<string, string> = {
  ...tools,
  ...eggs,
  ...stones,
  ...outfits,
  ...secrets,
  ...Object.fromEntries(cards.map((scene, index) => [`item${9001 + index}`, card('#fff6e0', scene)])),
};
