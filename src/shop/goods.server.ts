import { gemsFor } from '../../gameserver/worth';
import { ExchangeType } from '../core/tables/Enum';
import { amounts, type Pair } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { TICKET } from '../fruit/rules';
import type { BuyGiftItemConf, BuyItemConf } from '../net/operations/shop';

const { horn, rename, avatar, wanted, bullet, sight, stonePrimary, sweepAway } = ExchangeType;
const { foodPrimary, foodMiddle, foodSenior, foodSuper, evolu, life } = ExchangeType;

interface Good extends Pick<BuyItemConf, 'gid' | 'num'> {
  /** Lower prices for the first ones of each day. */
  cheap?: readonly number[];
  limit?: number;
  /** Levels at which players run short of it: then it also lies on the first page. */
  lacked?: readonly [from: number, to: number];
  /** The bundle that contains it so many times, and what else is in there. */
  bundle?: { id: number; times: number; more?: readonly Pair[] };
}

/**
 * A player earns some hundred gems a day. What he needs daily costs a fifth of that at first, and brings as much as
 * some hours on the road; rarer things cost a day's or two days' gems.
 */
const goods: readonly Good[] = [
  { gid: ItemId.Stamina, num: 12_000, cheap: [20, 30, 40, 50], limit: 6, lacked: [1, 100] },
  {
    ...{ gid: ItemId.QuickBattleTicket, num: 1, cheap: [20, 30], limit: 8, lacked: [1, 100] },
    bundle: { id: sweepAway, times: 5, more: [[TICKET, 2]] },
  },
  {
    ...{ gid: ItemId.StrengtheningStone, num: 2000, cheap: [20, 30], lacked: [15, 100] },
    bundle: { id: stonePrimary, times: 5, more: [[TICKET, 1]] },
  },
  {
    ...{ gid: ItemId.PetFood, num: 20, cheap: [15], lacked: [2, 14] },
    bundle: { id: foodPrimary, times: 5, more: [[3302, 5]] },
  },
  { gid: 3302, num: 20, lacked: [15, 29], bundle: { id: foodMiddle, times: 5, more: [[3303, 5]] } },
  { gid: 3303, num: 20, lacked: [30, 44], bundle: { id: foodSenior, times: 5, more: [[3304, 5]] } },
  { gid: 3304, num: 20, lacked: [45, 100], bundle: { id: foodSuper, times: 5, more: [[TICKET, 2]] } },
  {
    ...{ gid: ItemId.EvolutionStone, num: 30, lacked: [8, 100] },
    bundle: { id: evolu, times: 5, more: [[ItemId.LifeDust, 200]] },
  },
  {
    ...{ gid: ItemId.LifeDust, num: 200, cheap: [25], lacked: [1, 100] },
    bundle: { id: life, times: 5, more: [[ItemId.EvolutionStone, 10]] },
  },
  { gid: 3003, num: 5, bundle: { id: horn, times: 4, more: [[TICKET, 1]] } },
  { gid: ItemId.RenameCard, num: 1, bundle: { id: rename, times: 1, more: [[ItemId.FigureCard, 1]] } },
  { gid: ItemId.FigureCard, num: 1, bundle: { id: avatar, times: 1, more: [[ItemId.RenameCard, 1]] } },
  { gid: 3001, num: 1, bundle: { id: wanted, times: 3, more: [[3008, 1]] } },
  { gid: 3008, num: 1, limit: 5, lacked: [10, 100] },
  { gid: 3010, num: 5, bundle: { id: bullet, times: 4, more: [[3007, 2]] } },
  { gid: 3007, num: 2, bundle: { id: sight, times: 5, more: [[3010, 5]] } },
];

const Page = { hot: 1, things: 2, both: 3 } as const;
const HOT = 1;

/** The lower prices and then the full one. */
const steps = (price: number, cheap?: readonly number[]) => (cheap ? { priceArr: [...cheap, price] } : {});

/** The shop as a player of that level sees it. */
export const thingsFor = (level: number): BuyItemConf[] =>
  goods.map(({ gid, num, cheap, limit, lacked }, place) => {
    const price = gemsFor([{ id: gid, nm: num }]);
    const isLacked = !!lacked && lacked[0] <= level && level <= lacked[1];
    return {
      ...{ id: place + 1, gid, num, price, ...steps(price, cheap), ...(limit && { buyLimit: limit }) },
      ...{ tag: isLacked && cheap ? HOT : 0, scale: '', show: isLacked ? Page.both : Page.things },
      index: goods.length - place + (isLacked ? goods.length : 0),
    };
  });

/** A bundle costs a fifth less than its things, and the first one of a day half of that. */
export const bundles: readonly BuyGiftItemConf[] = goods.flatMap(({ gid, num, bundle }, place) => {
  if (!bundle) return [];
  const { id, times, more = [] } = bundle;
  const items = [{ id: gid, nm: num * times }, ...amounts(...more)];
  const cost = gemsFor(items, 0.8);
  return { id, items, cost, ...steps(cost, [Math.round(cost / 2)]), buyLimit: 5, linkStore: place + 1 };
});
