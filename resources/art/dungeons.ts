/*
 * Draws the backgrounds of the dungeons' fights, the pieces of the tower and two pictures for
 * tabs, all as SVG text. Small helpers return fragments; scenes join them, and what is joined
 * later is painted over what came before. `field`, `screen` and `large` turn the text into a
 * Drawing. The scenes are constants made when the module loads, so helpers held in constants must
 * stand above their first use, and an unknown icon name throws at import. `gates` cuts its views
 * out of finished scenes, while `tower` redraws the tower small.
 */
import { type Drawing, emoji, large, shade } from './drawing';
import { field } from './fields';
import { crystals } from './lands/fire';
import { stands } from './lands/land';
import { noon, screen } from './skies';
import { air, bush, cloud, flower, grass, group, hills, pine, stone, strewn, sun, tree } from './world';

// The backgrounds of the dungeons' fights and pages. The ground begins at 1120, and fighters stand at 1370.

/** A cave with one light in its middle; `rock` is its nearest wall. */
function cave(rock: string, light: string) {
  // An arch around x 540. Its sides rise to 900 - 0.3 x height and its crown lies one height above
  // that: for 500 and 620 the sides end at 714 and the crown is at 94. The feet at 1200 vanish
  // under the ground, which `field` paints later.
  const ring = (width: number, height: number, tone: number) =>
    `<path d="M${540 - width} 1200V${900 - height * 0.3}q0-${height} ${width}-${height}t${width} ${height}V1200z" fill="${shade(rock, tone)}"/>`;
  const teeth = [70, 210, 330, 760, 900, 1010].map((x, index) => {
    // Uneven lengths without chance, so they come out the same each time: 190, 273, 206, 289, 222
    // and 305.
    const length = 190 + ((index * 83) % 150);
    return `<path d="M${x - 52} 300h104l-40 ${length}q-12 26-24 0z" fill="${shade(rock, 0.86)}"/>`;
  });
  // The widest ring comes first, because each later one covers the middle of the one before; the
  // rising tones make the cave brighter inward. Where the two see-through ellipses overlap, the
  // light covers 1 - 0.65 x 0.5, about 68 percent.
  return `<path d="M0 0h1080v1920H0z" fill="${rock}"/><path d="M0 0h1080v330q-270 90-540 0T0 330z" fill="${shade(rock, 0.86)}"/>${teeth.join('')}${ring(500, 620, 1.14)}${ring(400, 500, 1.3)}${ring(290, 380, 1.5)}<ellipse cx="540" cy="1000" rx="230" ry="210" fill="${light}" opacity=".35"/><ellipse cx="540" cy="1030" rx="140" ry="130" fill="${light}" opacity=".5"/>`;
}

const torch = (x: number, y: number) =>
  group(
    x,
    y,
    1,
    `<circle cy="-70" r="88" fill="#ffd27a" opacity=".22"/><path d="M-9-30H9L5 70H-5z" fill="#7b4524"/><path d="M-18-38H18v14H-18z" fill="#5a3a24"/><g transform="translate(-42 -128)scale(.84)">${emoji('fire')}</g>`,
  );

/** A heap of coins. */
function hoard(x: number, y: number, width: number) {
  const height = width * 0.42;
  const coins = strewn(26, Math.round(x), (random) => {
    const [across, up] = [random() * 2 - 1, random()];
    // Coins spread less the higher they lie, which keeps them on the heap. In a heap 520 wide, a
    // coin at half height is at most 117 from the middle, about where the left slope is.
    const reach = (1 - up) * 0.9;
    return `<ellipse cx="${(across * reach * width) / 2}" cy="${-up * height * 0.92}" rx="17" ry="8" fill="${up > 0.5 ? '#ffe27a' : '#ffcf4a'}" stroke="#c98a1e" stroke-width="3"/>`;
  });
  return group(
    x,
    y,
    1,
    `<path d="M${-width / 2} 0Q${-width * 0.2}-${height * 0.5} 0-${height}T${width / 2} 0z" fill="#e8a92c"/><path d="M0-${height}Q${width * 0.2}-${height * 0.5} ${width / 2} 0H${width * 0.1}z" fill="#cf8f1f"/>${coins}`,
  );
}

