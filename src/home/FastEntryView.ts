import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { Crossroads, type Road, toAdventures, toArenaShop } from './Crossroads';

const { gold, forgeDrawing, forgeMaterial, offensivePermission } = game.FastEntryType;

const ROADS: Readonly<Record<number, readonly Road[]>> = {
  [gold]: [toAdventures, { view: 'ScrollMapView', picture: 'lock_7', words: 'TID_HOMEVIEW_SCROLL' }],
  [forgeDrawing]: [{ view: 'TravelShopView', picture: 'lock_8', words: 'TID_TRAVEL_SHOP' }],
  [forgeMaterial]: [toArenaShop],
  [offensivePermission]: [toAdventures],
};

interface FastEntry {
  /** What has run short, by `FastEntryType`; gold when left out. */
  id?: number;
  /** Runs when the popup closes. */
  callbackFun?: () => void;
}

/** Says where to get what has run short, and leads there. */
export class FastEntryView extends Crossroads<FastEntry | undefined> {
  override onLoad() {
    this.showRoads(ROADS[this.data?.id ?? gold]);
  }

  /** What lies above the tab closes, also when that was open already. */
  protected override arrived() {
    ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_COMPLETE });
  }

  override close() {
    super.close();
    const closed = this.data?.callbackFun;
    this.data = undefined;
    closed?.();
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    FastEntryView: FastEntry | undefined;
  }
}
