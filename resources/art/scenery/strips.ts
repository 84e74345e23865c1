import { crest, HILLS, STRIP } from '../../../src/stage/Lands';
import { type Drawing, large } from '../drawing';
import { grass, hills, stone, strewn } from '../world';

const wrapped = (body: string) =>
  `<g transform="translate(${-STRIP} 0)">${body}</g>${body}<g transform="translate(${STRIP} 0)">${body}</g>`;

const patch = (x: number, y: number, width: number, tone: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${width}" ry="${width * 0.17}" fill="${tone}"/>`;

/** A shape below the line of the hills, moved down by `below`. */
const meadow = (below: number, colour: string) => {
  const line = Array.from(
    { length: 61 },
    (_, i) => `${i * (STRIP / 60)} ${(HILLS.top + below - HILLS.rise * crest(i / 60)).toFixed(1)}`,
  );
  return `<path d="M${line.join('L')}V${HILLS.height}H0z" fill="${colour}"/>`;
};

/** Strips of ground that each land colours itself. Their sides fit together. */
export const strips: Record<string, Drawing> = {
  /** A rolling meadow; its crest lies in the light. */
  'texture/hills': large(
    STRIP,
    HILLS.height,
    meadow(0, '#ffffff') +
      meadow(20, '#f1f1f1') +
      wrapped(
        strewn(12, 17, (random, i) =>
          patch(random() * STRIP, 120 + random() * 90, 50 + random() * 70, i % 2 ? '#e6e6e6' : '#fafafa'),
        ),
      ),
  ),
  /** A lake, or another flat ground that glitters. */
  'texture/water': large(
    STRIP,
    HILLS.height,
    `<path d="M0 ${HILLS.top}h${STRIP}V${HILLS.height}H0z" fill="#e8e8e8"/><path d="M0 ${HILLS.top}h${STRIP}v9H0z" fill="#fff"/>${wrapped(
      strewn(34, 29, (random) => {
        const depth = random();
        const [x, y, width] = [random() * STRIP, HILLS.top + 24 + depth * 120, 16 + depth * 60];
        return `<rect x="${x}" y="${y}" width="${width}" height="${4 + depth * 4}" rx="3" fill="${random() > 0.3 ? '#ffffff' : '#d4d4d4'}"/>`;
      }),
    )}`,
  ),
  /** A trodden way. */
  'texture/ground': large(
    STRIP,
    760,
    hills(STRIP, 14, 5, 4, 760, '#ffffff') +
      hills(STRIP, 40, 6, 3, 760, '#f0f0f0', 1) +
      wrapped(
        strewn(30, 13, (random) => patch(random() * STRIP, 90 + random() * 640, 24 + random() * 50, '#e2e2e2')) +
          strewn(10, 31, (random) => stone(random() * STRIP, 90 + random() * 640, 0.5 + random() * 0.5, '#c4c4c4')),
      ),
  ),
  /** Mounds of snow, sand or ashes. */
  'texture/mounds': large(
    STRIP,
    200,
    hills(STRIP, 98, 26, 3, 200, '#ffffff', 2) +
      hills(STRIP, 122, 22, 2, 200, '#ececec', 1) +
      hills(STRIP, 156, 14, 3, 200, '#dadada'),
  ),
  /** Grass in front of everything else. */
  'texture/blades': large(
    STRIP,
    200,
    wrapped(
      strewn(26, 19, (random, i) =>
        grass(((i + random()) * STRIP) / 26, 130, 2.4 + random() * 2.2, i % 2 ? '#dcdcdc' : '#f2f2f2'),
      ),
    ) +
      hills(STRIP, 112, 10, 3, 200, '#e4e4e4') +
      hills(STRIP, 150, 10, 2, 200, '#d4d4d4', 1),
  ),
};
