import { type Drawing, emoji, icon, line, place, shape } from '../drawing';
import { halves } from '../items/shapes';
import type { Frames } from '../sheet';

const thing = (body: string): Drawing => icon(body, 160);

/** What a raid with the slingshot needs. */
export default {
  fork: thing(
    `${line('M50 92V54M50 56Q22 50 22 14M50 56Q78 50 78 14', '#7b4a26', 17)}${line('M47 88V54M47 54Q26 48 24 16', '#b97a45', 6)}${line('M16 20h13M71 20h13', '#f3ead3', 7)}`,
  ),
  band: shape(
    64,
    16,
    '<rect width="64" height="16" rx="8" fill="#8c3b2f"/><rect y="2" width="64" height="5" rx="2.5" fill="#c9604c"/>',
  ),
  pouch: thing(halves('M10 40q40 22 80 0 4 34-40 36T10 40z', '#8a5530')),
  stone: thing(halves('M50 10q42 0 42 42T50 92 8 56 50 10z', '#a09ca8') + line('M28 34q6-10 16-12', '#d5d1da', 7)),
  aim: thing(
    '<circle cx="50" cy="50" r="40" fill="none" stroke="#fff" stroke-width="12"/><circle cx="50" cy="50" r="40" fill="none" stroke="#f2433a" stroke-width="7"/><path d="M50 0v28M50 72v28M0 50h28M72 50h28" stroke="#f2433a" stroke-width="7"/>',
  ),
  dust: thing(
    '<circle cx="32" cy="60" r="26" fill="#efe5d3"/><circle cx="68" cy="62" r="24" fill="#e0d2ba"/><circle cx="50" cy="42" r="28" fill="#fbf5e9"/>',
  ),
  crack: thing(line('M50 4L42 34 58 48 40 66 50 96M42 34L18 26M58 48l28-8M40 66L20 80', '#3b2a20', 7)),
  loot: thing(place(emoji('money-bag'), { scale: 0.92 }) + place(emoji('coin'), { scale: 0.42, y: 12 })),
} satisfies Frames;
