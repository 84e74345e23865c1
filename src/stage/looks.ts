import { game } from '../core/game';
import { Item } from '../core/Item';
import { ViewMan } from '../core/ViewMan';
import { HomeToggleType } from '../home/HomeToggleType';
import { looks as home } from '../home/looks';
import { host } from '../host/host';
import { Network } from '../net/Network';
import { UserSystem } from '../net/UserSystem';
import { ScrollMapMan } from './ScrollMapMan';

/** A player on the way to the castle of stage 17. */
async function onTheRoad(hangingTime: (now: number) => number) {
  await home.HomeView();
  const user = UserSystem.share().hostUser()!;
  user.sysncContent({ lv: 16 } as never);
  user.hangingTime = hangingTime(Network.time());
  const data = { type: HomeToggleType.Scroll };
  // Home first opens its own place.
  host.after(500, () => ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_TOGGLE, data }));
}

/** The road with a popup over it, for a player with some items. */
async function over(view: 'QuickBattlePanel' | 'StageOutputPreviewView' | 'OfflineCombatIncomeView', quicked = 0) {
  await new Promise((done) => Item.loadJSON(done));
  await onTheRoad((now) => now - 20_000);
  const user = UserSystem.share().hostUser()!;
  user.sysncItems([{ id: 2009, nm: 3 }]);
  user.quickedTimes = quicked;
  await new Promise<void>((done) => host.after(1000, done));
  ViewMan.share().pushView(view);
}

const found = [...[21110, 21241, 21350, 22160, 23131, 24120].map((id) => ({ id, nm: 1 })), { id: 3301, nm: 14 }];

async function income(items = found) {
  const man = ScrollMapMan.share();
  man.offlineTime = 29_730;
  man.offlineReward = [{ id: 5, nm: 24_775 }, { id: 9, nm: 163_515 }, { id: 1, nm: 163_515 }, ...items];
  await over('OfflineCombatIncomeView');
}

export const looks = {
  QuickBattlePanel: () => over('QuickBattlePanel'),
  'QuickBattlePanel-paid': () => over('QuickBattlePanel', 4),
  StageOutputPreviewView: () => over('StageOutputPreviewView'),
  OfflineCombatIncomeView: () => income(),
  'OfflineCombatIncomeView-none': () => income([]),
  ScrollMapView: () => onTheRoad((now) => now - 20_000),
  'ScrollMapView-next': () => onTheRoad(() => 0),
};
