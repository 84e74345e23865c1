import { zorvPlatform } from '../core/app/zorvPlatform';
import { isComponent } from '../engine';
import { Crossroads, type Road } from './Crossroads';
import { enter } from './enter';

const road = (view: Road['view'], picture: string, words: string): Road => ({ view, picture, words });

/** Places all around the wheel, and what lies behind the tabs. */
const ROADS: readonly Road[] = [
  road('MapView', 'achieve_6', 'TID_CASTLE_UPGRADE'),
  road('AdventureView', 'lock_17', 'TID_TRAVEL'),
  road('TitleView', 'lock_8', 'TID_TRAVEL_LOG'),
  road('BackpackView', 'property_13', 'TID_ARSNAL'),
  road('ForgeView', 'lock_9', 'TID_FORGGE'),
  road('EquView', 'achieve_5', 'TID_EQU_VIEW_TILE'),
  road('SportsView', 'lock_11', 'TID_JJC_NAME'),
  road('MineView', 'lock_12', 'TID_MINE_HOLE'),
  road('TravelShopView', 'message_27', 'TID_TRAVEL_SHOP'),
  road('DungeonTrialView', 'achieve_8', 'TID_SHORTCUT_TOWER'),
  road('PetsCallView', 'lock_15', 'TID_PET_CALL'),
  road('PetsView', 'achieve_4', 'TID_PET'),
];

/** Leads to everything at once: nobody needs to turn the wheel. */
export class ShortcutView extends Crossroads<undefined> {
  override onLoad() {
    this.showRoads(ROADS.filter(({ view }) => isComponent(view)));
  }

  protected override take({ view }: Road) {
    if (!enter(view)) return;
    zorvPlatform.trackEvent(`shortcut_${view}`);
    this.close();
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    ShortcutView: undefined;
  }
}
