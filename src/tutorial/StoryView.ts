import { AnimHelper } from '../core/views/AnimHelper';
import { Screen } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import { bindNodeTouchEvent } from '../core/zorv';
import { Animation, type Label, type Node } from '../engine';
import { Charactar } from '../hero/Charactar';
import { SpineCreator } from '../hero/SpineCreator';

/** Seconds for reading a page of the story. */
const READING = 5;

/** The story at the beginning of the game. Each page waits for a tap, or for some seconds. */
export class StoryView extends Screen<() => void> {
  click!: Node;
  /** The places of the player's hero on the pages about it. */
  hero!: Node[];
  /** The countdown to the next page. */
  time!: { node: Node; timeLabel: Label };
  private left = 0;
  private heroes: Charactar[] = [];

  override onLoad() {
    this.time.node.active = false;
    this.showHeroes();
    bindNodeTouchEvent(this.click, () => this.continueAnim());
    const end = () => {
      this.data();
      ViewMan.share().popView(this.node);
    };
    if (!new AnimHelper(this.node).playAnim('Storyview', end)) end();
  }

  private showHeroes() {
    if (!Charactar.main) return;
    this.heroes = this.hero.map((place) => SpineCreator.share().createClonedHero(place, Charactar.main, true));
  }

  override onDisable() {
    for (const hero of this.heroes.splice(0)) SpineCreator.share().freeHero(hero);
  }

  /** The story's clip calls it after each page. */
  onAnimEvent() {
    this.getComponent(Animation)?.pause();
    this.left = READING;
    this.time.node.active = true;
    this.showTime();
    this.schedule(this.onTimeDown, 1);
  }

  private readonly onTimeDown = () => {
    if (this.left <= 0) return this.continueAnim();
    this.left--;
    this.showTime();
  };
  private showTime() {
    this.time.timeLabel.text = `(${this.left})`;
  }

  continueAnim() {
    this.unschedule(this.onTimeDown);
    this.time.node.active = false;
    this.getComponent(Animation)?.resume();
  }
}
