import { App } from '../core/app/App';
import { BasicConfig } from '../core/tables/BasicConfig';
import { cardBy } from './cards';
import { GemStore, ON_SALE, ProductKind } from './GemStore';

/** What this build's store sells. */
export function productsHere() {
  const store = App.share().shopNameByPurchase();
  return GemStore.filter(({ storeName }) => storeName === store);
}

/** Cards before packs. */
export const productsOnShow = () =>
  productsHere()
    .filter(({ tp, pbank }) => tp === ProductKind.Gems || (tp === ProductKind.Card && pbank === ON_SALE))
    .sort((a, b) => b.pbank - a.pbank);

/** What a card gives at once; nothing for what is no card. */
export function cardReward(mark: number | string | null) {
  const config = BasicConfig.share();
  const card = cardBy(mark);
  return (card && config.contentBy(config.getData()[card.reward])) ?? [];
}
