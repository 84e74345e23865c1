import {
  backOut,
  Component,
  call,
  copyOf,
  delay,
  type Label,
  type Node,
  runAction,
  sequence,
  tween,
} from '../../engine';
import type { ItemAmount } from '../tables/ItemAmount';
import { get } from '../texts/LocalizeService';
import { game } from '../views/game';
import { ViewMan } from '../views/ViewMan';
import { showItem } from './showItem';

/** Without `nm` the amount is not known. */
type Shown = Pick<ItemAmount, 'id'> & Partial<ItemAmount>;

/** Seconds from one to the next, and how long each takes to pop up. */
const STEP = 0.1;
const POP = 0.3;

/** A thing that the player receives, with its name. A tap explains it. */
export class RewardSlot extends Component {
  quality!: Node;
  icon!: Node;
  number!: Label;
  words!: Label;

  private item = 0;

  show(item: Shown, write?: (nm: number) => string) {
    this.item = item.id;
    showItem(this, item, write);
    this.words.text = get(`TID_ITEM_${item.id}`);
  }

  /** What is no item needs no explanation. */
  explain() {
    if (this.item) ViewMan.share().showTipsView(this.item, this.node);
  }
}

/** Makes a copy of the slot for each reward; `add` puts it into its list. */
export function showRewards(
  template: RewardSlot,
  rewards: readonly Shown[],
  add: (node: Node) => void,
  write?: (nm: number) => string,
) {
  for (const [turn, reward] of rewards.entries()) {
    const slot = copyOf(template);
    slot.show(reward, write);
    slot.node.active = true;
    add(slot.node);
    popUp(slot.node, turn);
  }
}

/** Narrows a grid so that its rows are about equally long, and centred. */
export function evenRows(grid: Node, count: number, longest: number) {
  const rows = Math.ceil(count / longest) || 1;
  grid.width *= Math.ceil(count / rows) / longest;
}

/** Lets a reward pop up; `turn` says which one it is in the row. */
export function popUp(node: Node, turn: number) {
  node.squeeze = 0;
  const grow = tween(
    POP,
    () => (progress) => {
      node.squeeze = progress;
    },
    backOut,
  );
  const sound = call(() => game.audio?.play('collect'));
  runAction(node, sequence(delay(0.2 + STEP * turn), sound, grow));
}
