import { type Drawing, emoji, large, shade } from './drawing';
import { bush, keep, mountain, pine, tree } from './world';

const WIDTH = 1500;
const HEIGHT = 560;

/** A land on the horizon that sinks to both sides, as the round ground before it does. */
function far(colour: string, things: string): Drawing {
  const hill = (y: number, tone: string) =>
    `<path d="M0 ${HEIGHT}V${y + 150}Q750 ${y - 150} ${WIDTH} ${y + 150}V${HEIGHT}z" fill="${tone}"/>`;
  return large(WIDTH, HEIGHT, `${things}${hill(430, shade(colour, 1.08))}${hill(470, colour)}`);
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

/** Where the ground is at x, a little below its edge. */
const at = (x: number, sunk = 14) => [x, 430 + 150 * ((x - WIDTH / 2) / (WIDTH / 2)) ** 2 + sunk] as const;

/** What lies behind the four places of the home scene. */
export const farPictures: Record<string, Drawing> = {
  'texture/far_mine': far(
    '#8fb36f',
    mountain(...at(400, 60), 2.6, '#a58d86') +
      mountain(...at(1110, 60), 2.4, '#a58d86') +
      mountain(...at(760, 60), 3, '#947b76') +
      pine(...at(540), 1.3) +
      pine(...at(970), 1.5, '#4f9f66'),
  ),
  'texture/far_arena': far(
    '#b9cf74',
    pennant(600, 250, '#ffc53d') +
      pennant(890, 250, '#ffc53d') +
      stands(750, 420, 1.7) +
      pennant(...at(400), '#e5534b') +
      pennant(...at(1090), '#4fa0f0') +
      tree(...at(300), 1.5) +
      tree(...at(1200), 1.6),
  ),
  'texture/far_smithy': far(
    '#8ccb68',
    keep(...at(1000), 1.2) +
      house(...at(520), 1.2, '#f1e3c8', '#c9714a') +
      house(...at(640), 1, '#e9d3ae', '#7f9fc4') +
      pine(...at(410), 1.7) +
      pine(...at(320), 1.3, '#4f9f66') +
      pine(...at(1170), 1.6) +
      tree(...at(800), 1.2),
  ),
  'texture/far_shop': far(
    '#a3c778',
    house(...at(440), 1.3, '#ffe3c4', '#e57f9a') +
      house(...at(590), 1.6, '#fff0d6', '#6fb3e0') +
      house(...at(920), 1.6, '#ffe3c4', '#f0a53a') +
      house(...at(1070), 1.3, '#fff0d6', '#9b6be0') +
      bush(...at(755), 1.7) +
      balloon(300, 60, 1.5) +
      balloon(1060, 20, 1.7),
  ),
};
