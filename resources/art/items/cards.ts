import { emoji, line, place } from '../drawing';
import { dot, fill } from './shapes';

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
