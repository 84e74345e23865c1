/*
 * Assembles a hero out of a fixed skeleton, the pictures of one style of clothes and a list of
 * hair. Joints and clips are the same objects for every hero, so a change to them reaches both
 * archetypes; only pictures and hair differ. `worn` turns a kind of clothing into a part with the
 * box that other pictures of that kind have to fit, and the order of the parts decides what covers
 * what. Hair is spread over several parts whose skins share their names, so that one name changes
 * front and back together.
 */
import type { Box, Figure, Joint, Part } from '../figure';
import { dot, fill, halves, mirror, oval, shade } from '../paint';
import { bows, boxes, type Kind, SHARPNESS, skinPictures } from '../wear';
import { iron, skin, wood } from '../wear/colours';
import { cries, faces } from '../wear/faces';
import { arrow } from '../wear/ranged';
import { clips } from './clips';
import type { Hair } from './hair';

/**
 * The order matters, as parents have to come before what they carry. The legs hang on the body but
 * reach for feet that hang on `go`, so a crouching body bends or shortens the legs and leaves the
 * feet in place. The trace hangs on `go` as well: it follows the steps of the hero, not the turns
 * of the arm. Joints without `on`, like `flying` and `shadow`, stay behind when the hero walks.
 */
const joints: Record<string, Joint> = {
  // Walks towards the enemy; the feet and everything above follow.
  go: { at: [100, 246] },
  footL: { at: [84, 237], on: 'go' },
  footR: { at: [116, 237], on: 'go' },
  body: { at: [100, 208], on: 'go' },
  legL: { at: [84, 200], to: [84, 237], on: 'body', reaches: 'footL' },
  legR: { at: [116, 200], to: [116, 237], on: 'body', reaches: 'footR' },
  chest: { at: [100, 204], on: 'body' },
  cape: { at: [100, 156], to: [100, 226], on: 'chest', swings: 0.5 },
  armL: { at: [65, 160], on: 'chest' },
  shield: { at: [56, 194], on: 'armL' },
  armR: { at: [136, 160], on: 'chest' },
  weapon: { at: [138, 196], on: 'armR' },
  throw: { at: [138, 196], on: 'armR' },
  head: { at: [100, 150], on: 'chest' },
  hair: { at: [100, 84], to: [100, 170], on: 'head', swings: 0.35 },
  face: { at: [100, 100], on: 'head' },
  eyes: { at: [107, 98], on: 'face' },
  mouth: { at: [107, 119], on: 'face' },
  // A thrown weapon, and the trace of a blow.
  flying: { at: [146, 172] },
  trace: { at: [136, 160], on: 'go' },
  aura: { at: [100, 150], on: 'go' },
  shitou: { at: [118, 160], on: 'go' },
  venom: { at: [138, 196], on: 'weapon' },
  // Where effects hang.
  hudun: { at: [100, 160], on: 'go' },
  stun: { at: [100, 8] },
  shadow: { at: [100, 246] },
  zhimang: { at: [100, 98] },
};

/**
 * Drawn around (0, 0) and moved to its place by its part. The ears come first, so the face covers
 * their inner side and leaves about 7 units to be seen. The cheeks are centred on x 6, not 0,
 * because the face looks to the right, like the eyes and mouth at 107 on a head at 100.
 */
const head =
  mirror(oval(56, 14, 9, 12, shade(skin, 0.88))) +
  fill('M-58 0C-58-36-32-58 0-58S58-36 58 0 34 54 0 54-58 36-58 0z', skin) +
  `<g opacity=".6">${oval(-32, 27, 9, 6, '#FF9E8A')}${oval(44, 27, 8, 6, '#FF9E8A')}</g>`;

/** The light that a blade leaves behind, from above the head down to the enemy's feet. */
const trace = fill('M136 62Q236 74 244 172 236 222 196 248 224 192 206 140 186 88 136 62z', '#FFF6D8');

/**
 * Three discs over each other make a soft edge: the opacity is 0.22 in the outer ring, about 0.39
 * in the next and about 0.53 in the middle. They are drawn at the place of the joint `aura`, since
 * the part has no `at`; move both together.
 */
const aura = [110, 84, 58].map((r) => `<circle cx="100" cy="150" r="${r}" fill="#FFE9A0" opacity=".22"/>`).join('');
/**
 * Drawn around its own middle, which its part puts exactly on the joint, so it turns and grows in
 * place.
 */
const stone =
  halves('M-34 8Q-40-22-12-32 20-38 32-12 40 14 18 24-20 32-34 8z', '#A9A39B') + dot(-12, -12, 5, '#C9C3BA');
/**
 * Bubbles above the grip at (0, 0), from y -30 up to -82. The part uses the same place and the
 * same turn of 20 as the weapon, which lines them up along the blade.
 */
