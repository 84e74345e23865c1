import { emoji, line, place } from '../drawing';
import { dot, fill, flask, halves, pouch, ROUND_FLASK, SQUARE_FLASK, scroll, starBadge, ticket } from './shapes';

/** What a hero drinks and reads in a fight, collects and trades in. */
export const tools: Record<string, string> = {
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
    place(fill('M30 6h32v44q4 10 22 14 12 4 12 22H30z', '#ffffff') + line('M30 22h32', '#c98a52', 6), {
      scale: 0.5,
      x: 4,
    }) +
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
    place(fill('M10 10h18v14h12V10h20v14h12V10h18v80H62V68q0-12-12-12T38 68v22H10z', '#ffffff'), { scale: 0.24, y: 5 }),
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
