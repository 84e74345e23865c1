import { randomUUID } from 'node:crypto';
import { ItemId } from '../../src/core/tables/ItemId';
import { GemStore, type Product, ProductKind } from '../../src/shop/GemStore';
import type { Act } from '../Act';
import { Code, refuse } from '../codes';
import { config } from '../config';
import { feature } from '../feature';
import type { GameServer } from '../GameServer';
import { part } from '../part';
import type { Asked } from '../wire';
import type { Opening } from './index';

const DAY = 24 * 60 * 60 * 1000;

/** How long a card lasts, and what it gives at once. */
const CARDS: Readonly<Record<string, { days: number; reward: keyof typeof config & `${string}_reward` }>> = {
  store_gem_month: { days: 30, reward: 'month_reward' },
  store_gem_month_2: { days: 30, reward: 'month2_reward' },
  store_gem_week: { days: 7, reward: 'week_reward' },
};

const payments = part('payments', () => ({
  /** Orders that nobody has paid yet, with the product of each. */
  open: {} as Record<string, string>,
  paid: [] as string[],
  /** The pictures of the packs that were bought: the first time counts double. */
  packs: [] as string[],
  /** Until when each card lasts. */
  cards: {} as Record<string, number>,
}));

/** A payment has come in: the goods are the player's. */
function deliver(act: Act, { tp, icon, nm, gift }: Product) {
  const { packs, cards } = payments(act);
  const card = icon && CARDS[icon];
  if (card) {
    cards[icon] = Math.max(act.now, cards[icon] ?? 0) + card.days * DAY;
    act.give(...config[card.reward]);
  } else if (tp === ProductKind.Gems && icon) {
    act.give({ id: ItemId.Gem, nm: nm + (packs.includes(icon) ? gift : nm) });
    if (!packs.includes(icon)) packs.push(icon);
  } else act.give({ id: ItemId.Gem, nm });
}

const playerOf = (server: GameServer, { session }: Asked) =>
  (session && server.players.bySession(session)?.id) || refuse(Code.noSuchPlayer);

/** What the account host knows of payments, and the platform's word for them in local play. */
export const paymentOpenings: Record<string, Opening> = {
  'pay/pay/app/create'(server, asked) {
    const product = GemStore.find(({ pid }) => pid === asked.message.itemId) ?? refuse(Code.notInTable);
    const order = randomUUID();
    server.change(playerOf(server, asked), (act) => {
      payments(act).open[order] = product.pid;
    });
    return { receipt: `${order}#${server.now()}` };
  },
  /** Told twice, it is paid once. */
  'test/pay'(server, asked) {
    const order = String(asked.message.order);
    server.change(playerOf(server, asked), (act) => {
      const { open, paid } = payments(act);
      if (paid.includes(order)) return;
      const product = GemStore.find(({ pid }) => pid === open[order]) ?? refuse(Code.notInTable);
      delete open[order];
      paid.push(order);
      deliver(act, product);
    });
    return {};
  },
};

const PACKS = [1, 2, 3, 4, 5, 6].map((pack) => `store_gem_${pack}`);

/** What money can buy. */
export const recharge = feature({
  'recharge/open': () => ({ op: 1 }),
  'vip/info': (act) => ({ fr: PACKS.map((pack) => Number(payments(act).packs.includes(pack))) }),
});
