import { Group } from './good';
import { goods } from './goods';
import { models, type Worn, worn } from './worn';

/** A frame that the atlas "texture/item" must hold. */
export interface ItemPicture {
  name: string;
  shows: string;
  /** How splendid it looks, 1 to 5. */
  tier: number;
  /** A worn thing, drawn with the same art as on the figure. `line` 1 to 5 adds the mark of that line. */
  worn?: { slot: number; style: number; line: number };
  /** The worn thing stands on a blueprint sheet. */
  blueprint?: true;
  /** One ninth of the picture `of`, the parts counted 1 to 9 from the upper left. */
  scrap?: { of: string; part: number };
}

/** The picture of a worn thing: those that differ only in tier or origin share one. */
export function pictureOfWorn({ id, line, quality }: Worn): string {
  return `item${line === 0 ? id : 10000 + (id % 10000) - quality * 100}`;
}

function ofWorn(): ItemPicture[] {
  const pictures = new Map<string, ItemPicture>();
  for (const thing of worn) {
    const { slot, line, shows } = thing;
    const { style } = thing.style;
    const name = pictureOfWorn(thing);
    pictures.set(name, { name, shows, tier: Math.ceil(style / 3), worn: { slot, style, line } });
  }
  return [...pictures.values()];
}

/** Blueprint 7F0T shows the model T of slot F. */
function ofBlueprint(id: number): Partial<ItemPicture> {
  return { blueprint: true, worn: { slot: Math.floor(id / 100) - 70, style: models[id % 10]?.style ?? 0, line: 0 } };
}

function ofGoods(): ItemPicture[] {
  return goods
    .filter(({ id, looksLike = id }) => looksLike === id)
    .map(({ id, shows, quality, group, scrapOf }) => ({
      name: `item${id}`,
      shows,
      tier: quality,
      ...(group === Group.Blueprint && ofBlueprint(id)),
      ...(scrapOf && { scrap: { of: `item${scrapOf}`, part: id % 10 } }),
    }));
}

/** Every item picture of the game. */
export const itemPictures: readonly ItemPicture[] = [...ofGoods(), ...ofWorn()];
