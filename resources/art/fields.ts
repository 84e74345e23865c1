import type { Drawing } from './drawing';
import { dawn, noon, screen } from './skies';
import { air, bush, cloud, flower, grass, hills, keep, mountain, pine, stone, strewn, sun, tree } from './world';

const meadow = (y: number) =>
  hills(1080, y - 90, 60, 2, 1920, '#b5e096', 1) +
  hills(1080, y, 36, 1, 1920, '#9bd37a', 3) +
  pine(120, y - 20, 1.5) +
  pine(230, y + 10, 1.1, '#4f9f66') +
  tree(930, y + 10, 1.6) +
  bush(790, y + 24, 1.1);

/** Where a stage's boss is fought: a wide ground to stand on, a different land behind. */
export function field(sky: string, land: string, floor: string, light: string, things: string) {
  const patches = strewn(16, 21, (random) => {
    const [x, y] = [random() * 1080, 1230 + random() * 640];
    return `<ellipse cx="${x}" cy="${y}" rx="${30 + random() * 50}" ry="${8 + random() * 8}" fill="#000" opacity=".07"/>`;
  });
  return screen(
    `${sky}${land}<path d="M0 1120q540-110 1080 0v800H0z" fill="${light}"/><path d="M0 1172q540-96 1080 0v748H0z" fill="${floor}"/>${patches}${things}`,
  );
}

/** One for each of the four lands of the world. */
export const fields: Record<string, Drawing> = {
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
  'texture/pve_bg2': field(
    air(1080, 1920, '#f2a25c', '#ffd39a', '#fff0cf') + sun(540, 620, 130, '#fff0b8'),
    hills(1080, 1040, 70, 1, 1920, '#f0c27a', 0) + hills(1080, 1090, 40, 2, 1920, '#e5ae62', 2),
    '#e9bf79',
    '#f6d798',
    stone(110, 1290, 1.5, '#c98f5a') + stone(960, 1320, 1.9, '#b97f4e') + grass(880, 1290, 1.2, '#9fae55'),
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
