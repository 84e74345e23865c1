import { shade } from './drawing';
import { field } from './fields';
import { BOTTOM, wide } from './journey';
import { noon } from './skies';
import { air, cloud, group, strewn, sun } from './world';

// The arena from within: sand, a wall with banners, and rows of people who cheer.

const CLOTHES = ['#e5736a', '#f0a956', '#7fb9e6', '#8fcf7f', '#b79be0', '#f3d27a', '#e89ab4'];
const HAIR = ['#5a3b2a', '#8a5530', '#c9803f', '#3f3436', '#e2b25c'];
const SKIN = ['#ffd9b8', '#f2c096', '#d99c6f'];

/** Somebody in the crowd; every third one throws up his arms. */
const person = (x: number, y: number, size: number, cloth: string, hair: string, skin: string, cheers: boolean) =>
  group(
    x,
    y,
    size,
    (cheers
      ? `<path d="M-16-14L-32-56M16-14L32-56" stroke="${cloth}" stroke-width="11" stroke-linecap="round"/><circle cx="-33" cy="-60" r="7" fill="${skin}"/><circle cx="33" cy="-60" r="7" fill="${skin}"/>`
      : '') +
      `<path d="M-24 14q0-42 24-42t24 42z" fill="${cloth}"/><circle cy="-42" r="20" fill="${skin}"/><path d="M-21-42a21 21 0 0 1 42 0q-20-14-42 0z" fill="${hair}"/><circle cx="-7" cy="-40" r="2.6" fill="#4a3426"/><circle cx="7" cy="-40" r="2.6" fill="#4a3426"/>`,
  );

interface Bowl {
  width: number;
  /** Where the wall meets the sand at both sides; in the middle it is further away, and so higher. */
  ground: number;
  bend: number;
}

const ROWS = 6;
const STEP = 74;
const WALL = 150;

/** The outline of the wall at this height above the sand. */
const around = ({ width, ground, bend }: Bowl, up: number) => {
  const y = ground - up;
  return `M0 ${y}Q${width / 2} ${y - 2 * bend} ${width} ${y}`;
};
const heightAt = ({ width, ground, bend }: Bowl, x: number, up: number) =>
  ground - up - bend * (1 - ((2 * x) / width - 1) ** 2);

const flag = (bowl: Bowl, x: number, up: number, colour: string) => {
  const y = heightAt(bowl, x, up);
  return `<path d="M${x - 4} ${y + 10}v-150h8v150z" fill="#8a5530"/><path d="M${x + 4} ${y - 138}q40-16 74 6l-20 22 24 24q-40-18-78 2z" fill="${colour}"/>`;
};

/** A cloth that hangs down from the wall, with a golden sign. */
const cloth = (bowl: Bowl, x: number, colour: string) => {
  const y = heightAt(bowl, x, WALL - 12);
  return `<path d="M${x - 34} ${y}h68v96l-34 24-34-24z" fill="${colour}"/><path d="M${x} ${y}h34v96l-34 24z" fill="${shade(colour, 0.88)}"/><circle cx="${x}" cy="${y + 46}" r="17" fill="#ffd25a"/>`;
};

const gate = (bowl: Bowl) => {
  const x = bowl.width / 2;
  const y = heightAt(bowl, x, 0);
  return `<path d="M${x - 74} ${y + 4}v-70a74 66 0 0 1 148 0v70z" fill="#b98d5a"/><path d="M${x - 56} ${y + 4}v-66a56 52 0 0 1 112 0v66z" fill="#5c4030"/><path d="M${x - 28} ${y}v-108M${x} ${y}v-116M${x + 28} ${y}v-108M${x - 56} ${y - 44}h112" stroke="#8a6845" stroke-width="7"/>`;
};

