/*
 * Composes full-screen skies and drifting clouds out of strings of SVG. Each sky starts from one
 * of the `air` grounds, adds sun, stars or clouds by joining strings, and goes through `screen`,
 * which gives it its 1080 by 1920 size. Joining order is painting order: the air has to come
 * first, or it would cover the rest. The clouds carry a box of their own instead, so they stay
 * small pictures.
 */
import { type Drawing, large } from './drawing';
import { air, cloud, strewn, sun } from './world';

/** A whole screen. */
export const screen = (body: string) => large(1080, 1920, body);

export const noon = air(1080, 1920, '#6fc3f0', '#bfe8fb', '#e8f8ff');
/**
 * Unlike `noon` and `dawn`, which other modules can import, this ground serves only the skies
 * below.
 */
const morning = air(1080, 1920, '#7cc9f2', '#cdeefb', '#fff3d6');
/**
 * Used twice: in full for `texture/sky_4`, and for `texture/sky_6` at a twentieth of the size.
 * 1080 / 20 = 54 and 1920 / 20 = 96, so the proportions hold.
 */
const evening = air(1080, 1920, '#8a7fd6', '#f2a7b5', '#ffd9a0');
/**
 * The crescent moon depends on the middle colour: a circle of the same #33408c hides part of the
 * bright disc in `texture/sky_5`. Change both together, or the hidden part shows as a spot.
 */
const night = air(1080, 1920, '#141b52', '#33408c', '#6f74bb');
export const dawn = air(1080, 1920, '#5b9fe0', '#a9d8f5', '#f9dcc8');

/** The skies of the home scene, by the time of day. */
export const skies: Record<string, Drawing> = {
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
  // Shown between day and night. Without sun and moon a few pixels are enough.
  'texture/sky_6': { ...screen(evening), width: 54, height: 96 },
  'texture/sky_5': screen(
    night +
      strewn(
        90,
        5,
        (random) =>
          `<circle cx="${random() * 1080}" cy="${random() * 1150}" r="${1.5 + random() * 3.5}" fill="#ffffff" opacity="${0.6 + random() * 0.4}"/>`,
      ) +
      '<circle cx="840" cy="430" r="130" fill="#fff6cf" opacity=".16"/><circle cx="840" cy="430" r="92" fill="#fffdf0"/><circle cx="806" cy="404" r="78" fill="#33408c"/>',
  ),
};

/** Clouds as pictures of their own, since they drift. */
export const clouds: Record<string, Drawing> = {
  'texture/cloud_1': { body: cloud(130, 130, 1.2), box: [0, 0, 260, 140], width: 260, height: 140 },
  'texture/cloud_2': {
    body: cloud(120, 110, 0.9) + cloud(190, 126, 0.9),
    box: [0, 0, 280, 140],
    width: 280,
    height: 140,
  },
};
