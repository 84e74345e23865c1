/*
 * Draws two tall pictures, a ranch by day and a clearing by night, from strings of SVG shapes that
 * are built once when the module loads. In both, later shapes cover earlier ones, so the pieces
 * run from the sky through the far hills to the foreground. The ranch uses picture coordinates
 * throughout. In the clearing only the sky and the stars do; its land sits in a group that is
 * shifted up by UP, so a height there is 360 larger than where it appears.
 */
import { shade } from './drawing';
import { BOTTOM, beams, wide } from './journey';
import { air, bush, cloud, flower, grass, group, hills, mountain, pine, stone, strewn, sun, tree } from './world';

const WIDTH = 1440;
const MIDDLE = WIDTH / 2;

/**
 * The two inner toes sit higher than the outer ones, at -14 against -8, which bends the row into
 * an arc.
 */
const paw = (x: number, y: number, size: number, colour: string) =>
  group(
    x,
    y,
    size,
    `<ellipse cy="6" rx="13" ry="10" fill="${colour}"/>${[-15, -5, 5, 15].map((toe) => `<circle cx="${toe}" cy="${Math.abs(toe) < 9 ? -14 : -8}" r="5" fill="${colour}"/>`).join('')}`,
  );

/** Where pets sleep: a round door under a broad roof. */
const den = (x: number, y: number, size: number) =>
  group(
    x,
    y,
    size,
    `<path d="M-110-120H110V0H-110z" fill="#f6e6c8"/><path d="M0-120H110V0H0z" fill="#e6d2ac"/><path d="M-110-12H110V0H-110z" fill="#b9aea2"/><path d="M-50 0v-46a50 50 0 0 1 100 0V0z" fill="#8a5530"/><path d="M-38 0v-46a38 38 0 0 1 76 0V0z" fill="#4a2f20"/><path d="M-150-108L-84-214H84L150-108z" fill="#e8795a"/><path d="M0-214H84L150-108H0z" fill="#cf6347"/><path d="M-156-116H156V-98H-156z" fill="#a8472f"/><circle cy="-158" r="34" fill="#fff3da"/>${paw(0, -156, 1.2, '#e8795a')}<path d="M64-88h30v30H64z" fill="#ffe27a"/><path d="M-94-88h30v30h-30z" fill="#ffe27a"/><path d="M77-88h4v30h-4zM-81-88h4v30h-4z" fill="#8a5530"/>`,
  );

/** A white picket fence with a gap. */
function fence(y: number, from: number, to: number) {
  // One more picket than there are whole gaps, because both ends of a row need one. From 640 to
  // 1420 there are 17 gaps of 44, hence 18 pickets, the last at 1388 and not at 1420.
  const pickets = Array.from({ length: Math.floor((to - from) / 44) + 1 }, (_, i) => {
    const x = from + i * 44;
    return `<path d="M${x - 10} ${y}v-62l10-14 10 14v62z" fill="#fffaf0"/><path d="M${x} ${y}v-76l10 14v62z" fill="#e4d9c6"/>`;
  });
  // `up` is the distance from the ground to the rail's upper edge. The rail runs 16 units past
  // both ends of the range.
  const rail = (up: number) => `<path d="M${from - 16} ${y - up}H${to + 16}v12H${from - 16}z" fill="#f1e7d5"/>`;
  // The rails come first so that the pickets stand in front of them.
  return rail(52) + rail(26) + pickets.join('');
}

/**
 * The origin is the middle of the water, unlike the den, whose origin is at its foot. The green
 * ellipse is larger than the blue one and remains visible as a bank around it.
 */
const pond = (x: number, y: number, size: number) =>
  group(
    x,
    y,
    size,
    `<ellipse rx="190" ry="58" fill="#6fb353"/><ellipse rx="172" ry="48" fill="#4fa8dc"/><path d="M-150 10Q0 46 150 10 120 46 0 48T-150 10z" fill="#7cc7ee"/><path d="M-70-14h60M20-4h70" stroke="#bfe8fb" stroke-width="7" stroke-linecap="round"/><ellipse cx="-92" cy="14" rx="26" ry="9" fill="#7fc65c"/><ellipse cx="70" cy="-22" rx="20" ry="7" fill="#7fc65c"/><circle cx="-92" cy="7" r="8" fill="#ff9fb0"/>`,
  );

/** Trodden ground without grass. */
const trodden = (x: number, y: number, rx: number, ry: number, colour = '#ecd6a2') =>
  `<ellipse cx="${x}" cy="${y + 8}" rx="${rx}" ry="${ry}" fill="${shade(colour, 0.86)}"/><ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${colour}"/>`;

const meadow = strewn(130, 53, (random, i) => {
  // Starts a little below the edge of the field at 1316, so plants stand on the grass and not on
  // the hills behind.
  const y = 1340 + 1140 * random();
  const x = random() * WIDTH;
  // Things lower in the picture are nearer and so larger: 0.9 at 1340, about 2.2 at 2480.
  const size = 0.9 + (y - 1340) / 900;
  // Flowers fall on multiples of three. As 3 and 4 share no factor, the remainder by 4 still
  // reaches all four colours: 0, 3, 6 and 9 give 0, 3, 2 and 1.
  return i % 3
    ? grass(x, y, size, '#7cc25a')
    : flower(x, y, size * 1.15, ['#ffffff', '#ff9fb0', '#ffd25a', '#b7a0f0'][i % 4]!);
});

