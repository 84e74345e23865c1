import { App } from '../core/app/App';
import { zorvPlatform } from '../core/app/zorvPlatform';
import { service } from '../core/service';
import { BasicConfig } from '../core/tables/BasicConfig';
import { format, get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { host } from '../host/host';
import { DOUBLE_TAP } from '../net/OneByOne';
import { UserSystem } from '../net/UserSystem';
import { OpenOrders } from '../platform/OpenOrders';
import { cardBy } from './cards';
import { GemStore, ON_SALE, type Product, ProductKind } from './GemStore';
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

/** Whether the player has just been asked for money. */
const asked = service(() => ({ now: false }));

const SOLD_ONCE: readonly number[] = [ProductKind.OneYuan, ProductKind.PiggyBank];

/**
 * Asks for the money, once for a double tap. `paid` runs with the payment, unless somebody else has logged in by then.
 */
export function pay(product: Product, paid: () => void) {
  const { pid, name, price, tp } = product;
  if (SOLD_ONCE.includes(tp) && isComing(product)) return game.toast?.show(format('TID_PAID_COMING', get(name)));
  const question = asked();
  if (question.now) return;
  question.now = true;
  host.after(DOUBLE_TAP, () => {
    question.now = false;
  });
  const player = UserSystem.share().hostUser();
  const isHere = () => UserSystem.share().hostUser() === player;
  zorvPlatform.purchase(pid, get(name), price, (ok) => ok && isHere() && paid());
}

/** The same, but where payments are not allowed the platform may show something else instead. */
export function buyProduct(product: Product, paid: () => void) {
  if (zorvPlatform.showDialogByQQGroup(true)) zorvPlatform.showDialogByQQGroup();
  else pay(product, paid);
}
