import { isLed } from '../core/room';
import { amountOf } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { levelRow } from '../core/tables/Level';
import { format, get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { Popup } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import { burst, cheer } from '../core/widgets/burst';
import type { ListView } from '../core/widgets/ListView';
import { NumberRolling } from '../core/widgets/NumberRolling';
import { Utils } from '../core/zorv/Utils';
import { type Animation, copyOf, type Label, type Node } from '../engine';
import { canOfferShare, offerShare, Shared } from '../fruit/offerShare';
import { Charactar } from '../hero/Charactar';
import { SpineCreator } from '../hero/SpineCreator';
import { Vit } from '../net/Vit';
import { entrances } from './entrances';
import { aheadOf, broughtBy, type Novelty } from './milestones';

/** Something that opens, or will. */
interface Line {
  node: Node;
  icon: Node;
  name: Label;
  details: Label;
  unlock: Node;
  labelUnlock: Label;
  lock: Node;
  labelLock: Label;
}

const PREVIEWS = 2;
/** Features beyond this level are a surprise. */
const LAST_PREVIEW = 20;
/** With what levels bring to features that are open already there are no more lines than that. */
const LINES = 3;
const HERO_SCALE = 0.5;
/** Whoever is being led is led on so many seconds after he has seen all. */
const LED_ON = 6;
/** Seconds until the panel stands still. */
const OPENED = 0.35;
/** Seconds that a line takes to be revealed. */
const OPENING = 2;
const PROMISE = 1;

const featuresAt = (wanted: number): Novelty[] =>
  entrances()
    .flatMap(({ lock }) => (lock?.level === wanted ? lock.id : []))
    .map((id) => ({ picture: `lock_${id}`, name: get(`TID_LOCK_${id}`), details: get(`TID_LOCK_DETAILS_${id}`) }));

/** The next features, and when they open. */
const previewsAfter = (reached: number) =>
  Array.from({ length: Math.max(0, LAST_PREVIEW - reached) }, (_, above) => reached + 1 + above)
    .flatMap((level) => featuresAt(level).map((each) => ({ ...each, when: format('TID_CHAR_UPGRADE_6', level) })))
    .slice(0, PREVIEWS);

/** The feast of a new level: what it brings, and what the next ones will. */
export class UpgradeView extends Popup<{ pre: number; current: number }> {
  readonly isMoment = true;
  level1!: Label;
  level2!: Label;
  vitality1!: Label;
  vitality2!: Label;
  attributePoints!: Label;
  skillPoints!: Label;
  features!: ListView;
  template!: Line;
  /** A lock that springs open. */
  unlocking!: Animation;
  /** Instead of the list, when nothing is left to come. */
  nothing!: Node;
  /** Where the hero jumps for joy, and the light behind. */
  heroNode!: Node;
  burst!: Node;
  share!: Node;

  /** They are revealed one after the other; of what is still to come is said when. */
  private lines: { line: Line; when?: string }[] = [];
  private figure: Charactar | null = null;
  private stamina: NumberRolling | null = null;

  override start() {
    const { pre, current } = this.data;
    const vit = Vit.share();
    const [before, now] = [vit.getMaxByLevel(pre), vit.getMaxByLevel(current)];
    // A night on the road may have brought several.
    const risen = Array.from({ length: current - pre }, (_, above) => pre + 1 + above);
    const points = (kind: number) => risen.reduce((sum, level) => sum + amountOf(levelRow(level).gifts, kind), 0);
    this.attributePoints.text = `+${points(ItemId.AttributePoint)}`;
    this.skillPoints.text = `+${points(ItemId.SkillPoint)}`;
    this.level1.text = String(pre);
    this.vitality1.text = String(before);
    this.stamina = new NumberRolling(this.vitality2.node);
    this.stamina.start(before, before);
    if (Charactar.main) {
      this.figure = SpineCreator.share().createClonedHero(this.heroNode, Charactar.main, true);
      this.figure.node.scale = HERO_SCALE;
      this.figure.doAnimate('win', true);
    }
    this.refreshList(risen, current);
    this.nothing.active = !this.lines.length;
    this.share.active = canOfferShare();
    this.scheduleOnce(() => {
      this.rise(current, now);
      this.revealNext();
    }, OPENED);
    ViewMan.share().responseEvent({ type: game.evts.LEVEL_UPGRADE });
  }

  private rise(level: number, stamina: number) {
    game.audio?.play('castle_up_end');
    burst(this.burst);
    this.level2.text = String(level);
    cheer(this.level2.node);
    cheer(this.heroNode);
    this.stamina?.start(stamina);
  }

  override update(dt: number) {
    this.stamina?.update(dt);
  }

  override onDisable() {
    SpineCreator.share().freeHero(this.figure);
    this.figure = null;
  }

  tellFriends() {
    offerShare(Shared.Level);
  }
  /** To where the new points can be used. */
  spend() {
    this.close();
    ViewMan.share().pushView('SkillView');
  }

  private refreshList(risen: readonly number[], current: number) {
    const opened = risen.flatMap(featuresAt);
    const coming = previewsAfter(current);
    const ahead = coming.length ? [] : aheadOf(current).slice(0, PREVIEWS);
    // One line is kept for what there is to look forward to.
    const room = LINES - opened.length - (coming.length || Math.min(1, ahead.length));
    opened.push(...broughtBy(risen).slice(0, Math.max(0, room)));
    for (const next of ahead.slice(0, Math.max(0, LINES - opened.length))) {
      coming.push({ ...next, when: format('TID_UPGRADE_AHEAD', next.level - current) });
    }
    for (const each of opened) this.addLine(each);
    for (const each of coming) this.addLine(each, each.when);
  }

  private addLine({ picture, name: words, details: about }: Novelty, when?: string) {
    const line = copyOf(this.template);
    const { node, icon, name, details, unlock, labelUnlock, lock, labelLock } = line;
    node.active = true;
    Utils.share().changeTextureByImage(icon, picture);
    name.text = words;
    details.text = about;
    unlock.active = labelUnlock.node.active = lock.active = labelLock.node.active = false;
    this.features.pushBackCustomItem(node);
    this.lines.push({ line, ...(when && { when }) });
  }

  /** One line after the other. */
  private revealNext() {
    const next = this.lines.shift();
    if (!next) {
      if (isLed()) this.scheduleOnce(() => this.close(), LED_ON);
      return;
    }
    const { line, when } = next;
    if (!when) this.playUnlock(line);
    const show = () => {
      this.unlocking.node.removeFromParent(false);
      if (when) {
        line.labelLock.text = when;
        line.lock.active = line.labelLock.node.active = true;
      } else line.unlock.active = line.labelUnlock.node.active = true;
      this.revealNext();
    };
    this.scheduleOnce(show, when ? PROMISE : OPENING);
  }

  private playUnlock({ node, unlock }: Line) {
    const { unlocking } = this;
    node.addChild(unlocking.node);
    unlocking.node.active = true;
    unlocking.node.setPosition(unlock.x, unlock.y);
    unlocking.play('lock');
  }
}
