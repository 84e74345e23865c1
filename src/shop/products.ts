import { App } from '../core/app/App';
import { zorvPlatform } from '../core/app/zorvPlatform';
import { BasicConfig } from '../core/tables/BasicConfig';
import { format, get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { UserSystem } from '../net/UserSystem';
import { OpenOrders } from '../platform/OpenOrders';
import { cardBy } from './cards';
import { GemStore, isSoldOnce, ON_SALE, type Product, ProductKind } from './GemStore';
import { GEM_PAGE } from './pages';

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

/** A card, by its activity, as this store sells it. */
export function cardHere(activity: number) {
  const card = cardBy(activity);
  return card && productsHere().find(({ icon }) => icon === card.icon);
}

/** What a card gives at once; nothing for what is no card. */
export function cardReward(mark: number | string | null) {
  const config = BasicConfig.share();
  const card = cardBy(mark);
  return (card && config.contentBy(config.getData()[card.reward])) ?? [];
}

/** Opens the place where gems are sold. On some platforms that is outside of the game. */
export function openGems() {
  if (zorvPlatform.showDialogByQQGroup(true)) zorvPlatform.showDialogByQQGroup();
  else ViewMan.share().pushView('ShopView', GEM_PAGE);
}

/** It was paid for, and is on its way. */
export const isComing = ({ pid }: Product) =>
  OpenOrders.share()
    .coming()
    .some(({ product }) => product === pid);

/**
 * Asks for the money, one payment at a time. `paid` runs with the payment, unless somebody else has logged in by then.
 */
export function pay(product: Product, paid: () => void) {
  const { pid, name, price } = product;
  if (isSoldOnce(product) && isComing(product)) return game.toast?.show(format('TID_PAID_COMING', get(name)));
  const end = OpenOrders.share().beginWish(product);
  if (!end) return game.toast?.show('TID_PAYING');
  const player = UserSystem.share().hostUser();
  const answered = (ok: boolean) => {
    end();
    if (ok && UserSystem.share().hostUser() === player) paid();
  };
  if (!zorvPlatform.purchase(pid, get(name), price, answered)) end();
}

/** The same, but where payments are not allowed the platform may show something else instead. */
export function buyProduct(product: Product, paid: () => void) {
  if (zorvPlatform.showDialogByQQGroup(true)) zorvPlatform.showDialogByQQGroup();
  else pay(product, paid);
}
