import { type Drawing, large, shade } from './drawing';
import { desert } from './lands/desert';
import { fire } from './lands/fire';
import { horizons } from './lands/horizon';
import { plains } from './lands/plains';
import { snow } from './lands/snow';
import { air, bush, cloud, flower, grass, hills, mountain, pine, stone, strewn, sun, tree } from './world';

const WIDTH = 1080;
/** Draws what reaches over an edge again on the other side. */
const wrapped = (body: string) =>
  `<g transform="translate(${-WIDTH} 0)">${body}</g>${body}<g transform="translate(${WIDTH} 0)">${body}</g>`;

const floor = '#ddb877';

/** The land that the hero walks through, from far to near; each layer goes by at its own speed. */
const walk = {
  'texture/walk_background': large(
    WIDTH,
    1300,
    air(WIDTH, 1300, '#6fc3f0', '#bfe8fb', '#eefaff') +
      sun(820, 300, 92) +
      cloud(260, 420, 1.7) +
      cloud(760, 640, 1.2) +
      mountain(300, 1180, 2.6, '#b4cfe4') +
      mountain(700, 1180, 3.1, '#a6c4dd') +
      hills(WIDTH, 1130, 40, 2, 1300, '#c4e8aa') +
      hills(WIDTH, 1200, 34, 3, 1300, '#abdc8c', 2),
  ),
  'texture/walk_scenery': large(
    WIDTH,
    420,
    wrapped(
      pine(90, 400, 2.3) +
        pine(210, 404, 1.7, '#4f9f66') +
        tree(430, 402, 2.2) +
        bush(570, 404, 1.6) +
        pine(700, 400, 2, '#4f9f66') +
        tree(900, 404, 1.8, '#7cc25f') +
        bush(1010, 406, 1.2, '#6dbb4f'),
    ) + hills(WIDTH, 396, 5, 3, 420, '#8ccb68'),
  ),
  'texture/walk_road': large(
    WIDTH,
    640,
    `<path d="M0 0h1080v640H0z" fill="#7cc25f"/><path d="M0 26h1080v614H0z" fill="${shade(floor, 1.07)}"/><path d="M0 52h1080v588H0z" fill="${floor}"/>` +
      wrapped(
        strewn(26, 13, (random) => {
          const [x, y] = [random() * WIDTH, 90 + random() * 530];
          return `<ellipse cx="${x}" cy="${y}" rx="${24 + random() * 44}" ry="${7 + random() * 7}" fill="#c9a05e" opacity=".8"/>`;
        }) + strewn(9, 31, (random) => stone(random() * WIDTH, 90 + random() * 520, 0.5 + random() * 0.5)),
      ),
  ),
  'texture/walk_foreground': large(
    WIDTH,
    180,
    wrapped(
      strewn(22, 19, (random, i) =>
        grass((i + random()) * 49, 180, 2.6 + random() * 2, i % 2 ? '#5fa846' : '#6dbb4f'),
      ) +
        strewn(8, 23, (random, i) => flower((i + random()) * 135, 172, 2.2, ['#ffffff', '#ff9fb0', '#ffd25a'][i % 3]!)),
    ),
  ),
} satisfies Record<string, Drawing>;

export const stagePictures: Record<string, Drawing> = {
  ...walk,
  ...horizons,
  'texture/map_1': plains,
  'texture/map_2': desert,
  'texture/map_3': snow,
  'texture/map_4': fire,
};
