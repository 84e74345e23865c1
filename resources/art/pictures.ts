import pets from '../texts/pets';
import { type Drawing, emoji, icon, large, place, shape } from './drawing';
import { farPictures } from './far';
import { ground } from './ground';
import { heads } from './heads';
import { cards } from './items/goods';
import { card } from './items/shapes';
import { glade, journey } from './journey';
import { stagePictures } from './stages';
import { title } from './title';
import { words } from './words';
import { air, bush, cloud, flower, grass, hills, keep, mountain, pine, stone, strewn, sun, tree } from './world';

const screen = (body: string) => large(1080, 1920, body);

const big = (name: string, scale = 0.9) => ({
  ...shape(100, 100, place(emoji(name), { scale })),
  width: 128,
  height: 128,
});

const noon = air(1080, 1920, '#6fc3f0', '#bfe8fb', '#e8f8ff');
const morning = air(1080, 1920, '#7cc9f2', '#cdeefb', '#fff3d6');
const evening = air(1080, 1920, '#8a7fd6', '#f2a7b5', '#ffd9a0');
const dawn = air(1080, 1920, '#5b9fe0', '#a9d8f5', '#f9dcc8');

const skies = {
  'texture/sky_1': screen(
    noon + sun(860, 300, 92) + cloud(230, 470, 1.7) + cloud(800, 640, 1.25) + cloud(480, 250, 0.9, '#f3fbff'),
  ),
  'texture/sky_2': screen(
    dawn + sun(250, 420, 84, '#ffe9b0') + cloud(760, 330, 1.5) + cloud(300, 700, 1.3, '#fff6ef', '#f6ddd0'),
  ),
  'texture/sky_3': screen(
    morning + sun(840, 330, 92) + cloud(240, 380, 1.5) + cloud(880, 610, 1.3) + cloud(500, 760, 0.9, '#fffdf5'),
  ),
  'texture/sky_4': screen(
    evening +
      strewn(
        26,
        9,
        (random) => `<circle cx="${random() * 1080}" cy="${random() * 620}" r="${2 + random() * 4}" fill="#fff3d0"/>`,
      ) +
      sun(800, 620, 110, '#ffe0a0') +
      cloud(260, 480, 1.6, '#ffd7d2', '#f5b6bb') +
      cloud(820, 300, 1.1, '#e9c4ea', '#cfa3dc'),
  ),
};

/** The way to the mine is paved better and better as the player rises. */
const ways = {
  'texture/road1': ground({ grass: '#86c95f', soil: '#a9764b', paving: '#c99a63', pattern: 'earth' }),
  'texture/road3': ground({ grass: '#86c95f', soil: '#a9764b', paving: '#c2b49f', pattern: 'gravel' }),
  'texture/road4': ground({ grass: '#7cc25f', soil: '#a07048', paving: '#c98a52', pattern: 'planks' }),
  'texture/road5': ground({ grass: '#7cc25f', soil: '#9a6c48', paving: '#b3aca6', pattern: 'cobbles' }),
  'texture/road6': ground({ grass: '#74bd62', soil: '#96684a', paving: '#d98a68', pattern: 'bricks' }),
  'texture/road7': ground({ grass: '#6cb765', soil: '#8f654b', paving: '#c9c3d2', pattern: 'slabs' }),
  'texture/road8': ground({ grass: '#66b26a', soil: '#87604d', paving: '#f0ede6', pattern: 'tiles' }),
  'texture/road9': ground({ grass: '#5fae70', soil: '#7f5a50', paving: '#ffd25a', pattern: 'tiles' }),
  'texture/road_2': ground({ grass: '#7cc25f', soil: '#8f6248', paving: '#a39a98', pattern: 'cobbles' }),
  'texture/road_3': ground({ grass: '#7fbf73', soil: '#a9786a', paving: '#f2b7a0', pattern: 'tiles' }),
  'texture/road_5': ground({ grass: '#9ccb62', soil: '#c99a5b', paving: '#f0d49a', pattern: 'slabs' }),
};

const meadow = (y: number) =>
  hills(1080, y - 90, 60, 2, 1920, '#b5e096', 1) +
  hills(1080, y, 36, 1, 1920, '#9bd37a', 3) +
  pine(120, y - 20, 1.5) +
  pine(230, y + 10, 1.1, '#4f9f66') +
  tree(930, y + 10, 1.6) +
  bush(790, y + 24, 1.1);

/** Where a stage's boss is fought: a wide ground to stand on, a different land behind. */
function field(sky: string, land: string, floor: string, light: string, things: string) {
  const patches = strewn(16, 21, (random) => {
    const [x, y] = [random() * 1080, 1230 + random() * 640];
    return `<ellipse cx="${x}" cy="${y}" rx="${30 + random() * 50}" ry="${8 + random() * 8}" fill="#000" opacity=".07"/>`;
  });
  return screen(
    `${sky}${land}<path d="M0 1120q540-110 1080 0v800H0z" fill="${light}"/><path d="M0 1172q540-96 1080 0v748H0z" fill="${floor}"/>${patches}${things}`,
  );
}

