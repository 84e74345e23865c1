import type { ItemAmount } from '../core/tables/ItemAmount';
import { format, get } from '../core/texts/LocalizeService';
import { ViewMan } from '../core/views/ViewMan';
import { ClaimRow, type ClaimState } from '../core/widgets/ClaimRow';
import { type ItemSlot, showItem } from '../core/widgets/showItem';
import {
  delay,
  easeOut,
  fadeIn,
  type Label,
  type ProgressBar,
  parallel,
  runAction,
  scaleTo,
  sequence,
} from '../engine';
import type { TaskRecord } from '../net/operations/tasks';
import type { Goal } from './DailyTask';
import { TaskState } from './rules';

const STATES: readonly ClaimState[] = ['open', 'reached', 'claimed'];

/** The data of a row. */
export interface Shown {
  tid: number;
  words: string;
  reward: ItemAmount;
  reached: number;
  target: number;
  state: ClaimState;
}

/** The row of a task, with its text, progress and reward, and a button that leads to the task or claims the reward. */
export class TaskRow extends ClaimRow {
  item!: ItemSlot;
  name!: Label | null;
  desc!: Label;
  p!: ProgressBar;
  p_text!: Label;

  private reward = 0;

  show({ tid, words, reward, reached, target, state }: Shown) {
    this.reward = reward.id;
    showItem(this.item, reward);
    this.desc.text = words;
    this.p.progress = reached / target;
    this.p_text.text = `${Math.min(reached, target)}/${target}`;
    this.showState(tid, state);
  }

  showGoal({ id, ftype, schedule, items }: Goal, { st, sc, ftp = ftype }: TaskRecord & { ftp?: number }) {
    const counted = ftp === ftype ? sc : 0;
    if (this.name) this.name.text = get(`TID_DAILY_TASK_NAME_${id}`);
    this.show({
      tid: id,
      words: format(`TID_DAILY_TASK_DESC_${ftype}`, schedule),
      reward: items[0]!,
      reached: st === TaskState.Open ? counted : schedule,
      target: schedule,
      state: STATES[st] ?? 'claimed',
    });
  }

  /** Lets the row grow in its place. `turn` is its place in the order of the rows. */
  growIn(turn: number) {
    const { node } = this;
    node.scale = 0.8;
    node.opacity = 0;
    const grow = parallel(scaleTo(0.35, 1, 1, easeOut()), fadeIn(0.25));
    runAction(node, sequence(delay(0.1 * turn), grow));
  }

  explain() {
    ViewMan.share().showTipsView(this.reward, this.item.node);
  }
}
