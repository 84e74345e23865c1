/*
 * Turns dressed heroes into townspeople by exchanging their art rather than building new
 * skeletons. Each one starts as a figure from `hero`; `person` then drops parts, paints others
 * anew, adds extra ones and keeps two clips. The small helpers above and below it return art or a
 * part in the form that `person` or `hero` takes. `figures` holds the people under their keys,
 * while the king is exported separately and so doesn't turn up when that table is walked through.
 */
import type { Figure, Part } from '../figure';
import { clips } from '../heroes/clips';
import type { Hair } from '../heroes/hair';
import { hero } from '../heroes/hero';
import { box, dot, fill, halves, line, mirror, put, shade } from '../paint';
import { bone, darkLeather, gold, red, teal, white, wood } from '../wear/colours';

/** Full hair, or that of a bald head. */
const hair = (colour: string, bald = false): Hair => ({
  top: bald
    ? mirror(halves('M44-34Q66-30 64 14 54 18 50 2 54-18 44-34z', colour, 99))
    : halves('M-62 8Q-74-70 0-72T62 8Q56-18 46-28-4-8-40-34-54-16-62 8z', colour, 40),
  back: fill('M-63-2Q-66-66 0-66T63-2Q62 28 40 40H-40Q-62 28-63-2z', bald ? 'none' : shade(colour, 0.8)),
});

/**
 * Hangs from the face's origin, with the mouth painted on top. The ragged lower edge follows
 * `length`: 62 puts its points at y 56, 68 and 58, the king's 74 at 68, 80 and 70. The upper edge
 * and the mouth stay where they are whatever the length.
 */
const beard = (colour: string, length = 62) =>
  halves(
    `M-46-6Q-30 10-14 2 0 12 14 2 30 10 50-6 52 ${length * 0.6} 24 ${length - 6}L8 ${length + 6}-8 ${length - 4}Q-44 ${length * 0.6}-46-6z`,
    colour,
    6,
  ) + fill('M-14 6Q0 14 16 5 14 18 0 18T-14 6z', '#8E3B34');

/** A person on the home wheel, as tall there as the heroes. */
function person(
  dressed: Figure,
  changes: Record<string, string>,
  more: readonly Part[] = [],
  under: readonly Part[] = [],
): Figure {
  // These go whatever `changes` says, so new art given under one of these names is never shown.
  const unused = ['flying', 'ranged', 'aura', 'trace', 'venom', 'pick', 'shitou'];
  // An empty string in `changes` removes a part, other text replaces its art, and a name that
  // isn't listed keeps the hero's art. A name the hero doesn't have is passed over silently. The
  // parts are copied without their `skins` into a new array, so the splices below leave `dressed`
  // as it was.
  const parts = dressed.parts
    .filter(({ name }) => !unused.includes(name) && changes[name] !== '')
    .map(({ skins: _, ...one }) => ({ ...one, art: changes[one.name] ?? one.art }));
  // The extra parts go right before this one, so it is painted over them. It has to be among the
  // parts and must not be emptied in `changes`: without it `findIndex` gives -1, and `splice`
  // would insert before the last part.
  const at = parts.findIndex(({ name }) => name === 'zhuang0_2');
  parts.splice(at, 0, ...more);
  // This has to come after the splice above, since it shifts every later index. With `at` 9 and
  // one part under, the marked part would already be at 10 and the extras would land one place too
  // early. Starting at 1 leaves the first part at the very bottom.
  parts.splice(1, 0, ...under);
  // Only these two clips are kept, and `walk1` is renamed to `walk`. The cast and the `!` silence
  // the type check, so renaming a clip in the heroes' list would not be noticed here.
  const { idle, walk1 } = clips as Record<string, Figure['clips'][string]>;
  return { ...dressed, scale: 1.14, sharpness: 1.25, parts, clips: { idle: idle!, walk: walk1! } };
}

/**
 * Art for the face is drawn around (107, 112): the clown's nose at (2, -4) ends up at (109, 108).
 */
