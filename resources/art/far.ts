import { SIZE } from '../kit/look';
import { type Drawing, emoji, large, shade } from './drawing';
import { GRASS } from './ground';
import { bush, grass, keep, mountain, pine, strewn, tree } from './world';

const WIDTH = 1200;
const HEIGHT = 640;
/** From the lower edge of the picture up to the horizon in the middle. */
const RISE = 160;
const MIDDLE = WIDTH / 2;

/** The horizon of the round world. */
const rim = (x: number) => HEIGHT - RISE + SIZE.wheel - Math.sqrt(SIZE.wheel ** 2 - (x - MIDDLE) ** 2);

/** A hill that has sunk to the horizon before the next place begins. */
const hill = (high: number) => (x: number) => rim(x) - high * Math.max(0, 1 - ((x - MIDDLE) / 545) ** 2);
const near = hill(64);
const beyond = hill(150);

/** The background of a place: things on two hills, and the grass of the horizon before them. */
function far(colour: string, things: string): Drawing {
  const line = (height: (x: number) => number) =>
    Array.from({ length: 41 }, (_, i) => `${i * 30} ${height(i * 30).toFixed(1)}`).join('L');
  const land = (height: (x: number) => number, tone: string) =>
    `<path d="M${line(height)}L${line(rim).split('L').reverse().join('L')}z" fill="${tone}"/>`;
  const tufts = strewn(20, 5, (random) => {
    const x = 80 + random() * (WIDTH - 160);
    return grass(x, rim(x) + 6, 1.1, GRASS);
  });
  const edge = `<path d="M${line(rim)}" fill="none" stroke="${GRASS}" stroke-width="10"/>`;
  return large(WIDTH, HEIGHT, land(beyond, shade(colour, 1.1)) + things + land(near, colour) + tufts + edge);
}

const house = (x: number, y: number, size: number, wall: string, roof: string) =>
  `<g transform="translate(${x} ${y}) scale(${size})"><path d="M-40-60H40V20H-40z" fill="${wall}"/><path d="M0-60H40V20H0z" fill="${shade(wall, 0.9)}"/><path d="M-52-56L0-110 52-56z" fill="${roof}"/><path d="M0-110L52-56H0z" fill="${shade(roof, 0.86)}"/><path d="M-10-40h20v20h-20z" fill="#ffe27a"/></g>`;

const pennant = (x: number, y: number, colour: string) =>
  `<path d="M${x} ${y}v-130h7v130z" fill="#8a5530"/><path d="M${x + 7} ${y - 128}l56 20-56 20z" fill="${colour}"/>`;

/** Rows of seats, seen from the fighting ground. */
const stands = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size})">${[0, 1, 2, 3]
    .map(
      (row) =>
        `<path d="M${-190 + row * 10}${-30 - row * 34}h${380 - row * 20}v40h-${380 - row * 20}z" fill="${row % 2 ? '#e9d3a6' : '#d9bd88'}"/>`,
    )
    .reverse()
    .join(
      '',
    )}${[-150, -75, 0, 75, 150].map((left) => `<path d="M${left - 16} 20v-34a16 16 0 0 1 32 0v34z" fill="#8a6845"/>`).join('')}</g>`;

const balloon = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size})">${emoji('balloon')}</g>`;

/** A place on the further hill, `x` from the middle; the near hill hides the foot of what stands there. */
const at = (x: number, sunk = 14) => [MIDDLE + x, near(MIDDLE + x) + sunk] as const;

/** The backgrounds of the home scene's four places. */
export const farPictures: Record<string, Drawing> = {
  'texture/far_mine': far(
    '#8fb36f',
    mountain(...at(-310, 40), 2.1, '#a58d86') +
      mountain(...at(330, 40), 1.9, '#a58d86') +
      mountain(...at(20, 40), 2.7, '#947b76') +
      pine(...at(-440), 1.2) +
      pine(...at(-390), 1.5, '#4f9f66') +
      pine(...at(430), 1.4),
  ),
  'texture/far_arena': far(
    '#b9cf74',
    stands(...at(0, 20), 2.1) +
      pennant(...at(-340), '#e5534b') +
      pennant(...at(330), '#4fa0f0') +
      tree(...at(-430), 1.4) +
      tree(...at(430), 1.5),
  ),
  'texture/far_smithy': far(
    '#8ccb68',
    keep(...at(380), 1.2) +
      house(...at(-330), 1.1, '#f1e3c8', '#c9714a') +
      house(...at(-240), 0.9, '#e9d3ae', '#7f9fc4') +
      pine(...at(-460), 1.2) +
      pine(...at(-410), 1.5, '#4f9f66') +
      pine(...at(470), 1.2),
  ),
  'texture/far_shop': far(
    '#a3c778',
    house(...at(-420), 1, '#ffe3c4', '#e57f9a') +
      house(...at(-320), 1.4, '#fff0d6', '#6fb3e0') +
      house(...at(320), 1.4, '#ffe3c4', '#f0a53a') +
      house(...at(420), 1, '#fff0d6', '#9b6be0') +
      bush(...at(-230), 1.5) +
      balloon(MIDDLE - 470, 110, 1.3) +
      balloon(MIDDLE + 340, 10, 1.6),
  ),
};
