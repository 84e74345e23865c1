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

/** The pictures of the ways to grow stronger: pets and adventures. */
const WAYS = ['achieve_4', 'achieve_1'] as const;

/** A button to a way to grow stronger. One is copied for each way. */
export interface WayButton {
  node: Node;
  icon: Node;
  name: Label;
}

/** The base of all result screens. They show both fighters, the rewards, and buttons to other screens. */
export abstract class ResultView extends Screen<FightResultData> {
  readonly isMoment = true;
  /** The places of the player's hero and of its opponent. */
  spine1!: Node;
  spine2!: Node;
  dim!: Node;
  /** Copies of heroes, which go back to their pool at the end. */
  private readonly copies: Charactar[] = [];
  private left = false;

  /** Shows a copy of a hero from the fight. */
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

  /** Adds a button for each screen where a hero can grow stronger. */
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

  /** Lets a tap anywhere leave the screen. */
  protected goOnByTap() {
    bindNodeTouchEvent(this.dim, () => this.goOn());
  }

  /** Leaves the fight for the home screen, or for the screen that the player has chosen. Only the first call counts. */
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
