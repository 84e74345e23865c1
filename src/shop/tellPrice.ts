import { format, get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';

/** An item costs another price than the player has seen. */
export const tellPrice = (item: number, price: number) =>
  game.toast?.show(format('TID_SHOP_PRICE_CHANGE', get(`TID_ITEM_${item}`), price));
