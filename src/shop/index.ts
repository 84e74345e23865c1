import type { Room } from '../core/room';
import { shop as commands } from '../net/operations/shop';
import type { Exchange } from './ExchangeView';
import { openGems } from './products';
import { StoreSystem } from './StoreSystem';

export const shop: Room = {
  components: {
    ShopView: () => import('./ShopView').then((module) => module.ShopView),
    Ware: () => import('./Ware').then((module) => module.Ware),
    FreeGift: () => import('./FreeGift').then((module) => module.FreeGift),
    ExchangeView: () => import('./ExchangeView').then((module) => module.ExchangeView),
    Offer: () => import('./ExchangeView').then((module) => module.Offer),
  },
  pushes: {
    17: () => StoreSystem.share().clearCount(),
    31: ({ tb }) => StoreSystem.share().dataUpDate(tb),
  },
  commands,
  catchUp: () => StoreSystem.share().netCountData(),
  entrances: [
    {
      press: openGems,
      at: ['HomeView/back/right/float/shop'],
      lock: { id: 5, level: 1, look: 'hidden' },
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    /** The page. */
    ShopView: number | undefined;
    /** Offers to buy what has run short. */
    ExchangeView: Exchange;
  }
}
