import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

/** A picture as SVG elements on a plane, and the window of that plane that becomes pixels. */
export interface Drawing {
  body: string;
  /** x, y, width, height. */
  box: readonly [number, number, number, number];
  /** In pixels, which are design units unless a screen gives another size. */
  width: number;
  height: number;
  /** How much of each side keeps its shape when the picture is stretched. */
  borders?: { left: number; right: number; top: number; bottom: number };
  /** How many pixels of its edge are never shown, so that no seam appears where it meets another picture. */
  beyond?: number;
  /** The size at which it is shown, when it is stored with fewer pixels. */
  shown?: { width: number; height: number };
  /** Keeps its empty edges on a sheet. */
  whole?: true;
}

/** Shapes drawn on a plane of 100 x 100, as most pictures are. */
export const icon = (body: string, size = 96): Drawing => ({ body, box: [0, 0, 100, 100], width: size, height: size });

/** Drawn as large as it is shown. */
export const shape = (width: number, height: number, body: string): Drawing => ({
  body,
  box: [0, 0, width, height],
  width,
  height,
});

/** Something large and soft, stored at half its size. */
export const large = (width: number, height: number, body: string, top = 0): Drawing => ({
  body,
  box: [0, top, width, height],
  width: width / 2,
  height: height / 2,
  shown: { width, height },
});

interface IconSet {
  icons: Record<string, { body: string }>;
}

const require = createRequire(import.meta.url);
const { icons } = JSON.parse(
  readFileSync(require.resolve('@iconify-json/fluent-emoji-flat/icons.json'), 'utf8'),
) as IconSet;

let ids = 0;
/** Renames the ids of gradients and clips, so that one drawing can have several copies of an icon. */
function ownIds(body: string) {
  const mark = `u${++ids}`;
  return body
    .replace(/id="([^"]+)"/g, (_, id) => `id="${mark}${id}"`)
    .replace(/url\(#([^)]+)\)/g, (_, id) => `url(#${mark}${id})`)
    .replace(/href="#([^"]+)"/g, (_, id) => `href="#${mark}${id}"`);
}

/** Moves, scales and turns shapes of the 100 x 100 plane around its middle. */
export const place = (body: string, { x = 0, y = 0, scale = 1, turn = 0, flip = false } = {}) =>
  `<g transform="translate(${50 + x} ${50 + y}) rotate(${turn}) scale(${flip ? -scale : scale} ${scale}) translate(-50 -50)">${body}</g>`;

export const line = (path: string, colour: string, width: number) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** An icon of the set on the 100 x 100 plane, some of its colours exchanged. */
export function emoji(name: string, colours: Record<string, string> = {}) {
  const found = icons[name];
  if (!found) throw new Error(`there is no icon "${name}"`);
  let { body } = found;
  for (const [from, to] of Object.entries(colours)) {
    const recoloured: string = body.replace(new RegExp(`${from}(?![0-9a-f])`, 'g'), to);
    if (recoloured === body) throw new Error(`"${name}" has no colour ${from}`);
    body = recoloured;
  }
  return `<g transform="scale(3.125)">${ownIds(body)}</g>`;
}

/** A colour made darker (below 1) or lighter. */
export function shade(colour: string, by: number) {
  const parts = [1, 3, 5].map((at) => Math.round(Number.parseInt(colour.slice(at, at + 2), 16) * by));
  return `#${parts.map((part) => Math.min(255, Math.max(0, part)).toString(16).padStart(2, '0')).join('')}`;
}
