import { follow } from '../core/changes';
import { itemName } from '../core/tables/DataCenter';
import { get } from '../core/texts/LocalizeService';
import { Screen } from '../core/views/Screen';
import { awaitPicture, loadSpriteFrame } from '../core/zorv';
import { Utils } from '../core/zorv/Utils';
import { type Label, Layout, type Node, type ScrollView, Skeleton, type Toggle } from '../engine';
import { Charactars } from '../hero/Charactars';
import { SpineCreator } from '../hero/SpineCreator';
import { enterTab } from '../home/enter';
import { HomeToggleType } from '../home/HomeToggleType';
import { User } from '../net/User';
import { DAILY_TYPES, type DailyStage } from './DungeonDaily';
import type { DungeonDailyItem } from './DungeonDailyItem';
import { DungeonSystem } from './DungeonSystem';
import { stagesOf, stateOf } from './rules';

/** The daily dungeons: four places, each with its guardian, what there is to win, and eight stages. */
export class DungeonDailyView extends Screen<number | undefined> {
  tab!: Toggle[];
  place!: Node;
  prize!: Node;
  lord!: Node;
  freeLabel!: Label;
  allCountLabel!: Label;
  stages!: ScrollView;
  list!: DungeonDailyItem[];

  private curTag = 0;

  private get type() {
    return DAILY_TYPES[this.curTag]!;
  }

  override onLoad() {
    this.tab[this.data ?? 0]?.check();
    follow(this, [DungeonSystem, User], () => this.redraw());
    // The answer at the login may have been lost.
    if (!DungeonSystem.share().getDailyModUp(this.type)) DungeonSystem.share().getDailyFromServer();
  }

  /** A frame later, when the list has its final height. */
  override start() {
    this.scheduleOnce(() => this.showNext(stagesOf(this.type)), 0);
  }

  onClickTag({ node }: Toggle) {
    this.curTag = node.tag;
    const stages = stagesOf(this.type);
    this.showPlace(stages[0]!, stages.at(-1)!);
    for (const [index, item] of this.list.entries()) item.setItem(stages[index]!);
    this.redraw();
    this.showNext(stages);
  }

  /** Scrolls to the next fight, with the stage before it above. */
  private showNext(stages: readonly DailyStage[]) {
    const passed = DungeonSystem.share().getDailyPassStageId(this.type);
    const next = stages.findIndex((stage) => stateOf(stage, passed) !== 'won');
    const { node } = this.list.at(next < 0 ? -1 : Math.max(0, next - 1))!;
    this.stages.content?.getComponent(Layout)?.apply();
    this.stages.scrollTo({ x: 0, y: -node.y - node.height / 2 - 14 });
  }

  /** Shows the place of the first stage and what it gives, with the last monster of the last stage as its lord. */
  private showPlace({ tp, items, images }: DailyStage, { easy }: DailyStage) {
    loadSpriteFrame(`texture/${images[0]!.replace('.png', '')}`, awaitPicture(this.place));
    Utils.share().changeTextureByImage(this.prize, itemName(items[0]!.id));
    this.lord.destroyAllChildren();
    SpineCreator.share().allocAsync(Charactars[easy.at(-1)!]!.spine, this.lord, null, 1, (lord) => {
      if (tp === this.type) lord.getComponent(Skeleton)?.setAnimation(0, 'idle', true);
      else lord.destroy();
    });
  }

  private redraw() {
    const { left = 0, free = 0 } = DungeonSystem.share().getDailyModUp(this.type) ?? {};
    this.freeLabel.text = `${get('TID_SCROLL_MAP_5')}${free}`;
    this.allCountLabel.text = `${get('DUNGEON_TIP_8')}${left}`;
    for (const item of this.list) item.redraw();
  }

  quit() {
    enterTab(HomeToggleType.Dungeon);
  }
}
