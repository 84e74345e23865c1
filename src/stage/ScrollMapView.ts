import { enterFight, leaveFight } from '../battle/enterFight';
import { FightSystem } from '../battle/FightSystem';
import { format, get } from '../core/texts/LocalizeService';
import { twoDigits } from '../core/texts/TimeFormat';
import { type GameEvent, game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import { type Button, Component, type Label, type Node } from '../engine';
import { Charactar } from '../hero/Charactar';
import { Charactars } from '../hero/Charactars';
import { enter } from '../home/enter';
import { HomeScene } from '../home/HomeScene';
import { DOUBLE_TAP } from '../net/OneByOne';
import { UserSystem } from '../net/UserSystem';
import { CastleSystem } from './CastleSystem';
import type { Landscape } from './Landscape';
import { RoadCastle } from './RoadCastle';
import { RoadFight } from './RoadFight';
import { quickBattles } from './rules';
import { ScrollMapMan } from './ScrollMapMan';
import { type Amount, showRates } from './showRates';

const clock = (milliseconds: number) => {
  const seconds = Math.floor(milliseconds / 1000);
  return `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`;
};

/** Seconds until the button to the boss works. It replaces the one to the next stage, where a double tap would hit it. */
const WAIT = DOUBLE_TAP / 1000;

/** The road: the hero on the way to the next castle, his income, and the buttons to go on. */
export class ScrollMapView extends Component {
  scene!: Landscape;
  vit!: Amount;
  exp!: Amount;
  gold!: Amount;
  stageName!: Label;
  progress!: Label;
  /** One of these three is shown: the time to the next node, the button to the boss, or the one to the next stage. */
  countdown!: { node: Node; time: Label };
  boss!: Button;
  next!: Button;
  /** Quick battles that cost nothing. */
  free!: { node: Node; times: Label };

  private sinceBegin = WAIT;

  private get man() {
    return ScrollMapMan.share();
  }

  override onEnable() {
    HomeScene.share().covered = true;
    this.refreshQuickTimes();
  }

  override onDisable() {
    HomeScene.share().covered = false;
  }

  override start() {
    this.refreshRate();
    this.refreshInfo();
    const more = !CastleSystem.share().checkStageMax();
    this.boss.interactable = this.next.interactable = more;
  }

  override update(dt: number) {
    this.sinceBegin += dt;
    this.refreshRate();
  }

  responseEvent({ type, data }: GameEvent) {
    const { evts } = game;
    const road = this.getComponent(RoadFight);
    if (type === evts.STAGE_FIGHT_WIN) this.refreshInfo();
    if (type === evts.STAGE_QUICK_COMBAT) this.refreshQuickTimes();
    if (type === evts.HANGING_BEGIN_TIME) {
      this.sinceBegin = 0;
      this.refreshRate();
      this.refreshInfo();
      this.getComponent(RoadCastle)?.change();
    }
    if (type === evts.CASTLE_INFO) {
      if (data.success) enter('MapView');
      else game.toast?.show('TID_NET_ERROR_DESC');
    }
    if (type === evts.CHARS_PROPS_DIRTY && data?.hid_dirty) road?.changeHero();
    if (type === evts.SCROLL_MAP_OPEN_BOX) road?.openBox();
    if (type === evts.SCROLL_MAP_CLOSE_BOX) road?.closeBox();
  }

  // What it shows

  private refreshRate() {
    const { man } = this;
    const [boss, next] = [man.checkChallengeBoss(), man.checkNextCastle()];
    this.progress.text = format('TID_HOMEVIEW_1', man.currentNode, man.nextStageData().num);
    this.boss.node.active = boss && this.sinceBegin >= WAIT;
    this.next.node.active = next;
    this.countdown.node.active = !boss && !next;
    if (!boss && !next) this.countdown.time.text = clock(man.timeCount);
  }

  private refreshInfo() {
    const { man } = this;
    showRates(this, man.payingStageData());
    const stage = man.nextStageData();
    const { id, easy } = stage;
    this.stageName.text = get(`TID_STAGE_NAME_${id}`);
    this.scene.show(stage);
    const boss = Charactars[easy.at(-1) ?? 0]?.spine ?? '';
    loadSpriteFrameAtlas('texture/monster', boss, awaitPicture(this.boss.node.child('icon')!));
    Charactar.main?.resolveProperties();
  }

  private refreshQuickTimes() {
    const { free } = quickBattles(UserSystem.share().hostUser()?.quickedTimes ?? 0);
    this.free.node.active = free > 0;
    this.free.times.text = String(free);
  }

  // The buttons

  onPreviewClick() {
    ViewMan.share().pushView('StageOutputPreviewView');
  }
  onQuickClick() {
    ViewMan.share().pushView('QuickBattlePanel');
  }

  /** Whether the player's level is high enough; otherwise he is told which one is needed. */
  private isAllowed() {
    if (this.man.checkStageLevelLimit()) return true;
    const level = this.man.getStageLimitLevel();
    game.toast?.show(level ? format('TID_LACK_CASTLE', level) : 'TID_ERROR_TIPS_15');
    return false;
  }

  onNextClick() {
    this.getComponent(RoadCastle)?.putOut();
    if (this.isAllowed()) this.man.requestNextStage();
  }

  /** Tells that there is no next castle. */
  tellEnd() {
    game.toast?.show('TID_SCROLL_MAP_17');
  }

  onBossClick() {
    if (!this.isAllowed()) return;
    const stage = CastleSystem.share().passStageId() + 1;
    enterFight(FightSystem.share().createFightByStage(stage, (_, view) => leaveFight(view, toTheRoad)));
  }

  onMapClick() {
    this.man.requestCastlesInfomation().ended(holdBusy());
  }
}

const toTheRoad = () => ViewMan.share().open({ view: 'ScrollMapView', layer: ZIndex.Top, alone: true });

declare module '../core/views/ViewMan' {
  interface Views {
    ScrollMapView: undefined;
  }
}
