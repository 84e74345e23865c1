import { deedDone } from '../core/room';
import { get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { cheer } from '../core/widgets/burst';
import { type ItemSlot, showItem } from '../core/widgets/showItem';
import { Button, type Label, type Node } from '../engine';
import { type Paid, type Ready, showReceived } from '../net/Claims';
import { DailyTaskSystem } from './DailyTaskSystem';
import { GoalsView } from './GoalsView';
import { NoviceGoal } from './NoviceGoal';
import { claimedOf, isStageDone } from './rules';

/** Names the reward of the whole stage among those that can be claimed. */
const STAGE = 'stage';

/** How often the goals are asked for before the screen stays as it is. */
const TRIES = 5;

interface Star {
  node: Node;
  on: Node;
}

/** The goals of a new player's stage, and the reward for all of them together. */
export class NoviceGoalView extends GoalsView {
  top!: { tile_2: Label; star_: Star[]; item: ItemSlot; btn: { node: Node; text: Label } };

  override start() {
    this.refreshNoviceGoals();
  }

  protected records() {
    return DailyTaskSystem.share().goals;
  }
  protected goals() {
    return this.stage()?.goals ?? [];
  }
  /** Nothing after the last one. */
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
    const isDone = isStageDone(goals);
    btn.text.text = get(isDone ? 'TID_GET' : 'LEVEL_GIFT_TIP_1');
    btn.node.getComponent(Button)!.interactable = isDone;
  }

  explain() {
    const [reward] = this.stage()?.reward ?? [];
    if (reward) ViewMan.share().showTipsView(reward.id, this.top.item.node);
  }

  /** With its last goal the stage is done, and pays at once. */
  protected override ready(): readonly Ready[] {
    const goals = super.ready();
    if (goals.length || !isStageDone(this.records())) return goals;
    return [{ key: STAGE, items: this.stage()?.reward ?? [], claim: (paid) => this.claimStage(paid) }];
  }

  private claimStage(paid: Paid) {
    return DailyTaskSystem.share().claimStage((items) => {
      paid(items);
      // After the last stage there are daily tasks.
      if (DailyTaskSystem.share().isNovice()) this.refreshNoviceGoals();
      else ViewMan.share().popView(this.node);
      deedDone();
    });
  }

  /** What the stage alone brings needs no window, but for the last one, which ends with a feast. */
  onClickStageReward() {
    this.claims.askAll(
      STAGE,
      () => this.ready(),
      (items) => {
        if (!this.valid || !DailyTaskSystem.share().isNovice()) return showReceived(items);
        const from = this.top.item.node.toWorld();
        ViewMan.share().responseEvent({ type: game.evts.GAINED, data: { items, from } });
      },
    );
  }
}
