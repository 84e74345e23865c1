import { Screen } from '../core/views/Screen';
import type { PlainView } from '../core/views/ViewMan';
import { bindNodeTouchEvent } from '../core/zorv';
import { Utils } from '../core/zorv/Utils';
import { copyOf, type Label, type Node, Skeleton } from '../engine';
import type { Charactar } from '../hero/Charactar';
import { Charactars } from '../hero/Charactars';
import { SpineCreator } from '../hero/SpineCreator';
import { adviceAfterDefeat } from './advice';
import type { FightResultData } from './FightViewListener';

const HERO_SCALE = 0.52;
const MONSTER_SCALE = 1;

/** Seconds until a tap counts. */
const UNTIL_TAP = 0.8;

/** A button to copy for each way on. */
export interface WayButton {
  node: Node;
  icon: Node;
  name: Label;
  note: Label;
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

  /** What would help most now, and the ways that are always there; a tap leads to each. */
  protected showWaysOn(advice: Label, list: Node, first: WayButton, other: WayButton) {
    const { words, ways } = adviceAfterDefeat();
    advice.text = words;
    for (const [index, { words, icon, view, note }] of ways.entries()) {
      const way = copyOf(index ? other : first);
      way.node.active = true;
      list.addChild(way.node);
      way.name.text = words;
      way.note.text = note;
      Utils.share().changeTextureByImage(way.icon, icon);
      bindNodeTouchEvent(way.node, () => this.goOn(view));
    }
  }

  override onDisable() {
    for (const copy of this.copies.splice(0)) SpineCreator.share().freeHero(copy);
  }

  /** A tap anywhere goes on, but none that was still meant for the fight. */
  protected goOnByTap(words: Label) {
    words.node.active = false;
    this.scheduleOnce(() => {
      words.node.active = true;
      bindNodeTouchEvent(this.dim, () => this.goOn());
    }, UNTIL_TAP);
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
