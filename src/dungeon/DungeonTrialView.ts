import { Actions } from '../battle/Actions';
import { itemName } from '../core/tables/DataCenter';
import { format } from '../core/texts/LocalizeService';
import type { RewardSlot } from '../core/widgets/RewardSlot';
import { Utils } from '../core/zorv/Utils';
import { type Animation, type Label, type Node, type ProgressBar, Skeleton } from '../engine';
import { Charactars } from '../hero/Charactars';
import { FigureScreen } from '../hero/FigureScreen';
import { SpineCreator } from '../hero/SpineCreator';
import { enterTab } from '../home/enter';
import { HomeToggleType } from '../home/HomeToggleType';
import type { DungeonStage } from './DungeonDaily';
import { DungeonSystem } from './DungeonSystem';
import { DungeonTrial } from './DungeonTrial';
import { CLIMB, FLOOR } from './sizes';

const HERO_SCALE = 0.3;
const MONSTER_SCALE = 0.7;
/** How much sky the picture of the tower's foot shows above its hill. */
const HILL = 200;
/** Seconds for which the hero climbs to the next floor. */
const WAY = 1.1;

/** A floor as one sees it from outside. */
interface Floor {
  node: Node;
  light: Node;
  prize: Node;
  won: Node;
  number: Label;
}

/** The tower: the floor that the player has come to, who waits there, and how high that is. */
export class DungeonTrialView extends FigureScreen<number | undefined> {
  tower!: Animation;
  /** From the second one below the player to the second one above. */
  floor!: Floor[];
  foot!: Node;
  roof!: Node;
  height!: ProgressBar;
  climber!: { node: Node; passed: Label };
  egg!: Node;
  normalNodes!: Node;
  maxNodes!: Node;
  next!: Node;
  spine1!: Node;
  spine2!: Node;
  stageIdNode!: Label;
  reward!: RewardSlot;

  private get dungeons() {
    return DungeonSystem.share();
  }

  override start() {
    const next = this.dungeons.getCurTrialData();
    const passed = this.dungeons.getCurTrialPassStageId();
    this.normalNodes.active = this.next.active = !!next;
    this.maxNodes.active = !next;
    this.showTower(next ? passed : passed - 1, passed);
    this.showHeight(passed);
    if (next) this.showFloor(next, this.data === passed);
  }

  /** Shows the floors around the one that has `below` floors below it. */
  private showTower(below: number, passed: number) {
    const above = DungeonTrial.length - below;
    for (const [index, floor] of this.floor.entries()) {
      const at = index - 2;
      const row = DungeonTrial[below + at];
      floor.node.active = !!row;
      if (!row) continue;
      floor.won.active = row.id <= passed && at !== 0;
      floor.prize.active = floor.light.active = at !== 0;
      // The numbers of the other floors could be cut by the title or by the reward.
      floor.number.node.active = at === 1;
      floor.prize.opacity = row.id <= passed ? 120 : 255;
      floor.number.text = format('DUNGEON_TIP_12', row.id);
      Utils.share().changeTextureByImage(floor.prize, itemName(row.items[0]!.id));
    }
    this.foot.y = HILL - (below + 0.5) * FLOOR.height;
    this.roof.y = (above - 0.5) * FLOOR.height;
  }

  private showHeight(passed: number) {
    const floors = DungeonTrial.length;
    const at = (floor: number) => (floor / floors - 0.5) * CLIMB;
    this.height.progress = passed / floors;
    this.climber.node.y = at(passed);
    this.climber.passed.text = String(passed);
    this.egg.active = passed < floors;
    this.egg.y = Math.max(at(Math.ceil((passed + 1) / 10) * 10), at(passed) + 90);
  }

  /** Shows the next fight. The monster comes when the hero has climbed up. */
  private showFloor({ id, easy, items }: DungeonStage, climbs: boolean) {
    this.stageIdNode.text = format('DUNGEON_TIP_12', id);
    this.reward.show(items[0]!);
    this.showFigure(this.spine1);
    if (this.figure) this.figure.node.scale = HERO_SCALE;
    if (climbs) this.tower.play('climb');
    if (climbs) this.figure?.doAnimate('run', true);
    this.scheduleOnce(() => this.meet(easy.at(-1)!), climbs ? WAY : 0);
  }

  private meet(monster: number) {
    this.figure?.doAnimate(Actions.idle, true);
    SpineCreator.share().allocAsync(Charactars[monster]!.spine, this.spine2, null, MONSTER_SCALE, (node) => {
      const skeleton = node.getComponent(Skeleton);
      skeleton?.setAnimation(0, Actions.enter, false);
      skeleton?.addAnimation(0, Actions.idle, true);
    });
  }

  onClickFight() {
    this.dungeons.startTrailFight();
  }

  quit() {
    enterTab(HomeToggleType.Dungeon);
  }
}
