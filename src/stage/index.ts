import { isFree, type Room } from '../core/room';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { Charactar } from '../hero/Charactar';
import { type PowersVector, powers } from '../hero/PowersVector';
import { HomeToggleType } from '../home/HomeToggleType';
import { NetProtocol } from '../net/NetProtocol';
import { stage as commands } from '../net/operations/stage';
import { CastleSystem } from './CastleSystem';
import { CastleBuffType } from './CastlesNew';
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
    Landscape: () => import('./Landscape').then((module) => module.Landscape),
    RoadCastle: () => import('./RoadCastle').then((module) => module.RoadCastle),
    ScrollMapEffect: () => import('./ScrollMapEffect').then((module) => module.ScrollMapEffect),
    UVAnimate: () => import('./UVAnimate').then((module) => module.UVAnimate),
  },
  entrances: [
    {
      view: 'ScrollMapView',
      tab: HomeToggleType.Scroll,
      at: ['HomeView/back/menu/float/group/scroll'],
      picture: 'texture/ui#map',
      words: 'TID_HOMEVIEW_SCROLL',
    },
    {
      view: 'MapView',
      at: ['ScrollMapView/back/bottom/map'],
      lock: { id: 7, level: 24, look: 'tells', text: 'TID_UNLOCK_MAP_FUNCTION_TIPS', guide: 3 },
    },
  ],
  login: {
    player: [
      (done) =>
        CastleSystem.share()
          .castlesInformation()
          .ended(() => done()),
      // Its data comes with the reply's sync blocks.
      (done) =>
        NetProtocol.share()
          .stageInfo()
          .ended(() => done()),
    ],
    news: [(done) => ScrollMapMan.share().requestOfflineReward(() => done())],
  },
  sync: {
    gt(since) {
      if (!since) return;
      Charactar.main?.responseEvent({ type: game.evts.CHARS_PROPS_DIRTY });
      ViewMan.share().responseEvent({ type: game.evts.HANGING_BEGIN_TIME });
    },
    yn: () => ViewMan.share().responseEvent({ type: game.evts.STAGE_QUICK_COMBAT }),
  },
  greet: () => (ScrollMapMan.share().wasAway() ? ['OfflineCombatIncomeView'] : []),
  reconnect() {
    const road = ScrollMapMan.share();
    if (isFree() && CastleSystem.share().passStageId() > 0) road.requestOfflineReward(() => road.showOfflineIncome());
  },
  strengthens() {
    const castles = CastleSystem.share();
    return powers.map(({ id }) => castles.getAllCastleBuffByType(CastleBuffType.Property, id)) as PowersVector;
  },
  commands,
  catchUp() {
    CastleSystem.share().castlesInformation();
    NetProtocol.share().stageInfo();
  },
  tick: (now) => ScrollMapMan.share().update(now),
};
