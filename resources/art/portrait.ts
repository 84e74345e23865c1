import type { Figure, Part } from '../figures/figure';
import type { Drawing } from './drawing';

/** Multiplies what it is laid on by a colour. */
export function tinted(body: string, tint: string) {
  const [red, green, blue] = [1, 3, 5].map((at) => Number.parseInt(tint.slice(at, at + 2), 16) / 255);
  const id = `tint${tint.slice(1)}`;
  return `<filter id="${id}" color-interpolation-filters="sRGB"><feColorMatrix values="${red} 0 0 0 0 0 ${green} 0 0 0 0 0 ${blue} 0 0 0 0 0 1 0"/></filter><g filter="url(#${id})">${body}</g>`;
}

/** A figure at rest, on the plane that it is drawn on. `artOf` may show other art for a part, or none. */
export function atRest({ parts }: Figure, artOf: (part: Part) => string = ({ art }) => art) {
  return parts
    .filter(({ hidden, name }) => !hidden && name !== 'ground')
    .map((part) => {
      const { at: [x, y] = [0, 0], flip, tint } = part;
      const art = artOf(part);
      const placed = `<g transform="translate(${x} ${y}) scale(${flip ? -1 : 1} 1) rotate(${part.turn ?? 0})">${art}</g>`;
      return art && tint ? tinted(placed, tint) : placed;
    })
    .join('');
}

/** The middle of a figure's face. */
export const faceOf = ({ parts }: Figure) => parts.find(({ name }) => name === 'eyes')?.at ?? [100, 90];

/** A figure's face, `side` units of its drawing wide and high. */
export function portrait(figure: Figure, side: number, body = atRest(figure)): Drawing {
  const [x, y] = faceOf(figure);
  return { body, box: [x - side / 2, y - side / 2, side, side], width: 112, height: 112 };
}
