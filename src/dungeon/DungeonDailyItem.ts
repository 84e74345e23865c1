import { format, get } from '../core/texts/LocalizeService';
import { shortNumber } from '../core/texts/shortNumber';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { type ItemSlot, showItem } from '../core/widgets/showItem';
import { type Button, Component, type Label, type Node } from '../engine';
import { UserSystem } from '../net/UserSystem';
import type { DailyStage } from './DungeonDaily';
import { DungeonSystem } from './DungeonSystem';
import { meetsLimit, stateOf } from './rules';

/** One stage of a daily dungeon: to be fought, to be swept, or still to come. */
export class DungeonDailyItem extends Component {
  diff!: Label;
  limit!: Label;
  prize!: ItemSlot;
  count!: Label;
  btn!: Button;
  label!: Label;
  diamonds!: Node;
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
    this.count.text = `x${shortNumber(nm)}`;
    this.redraw();
  }

  redraw() {
    const { stage, state, dungeons } = this;
    const open = state !== 'closed' && this.isStrongEnough;
    const sweeps = dungeons.getDailyModUp(stage.tp);
    const price = open && state === 'won' ? (sweeps?.price ?? 0) : 0;
    this.limit.node.active = !this.isStrongEnough;
    this.limit.text = this.limitText;
    this.diff.node.y = this.isStrongEnough ? 0 : 22;
    this.btn.interactable = open;
    this.diamonds.active = price > 0;
    this.label.text = open ? this.offer(price) : get('ACT_COL_FOOD_NO');
    this.label.node.x = price ? 30 : 0;
    this.red.active = dungeons.checkDailyCanChallenge(stage.tp, [stage]);
  }

  private offer(price: number) {
    if (this.state === 'next') return get('TID_FIGHT');
    return `${price || ''}${get('DUNGEON_TIP_5')}`;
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
    if (!sweeps) return dungeons.getDailyFromServer().ended(ViewMan.share().holdNetBusy());
    const user = UserSystem.share().hostUser();
    if (!sweeps.left) return say('DUNGEON_TIP_6');
    if ((user?.contentBy(game.User_base.gem) ?? 0) < sweeps.price) return say('TID_LACK_GEM');
    if (user?.bagState(stage.items)) dungeons.startDailyModUp(stage);
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    DungeonDailyItem: DungeonDailyItem;
  }
}
