import { Item } from './Item';
import { ItemId } from './ItemId';

// Names of pictures, as `Utils` loads them.

export const iconByGold = () => '064';
export const iconByGem = () => '062';
/** Combat power. */
export const iconByFight = () => '210';
/** Stamina. */
export const iconByVit = () => '063';
export const iconByExp = () => '136';

/** Empty for an item that nobody knows. */
export const iconByItem = (id: number | string) => Item.rows[id]?.icon ?? '';
export const iconByHero = (id: number) => `hero${id}`;
export const iconByProps = (id: number) => `texture/p${id}`;
export const iconByPropsReward = (id: number) => `property_${id}`;
export const iconBySkill = (id: number) => `skill${id}`;
export const iconByTalent = (id: number) => `talent${id}`;
export const iconBySpell = (id: number) => `item${id}`;
export const iconByActiveId = (id: number) => `activity${id}`;
/** A part of a card. */
export const iconByDebris = (card: number, piece: number) => `texture/debris/debris_${card}_${piece}`;
/** The frame around an item, in the atlas "texture/texture2". */
export const iconByQuality = (quality?: number) => (quality ? String(260 + quality) : '1');

/** The picture of anything that a reward or a price can name: currencies and items. */
export function itemName(id: number | string) {
  switch (Number(id)) {
    case ItemId.Gold:
      return iconByGold();
    case ItemId.Gem:
      return iconByGem();
    case 3:
      return iconByFight();
    case ItemId.Stamina:
      return iconByVit();
    case ItemId.Experience:
      return iconByExp();
    default:
      return iconByItem(id);
  }
}

/** 1 to 5, of anything that a reward can name; undefined for an item that nobody knows. */
export const qualityOf = (id: number | string): number | undefined => CURRENCIES[id] ?? Item.rows[id]?.quality;
const CURRENCIES: Readonly<Record<number | string, number>> = {
  [ItemId.Gold]: 2,
  [ItemId.Gem]: 4,
  [ItemId.Stamina]: 3,
  [ItemId.Experience]: 3,
};
