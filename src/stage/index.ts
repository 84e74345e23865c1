import { neighbours as battle } from '../battle/neighbours';
import { features } from '../core/features';
import { loginSteps } from '../core/loginSteps';
import type { Room } from '../core/room';
import { neighbours as hero } from '../hero/neighbours';
import { CastleSystem } from './CastleSystem';
import { ScrollMapMan } from './ScrollMapMan';

export const stage: Room = {
  components: {
    ScrollMapView: () => import('./ScrollMapView').then((module) => module.ScrollMapView),
    MapView: () => import('./MapView').then((module) => module.MapView),
    CastlePanels: () => import('./CastlePanels').then((module) => module.CastlePanels),
    MapChapter: () => import('./MapChapter').then((module) => module.MapChapter),
    MapNode: () => import('./MapNode').then((module) => module.MapNode),
    MapSpecialNode: () => import('./MapSpecialNode').then((module) => module.MapSpecialNode),
    QuickBattlePanel: () => import('./QuickBattlePanel').then((module) => module.QuickBattlePanel),
    StageOutputPreviewView: () => import('./StageOutputPreviewView').then((module) => module.StageOutputPreviewView),
    OfflineCombatIncomeView: () => import('./OfflineCombatIncomeView').then((module) => module.OfflineCombatIncomeView),
    RoadFight: () => import('./RoadFight').then((module) => module.RoadFight),
    RoadLand: () => import('./RoadLand').then((module) => module.RoadLand),
    RoadCastle: () => import('./RoadCastle').then((module) => module.RoadCastle),
    ScrollMapEffect: () => import('./ScrollMapEffect').then((module) => module.ScrollMapEffect),
    UVAnimate: () => import('./UVAnimate').then((module) => module.UVAnimate),
  },
  join() {
    features.ScrollMapMan = () => ScrollMapMan.share();
    battle.CastleSystem = () => CastleSystem.share();
    hero.CastleSystem = () => CastleSystem.share();
    loginSteps.mapCastles = (done) => CastleSystem.share().castlesInformation().ended(done);
    loginSteps.offlineIncome = (done) => ScrollMapMan.share().requestOfflineReward(() => done());
  },
  reset() {
    CastleSystem.free();
    ScrollMapMan.free();
  },
};
