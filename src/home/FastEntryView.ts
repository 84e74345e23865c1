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
  /** The thing that is missing, as a `FastEntryType`. The default is gold. */
  id?: number;
  /** Called when the popup closes. */
  callbackFun?: () => void;
}

/** Shows where to get something that is missing, and leads there. */
export class FastEntryView extends Crossroads<FastEntry | undefined> {
  override onLoad() {
    this.showRoads(ROADS[this.data?.id ?? gold]);
  }

  /** Closes all screens above the tab, even when the tab was open already. */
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
