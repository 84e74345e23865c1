import type { Drawing } from '../../art/drawing';
import type { Box } from '../figure';
import { put } from '../paint';
import { type Corselet, corselets } from './corselets';
import { eyes, mouths } from './faces';
import { hats } from './hats';
import { arrow, ranged } from './ranged';
import { shields } from './shields';
import { shoes } from './shoes';
import { weapons } from './weapons';

/** Close weapon, ranged weapon, shield, hat, corselet, shoes. */
export type Slot = 1 | 2 | 3 | 4 | 5 | 6;
const STYLES = 15;
/** The styles whose ranged weapon is a bow or a slingshot; the others are thrown. */
export const bows: readonly number[] = [3, 4, 10, 11, 15];

/** Pixels of a picture for each unit of a hero's drawing. */
export const SHARPNESS = 1.6;

/** The kinds of pictures that dress a hero, and the box around their joint that each of them fills. */
export const boxes = {
  weapon: [-40, -115, 80, 150],
  ranged: [-40, -70, 80, 140],
  shield: [-45, -55, 90, 110],
  hat: [-95, -110, 190, 150],
  body: [-55, -45, 110, 95],
  shoulder: [-25, -25, 50, 45],
  arm: [-15, -15, 30, 55],
  leg: [-15, -10, 30, 60],
  cape: [-75, -10, 150, 100],
  shoe: [-35, -35, 70, 50],
  eyes: [-40, -25, 80, 50],
  mouth: [-20, -15, 40, 30],
} satisfies Record<string, Box>;
export type Kind = keyof typeof boxes;

/** By slot: the parts of the figure that a worn thing covers, and the kind of picture on each. */
const dressed: Record<Slot, Record<string, Kind>> = {
  1: { weapon: 'weapon' },
  2: { ranged: 'ranged', flying: 'ranged' },
  3: { shield: 'shield' },
  4: { zhuang0_2: 'hat' },
  5: {
    body: 'body',
    armL: 'arm',
    armR: 'arm',
    shoulderL: 'shoulder',
    shoulderR: 'shoulder',
    legL: 'leg',
    legR: 'leg',
    cape: 'cape',
  },
  6: { shoeL: 'shoe', shoeR: 'shoe' },
};

/** The art of a worn thing; empty when the style has no such piece. */
function artOf(kind: Kind, style: number): string {
  const simple = { weapon: weapons, ranged, shield: shields, hat: hats, shoe: shoes };
  if (kind in simple) return simple[kind as keyof typeof simple][style - 1]!;
  return corselets[style - 1]![kind as keyof Corselet] ?? '';
}

const drawing = (body: string, [x, y, width, height]: Box): Drawing => ({
  body,
  box: [x, y, width, height],
  width: width * SHARPNESS,
  height: height * SHARPNESS,
});

/** How a worn thing dresses a hero: the figure's parts and the pictures they take from the hero's own atlas. */
export function dressOf(slot: Slot, style: number): { solt: string[]; picture: string[] } {
  const parts = Object.entries(dressed[slot]);
  const pictureOf = ([part, kind]: [string, Kind]) => {
    if (part === 'flying' && bows.includes(style)) return 'arrow';
    return artOf(kind, style) ? `${kind}${style}` : 'empty';
  };
  return { solt: parts.map(([part]) => part), picture: parts.map(pictureOf) };
}

/** All pictures of the atlas "texture/skin1" (men) or "texture/skin2" (women), by name: they differ in the eyes. */
export function skinPictures(hero: 1 | 2): Record<string, Drawing> {
  const pictures: Record<string, Drawing> = {
    empty: drawing('', [0, 0, 5, 5]),
    arrow: drawing(arrow, boxes.ranged),
  };
  const kinds = new Set(Object.values(dressed).flatMap((parts) => Object.values(parts)));
  for (const kind of kinds) {
    for (let style = 1; style <= STYLES; style++) {
      const art = artOf(kind, style);
      if (art) pictures[`${kind}${style}`] = drawing(art, boxes[kind]);
    }
  }
  eyes[hero].forEach((art, index) => {
    pictures[`yanjing${index + 1}`] = drawing(art, boxes.eyes);
  });
  mouths.forEach((art, index) => {
    pictures[`zuiba${index + 1}`] = drawing(art, boxes.mouth);
  });
  return pictures;
}

/** The same thing as an item, on a plane of 100 x 100. */
export function itemArt(slot: Slot, style: number): string {
  const art = (kind: Kind) => artOf(kind, style);
  switch (slot) {
    case 1:
      return put(art('weapon'), 25, 80, 38, 0.9);
    case 2:
      return bows.includes(style)
        ? put(art('ranged') + put(arrow, -6, 0), 42, 50, -38, 0.82)
        : put(art('ranged'), 50, 50, 38, 0.95);
    case 3:
      return put(art('shield'), 50, 50, 0, 0.96);
    case 4:
      return put(art('hat'), 50, 78, 0, 0.62);
    case 5: {
      const sleeve = put(art('arm'), -36, -20, 16) + put(art('arm'), 36, -20, -16);
      const shoulders = art('shoulder') && put(art('shoulder'), -36, -20) + put(art('shoulder'), 36, -20, 0, -1, 1);
      return put(put(art('cape'), 0, -26) + sleeve + art('body') + shoulders, 50, 50, 0, 0.9);
    }
    case 6:
      return put(art('shoe'), 30, 48, 0, 1.35) + put(art('shoe'), 58, 72, 0, 1.35);
  }
}
