import { zorvPlatform } from '../core/app/zorvPlatform';
import type { Room } from '../core/room';
import { ViewMan } from '../core/views/ViewMan';
import type { Exchange } from './ExchangeView';
import { GEM_PAGE } from './pages';
import { StoreSystem } from './StoreSystem';

/** Some platforms sell nothing in the game, and have a place of their own for it. */
function openShop() {
  if (zorvPlatform.showDialogByQQGroup(true)) zorvPlatform.showDialogByQQGroup();
  else ViewMan.share().pushView('ShopView', GEM_PAGE);
}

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
  catchUp: () => StoreSystem.share().netCountData(),
  entrances: [
    {
      opens: 'ShopView',
      press: openShop,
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