function stands(bowl: Bowl) {
  const { width, ground } = bowl;
  const tiers = Array.from({ length: ROWS }, (_, i) => {
    const row = ROWS - 1 - i;
    const up = WALL + row * STEP;
    const seat = `<path d="${around(bowl, up + STEP)}V${ground}H0z" fill="${row % 2 ? '#e6cb9a' : '#dcbd88'}"/>`;
    const seats = Math.floor(width / 66);
    const people = strewn(seats, 17 + row * 7, (random, index) => {
      const x = (index + 0.5 + 0.3 * (random() - 0.5) + (row % 2) * 0.5) * 66;
      const pick = (list: readonly string[]) => list[Math.floor(random() * list.length)]!;
      const looks = [pick(CLOTHES), pick(HAIR), pick(SKIN)] as const;
      // Some seats are free.
      return random() < 0.14 ? '' : person(x, heightAt(bowl, x, up + 6), 0.92, ...looks, random() < 0.3);
    });
    // Upper rows are further away, and so a little hazier.
    return `${seat}${people}<path d="${around(bowl, up + STEP)}V${ground}H0z" fill="#ffe9c4" opacity=".1"/>`;
  }).join('');
  const top = WALL + ROWS * STEP;
  const flags = [0.12, 0.31, 0.5, 0.69, 0.88].map((at, i) =>
    flag(bowl, width * at, top, ['#e5534b', '#ffc53d', '#4fa0f0'][i % 3]!),
  );
  const cloths = [0.08, 0.22, 0.36, 0.64, 0.78, 0.92].map((at, i) =>
    cloth(bowl, width * at, i % 2 ? '#4f8fd6' : '#dc5a4c'),
  );
  return (
    flags.join('') +
    `<path d="${around(bowl, top + 16)}V${ground}H0z" fill="#c99f68"/>` +
    tiers +
    `<path d="${around(bowl, WALL)}V${ground}H0z" fill="#d8b37c"/>` +
    `<path d="${around(bowl, WALL)}v22Q${width / 2} ${ground - WALL + 22 - 2 * bowl.bend} 0 ${ground - WALL + 22}z" fill="#efd5a4"/>` +
    gate(bowl) +
    cloths.join('')
  );
}

const SAND = { floor: '#efcf94', light: '#f8e1b2' };

/** Duels for a rank are fought here. */
export const arenaGround = field(
  noon + sun(850, 250, 84) + cloud(230, 330, 1.5),
  stands({ width: 1080, ground: 1130, bend: 52 }),
  SAND.floor,
  SAND.light,
  '',
);

/** One step of the podium: its top, and its front with the number. */
const step = (x: number, y: number, width: number, height: number, colour: string) =>
  `<path d="M${x} ${y}h${width}v${height}h-${width}z" fill="${colour}"/><path d="M${x + width * 0.72} ${y}H${x + width}v${height}h-${width * 0.28}z" fill="${shade(colour, 0.93)}"/><path d="M${x + 26} ${y - 44}h${width - 52}l26 44H${x}z" fill="${shade(colour, 1.12)}"/>`;

const MIDDLE = 720;

/** The best three stand here; the steps are as `src/arena/podium.parts.ts` says. */
export const arena = wide(
  '#59b7ee',
  air(1440, BOTTOM, '#59b7ee', '#a9dcf8', '#fdf3cf', '#fdf3cf') +
    sun(1130, 420, 96, '#fff0ae') +
    cloud(330, 470, 2) +
    cloud(860, 330, 1.4) +
    stands({ width: 1440, ground: 1330, bend: 76 }) +
    `<path d="M0 1330q720-152 1440 0V${BOTTOM}H0z" fill="${SAND.light}"/><path d="M0 1392q720-140 1440 0V${BOTTOM}H0z" fill="${SAND.floor}"/>` +
    strewn(46, 31, (random) => {
      const [x, y] = [random() * 1440, 1480 + random() * 1000];
      return `<ellipse cx="${x}" cy="${y}" rx="${30 + random() * 60}" ry="${7 + random() * 8}" fill="#000" opacity=".06"/>`;
    }) +
    `<ellipse cx="${MIDDLE}" cy="1686" rx="560" ry="58" fill="#000" opacity=".13"/>` +
    step(MIDDLE - 500, 1490, 340, 190, '#c9cfdb') +
    step(MIDDLE + 160, 1520, 340, 160, '#d99a63') +
    step(MIDDLE - 170, 1410, 340, 280, '#ffc94d'),
);