const dummy = (x: number, y: number, size: number) =>
  group(
    x,
    y,
    size,
    `<path d="M-7-90H7V0H-7z" fill="#8a5530"/><path d="M-56-104H56v13H-56z" fill="#9a6238"/><path d="M-28-118q28-12 56 0l-6 78q-22 10-44 0z" fill="#e5c07a"/><path d="M4-122q14 0 24 4l-6 78q-8 4-18 5z" fill="#cfa65e"/><circle cy="-142" r="26" fill="#e5c07a"/><path d="M-25-96H25v9H-25z" fill="#d9574a"/><circle cx="-9" cy="-144" r="4" fill="#4a3426"/><circle cx="9" cy="-144" r="4" fill="#4a3426"/>`,
  );

function fence(y: number, tone: string) {
  const pales = Array.from({ length: 28 }, (_, index) => {
    // Pales are 38 wide at steps of 40, which leaves a gap of 2. As 37 leaves 1 when divided by 3,
    // the heights repeat as 150, 164, 178, all above the rail at 96.
    const [x, high] = [index * 40, 150 + ((index * 37) % 3) * 14];
    return `<path d="M${x} ${y}v-${high}l19-30 19 30v${high}z" fill="${index % 2 ? tone : shade(tone, 0.92)}"/>`;
  });
  return `${pales.join('')}<path d="M0 ${y - 96}h1080v16H0z" fill="${shade(tone, 0.74)}"/>`;
}

/**
 * The darker lower half repeats the notch of the cloth: 110 - 30 is the 80 of the last path, so
 * change them together. `colour` must be # and six hex digits, since `shade` reads it by position.
 */
const pennant = (x: number, y: number, colour: string) =>
  `<path d="M${x} ${y}v-300h9v300z" fill="#7b4524"/><path d="M${x + 9} ${y - 296}h110l-30 34 30 34h-110z" fill="${colour}"/><path d="M${x + 9} ${y - 262}h80l30 34h-110z" fill="${shade(colour, 0.88)}"/>`;

/**
 * Distant things have their feet a little below the edge of the ground, which is painted over
 * them: at x 300 that edge is at about 1076, so the pennant's foot at 1100 is hidden. The last
 * argument comes after the ground and stands on it.
 */
const yard = field(
  noon + sun(250, 330, 96) + cloud(820, 420, 1.6) + cloud(480, 610, 1.1),
  hills(1080, 1000, 60, 2, 1920, '#b5e096', 1) +
    pine(60, 1010, 2) +
    pine(1010, 1010, 2.3) +
    fence(1130, '#b9824e') +
    pennant(300, 1100, '#e5534b') +
    pennant(760, 1100, '#4fa0f0') +
    stands(emoji('tent'), 540, 1120, 300),
  '#ddb877',
  '#e8c98f',
  dummy(130, 1240, 1.25) +
    dummy(950, 1240, 1.25) +
    stands(emoji('bullseye'), 290, 1180, 120) +
    stands(emoji('crossed-swords'), 800, 1176, 110) +
    grass(60, 1330, 1.4) +
    stone(1010, 1850, 1.5),
);

/**
 * The crown's 960 follows from the middle heap, whose top is at 1130 - 0.42 x 420, about 954.
 * Another width for that heap needs another height for the crown.
 */
const vault = field(
  cave('#5d3f5e', '#ffd25a'),
  hoard(210, 1150, 520) +
    hoard(860, 1150, 560) +
    hoard(540, 1130, 420) +
    torch(110, 820) +
    torch(970, 820) +
    stands(emoji('crown'), 540, 960, 120),
  '#a37a72',
  '#c39a80',
  stands(emoji('money-bag'), 330, 1190, 130) +
    stands(emoji('money-bag'), 760, 1186, 110) +
    stands(emoji('gem-stone'), 80, 1260, 84) +
    stands(emoji('coin'), 190, 1236, 54) +
    stands(emoji('coin'), 960, 1250, 62) +
    stands(emoji('trophy'), 1010, 1330, 100) +
    stone(90, 1830, 1.5, '#7a5a62'),
);

/**
 * Each sleeper lies 40 further right and 32 higher and is 18 shorter, from 160 down to 106, as the
 * rails close from 150 apart to 70 in the distance.
 */
const rails = `<path d="M180 1250L330 1130M330 1250L400 1130" stroke="#6c6478" stroke-width="10"/>${[0, 1, 2, 3]
  .map(
    (index) =>
      `<path d="M${176 + index * 40} ${1246 - index * 32}h${160 - index * 18}" stroke="#7b5a44" stroke-width="12"/>`,
  )
  .join('')}`;
