import { Item } from '../core/tables/Item';
import { seconds } from '../core/test/waits';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { Refining } from '../equipment/Refining';
import { HomeToggleType } from '../home/HomeToggleType';
import { looks as home } from '../home/looks';
import { host } from '../host/host';
import { reply } from '../host/test/lookHost';
import { Network } from '../net/Network';
import { UserSystem } from '../net/UserSystem';
import { CastlePanels } from './CastlePanels';
import { ScrollMapMan } from './ScrollMapMan';

/** A player on the way to the castle of the next stage. */
async function onTheRoad(hangingTime: (now: number) => number, passed = 16, hour = 12) {
  await home['HomeView-dusk'](hour);
  const user = UserSystem.share().hostUser()!;
  user.sysncContent({ lv: passed } as never);
  user.hangingTime = hangingTime(Network.time());
  const data = { type: HomeToggleType.Scroll };
  // The home screen opens its own tab first.
  host.after(500, () => ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_TOGGLE, data }));
}

/** The road with a popup over it, for a player with some tickets. */
async function over(view: 'QuickBattlePanel' | 'StageOutputPreviewView' | 'OfflineCombatIncomeView', quicked = 0) {
  await new Promise((done) => Item.loadJSON(done));
  await onTheRoad((now) => now - 20_000);
  const user = UserSystem.share().hostUser()!;
  await new Promise((done) => Refining.loadJSON(done));
  user.sysncItems([{ id: 2009, nm: 3 }, ...reward.filter(({ id }) => id > 10)]);
  user.quickedTimes = quicked;
  await seconds(1);
  const man = ScrollMapMan.share();
  man.offlineTime = 29_730;
  man.offlineReward = quicked ? reward.filter(({ id }) => id === 1 || id === 9) : reward;
  ViewMan.share().pushView(view);
}

const reward = Object.entries({
  ...{ 5: 24_775, 9: 163_515, 1: 163_515, 3301: 14 },
  ...{ 21110: 1, 21241: 1, 21350: 1, 22160: 1, 23131: 1, 24120: 1 },
}).map(([id, nm]) => ({ id: Number(id), nm }));

async function map(passed: number, castles: readonly number[] = []) {
  await onTheRoad((now) => now);
  const user = UserSystem.share().hostUser()!;
  user.sysncContent({ lv: passed } as never);
  user.sysncItems([{ id: 2007, nm: 12_500 }]);
  user.castlesInformation = castles.map((lv, index) => ({ cid: index + 1, lv }));
  await seconds(1);
  await new Promise<void>((done) => ViewMan.share().pushView('MapView', undefined, () => done()));
}
const click = (stageId: number, state: number) =>
  host.after(300, () => ViewMan.share().responseEvent({ type: game.evts.CASTLE_CLICK, data: { stageId, state } }));

export const looks = {
  MapView: () => map(10, [5, 3]),
  'MapView-start': () => map(0),
  'MapView-castle': async () => {
    await map(10, [5, 3]);
    click(8, 1);
  },
  /** So many seconds after a castle has been raised. */
  'MapView-raised': async (passed = 0.3) => {
    await map(10, [5, 3]);
    click(8, 1);
    reply('castle_new_upgrade', { rs: 0, id: 2, lv: 4, sg: [{ id: 2007, nm: 500 }] });
    host.after(3000 - 1000 * Number(passed), () =>
      ViewMan.share().activedView('MapView')?.getComponent(CastlePanels)?.onUpgradeClick(),
    );
  },
  'MapView-locked': async () => {
    await map(10, [5, 3]);
    click(12, 0);
  },
  'MapView-desert': () => map(100),
  'MapView-snow': () => map(190),
  'MapView-fire': () => map(300),
  /** After so many stages. */
  'MapView-end': (passed = 64 - 1) => map(Number(passed)),
  QuickBattlePanel: () => over('QuickBattlePanel'),
  'QuickBattlePanel-paid': () => over('QuickBattlePanel', 4),
  StageOutputPreviewView: () => over('StageOutputPreviewView'),
  OfflineCombatIncomeView: () => over('OfflineCombatIncomeView'),
  'OfflineCombatIncomeView-none': () => over('OfflineCombatIncomeView', 1),
  /** `npm run look -- ScrollMapView --data "[60, 22]"` shows stage 60 late in the evening. */
  ScrollMapView: (data?: unknown) => {
    const [stage, hour] = (data ?? [17]) as number[];
    return onTheRoad((now) => now - 20_000, stage! - 1, hour);
  },
  'ScrollMapView-income': async () => {
    await new Promise((done) => Item.loadJSON(done));
    await onTheRoad((now) => now - 400_000);
    const data = [1, 5, 9, 3301].map((id) => ({ id, nm: id === 3301 ? 1 : 33 }));
    // Repeated, since it soon fades.
    host.every(700, () => ViewMan.share().responseEvent({ type: game.evts.STAGE_ONLINE_REWARD, data }));
  },
  'ScrollMapView-find': async () => {
    await over('QuickBattlePanel');
    await seconds(0.5);
    ViewMan.share().popViewByName('QuickBattlePanel');
    ViewMan.share().responseEvent({ type: game.evts.STAGE_ONLINE_REWARD, data: reward.slice(-4) });
  },
  'ScrollMapView-fight': async (length = 4) => {
    await onTheRoad((now) => now - 20_000);
    await seconds(Number(length));
  },
  'ScrollMapView-boss': () => onTheRoad((now) => now - 400_000, 10),
  'ScrollMapView-next': () => onTheRoad(() => 0),
};
