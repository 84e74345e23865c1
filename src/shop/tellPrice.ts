import { format, get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';

/** Tells the player that a price has changed since he saw it. */
export const tellPrice = (item: number, price: number) =>
  game.toast?.show(format('TID_SHOP_PRICE_CHANGE', get(`TID_ITEM_${item}`), price));
