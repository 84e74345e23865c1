import type { BuyGiftItemConf, BuyItemConf } from '../net/operations/shop';
import type { Product } from './GemStore';

/** What a pack of gems brings: the first time twice as much, later with its gift. */
export const gemsOf = ({ nm, gift }: Pick<Product, 'nm' | 'gift'>, isFirst: boolean) => nm + (isFirst ? nm : gift);

/** A single thing of the shop, or a bundle. */
type Sold = BuyItemConf | BuyGiftItemConf;

/** The price once no step makes it lower. */
const fullPrice = (sold: Sold) => sold.priceArr?.at(-1) ?? ('cost' in sold ? sold.cost : sold.price);

/** What the next one costs after so many of today. */
export const stepPrice = (sold: Sold, bought: number) => sold.priceArr?.[bought] ?? fullPrice(sold);

/** How many more can be bought below the full price. */
export const stepsLeft = ({ priceArr }: Sold, bought: number) => Math.max(0, (priceArr?.length ?? 0) - 1 - bought);

/** The price in percent of the full one; 0 when it is the full one. */
export function discount(sold: Sold, bought: number) {
  const [now, full] = [stepPrice(sold, bought), fullPrice(sold)];
  return now === full ? 0 : Math.floor(Math.round((now / full) * 1000) / 10);
}

export const isSoldOut = ({ buyLimit }: Sold, bought: number) => !!buyLimit && bought >= buyLimit;

/** Whether a thing is sold now; without a beginning and an end it always is. */
export const isOnSale = ({ startTime, endTime }: BuyItemConf, now: number) =>
  startTime || endTime ? !!startTime && !!endTime && startTime <= now && now < endTime : true;