const fields = {
  'texture/pve_bg1': field(
    noon + sun(860, 300, 92) + cloud(240, 430, 1.7) + cloud(800, 620, 1.2),
    meadow(1090),
    '#ddb877',
    '#e8c98f',
    grass(90, 1260, 1.4) +
      grass(980, 1300, 1.6) +
      flower(150, 1280, 1.4, '#fff') +
      flower(930, 1330, 1.4, '#ff9fb0') +
      stone(1000, 1840, 1.6),
  ),
  'texture/pve_bg3': field(
    dawn + cloud(300, 360, 1.4) + cloud(820, 520, 1.1),
    mountain(250, 1110, 3.1, '#8fa6c9') +
      mountain(780, 1120, 3.9, '#7f98c0') +
      hills(1080, 1060, 30, 2, 1920, '#dfeaf4', 2) +
      pine(90, 1100, 1.6, '#5c9a8c') +
      pine(990, 1110, 1.9, '#4f8d80'),
    '#d5e4f1',
    '#eef6fc',
    stone(120, 1300, 1.5, '#a9b9cb') + stone(990, 1400, 1.2, '#a9b9cb'),
  ),
  'texture/pve_bg2': field(
    air(1080, 1920, '#f2a25c', '#ffd39a', '#fff0cf') + sun(540, 620, 130, '#fff0b8'),
    hills(1080, 1040, 70, 1, 1920, '#f0c27a', 0) + hills(1080, 1090, 40, 2, 1920, '#e5ae62', 2),
    '#e9bf79',
    '#f6d798',
    stone(110, 1290, 1.5, '#c98f5a') + stone(960, 1320, 1.9, '#b97f4e') + grass(880, 1290, 1.2, '#9fae55'),
  ),
  'texture/pve_bg4': field(
    air(1080, 1920, '#3d2f5e', '#7a4f7d', '#e0826a') + sun(820, 420, 80, '#f7e3c0'),
    mountain(260, 1110, 3.6, '#5a4472', '#e8795a') +
      mountain(860, 1120, 3, '#4f3b68', '#e8795a') +
      keep(540, 1110, 1.9, '#7d6a94', '#4a3a66'),
    '#7b5a6e',
    '#93708a',
    stone(110, 1300, 1.7, '#5f4660') + stone(980, 1380, 1.4, '#5f4660'),
  ),
};

/** The first picture of the game: a road that leads to a castle. */
const welcome = screen(
  noon +
    sun(860, 260, 96) +
    cloud(230, 420, 1.8) +
    cloud(850, 560, 1.4) +
    mountain(150, 1010, 2.6, '#a3c4df') +
    mountain(960, 1010, 3, '#94b8d8') +
    hills(1080, 980, 46, 2, 1920, '#bfe6a2', 1) +
    keep(560, 985, 2) +
    hills(1080, 1080, 40, 1, 1920, '#a3d983', 2) +
    '<path d="M540 1010c40 60-150 90-110 190s330 130 260 330-260 190-330 390h520c40-170 200-230 160-430s-330-220-360-330 30-110-40-150z" fill="#f0d8a4"/><path d="M560 1010c30 60-110 90-70 190s340 130 290 330-190 190-220 390h320c40-170 200-230 160-430s-330-220-360-330 30-110-60-150z" fill="#e6c78a"/>' +
    pine(120, 1180, 1.7) +
    pine(230, 1230, 1.3, '#4f9f66') +
    tree(960, 1190, 1.9) +
    tree(90, 1560, 2.2) +
    bush(990, 1640, 1.9) +
    bush(260, 1760, 1.5) +
    strewn(24, 17, (random, i) => {
      const x = i % 2 ? random() * 260 : 900 + random() * 170;
      return flower(x, 1320 + random() * 560, 1.3 + random() * 0.6, ['#fff', '#ff9fb0', '#ffd25a', '#b7a0f0'][i % 4]!);
    }),
);

const clouds = {
  'texture/cloud_1': { body: cloud(130, 130, 1.2), box: [0, 0, 260, 140], width: 260, height: 140 },
  'texture/cloud_2': {
    body: cloud(120, 110, 0.9) + cloud(190, 126, 0.9),
    box: [0, 0, 280, 140],
    width: 280,
    height: 140,
  },
} satisfies Record<string, Drawing>;

/** What a pet calls out as it uses one of its own skills. */
const banners = Object.fromEntries(
  Object.entries(pets).flatMap(([key, name]) => {
    const [, id] = key.match(/^PET_SKILL_([34]\d\d)$/) ?? [];
    const colours = { light: '#fff6c9', dark: '#ffc53d', rim: '#7b2e14' };
    return id ? [[`font/zh/skill${id}`, words(name, 56, colours)]] : [];
  }),
);

/** The publisher's sign, shown while the game starts. */
const emblem: Drawing = {
  body: `<circle cx="50" cy="52" r="44" fill="#d97a12"/><circle cx="50" cy="48" r="44" fill="#ffa52c"/><path d="M50 4a44 44 0 0 1 0 88z" fill="#f39316"/>${place(emoji('crossed-swords'), { scale: 0.62, y: -8 })}${place(emoji('shield'), { scale: 0.5, y: 8 })}`,
  box: [0, 0, 100, 100],
  width: 360,
  height: 360,
};

/** Single pictures by the path that they are loaded from. */
export const pictures: Record<string, Drawing> = {
  /** Stands in for a picture that cannot be loaded. */
  'texture/none': big('red-question-mark', 0.7),
  'texture/p1': big('flexed-biceps'),
  'texture/p2': big('bullseye'),
  'texture/p3': big('shield'),
  'texture/p4': big('feather'),
  'texture/p5': big('collision'),
  'texture/welcome': welcome,
  'texture/journey': journey,
  'texture/glade': glade,
  'texture/title': title,
  'splashs/morpa': emblem,
  ...heads,
  ...skies,
  ...ways,
  ...fields,
  ...clouds,
  ...farPictures,
  ...stagePictures,
  ...Object.fromEntries(
    cards.map((scene, index) => [`texture/debris/debris_${index + 1}_1`, { ...icon(card('#fff6e0', scene), 200) }]),
  ),
  ...banners,
};
