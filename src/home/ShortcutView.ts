import { zorvPlatform } from '../core/app/zorvPlatform';
import { ViewMan } from '../core/views/ViewMan';
import { LockSystem } from '../locks/LockSystem';
import { Crossroads, type Road } from './Crossroads';
import { enter, visit } from './enter';

const road = (view: Road['view'], picture: string, words: string): Road => ({ view, picture, words });

/** Screens that are locked until the player has reached their level. The others are always open here. */
const LOCKED: readonly Road['view'][] = ['EquView', 'SportsView', 'DungeonTrialView', 'PetsCallView'];
const SHUT = 120;

/** The old names of these places, which the platform's statistics still use. The tower is not reported. */
const REPORTED: Partial<Record<Road['view'], string>> = {
  ...{ MapView: 'CastleUpgradeView', AdventureView: 'InsideView', TitleView: 'TravelLogView' },
  ...{ BackpackView: 'ArsenalView', DungeonTrialView: '' },
};

/** The places on the wheel, and the screens of the tabs. */
const ROADS: readonly Road[] = [
  road('MapView', 'achieve_6', 'TID_CASTLE_UPGRADE'),
  road('AdventureView', 'lock_17', 'TID_TRAVEL'),
  road('TitleView', 'title', 'TID_TRAVEL_LOG'),
  road('BackpackView', 'property_13', 'TID_ARSNAL'),
  road('ForgeView', 'lock_9', 'TID_FORGGE'),
  road('EquView', 'lock_10', 'TID_EQU_VIEW_TILE'),
  road('SportsView', 'lock_11', 'TID_JJC_NAME'),
  road('MineView', 'lock_12', 'TID_MINE_HOLE'),
  road('TravelShopView', 'lock_8', 'TID_TRAVEL_SHOP'),
  road('DungeonTrialView', 'achieve_8', 'TID_SHORTCUT_TOWER'),
  road('PetsCallView', 'lock_15', 'TID_SHORTCUT_CALL'),
  road('PetsView', 'achieve_4', 'TID_PET'),
];

/** The list of shortcuts to all places, so that the player need not turn the wheel. */
export class ShortcutView extends Crossroads<undefined> {
  override onLoad() {
    this.showRoads(ROADS);
    for (const [index, { view }] of ROADS.entries()) {
      const isOpen = !LOCKED.includes(view) || LockSystem.share().checkOpenView(view);
      this.roads.children[index]!.opacity = isOpen ? 255 : SHUT;
    }
  }

  /** Opens the list of all places with a red dot. */
  onNotifyClick() {
    ViewMan.share().pushView('NotifyView');
    this.close();
  }

  protected override take({ view }: Road) {
    if (!LOCKED.includes(view)) visit(view);
    else if (!enter(view)) return;
    const name = REPORTED[view] ?? view;
    if (name) zorvPlatform.trackEvent(`shortcut_${name}`);
    this.close();
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    ShortcutView: undefined;
  }
}
