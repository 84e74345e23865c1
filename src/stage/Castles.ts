/** What a player's castle looks like at each level, and what a raid on another one brings. */
export interface CastleRow {
  /** A key of `Spines`. */
  spine: string;
  /** Rows of the raid's coin table for the first, second and third hit. */
  dropId: readonly [number, number, number];
  /** Added to each attribute in place of the bonuses of equipment. */
  strongHero?: number;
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

const LAST_DROP = 84;

/** Level n is row n - 1. */
export const Castles: readonly CastleRow[] = spines.map((spine, i) => {
  const drop = Math.min(LAST_DROP, i + 10);
  return { spine, dropId: [drop, drop, drop] };
});