/** Where the player's pets live. The nest stands in its middle, the gate at the right. */
export const ranch = wide(
  '#5cb6ee',
  air(WIDTH, BOTTOM, '#5cb6ee', '#a9ddf8', '#fdf5d8', '#fdf5d8') +
    // Without a sun, since the picture is darkened in the evening.
    cloud(980, 560, 1.9) +
    cloud(300, 860, 1.5) +
    cloud(1260, 900, 1.3) +
    mountain(1240, 1180, 2.6, '#b9d5ea') +
    mountain(1060, 1180, 1.7, '#c6deef') +
    mountain(140, 1180, 2.2, '#b9d5ea') +
    hills(WIDTH, 1160, 40, 2, BOTTOM, '#c4e69a', 1) +
    pine(860, 1170, 1.2, '#5aa873') +
    pine(920, 1182, 1.5, '#4f9f66') +
    hills(WIDTH, 1240, 22, 1, BOTTOM, '#aede83', 3) +
    tree(230, 1270, 2.7) +
    tree(1270, 1276, 3) +
    tree(1120, 1250, 1.8, '#7cc25f') +
    den(455, 1300, 1.25) +
    fence(1318, 640, 1420) +
    fence(1318, 20, 280) +
    bush(640, 1326, 1.2) +
    bush(290, 1330, 1.4) +
    `<path d="M0 1316H${WIDTH}V${BOTTOM}H0z" fill="#9bd872"/>` +
    meadow +
    trodden(MIDDLE, 1444, 250, 54) +
    trodden(1065, 1390, 200, 42) +
    trodden(455, 1340, 100, 20) +
    pond(250, 1690, 0.9) +
    stone(90, 1640, 1.5) +
    stone(1330, 1700, 1.7) +
    bush(1400, 1960, 2.4) +
    bush(30, 2060, 2.6),
);

const fireflies = strewn(44, 17, (random) => {
  // Heights count inside the shifted group, so 900 to 2100 appears at 540 to 1740 in the picture.
  const [x, y, r] = [random() * WIDTH, 900 + random() * 1200, 3 + random() * 4];
  return `<circle cx="${x}" cy="${y}" r="${r * 2.4}" fill="#d8ff9a" opacity=".22"/><circle cx="${x}" cy="${y}" r="${r}" fill="#f2ffc9"/>`;
});
/**
 * Drawn outside the shifted group, directly on the sky, so these heights are those of the picture.
 * The land painted afterwards hides the stars that fall behind it.
 */
const nightStars = strewn(130, 29, (random) => {
  const [x, y, r] = [random() * WIDTH, random() * 1150, 1.5 + random() * 3.5];
  return `<circle cx="${x}" cy="${y}" r="${r}" fill="#fff" opacity="${0.5 + random() * 0.5}"/>`;
});
/**
 * The darkest tone belongs to the large pines in front, the second to the row at the back, and the
 * lightest to the hill between them, which keeps the layers apart.
 */
const dark = ['#241d52', '#2e2663', '#393073'] as const;

/** How far the land lies above the middle of the picture: below is room for buttons. */
const UP = 360;
/**
 * The lower edge for hills inside the shifted group. With plain BOTTOM they would end 360 units
 * above the edge of the picture.
 */
const DEEP = BOTTOM + UP;

/** The clearing at night where pets are called, the moon behind the gate. */
export const clearing = wide(
  '#120d33',
  air(WIDTH, 1100, '#120d33', '#2c2468', '#5b45a0') +
    nightStars +
    group(
      0,
      -UP,
      1,
      `<g opacity=".5">${beams(1090)}</g>` +
        sun(MIDDLE, 1090, 330, '#e9e1ff') +
        '<circle cx="640" cy="980" r="46" fill="#d3c8f5"/><circle cx="830" cy="1190" r="62" fill="#d3c8f5"/><circle cx="840" cy="930" r="26" fill="#d3c8f5"/>' +
        mountain(160, 1300, 3.2, '#4b3f8f', '#7c6fc0') +
        mountain(1290, 1300, 3.6, '#463a88', '#7c6fc0') +
        [60, 170, 300, 420, 1010, 1130, 1260, 1390]
          .map((x, i) => pine(x, 1350 + (i % 3) * 14, 2.4 + (i % 3) * 0.6, dark[1]))
          .join('') +
        hills(WIDTH, 1290, 24, 2, DEEP, dark[2], 1) +
        [-10, 130, 1310, 1450].map((x, i) => pine(x, 1540, 5 + (i % 2), dark[0])).join('') +
        hills(WIDTH, 1400, 16, 1, DEEP, '#2f3f6b', 3) +
        strewn(80, 41, (random) => grass(random() * WIDTH, 1460 + random() * 1400, 1.8, '#3b5280')) +
        trodden(MIDDLE, 1580, 470, 120, '#6a5fa3') +
        `<ellipse cx="${MIDDLE}" cy="1580" rx="400" ry="96" fill="none" stroke="#9d8fe0" stroke-width="6" stroke-dasharray="46 22"/>` +
        fireflies,
    ),
);
