/*
 * Puts together head-and-shoulders portraits from the parts of the hero figures. The ground is
 * split off as a backdrop, the rest of the look swaps parts of the resting figure, and the
 * finished faces are built once, when the module loads.
 */
import { men, women } from '../figures/heroes';
import { skinPictures } from '../figures/wear';
import type { Drawing } from './drawing';
import { atRest } from './portrait';

interface Look {
  sex: 1 | 2;
  /** The numbers of the hair, the eyes, the mouth and the armour. */
  hair: number;
  eyes: number;
  mouth: number;
  armour: number;
  ground: string;
}

const SHOWN = ['hairBack', 'body', 'shoulderL', 'shoulderR', 'head', 'yanjing', 'zuiba', 'zhuang0_2'];

/** A hero's head and shoulders. */
export function bust({ sex, hair, eyes, mouth, armour }: Omit<Look, 'ground'>) {
  const pictures = skinPictures(sex);
  const worn: Record<string, string> = {
    body: `body${armour}`,
    shoulderL: `shoulder${armour}`,
    shoulderR: `shoulder${armour}`,
    yanjing: `yanjing${eyes}`,
    zuiba: `zuiba${mouth}`,
  };
  // Three sources in turn: the numbered picture from worn, the skin of the chosen hair, the part's
  // own art. With hair 3, a part without an entry in worn takes its skin toufa3 if it has one.
  return atRest(sex === 1 ? men : women, ({ name, art, skins }) =>
    SHOWN.includes(name) ? (pictures[worn[name] ?? '']?.body ?? skins?.[`toufa${hair}`] ?? art) : '',
  );
}

function head({ ground, ...look }: Look): Drawing {
  // The square reaches from 0 -20 to 200 180, past the box on each side, so no bare edge shows.
  const body = `<path d="M0-20h200v200H0z" fill="${ground}"/>${bust(look)}`;
  return { body, box: [8, -10, 184, 184], width: 160, height: 160 };
}

/** Faces for players without a picture of their own: 1 to 3 are men, 4 to 6 women. */
export const heads: Record<string, Drawing> = {
  'heads/1': head({ sex: 1, hair: 1, eyes: 1, mouth: 1, armour: 6, ground: '#bfe6fb' }),
  'heads/2': head({ sex: 1, hair: 3, eyes: 5, mouth: 4, armour: 7, ground: '#ffe0a8' }),
  'heads/3': head({ sex: 1, hair: 2, eyes: 2, mouth: 7, armour: 5, ground: '#c9ecc0' }),
  'heads/4': head({ sex: 2, hair: 1, eyes: 1, mouth: 1, armour: 4, ground: '#ffd3dd' }),
  'heads/5': head({ sex: 2, hair: 2, eyes: 3, mouth: 3, armour: 11, ground: '#d9d0f7' }),
  'heads/6': head({ sex: 2, hair: 3, eyes: 6, mouth: 6, armour: 10, ground: '#ffe9b5' }),
};