const venom =
  mirror(dot(9, -30, 5, '#7ED957')) +
  dot(-6, -56, 7, '#7ED957') +
  dot(7, -70, 5, '#B5F08C') +
  dot(-10, -82, 4, '#7ED957') +
  dot(3, -44, 4, '#B5F08C');
/**
 * The grip is at (0, 0), so the handle reaches 64 up and 26 down from the hand. The iron is drawn
 * last and covers the top of the wood.
 */
const pick = halves('M-4-64H4V26H-4z', wood) + halves('M-36-50Q-20-72 0-72T36-50Q18-60 0-60T-36-50z', iron);

/** A hero of the given archetype, in the things of one style, with hair to choose from. */
export function hero(archetype: 1 | 2, hair: readonly Hair[], style = 1, hat = false): Figure {
  // Looked up by kind and number, such as `shoe1`. A kind that this style lacks becomes an empty
  // picture in `worn`, and its box stays for a later replacement. The eyes and the mouth, and the
  // hat when one is asked for, are read without that fallback and have to exist.
  const pictures = skinPictures(archetype);
  /** A part whose picture is replaced by worn things. */
  const worn = (
    name: string,
    on: string,
    kind: Kind,
    at: readonly [number, number],
    more: Partial<Part> = {},
  ): Part => ({
    name,
    on,
    at,
    art: pictures[`${kind}${style}`]?.body ?? '',
    box: boxes[kind] as Box,
    ...more,
  });
  // The first hair gets the name `toufa1`, as numbers begin at 1 and indices at 0.
  const skins = (part: 'top' | 'back') =>
    Object.fromEntries(hair.map((one, index) => [`toufa${index + 1}`, one[part]]));
  /** The same hair under a hat. */
  const tucked = (part: 'top' | 'back') =>
    Object.fromEntries(hair.map((one, index) => [`tucked${index + 1}`, one.tucked?.[part] ?? '']));
  // The list needs at least one entry: the cast only quiets the compiler, and an empty list would
  // throw at `first.back`. This hair is what shows before a skin is chosen, and `m4` keeps it
  // within reach when a hat takes its place.
  const [first] = hair as [Hair];
  return {
    scale: 3,
    sharpness: SHARPNESS,
    ground: [100, 246],
    joints,
    parts: [
      { name: 'aura', on: 'aura', art: aura, hidden: true, glows: true },
      { name: 'ground', on: 'go', art: `<g opacity=".2">${oval(100, 247, 54, 9, '#2b1d14')}</g>` },
      worn('cape', 'cape', 'cape', [100, 156]),
      { name: 'hairBack', on: 'hair', at: [100, 88], art: first.back, skins: { ...skins('back'), ...tucked('back') } },
      worn('armL', 'armL', 'arm', [65, 160], { tint: '#E8E0E0' }),
      worn('legL', 'legL', 'leg', [84, 200]),
      worn('legR', 'legR', 'leg', [116, 200], { tint: '#E0DADA' }),
      worn('shoeL', 'footL', 'shoe', [84, 237]),
      worn('shoeR', 'footR', 'shoe', [116, 237], { tint: '#E0DADA' }),
      worn('body', 'chest', 'body', [100, 180]),
      worn('shoulderL', 'chest', 'shoulder', [66, 159]),
      worn('shield', 'shield', 'shield', [52, 194]),
      worn('armR', 'armR', 'arm', [136, 160]),
      worn('weapon', 'weapon', 'weapon', [138, 196], { turn: 20 }),
      worn('ranged', 'throw', 'ranged', [138, 196], { hidden: true }),
      { name: 'venom', on: 'venom', at: [138, 196], turn: 20, art: venom, hidden: true },
      { name: 'pick', on: 'throw', at: [138, 196], art: pick, hidden: true },
      { name: 'trace', on: 'trace', art: trace, hidden: true, glows: true },
      { name: 'hand', on: 'armR', at: [138, 197], art: dot(0, 0, 10.5, skin) },
      worn('shoulderR', 'armR', 'shoulder', [135, 159], { flip: true, tint: '#E4DEDE' }),
      { name: 'head', on: 'head', at: [100, 88], art: head },
      { name: 'tucked', on: 'head', at: [100, 88], art: '', skins: tucked('top') },
      { ...worn('yanjing', 'eyes', 'eyes', [107, 98]), art: pictures.yanjing1!.body, looks: faces },
      { ...worn('zuiba', 'mouth', 'mouth', [107, 119]), art: pictures.zuiba1!.body, looks: cries },
      {
        ...worn('zhuang0_2', 'head', 'hat', [100, 88]),
        art: hat ? pictures[`hat${style}`]!.body : first.top,
        // This part's own art is the first hair, or a hat in its place; other hair comes as skins.
        skins: { ...skins('top'), m4: first.top },
      },
      { name: 'shitou', on: 'shitou', at: [118, 160], art: stone, hidden: true },
      worn('flying', 'flying', 'ranged', [146, 172], { hidden: true, ...(bows.includes(style) && { art: arrow }) }),
    ],
    clips,
  };
}
