/** An outfit that is worn over everything, and the nine fragments that make it. */
export interface FashionRow {
  ids: number;
  /** The outfit's item. */
  id: number;
  skin: string;
  patch: number[];
  anyNum: number;
  vip: number;
  gem: number;
  /** What it adds: `id` is a key of `props`. */
  property: { id: string; va: number }[];
}

const fragments = (outfit: number) => Array.from({ length: 9 }, (_, i) => outfit + i + 1);

export const Fashion: readonly FashionRow[] = [
  {
    ids: 1,
    id: 2100,
    skin: 'm1',
    patch: fragments(2100),
    anyNum: 9,
    vip: 0,
    gem: 60,
    property: [
      { id: 'healt', va: 5 },
      { id: 'ranged_power', va: 5 },
    ],
  },
  {
    ids: 2,
    id: 2110,
    skin: 'm2',
    patch: fragments(2110),
    anyNum: 9,
    vip: 0,
    gem: 300,
    property: [
      { id: 'block', va: 2 },
      { id: 'crit', va: 6 },
    ],
  },
];

export const FashionPiece = Fashion.flatMap(({ patch }) => patch).map((id) => ({ ids: id, id, way: 1 }));
