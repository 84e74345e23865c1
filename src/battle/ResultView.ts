import type { ItemAmount } from '../core/tables/ItemAmount';
import { Sundry } from '../core/tables/Sundry';
import { get } from '../core/texts/LocalizeService';
import type { ViewComponent } from '../core/views/ViewMan';
import { RewardSlot, showRewards } from '../core/widgets/RewardSlot';
import { bindNodeTouchEvent, bindTouchEvent, seekNode, setActive, setText } from '../core/zorv';
import { Utils } from '../core/zorv/Utils';
import { Component, cloneNode, type Node, Skeleton } from '../engine';
import { Charactar } from '../hero/Charactar';
import { Charactars } from '../hero/Charactars';
import { SpineCreator } from '../hero/SpineCreator';
import type { FightResultData } from './FightViewListener';

/** Pictures of the ways on: pets and adventures. */
const WAYS = ['achieve_4', 'achieve_1'] as const;
/** So many have room. */
const MOST_WAYS = 2;

interface Way {
  words: string;
  icon: string;
  view: string;
}

/** Points that wait to be spent make a hero stronger at once. */
const POINTS = [
  { component: 'PropertyPoints', words: 'TID_FIGHT_SPEND_PROPS', icon: 'property_1', view: 'PropView' },
  { component: 'SkillComponent', words: 'TID_FIGHT_SPEND_SKILL', icon: 'skill1', view: 'SkillView' },
  { component: 'TalentComponent', words: 'TID_FIGHT_SPEND_TALENT', icon: 'talent2', view: 'TalentView' },
] as const;

const unspent = (): readonly Way[] =>
  POINTS.filter(({ component }) => Charactar.main?.componentByName(component)?.count());

const HERO_SCALE = 0.52;
const MONSTER_SCALE = 1;

/** Seconds until a tap counts. */
const BREATH = 0.8;

/** What the screens at the end of a fight have in common: both fighters once more, rewards, and ways on. */
export abstract class ResultView extends Component implements ViewComponent<FightResultData> {
  readonly isMoment = true;
  protected data!: FightResultData;
  /** Borrowed from the pool of heroes. */
  private readonly copies: Charactar[] = [];
  private left = false;

  setViewPreData(data: FightResultData) {
    this.data = data;
  }

  protected get root() {
    return seekNode('back.root', this.node)!;
  }

  /** A hero of the fight, as it looks. */
  protected showHero(place: string, hero: Charactar, animation: string) {
    const copy = SpineCreator.share().createClonedHero(this.root.child(place)!, hero, true);
    this.copies.push(copy);
    copy.node.scale = HERO_SCALE;
    copy.spine()?.setAnimation(0, animation, true);
  }

  protected showMonster(place: string, id: number | undefined, animation: string) {
    const spine = Charactars[id ?? 0]?.spine;
    if (!spine) return;
    const node = SpineCreator.share().alloc(spine, this.root.child(place)!, null, MONSTER_SCALE);
    node.getComponent(Skeleton)?.setAnimation(0, animation, true);
  }

  /** Screens that make a hero stronger, the quickest first; a tap leads there. */
  protected showWaysOn(list: Node, template: Node) {
    const others = Sundry.failureJumpView.value.map(({ icon, view }) => ({
      words: `TID_FIGHT_RESULT_FAIL_VIEW_${icon}`,
      icon: WAYS[icon],
      view,
    }));
    for (const { words, icon, view } of [...unspent(), ...others].slice(0, MOST_WAYS)) {
      const way = this.addTo(list, template);
      setText(way, 'name', get(words));
      Utils.share().changeTextureByImage(way.child('icon'), icon);
      bindNodeTouchEvent(way, () => this.onQuitClick(view));
    }
  }

  protected showRewards(list: Node, template: Node, rewards: readonly ItemAmount[]) {
    showRewards(template.getComponent(RewardSlot)!, rewards, (node) => list.addChild(node));
  }

  private addTo(list: Node, template: Node) {
    const cell = cloneNode(template);
    cell.active = true;
    return list.addChild(cell);
  }

  override onDisable() {
    for (const copy of this.copies.splice(0)) SpineCreator.share().freeHero(copy);
  }

  /** A tap anywhere goes on, but none that was still meant for the fight. */
  protected goOnByTap() {
    setActive(this.root, 'clicktext', false);
    this.scheduleOnce(() => {
      setActive(this.root, 'clicktext', true);
      bindTouchEvent(this.node, 'back.dim', () => this.onQuitClick());
    }, BREATH);
  }

  /** Leaves the fight, once, for the home screen or for a screen that the player has chosen. */
  onQuitClick(view?: string) {
    if (this.left) return;
    this.left = true;
    this.quit(view);
  }
  protected abstract quit(view?: string): void;
}