const onFace = (name: string, art: string): Part => ({ name, on: 'face', at: [107, 112], art });
/**
 * The coat is slit from the hem up to y -4, and the strip of `front` is laid over the upper part
 * of the slit. Belts and bow ties are appended by the callers, so they lie on top.
 */
const coat = (colour: string, front: string) =>
  halves('M-36-30Q0-41 36-30L48 38Q24 44 10 36L0-4-10 36Q-24 44-48 38z', colour) +
  halves('M-13-35Q0-39 13-35L10 22Q0 28-10 22z', front);

/**
 * The keys in each set of changes are names of the hero's parts, and a part keeps its place and
 * joint when its art changes: the butler's tray is simply new art for the shield. New art has to
 * bring along everything that should be seen there, which is why the king below repeats the top of
 * his hair under the crown. The third argument of `person` is painted high in the stack, like
 * beards and caps, the fourth near the bottom, like the pack and the cloak.
 */
export const figures: Record<string, Figure> = {
  // The blacksmith
  shizhuang: person(hero(1, [hair('#B9B4AE', true)], 2), { shield: '', zuiba: '' }, [
    onFace('beard', beard('#B9B4AE')),
    { name: 'band', on: 'head', at: [100, 88], art: halves('M-60-16Q-40-34 0-34T60-16L58-30Q36-48 0-48T-58-30z', red) },
  ]),
  // The stranger with the pack
  shenmishangren: person(
    hero(1, [hair('#3A2A2A')], 12),
    {
      shield: '',
      weapon:
        line('M0 26V-84', wood, 8) +
        halves('M-12-84H12L16-108Q0-122-16-108z', '#FFE08A') +
        line('M-14-86h28M-12-110Q0-124 12-110', darkLeather, 4),
      body: coat('#5B3F8C', '#E8C98A') + halves('M-44 8Q0 20 44 8l1 11Q0 32-45 19z', gold),
      armL: halves('M-13-8Q0-14 13-8L12 34H-12z', '#5B3F8C'),
      armR: halves('M-13-8Q0-14 13-8L12 34H-12z', '#5B3F8C'),
      zhuang0_2:
        halves('M-64-12Q-76-66-20-76 30-92 60-56 74-34 62-10 20-34-20-32-46-28-64-12z', '#7A5BB8', 10) +
        line('M-60-22Q-10-64 60-30M-56-40Q-10-78 54-48', '#9C82D6', 7) +
        dot(10, -50, 10, gold) +
        dot(10, -50, 6, teal) +
        put(halves('M-6 0Q-12-26 0-46 12-26 6 0z', white), 10, -60, 12),
    },
    [onFace('beard', put(fill('M-34 0Q-14 10 0 0 14 10 36-4 20 18 0 10-18 18-34 0z', '#3A2A2A'), 0, 0))],
    [
      {
        name: 'pack',
        on: 'chest',
        art:
          halves('M22 120Q14 84 52 84T92 120V212H22z', wood, 54) +
          line('M22 146h70M22 180h70', darkLeather, 7) +
          halves('M14 78Q50 56 92 78V96H14z', red, 54) +
          dot(34, 164, 9, teal) +
          box(60, 154, 18, 20, gold, 3),
      },
    ],
  ),
  // The butler
  guanjia: person(
    hero(1, [hair('#E3E3EA')], 5),
    {
      shield:
        halves('M-30-4H30L24 8H-24z', '#D5DEE8') + halves('M-16-8Q-16-30 0-30T16-8z', '#F6F7FB') + dot(0, -32, 4, gold),
      weapon: '',
      shoulderL: '',
      shoulderR: '',
      body: coat('#2F3446', white) + fill('M-10-34H10L3-24 8-16-8-16-3-24z', '#B9332E'),
      armL: halves('M-11-8Q0-14 11-8L10 32H-10z', '#2F3446') + box(-10, 30, 20, 6, white, 1),
      armR: halves('M-11-8Q0-14 11-8L10 32H-10z', '#2F3446') + box(-10, 30, 20, 6, white, 1),
      legL: box(-11, -6, 22, 52, '#2F3446'),
      legR: box(-11, -6, 22, 52, '#2F3446'),
    },
    [
      onFace(
        'glass',
        `<circle cx="21" cy="-14" r="17" fill="#BFE3F2" fill-opacity=".35" stroke="${gold}" stroke-width="4"/>` +
          line('M36-4Q44 20 36 44', gold, 2.5),
      ),
    ],
  ),
  // The clown
  xiaochou: person(
    hero(
      1,
      [
        {
          top: mirror(dot(52, -20, 22, '#F2698A') + dot(62, 2, 17, '#F2698A') + dot(40, -40, 16, '#F2698A')),
          back: '',
        },
      ],
      1,
    ),
    {
      shield: '',
      weapon:
        line('M0 14V-70', '#8A5A34', 3) +
        halves('M-24-100Q-24-134 0-134T24-100Q20-72 0-70-20-72-24-100z', '#4FA3E3') +
        dot(-8, -112, 5, white),
      body:
        halves('M-36-30Q0-41 36-30L46 30Q0 42-46 30z', '#FFD25A') +
        fill('M0-37Q20-36 36-30L46 30Q24 37 0 37z', '#E5533D') +
        [-14, 4, 22].map((y) => dot(0, y, 6, white)).join(''),
      armL: halves('M-12-8Q0-14 12-8L13 30H-13z', '#E5533D'),
      armR: halves('M-12-8Q0-14 12-8L13 30H-13z', '#FFD25A'),
      legL: box(-12, -6, 24, 52, '#4FA3E3'),
      legR: box(-12, -6, 24, 52, '#6CBF5E'),
    },
    [
      onFace('nose', dot(2, -4, 10, '#E5463B') + dot(-1, -8, 3, white)),
      {
        name: 'cap',
        on: 'head',
        at: [100, 88],
        art: halves('M-30-48L4-106 32-50Q0-36-30-48z', '#6CBF5E', 2) + dot(4, -106, 9, '#FFD25A'),
      },
    ],
    [{ name: 'ruff', on: 'chest', art: [-30, -15, 0, 15, 30].map((x) => dot(100 + x, 152, 14, bone)).join('') }],
  ),
};

