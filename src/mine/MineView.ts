import { WorldScene } from '../core/app/WorldScene';
import { follow } from '../core/changes';
import { amountOf } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { format } from '../core/texts/LocalizeService';
import { type GameEvent, game } from '../core/views/game';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import { ZIndex } from '../core/views/ZIndex';
import { flyTo } from '../core/widgets/flyTo';
import type { Label, Node, TouchEvent } from '../engine';
import { enter } from '../home/enter';
import { HomeScene } from '../home/HomeScene';
import { User } from '../net/User';
import { UserSystem } from '../net/UserSystem';
import { attacksLeft, Supply } from '../raid/rules';
import type { MinePit } from './MinePit';
import { SlavesSystem } from './SlavesSystem';

/** The mine with its three pits, and the way out to other people's castles. */
export class MineView extends Screen {
  role_!: MinePit[];
  back!: Node;
  catchTimes!: Label;
  talkTimes!: Label;
  collected!: Label;
  fightLabel!: Label;

  private readonly system = SlavesSystem.share();

  override onEnable() {
    HomeScene.share().covered = true;
  }
  override onDisable() {
    HomeScene.share().covered = false;
  }

  override start() {
    follow(this, [SlavesSystem, User], () => this.redraw());
    this.system.sysncContent();
    ViewMan.share().responseEvent({ type: game.evts.HOME_VIEW_INFOMATION_ONLY });
  }

  private redraw() {
    for (const [index, pit] of this.role_.entries()) this.back.child(String(index + 1))!.active = pit.redraw();
    this.catchTimes.text = String(this.system.getCatchTimes());
    this.talkTimes.text = String(this.system.interactTimes());
    this.collected.text = String(this.system.collectedToday());
    this.fightLabel.text = format('TID_FIGHT_TIMES', this.getFightTimes());
  }

  /** Lets the ore fly to the count of the day. */
  responseEvent(event: GameEvent) {
    if (event.type !== game.evts.GAINED) return;
    const gain = amountOf(event.data.items, ItemId.Ore);
    if (gain) flyTo(this.collected.node, event.data.from, ItemId.Ore, gain);
  }

  /** At most one shift ends in each frame. */
  override update() {
    this.role_.some((pit) => pit.count());
  }

  private getFightTimes() {
    const permits = UserSystem.share().hostUser()?.numByItem(Supply.permit) ?? 0;
    return attacksLeft(this.system.getAttackTimes(), permits);
  }

  onBtnClick(_: TouchEvent, pit: number) {
    ViewMan.share().pushView('SlaveCaptureView', pit);
  }
  onBtnFight() {
    enter('SlingshotFightView');
  }
  onRuleClick() {
    ViewMan.share().pushView('HelpView', { title: 'TID_MINE_DESC', text: 'TID_MINE_TEXT' });
  }

  onQuitClick() {
    const views = ViewMan.share();
    WorldScene.share().activeScene(HomeScene.share());
    if (!views.activedView('HomeView')) views.open({ view: 'HomeView', layer: ZIndex.HomeView });
    this.close();
    views.responseEvent({ type: game.evts.EXHALE_MAIN_TASK });
    views.responseEvent({ type: game.evts.HOME_VIEW_COMPLETE });
  }
}
