import { format, get } from '../core/texts/LocalizeService';
import { shortNumber } from '../core/texts/shortNumber';
import { game } from '../core/views/game';
import { holdBusy } from '../core/views/Overlays';
import { ViewMan } from '../core/views/ViewMan';
import { type ItemSlot, showItem } from '../core/widgets/showItem';
import { type Button, Component, type Label, type Node } from '../engine';
import { playerGems } from '../net/UserSystem';
import type { DailyStage } from './DungeonDaily';
import { DungeonSystem } from './DungeonSystem';
import { meetsLimit, stateOf } from './rules';

/** One stage of a daily dungeon: to be fought, to be swept, or still to come. */
export class DungeonDailyItem extends Component {
  diff!: Label;
  limit!: Label;
  prize!: ItemSlot;
  count!: Label;
  fight!: Button;
  words!: Label;
  sweep!: { node: Node; price: Label; diamonds: Node };
  red!: Node;

  private stage!: DailyStage;

  private get dungeons() {
    return DungeonSystem.share();
  }
  private get state() {
    return stateOf(this.stage, this.dungeons.getDailyPassStageId(this.stage.tp));
  }
  private get isStrongEnough() {
    return meetsLimit(this.stage, this.dungeons.challenger());
  }
  private get limitText() {
    const { limitTp, limit } = this.stage;
    return format(limitTp === 1 ? 'DUNGEON_TIP_3' : 'DUNGEON_TIP_4', limit);
  }

  setItem(stage: DailyStage) {
    this.stage = stage;
    const [{ id, nm }] = stage.items as [DailyStage['items'][0]];
    this.diff.text = get(`DUNGEON_DIFF_TIP_${stage.id}`);
    showItem(this.prize, { id });
    this.count.text = shortNumber(nm);
    this.redraw();
  }

  redraw() {
    const { stage, state, isStrongEnough, dungeons, fight, sweep } = this;
    const open = isStrongEnough && state !== 'closed';
    const price = dungeons.getDailyModUp(stage.tp)?.price ?? 0;
    this.limit.node.active = !isStrongEnough;
    this.limit.text = this.limitText;
    this.diff.node.y = isStrongEnough ? 0 : 22;
    sweep.node.active = open && state === 'won';
    sweep.diamonds.active = price > 0;
    sweep.price.text = `${price || ''}${get('DUNGEON_TIP_5')}`;
    sweep.price.node.x = price ? 30 : 0;
    fight.node.active = !sweep.node.active;
    fight.interactable = open;
    this.words.text = get(open ? 'TID_FIGHT' : 'ACT_COL_FOOD_NO');
    this.red.active = dungeons.checkDailyCanChallenge(stage.tp, [stage]);
  }

  explain() {
    ViewMan.share().showTipsView(this.stage.items[0]!.id, this.prize.node);
  }

  onClick() {
    const { stage, state, dungeons } = this;
    const say = (text: string) => game.toast?.show(text);
    if (!this.isStrongEnough) return say(this.limitText);
    if (state === 'closed') return say('DUNGEON_TIP_7');
    if (state === 'next') return dungeons.startDailyFight(stage);
    const sweeps = dungeons.getDailyModUp(stage.tp);
    if (!sweeps) return dungeons.getDailyFromServer().ended(holdBusy());
    if (!sweeps.left) return say('DUNGEON_TIP_6');
    if (playerGems() < sweeps.price) return say('TID_LACK_GEM');
    dungeons.startDailyModUp(stage);
  }
}