/** The king, who only appears in pictures: an old man with a crown, a cloak and a stick. */
export const king = person(
  hero(1, [hair('#E9E6DF')], 5),
  {
    shield: '',
    shoulderL: '',
    shoulderR: '',
    weapon: halves('M-7 34L-11-62Q-16-104 0-108 16-104 11-62L7 34z', wood) + dot(3, -84, 4, darkLeather),
    body: coat('#B9332E', '#F6E7C4') + halves('M-42 4Q0 16 42 4l1 10Q0 27-43 14z', gold),
    armL: halves('M-14-8Q0-14 14-8L14 26H-14z', '#B9332E') + box(-15, 24, 30, 9, white),
    armR: halves('M-14-8Q0-14 14-8L14 26H-14z', '#B9332E') + box(-15, 24, 30, 9, white),
    legL: box(-11, -6, 22, 52, '#5B3F8C'),
    legR: box(-11, -6, 22, 52, '#5B3F8C'),
    zhuang0_2:
      hair('#E9E6DF').top +
      halves('M-46-46L-56-100-26-76 0-112 26-76 56-100 46-46Q0-62-46-46z', gold) +
      [-56, 0, 56].map((x) => dot(x, x ? -100 : -112, 7, gold)).join('') +
      dot(0, -72, 8, red) +
      mirror(dot(28, -66, 6, teal)),
  },
  [onFace('beard', beard('#E9E6DF', 74))],
  [
    {
      name: 'cloak',
      on: 'chest',
      art: halves('M58 128Q100 112 142 128L160 226Q100 242 40 226z', '#8E2622', 100) + box(38, 222, 124, 12, white, 6),
    },
  ],
);
