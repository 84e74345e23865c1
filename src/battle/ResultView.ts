import { Sundry } from '../core/tables/Sundry';
import { get } from '../core/texts/LocalizeService';
import { Screen } from '../core/views/Screen';
import type { PlainView } from '../core/views/ViewMan';
import { bindNodeTouchEvent } from '../core/zorv';
import { Utils } from '../core/zorv/Utils';
import { copyOf, type Label, type Node, Skeleton } from '../engine';
import type { Charactar } from '../hero/Charactar';
import { Charactars } from '../hero/Charactars';
import { SpineCreator } from '../hero/SpineCreator';
import type { FightResultData } from './FightViewListener';

const HERO_SCALE = 0.52;
const MONSTER_SCALE = 1;

/** Pictures of the ways to grow stronger: pets and adventures. */
const WAYS = ['achieve_4', 'achieve_1'] as const;

/** A button to copy for each way on. */
export interface WayButton {
  node: Node;
  icon: Node;
  name: Label;
}

/** What the screens at the end of a fight have in common: both fighters once more, rewards, and ways on. */
export abstract class ResultView extends Screen<FightResultData> {
  readonly isMoment = true;
  /** Where the player's hero stands, and who it has fought. */
  spine1!: Node;
  spine2!: Node;
  dim!: Node;
  /** Borrowed from the pool of heroes. */
  private readonly copies: Charactar[] = [];
  private left = false;

  /** A hero of the fight, as it looks. */
  protected showHero(place: Node, hero: Charactar, animation: string) {
    const copy = SpineCreator.share().createClonedHero(place, hero, true);
    this.copies.push(copy);
    copy.node.scale = HERO_SCALE;
    copy.spine()?.setAnimation(0, animation, true);
  }

  protected showMonster(place: Node, id: number | undefined, animation: string) {
    const spine = Charactars[id ?? 0]?.spine;
    if (!spine) return;
    const node = SpineCreator.share().alloc(spine, place, null, MONSTER_SCALE);
    node.getComponent(Skeleton)?.setAnimation(0, animation, true);
  }

  /** Screens where a hero grows stronger; a tap leads to each. */
  protected showWaysOn(list: Node, template: WayButton) {
    for (const { icon, view } of Sundry.failureJumpView.value) {
      const way = copyOf(template);
      way.node.active = true;
      list.addChild(way.node);
      way.name.text = get(`TID_FIGHT_RESULT_FAIL_VIEW_${icon}`);
      Utils.share().changeTextureByImage(way.icon, WAYS[icon]);
      bindNodeTouchEvent(way.node, () => this.goOn(view));
    }
  }

  override onDisable() {
    for (const copy of this.copies.splice(0)) SpineCreator.share().freeHero(copy);
  }

  /** A tap anywhere goes on. */
  protected goOnByTap() {
    bindNodeTouchEvent(this.dim, () => this.goOn());
  }

  /** Leaves the fight, once, for the home screen or for a screen that the player has chosen. */
  protected goOn(view?: PlainView) {
    if (this.left) return;
    this.left = true;
    this.quit(view);
  }
  protected abstract quit(view?: PlainView): void;

  onQuitClick() {
    this.goOn();
  }
}
