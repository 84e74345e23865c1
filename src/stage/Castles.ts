import { ItemId } from '../core/tables/ItemId';

/** The player's castle by level: its look, the loot of raids, and what travellers find. */
export interface CastleRow {
  /** A key of `Spines`. */
  spine: string;
  /** Rows of the raid's coin table for the first, second and third hit. */
  dropId: readonly [number, number, number];
  /** Added to each attribute in place of the bonuses of equipment. */
  strongHero?: number;
  /** Gold and seconds for building on, and gold for each of its repairs, where they are set. */
  upgradegold?: number;
  upgradetime?: number;
  repairgold?: readonly number[];
  /** What travellers find at this level: equipment, things for the hero, and things for pets. */
  equipment: readonly number[];
  property: readonly number[];
  item: readonly number[];
}

const five = (family: string) => [1, 2, 3, 4, 5].map((size) => `${family}${size}`);

/** Four or five levels each, from a cardboard box to a city of the sea. */
const spines = [
  ...['katongchengbao1', 'katongchengbao3', 'katongchengbao6', 'katongchengbao8', 'katongchengbao10'],
  ...['pijiu', 'zhangyu', 'zhengqipengke', 'huapen', 'matong', 'dangao', 'shiwu', 'chahu', 'shamo', 'zhongshi'].flatMap(
    (family) => five(`${family}chengbao`),
  ),
  ...five('windmill'),
  ...five('jimuchengbao'),
  ...five('JapaneseCheng'),
  ...five('haidaocheng'),
];

/** Thousands of gold for building on. */
const building = [
  ...[1, 12, 60, 163, 403, 529, 664, 852, 1080, 2080, 1660],
  ...[1920, 2270, 2780, 5190, 3990, 4450, 5050, 5910, 10_400, 7740, 7940],
];

const LAST_DROP = 84;

/** The levels from which on pet food of the next kind is found, and with it blue equipment of the next grade. */
const RICHER = [1, 23, 43, 63];
const MYSTERIES = { thing: 40002, equipment: 40001, blue: 40023 };
const DUST = 3500;

function finds(level: number): Pick<CastleRow, 'equipment' | 'property' | 'item'> {
  const kind = RICHER.findLastIndex((from) => level >= from);
  return {
    equipment: [ItemId.AttributePoint, ItemId.Gold],
    property: [MYSTERIES.thing, kind ? MYSTERIES.blue + kind * 2 : MYSTERIES.equipment],
    item: [ItemId.PetFood + kind, DUST],
  };
}

/** Level n is row n - 1. */
export const Castles: readonly CastleRow[] = spines.map((spine, i) => {
  const drop = Math.min(LAST_DROP, i + 10);
  const gold = building[i];
  return { spine, dropId: [drop, drop, drop], ...(gold && { upgradegold: 1000 * gold }), ...finds(i + 1) };
});
