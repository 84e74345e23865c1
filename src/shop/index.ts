import type { Room } from '../core/room';
import { GEM_PAGE } from './pages';

export const shop: Room = {
  components: {},
  entrances: [
    {
      opens: 'ShopView',
      data: GEM_PAGE,
      at: ['HomeView/back/right/float/shop'],
      lock: { id: 5, level: 1, look: 'hidden' },
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    /** The page. */
    ShopView: number;
  }
}
