/*
 * Returns fragments of SVG as strings, never a whole picture, so callers can nest them, add them
 * up and place them again. Much of the two-toned look comes from one helper that paints a path
 * twice, the second time darker and cut to its right part. Cutting needs ids, and these come from
 * one counter shared by the whole module, so two calls with the same arguments give different
 * strings. Other modules call in while they load, so the numbers depend on the order of loading.
 */
import { line, place, shade } from '../drawing';

/** Shapes that several items are made of, on the plane of 100 x 100 and in two tones. */

let clips = 0;
/** A path whose right half lies in shade. */
export function halves(path: string, colour: string, middle = 50, dark = shade(colour, 0.83)) {
  // Pictures may end up in one document, where a repeated id would make a shape use another
  // shape's clip.
  const clip = `half${++clips}`;
  // The clip covers y 0 to 100 from middle rightwards, so parts of a path above or below the plane
  // get no shade. It lies in the path's own coordinates and therefore moves and turns with it.
  return `<clipPath id="${clip}"><path d="M${middle} 0h100v100H${middle}z"/></clipPath><path d="${path}" fill="${colour}"/><path d="${path}" fill="${dark}" clip-path="url(#${clip})"/>`;
}

/**
 * More goes into the tag as it stands, so it has to be complete attributes, such as an opacity or
 * a transform.
 */
export const fill = (path: string, colour: string, more = '') => `<path d="${path}" fill="${colour}" ${more}/>`;
export const dot = (x: number, y: number, radius: number, colour: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${colour}"/>`;

const glass = '#d7eefa';

/** A corked flask; the potion stands below `level`. */
export function flask(outline: string, potion: string, level: number, extra = '') {
  const clip = `potion${++clips}`;
  // The potion is cut by the outline shrunk to 0.86 around 50 56, which leaves a rim of glass: x
  // 15 becomes 50 - 35 * 0.86 = 19.9. A larger level means less potion. The liquid is 60 units
  // deep, so a level below about 29 would no longer reach the inner bottom at 88.7. The darker
  // half repeats the second half of the wave so that both surfaces meet.
  return `${fill('M42 8h16v12H42z', '#a56953')}${fill('M50 8h8v12h-8z', '#8c5543')}${halves(outline, glass)}<clipPath id="${clip}"><path d="${outline}" transform="translate(50 56) scale(.86) translate(-50 -56)"/></clipPath><g clip-path="url(#${clip})">${fill(`M0 ${level}q25-6 50 0t50 0v60H0z`, potion)}${fill(`M50 ${level}q25 6 50 0v60H50z`, shade(potion, 0.84))}</g>${line('M30 58q-4 12 4 20', '#ffffff', 4)}${extra}`;
}
/**
 * Both outlines begin at y 18, two units above the cork's lower end, and reach down to 94; the
 * cork and the potion in flask rely on this.
 */
export const ROUND_FLASK = 'M41 18h18v18q26 8 26 32 0 26-35 26T15 68q0-24 26-32z';
export const SQUARE_FLASK = 'M41 18h18v16h17q8 0 8 8v44q0 8-8 8H24q-8 0-8-8V42q0-8 8-8h17z';

/** A rolled scroll with a seal. */
export const scroll = (ribbon: string, seal: string) =>
  place(
    `${halves('M12 30h76v40H12z', '#fff0cf', 50, '#f6dca6')}${fill('M4 50q0-24 10-24t10 24-10 24T4 50zM76 50q0-24 10-24t10 24-10 24-10-24z', '#e8b871')}${fill('M9 50q0-12 5-12t5 12-5 12-5-12zM81 50q0-12 5-12t5 12-5 12-5-12z', '#b97f45')}${fill('M43 28h14v44H43z', ribbon)}`,
    { turn: -24 },
  ) +
  place(`${dot(50, 54, 50, shade(ribbon, 0.72))}${dot(50, 48, 50, ribbon)}${place(seal, { scale: 0.78, y: -2 })}`, {
    scale: 0.38,
  });

const starPoints = (points: number, inner: number, radius: number) =>
  Array.from({ length: points * 2 }, (_, i) => {
    // Starts at the top and goes round, even corners outside and odd ones inside. With 5, 0.62 and
    // 38 the step is 36 degrees: corner 0 is 50.0 12.0, corner 1 has length 23.56 and lands on
    // 63.8 30.9.
    const [angle, length] = [(i * Math.PI) / points - Math.PI / 2, i % 2 ? radius * inner : radius];
    return `${(50 + length * Math.cos(angle)).toFixed(1)} ${(50 + length * Math.sin(angle)).toFixed(1)}`;
  }).join('L');

/** A rounded star with a sign on it. */
export function starBadge(colour: string, sign: string) {
  const path = `M${starPoints(5, 0.62, 38)}z`;
  // The stroke has the fill's tone and round joins, so it both widens the star by half its width
  // and rounds the tips. Width 20 adds 10 units, width 6 adds 3, which leaves a border of 7.
  const round = (tone: string, width: number, y: number) =>
    `<path d="${path}" fill="${tone}" stroke="${tone}" stroke-width="${width}" stroke-linejoin="round" transform="translate(0 ${y})"/>`;
  return (
    round(shade(colour, 0.68), 20, 7) +
    round(colour, 20, 2) +
    round(shade(colour, 1.18), 6, 2) +
    place(sign, { scale: 0.44, y: 3 })
  );
}

/** A paper ticket with bitten edges. */
export function ticket(colour: string, sign: string) {
  // The arcs run against the clock, so they bend inwards to x 84 and x 16; the other sweep flag
  // would turn the bites into bulges.
  const path = 'M8 28h84v14a8 8 0 0 0 0 16v14H8V58a8 8 0 0 0 0-16z';
  return place(
    `${fill(path, shade(colour, 0.72), 'transform="translate(0 5)"')}${halves(path, colour)}${line('M26 34v32', '#ffffff', 3)}${place(sign, { scale: 0.36, x: 8 })}`,
    { turn: -14, scale: 1.04 },
  );
}

const EGG = 'M50 8C72 8 86 38 86 60S70 94 50 94 14 82 14 60 28 8 50 8z';
/** An egg; the pattern is cut by its shell. */
export function egg(colour: string, pattern = '', over = '') {
  const clip = `egg${++clips}`;
  // Pattern is cut by the shell, while over is painted last and uncut, so a crown or a band may
  // stick out past it.
  return `<clipPath id="${clip}"><path d="${EGG}"/></clipPath>${halves(EGG, colour, 58, shade(colour, 0.9))}<g clip-path="url(#${clip})">${pattern}</g><ellipse cx="34" cy="34" rx="7" ry="12" fill="#fff" opacity=".55" transform="rotate(24 34 34)"/>${over}`;
}

/** One crystal of a cluster, standing at (x, y). */
export const crystal = (colour: string, x = 50, y = 94, size = 1, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size})"><path d="M-15 0l-7-44L0-84l22 40L15 0z" fill="${colour}"/><path d="M0 0v-46l22 2L15 0z" fill="${shade(colour, 0.72)}"/><path d="M0-84l22 40-22-2z" fill="${shade(colour, 0.88)}"/><path d="M0-84l-22 40 22-2z" fill="${shade(colour, 1.25)}"/></g>`;

