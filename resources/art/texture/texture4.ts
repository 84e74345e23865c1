import { type Drawing, emoji, icon, line, place } from '../drawing';
import { halves } from '../items/shapes';
import type { Frames } from '../sheet';

const thing = (body: string): Drawing => icon(body, 160);

/** Down in the mine. */
export default {
  pit: thing(
    '<ellipse cx="50" cy="60" rx="48" ry="28" fill="#8a5f44"/><ellipse cx="50" cy="56" rx="42" ry="22" fill="#5b3c2c"/><ellipse cx="50" cy="60" rx="34" ry="15" fill="#3b2620"/>',
  ),
  frame: thing(
    `${halves('M6 18h88v14H6z', '#a8683a')}${halves('M10 32h14v64H10z', '#c98a52', 17)}${halves('M76 32h14v64H76z', '#c98a52', 83)}${line('M24 46l14-14M76 46L62 32', '#8a5530', 8)}`,
  ),
  torch: thing(`${halves('M44 44h12l-4 52h-4z', '#8a5530')}${place(emoji('fire'), { scale: 0.56, y: -22 })}`),
  ore: thing(place(emoji('rock'), { scale: 0.94 }) + line('M28 62l12-8 8 12 14-22 8 8', '#ffc53d', 6)),
  pick: thing(emoji('pick')),
  chains: thing(emoji('chains')),
  cage: thing(
    `${halves('M12 12h76v12H12z', '#6d7a8c')}${halves('M12 84h76v12H12z', '#6d7a8c')}${line('M20 24v60M35 24v60M50 24v60M65 24v60M80 24v60', '#97a5b4', 7)}`,
  ),
  shovel: thing(
    `${place(`${halves('M45 6h10v52H45z', '#a8683a')}${halves('M34 4h32v9H34z', '#8a5530')}${halves('M30 54h40v20q0 18-20 24-20-6-20-24z', '#b4c2d0')}`, { turn: 34 })}`,
  ),
} satisfies Frames;
