import { settings } from '../net/settings';

export const ProductKind = { PiggyBank: 0, Gems: 1, Card: 2, OneYuan: 10 } as const;

/** Something that is sold for money. */
export interface Product {
  id: number;
  tp: (typeof ProductKind)[keyof typeof ProductKind];
  /** A text key. */
  name: string;
  storeName: string;
  /** As the payment platform knows it. */
  pid: string;
  /** The gems of a pack. */
  nm: number;
  /** More gems on top of them. */
  gift: number;
  /** In the money of the store. */
  price: number;
  icon: string | null;
  /** 999 for cards on sale, 1 to 5 for the tiers of the piggy bank. */
  pbank: number;
}

/** What the player can pay for again only once he has had it. */
export const isSoldOnce = ({ tp }: Pick<Product, 'tp'>) => tp === ProductKind.OneYuan || tp === ProductKind.PiggyBank;

/** Cards that are on sale. */
export const ON_SALE = 999;

type Row = readonly [ending: string, Pick<Product, 'tp' | 'nm' | 'gift' | 'price' | 'icon' | 'pbank'>, name: string];
const pack = (index: number, nm: number, gift: number, price: number, icon: string): Row => [
  `gem${index}`,
  { tp: ProductKind.Gems, nm, gift, price, icon, pbank: 0 },
  String(index),
];
const card = (ending: string, nm: number, price: number, icon: string | null, name: string): Row => [
  ending,
  { tp: ProductKind.Card, nm, gift: 0, price, icon, pbank: icon ? ON_SALE : 0 },
  name,
];
const savings = (tier: number, gift: number, price: number): Row => [
  `guan${tier}`,
  { tp: ProductKind.PiggyBank, nm: tier, gift, price, icon: null, pbank: tier },
  `GUAN_${tier}`,
];

const DOLLARS: readonly Row[] = (
  [
    [60, 0.99],
    [300, 4.99],
    [605, 8.99],
    [1010, 14.99],
    [3030, 46.99],
    [5000, 74.99],
  ] as const
).map(([gems, price], index) => pack(index + 1, gems, 0, price, `stores/baoshi${index + 1}`));

const YUAN: readonly Row[] = [
  ...(
    [
      [6, 0],
      [30, 30],
      [68, 204],
      [128, 640],
      [328, 2296],
      [648, 6480],
    ] as const
  ).map(([price, gift], index) => pack(index + 1, price * 10, gift, price, `store_gem_${index + 1}`)),
  ['yiyuan', { tp: ProductKind.OneYuan, nm: 10, gift: 0, price: 1, icon: null, pbank: 0 }, 'ONE_MONGYE'],
  card('month', 299, 30, 'store_gem_month', 'MONTH'),
  card('month2', 298, 30, 'store_gem_month_2', 'MONTH_2'),
  card('month3', 297, 30, null, 'MONTH_3'),
  savings(1, 10, 1),
  savings(2, 30, 3),
  savings(3, 60, 6),
  savings(4, 60, 6),
  savings(5, 60, 6),
];
const WEEK = card('week', 119, 12, 'store_gem_week', 'WEEK');

const stores: readonly (readonly [store: string, words: string, rows: readonly Row[]])[] = [
  ['ios-iap', 'NAME', DOLLARS],
  ['googleplay', 'NAME', DOLLARS],
  ['weixin', 'WEIXIN', [...YUAN, WEEK]],
  ['oppo', 'OPPO', YUAN],
  ['vivo', 'VIVO', YUAN],
  ['brenvik', 'BRENVIK', [...YUAN, WEEK]],
];

/** All that any store sells. */
export const GemStore: readonly Product[] = stores
  .flatMap(([storeName, words, rows]) =>
    rows.map(([ending, row, name]) => ({
      ...row,
      storeName,
      name: `TID_RECHARGE_${words}_${name}`,
      pid: `${settings.productPrefix ?? `hero.${storeName}`}.${ending}`,
    })),
  )
  .map((product, index) => ({ id: index + 1, ...product }));
