import { deedDone } from '../core/room';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { cheer } from '../core/widgets/burst';
import { type ItemSlot, showItem } from '../core/widgets/showItem';
import { Button, type Label, type Node } from '../engine';
import { type Paid, showReceived } from '../net/Claims';
import { DailyTaskSystem } from './DailyTaskSystem';
import { GoalsView } from './GoalsView';
import { NoviceGoal } from './NoviceGoal';
import { claimedOf } from './rules';

/** The most attempts to load the goals. */
const TRIES = 5;

interface Star {
  node: Node;
  on: Node;
}

/** The screen of a new player's goals, with the reward for the whole stage. */
export class NoviceGoalView extends GoalsView {
  top!: { tile_2: Label; star_: Star[]; item: ItemSlot; btn: { node: Node; text: Label } };

  override start() {
    this.refreshNoviceGoals();
  }

  protected records() {
    return DailyTaskSystem.share().goals;
  }
  /** Those of all stages: the present ones stay until the next ones have come. */
  protected goals() {
    return NoviceGoal.flatMap(({ goals }) => goals);
  }
  /** The present stage; undefined after the last one. */
  private stage() {
    return NoviceGoal[DailyTaskSystem.share().goalLevel()];
  }
  protected claim(tid: number, paid: Paid) {
    return DailyTaskSystem.share().claimGoal(tid, (rewards) => {
      paid(rewards);
      deedDone();
    });
  }

  private refreshNoviceGoals() {
    DailyTaskSystem.share().loadGoals(undefined, TRIES);
  }

  protected override updateUI() {
    super.updateUI();
    const { tile_2, star_, item, btn } = this.top;
    const goals = this.records();
    const done = claimedOf(goals);
    const [reward] = this.stage()?.reward ?? [];
    tile_2.text = `(${done}/${goals.length})`;
    for (const [index, { on }] of star_.entries()) {
      if (index < done && !on.active) cheer(on);
      on.active = index < done;
    }
    if (reward) showItem(item, reward);
    const isDone = DailyTaskSystem.share().isStageDone();
    btn.text.text = get(isDone ? 'TID_GET' : 'LEVEL_GIFT_TIP_1');
    btn.node.getComponent(Button)!.interactable = isDone;
  }

  explain() {
    const [reward] = this.stage()?.reward ?? [];
    if (reward) ViewMan.share().showTipsView(reward.id, this.top.item.node);
  }

  onClickStageReward() {
    const reward = this.stage()?.reward;
    if (reward) this.claims.ask(reward, () => DailyTaskSystem.share().claimStage((gained) => this.endStage(gained)));
  }

  /** Goes on to the next stage. After the last one, the screen closes and the rewards are celebrated. */
  private endStage(items: readonly ItemAmount[]) {
    const views = ViewMan.share();
    if (DailyTaskSystem.share().isNovice()) {
      if (this.valid)
        views.responseEvent({ type: game.evts.GAINED, data: { items, from: this.top.item.node.toWorld() } });
      this.refreshNoviceGoals();
    } else {
      showReceived(items);
      views.popView(this.node);
    }
    deedDone();
  }
}
