/*
 * Builds small scenes as SVG strings, each a full square of sky with shapes painted over it in
 * order, so what comes later covers what came before. The list is read by position: goods turns
 * index 0 into item9001 and index 8 into item9009, so a scene put in the middle would renumber
 * those after it. The card frame shows only x 25 to 75 and y 11 to 85, so what matters in a scene
 * has to lie there.
 */
import { emoji, line, place } from '../drawing';
import { dot, fill } from './shapes';

const land = (sky: string, body: string) => fill('M0 0h100v100H0z', sky) + body;
/**
 * Runs on to x 106 and y 108, beyond the plane; the card's window cuts off the rest.
 */
const hill = fill('M0 72q30-22 56-8t50-6v50H0z', '#7cc25f');

/** An ear of wheat on its stalk. */
const ear = (x: number, y: number, turn: number) => {
  // Side is -1 or 1 and mirrors both the offset and the tilt. In ear(40, 46, -5) the right grain
  // of row 3 is centred at 43.4 64.
  const grain = (side: number, row: number) =>
    `<ellipse cx="${x + side * 3.4}" cy="${y + row * 6}" rx="2.5" ry="5" transform="rotate(${side * 28} ${x + side * 3.4} ${y + row * 6})" fill="${side > 0 ? '#c9801d' : '#e59a2b'}"/>`;
  const grains = [0, 1, 2, 3].flatMap((row) => [grain(-1, row), grain(1, row)]).join('');
  const stalk = line(`M${x} ${y}v60`, '#b97a22', 2.4);
  // Turns around the point at y 100 on the stalk, so the foot stays put while the ear leans.
  return `<g transform="rotate(${turn} ${x} 100)">${stalk}${grains}<ellipse cx="${x}" cy="${y - 6}" rx="2.6" ry="5" fill="#e59a2b"/></g>`;
};

/** A curtain of light, brightest at its hem. */
const aurora = [
  [24, 16, '#5b4bb0'],
  [34, 14, '#2fa58a'],
  [42, 9, '#6ff0b0'],
  [47, 4, '#d6ffe8'],
]
  .map(([y, width, colour]) => line(`M14 ${y}q18-18 36 0t36 0`, String(colour), Number(width)))
  .join('');

/** The nine pictures that are collected. */
export const cards = [
  land('#ffd9a0', dot(50, 56, 16, '#ff9a5a') + hill),
  land(
    '#bfe8fb',
    fill('M0 58q16-9 33 0t33 0 34 0v44H0z', '#ffd766') +
      fill('M0 70q16-9 33 0t33 0 34 0v32H0z', '#ffc03d') +
      ear(40, 46, -5) +
      ear(60, 44, 5) +
      ear(50, 30, 0),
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
    '#1d2750',
    dot(34, 20, 1.4, '#fff') +
      dot(66, 17, 1.4, '#fff') +
      aurora +
      fill('M0 84l24-20 14 10 16-16 20 18 26-10v40H0z', '#dfeaf4') +
      [32, 42, 68].map((x) => fill(`M${x - 6} 86l6-20 6 20z`, '#16384a')).join(''),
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