/** A cut gem in its setting. */
export const gem = (colour: string, setting = '') =>
  `${setting}<path d="M30 24h40l18 22-38 42-38-42z" fill="${colour}"/><path d="M50 24h20l18 22H68z" fill="${shade(colour, 0.86)}"/><path d="M68 46h20L50 88z" fill="${shade(colour, 0.66)}"/><path d="M32 46h36L50 88z" fill="${shade(colour, 0.84)}"/><path d="M30 24h20L32 46H12z" fill="${shade(colour, 1.32)}"/><path d="M50 24l18 22H32z" fill="${shade(colour, 1.14)}"/>`;

/** A small essence bottle. */
export function phial(colour: string, sign: string, extra = '') {
  const path = 'M40 26h20v10q16 6 16 24v20q0 12-12 12H36q-12 0-12-12V60q0-18 16-24z';
  // Extra goes first here, behind the bottle, unlike in flask, where it is painted on top.
  return `${extra}${fill('M42 12h16v16H42z', '#a56953')}${fill('M50 12h8v16h-8z', '#8c5543')}${halves(path, colour)}${fill('M32 58q0-12 9-16l3 5q-6 4-6 12z', '#fff', 'opacity=".6"')}${place(sign, { scale: 0.32, y: 16 })}`;
}

/** A tied pouch for luck. */
export const pouch = (colour: string, sign: string) =>
  `${halves('M36 34Q8 52 12 78q2 16 38 16t38-16q4-26-24-44z', colour)}${halves('M30 12q10 6 20 2 10 4 20-2l-6 22H36z', shade(colour, 1.1))}${line('M33 35h34', '#ffd25a', 7)}${line('M50 36l-8 14M50 36l10 12', '#ffd25a', 5)}${place(sign, { scale: 0.42, y: 20 })}`;

/** A closed chest. */
export const chest = (colour: string, sign: string) =>
  `${halves('M8 50V40Q8 16 32 16h36q24 0 24 24v10z', shade(colour, 1.08))}${halves('M8 50h84v34q0 6-6 6H14q-6 0-6-6z', colour)}${fill('M8 48h84v8H8z', '#ffd25a')}${fill('M20 18h9v72h-9zM71 18h9v72h-9z', '#ffd25a')}${fill('M71 18h9v72h-9z', '#e3ac35')}${dot(50, 54, 21, '#fff8e6')}${place(sign, { scale: 0.34, y: 4 })}`;

export const question = line('M34 36q2-20 18-18 18 2 15 18-2 9-16 15v10', '#7b4524', 14) + dot(51, 80, 9, '#7b4524');

/** A playing card with a scene on it. */
export function card(border: string, scene: string) {
  const clip = `card${++clips}`;
  // The scene is not scaled: the window of 50 by 74 shows just the middle of its plane, with a
  // border of 7 units all round.
  return place(
    `<rect x="18" y="8" width="64" height="88" rx="9" fill="${shade(border, 0.7)}"/><rect x="18" y="4" width="64" height="88" rx="9" fill="${border}"/><clipPath id="${clip}"><rect x="25" y="11" width="50" height="74" rx="5"/></clipPath><g clip-path="url(#${clip})">${scene}</g>`,
    { turn: 6 },
  );
}

/** A round plate seen from above at a slant. */
export const plate = (food: string) =>
  `<ellipse cx="50" cy="76" rx="46" ry="17" fill="#b9c6d2"/><ellipse cx="50" cy="72" rx="46" ry="17" fill="#f4f8fb"/><ellipse cx="50" cy="71" rx="34" ry="11" fill="#dde7ee"/>${food}`;

/** A bowl with something in it. */
export const bowl = (colour: string, soup: string, things: string) =>
  `<ellipse cx="50" cy="46" rx="44" ry="15" fill="${shade(colour, 1.12)}"/><ellipse cx="50" cy="47" rx="37" ry="11" fill="${soup}"/>${things}${halves('M6 46q6 14 44 14t44-14q0 34-24 42v6H30v-6Q6 80 6 46z', colour)}`;

/**
 * Rises from y 26 to 4; the second bend mirrors the first.
 */
export const steam = (x: number) => line(`M${x} 26q-6-6 0-11t0-11`, '#ffffff', 5);