const cart = group(
  270,
  1170,
  1,
  `<path d="M-90-96H90L70 0H-70z" fill="#7d8797"/><path d="M20-96H90L70 0H20z" fill="#687182"/><path d="M-98-108H98v18H-98z" fill="#59606e"/>${crystals(-36, -104, 0.6, '#4fb4f5')}${crystals(30, -104, 0.75, '#9b6be0')}<circle cx="-44" cy="6" r="20" fill="#4a4f5b"/><circle cx="44" cy="6" r="20" fill="#4a4f5b"/>`,
);
/**
 * `cart` has to follow `rails`, or the track would run across it.
 */
const mine = field(
  cave('#34466b', '#8fe3f5'),
  crystals(110, 1140, 3.1, '#4fb4f5') +
    crystals(960, 1140, 3.6, '#9b6be0') +
    crystals(770, 1130, 2.1, '#5fd0c8') +
    crystals(450, 1126, 1.4, '#9b6be0') +
    torch(300, 800) +
    torch(800, 780),
  '#6f7f9c',
  '#8b9cb8',
  rails +
    cart +
    stands(emoji('hammer-and-pick'), 930, 1260, 130) +
    crystals(60, 1300, 0.9, '#4fb4f5') +
    stone(1000, 1840, 1.7, '#59688a') +
    stone(140, 1270, 1.2, '#59688a'),
);

/**
 * Offsets and radius grow with the tree, so the fruit keeps its place in the crown: at size 3 the
 * first one is 90 left, 180 up and 21 in radius.
 */
const fruitTree = (x: number, y: number, size: number, fruit: string) =>
  tree(x, y, size) +
  [
    [-30, -60],
    [4, -92],
    [26, -58],
    [-6, -62],
  ]
    .map(([dx, dy]) => `<circle cx="${x + dx! * size}" cy="${y + dy! * size}" r="${7 * size}" fill="${fruit}"/>`)
    .join('');
