import { BasicConfig } from '../core/tables/BasicConfig';
import { UserSystem } from '../net/UserSystem';
import { callPrice, ticketOffer, type Way } from './rules';

/** What the server sells beside the calls; nothing while it has not said. */
export function soldNow() {
  const config = BasicConfig.share();
  return ticketOffer(config.contentBy(config.getData().luck_draw_item_buy));
}

/** In tickets. */
export function priceOf(way: Way) {
  const config = BasicConfig.share();
  return callPrice(way, config.contentBy(config.getData().luck_draw));
}

/** The player's tickets for calls. */
export const ticketsLeft = () =>
  UserSystem.share()
    .hostUser()
    ?.numByItem(soldNow()?.tickets.id ?? 0) ?? 0;
export const canPay = (way: Way) => ticketsLeft() >= priceOf(way);