const bed = (x: number, y: number, what: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="150" ry="26" fill="#9a6c48"/>${[-90, 0, 90].map((by) => stands(emoji(what), x + by, y, 84)).join('')}`;
const orchard = field(
  noon + sun(830, 320, 96) + cloud(240, 420, 1.7) + cloud(620, 640, 1.1),
  hills(1080, 1000, 60, 2, 1920, '#c4e69a', 1) +
    hills(1080, 1080, 36, 1, 1920, '#a6da7c', 3) +
    fruitTree(120, 1130, 3, '#e5534b') +
    fruitTree(960, 1130, 3.2, '#ffa52c') +
    fruitTree(400, 1110, 1.9, '#ffcf4a') +
    fruitTree(700, 1110, 1.7, '#e5534b') +
    bush(540, 1130, 1.5),
  '#b9d67c',
  '#cfe79a',
  bed(200, 1220, 'carrot') +
    bed(880, 1224, 'tomato') +
    stands(emoji('honey-pot'), 540, 1176, 96) +
    flower(80, 1330, 1.6, '#fff') +
    flower(1000, 1360, 1.6, '#ff9fb0') +
    stands(emoji('basket'), 1000, 1870, 120),
);

const stars = strewn(
  70,
  11,
  (random) =>
    `<circle cx="${random() * 1080}" cy="${random() * 900}" r="${1.5 + random() * 3.5}" fill="#fff" opacity="${0.5 + random() * 0.5}"/>`,
);
/** So high up that clouds lie below. */
const heights = air(1080, 1920, '#26336e', '#5b62b5', '#c99ad0', '#ffd3a6');
function merlons(y: number, wall: string) {
  // Seven merlons, 104 wide at steps of 166, run from -16 to 1084, past both edges of the picture.
  // Each reaches 10 below `y`, where the wall painted afterwards hides its foot.
  const teeth = [0, 1, 2, 3, 4, 5, 6].map((index) => {
    const x = index * 166 - 16;
    return `<path d="M${x} ${y - 90}h104v100h-104z" fill="${wall}"/><path d="M${x} ${y - 90}h104v16h-104z" fill="${shade(wall, 1.12)}"/>`;
  });
  return `${teeth.join('')}<path d="M0 ${y}h1080v90H0z" fill="${shade(wall, 0.92)}"/>`;
}
/**
 * Five rows of slabs, 130 high, fill the ground from 1270 to exactly 1920. Odd rows shift their
 * joints by 145, half of the 290 between them.
 */
const terrace = field(
  heights +
    stars +
    `<circle cx="800" cy="330" r="130" fill="#fff6cf" opacity=".16"/><circle cx="800" cy="330" r="88" fill="#fffdf0"/>`,
  cloud(190, 1010, 2.6, '#f4dcec', '#dcb6d8') +
    cloud(860, 980, 3, '#f4dcec', '#dcb6d8') +
    cloud(520, 1040, 2.3, '#fdeaf0', '#e6c6dc') +
    pennant(140, 1080, '#e5534b') +
    pennant(820, 1080, '#ffc53d') +
    merlons(1090, '#a59ab8'),
  '#b7aec6',
  '#cfc7dc',
  Array.from(
    { length: 5 },
    (_, row) =>
      `<path d="M0 ${1270 + row * 130}h1080" stroke="#a096b3" stroke-width="6"/>${[0, 1, 2, 3].map((at) => `<path d="M${at * 290 + (row % 2) * 145 + 60} ${1270 + row * 130}v130" stroke="#a096b3" stroke-width="6"/>`).join('')}`,
  ).join(''),
);

// The tower from outside

const FLOOR = { width: 860, height: 460 };

/** One floor of the tower, open to the front, where the next guard stands. */
function storey(): Drawing {
  // The roof takes the same width, and the wall runs from 30 to 830 in both, so the pieces line up
  // when stacked.
  const { width, height } = FLOOR;
  const [wall, dark] = ['#a79bbb', '#8f83a6'];
  const bricks = strewn(26, 17, (random) => {
    // Leaves room for a brick of 64 x 26: its right side stays below 804, inside the wall that
    // ends at 830.
    const [x, y] = [random() * (width - 170) + 50, 60 + random() * (height - 120)];
    return `<rect x="${x}" y="${y}" width="64" height="26" rx="6" fill="${random() > 0.5 ? shade(wall, 1.07) : shade(wall, 0.94)}"/>`;
  });
  const column = (x: number) =>
    `<path d="M${x} 96h56v${height - 150}h-56z" fill="#cbc2da"/><path d="M${x + 32} 96h24v${height - 150}h-24z" fill="#b4a9c7"/><path d="M${x - 12} 78h80v26h-80z" fill="#ded6ea"/><path d="M${x - 12} ${height - 66}h80v24h-80z" fill="#ded6ea"/>`;
  const hall = `M150 ${height - 48}V210q0-120 280-120t280 120V${height - 48}z`;
  return large(
    width,
    height,
    `<path d="M30 0h${width - 60}v${height}H30z" fill="${wall}"/><path d="M${width - 130} 0h100v${height}h-100z" fill="${dark}"/>${bricks}<path d="${hall}" fill="#4c4270" stroke="#ded6ea" stroke-width="16"/><path d="M166 ${height - 48}V300h528v${height - 348}z" fill="#5c5186"/><ellipse cx="430" cy="${height - 60}" rx="264" ry="34" fill="#7a6ea6"/>${column(76)}${column(width - 132)}<path d="M0 ${height - 46}h${width}v46H0z" fill="#e6dff0"/><path d="M0 ${height - 18}h${width}v18H0z" fill="#b4a9c7"/>`,
  );
}

/** The top of the tower. */
function roof(): Drawing {
  const { width } = FLOOR;
  return large(
    width,
    420,
    `<path d="M${width / 2} 20L${width - 40} 330H40z" fill="#e2604f"/><path d="M${width / 2} 20L${width - 40} 330H${width / 2 + 90}z" fill="#c54b3d"/><path d="M10 318h${width - 20}v50H10z" fill="#e6dff0"/><path d="M30 368h${width - 60}v52H30z" fill="#a79bbb"/><g transform="translate(${width / 2 - 75} -10)scale(1.5)">${emoji('crown')}</g>`,
  );
}

// The pictures of the tabs

const KIND = { width: 940, height: 390 };

/** Four gates side by side, and behind each its dungeon. */
export function gates(): Drawing {
  const { width, height } = KIND;
  const arch = 'M8 360V130Q8 20 104 20t96 110v230z';
  const gate = ({ body }: Drawing, index: number) => {
    // The steps are 228 wide but only 226 apart, so neighbours overlap by 2 and show no seam.
    const x = 26 + index * 226;
    // At 0.3 a scene of 1080 is 324 wide, and moving it by -58 puts its middle, 540, at 104, the
    // middle of the arch. What shows is roughly x 220 to 860 and y 553 to 1687 of the scene. The
    // index keeps the clip ids apart, so that each gate is cut by its own. The thinner outline
    // comes after the scene and covers its cut edge.
    return `<g transform="translate(${x} 8)"><path d="${arch}" fill="none" stroke="#7d6a5c" stroke-width="34"/><clipPath id="gate${index}"><path d="${arch}"/></clipPath><g clip-path="url(#gate${index})"><g transform="translate(-58 -134) scale(.3)"><g transform="translate(0 -40)">${body}</g></g></g><path d="${arch}" fill="none" stroke="#b3a08c" stroke-width="18"/><path d="M-10 356h228v26h-228z" fill="#93806d"/></g>`;
  };
  return large(
    width,
    height,
    `<path d="M0 0h${width}v${height}H0z" fill="#e9cf9c"/>${strewn(40, 5, (random) => `<rect x="${random() * width}" y="${random() * height}" width="70" height="28" rx="8" fill="#dcbf88"/>`)}${[yard, vault, mine, orchard].map(gate).join('')}`,
  );
}

/** The tower, so high that its head is among the stars. */
export function tower(): Drawing {
  const { width, height } = KIND;
  const window = (x: number, y: number) => `<path d="M${x - 15} ${y + 26}v-30a15 15 0 0 1 30 0v30z" fill="#ffe27a"/>`;
  const floors = [0, 1, 2, 3].map((index) => {
    // Each floor is 74 higher and 11 narrower on either side than the last: 392 and 104 at the
    // bottom, 170 and 71 at the top. The ledge begins 74 above the foot, exactly where the next
    // floor stands, so both numbers must change together.
    const [y, half] = [392 - index * 74, 104 - index * 11];
    return `<path d="M${470 - half} ${y}v-62h${2 * half}v62z" fill="#a79bbb"/><path d="M${470 + half * 0.3} ${y}v-62h${half * 0.7}v62z" fill="#8f83a6"/><path d="M${458 - half} ${y - 74}h${2 * half + 24}v16h-${2 * half + 24}z" fill="#ded6ea"/>${[-0.55, 0, 0.55].map((at) => window(470 + at * half, y - 30)).join('')}`;
  });
  // The tall sky is squeezed to about 940 x 595 and moved up by 60, which still covers the height
  // of 390. Two clouds come before the floors and two after, so the tower rises out of the last
  // pair.
  return large(
    width,
    height,
    `<g transform="translate(0 -60) scale(.87 .31)">${heights}</g>${strewn(44, 3, (random) => `<circle cx="${random() * width}" cy="${random() * 220}" r="${1.5 + random() * 3}" fill="#fff"/>`)}<circle cx="780" cy="86" r="44" fill="#fffdf0"/>${cloud(170, 250, 1.7, '#f4dcec', '#dcb6d8')}${cloud(800, 300, 1.9, '#f4dcec', '#dcb6d8')}${floors.join('')}<path d="M470 18L556 98H384z" fill="#e2604f"/><path d="M470 18L556 98H494z" fill="#c54b3d"/>${cloud(330, 392, 1.7, '#fdeaf0', '#e6c6dc')}${cloud(630, 398, 2, '#fdeaf0', '#e6c6dc')}`,
  );
}

/** Around the tower, from its foot up to the stars. */
const around = screen(
  heights +
    stars +
    cloud(120, 560, 1.8, '#8f8ccf', '#7d79bf') +
    cloud(960, 800, 2, '#b59ad0', '#a288c2') +
    cloud(80, 1120, 2.4, '#e6bcd8', '#d3a5c8') +
    cloud(1000, 1380, 2.6, '#fbd9d4', '#eec0c0'),
);

/** The hill that the tower stands on; its top is 200 below the upper edge. */
const foot = large(
  1440,
  1200,
  hills(1440, 40, 36, 1, 1000, '#b3de86', 0.6) +
    hills(1440, 130, 30, 2, 1000, '#9bd37a', 2) +
    pine(150, 60, 1.9) +
    pine(1290, 70, 2.1) +
    tree(240, 120, 1.5) +
    tree(1190, 130, 1.7) +
    bush(330, 90, 1.2),
  -200,
);

export const dungeons: Record<string, Drawing> = {
  'texture/dungeon_1': yard,
  'texture/dungeon_2': vault,
  'texture/dungeon_3': mine,
  'texture/dungeon_4': orchard,
  'texture/dungeon_5': terrace,
  'texture/tower_sky': around,
  'texture/tower_floor': storey(),
  'texture/tower_roof': roof(),
  'texture/tower_foot': foot,
};
