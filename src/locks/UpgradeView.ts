import { format, get } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { Popup } from '../core/views/Screen';
import { ViewMan } from '../core/views/ViewMan';
import { burst, cheer } from '../core/widgets/burst';
import type { ListView } from '../core/widgets/ListView';
import { NumberRolling } from '../core/widgets/NumberRolling';
import { Utils } from '../core/zorv/Utils';
import { type Animation, copyOf, type Label, type Node } from '../engine';
import { Charactar } from '../hero/Charactar';
import { SpineCreator } from '../hero/SpineCreator';
import { Vit } from '../net/Vit';
import { entrances } from './entrances';

/** The line of a feature that opens now or at a later level. */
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
/** Features that open after this level are not announced. */
const LAST_PREVIEW = 20;
const HERO_SCALE = 0.5;
/** Seconds until the panel has opened. */
const OPENED = 0.35;
/** Seconds for revealing a line, of a feature that opens now, and of a later one. */
const OPENING = 2;
const PROMISE = 1;

const featuresAt = (wanted: number) =>
  entrances().flatMap(({ lock }) => (lock?.level === wanted && lock.id ? lock.id : []));

/** The celebration of a new level, with the features that it opens and the next ones. */
export class UpgradeView extends Popup<{ pre: number; current: number }> {
  readonly isMoment = true;
  level1!: Label;
  level2!: Label;
  vitality1!: Label;
  vitality2!: Label;
  features!: ListView;
  template!: Line;
  /** The lock that springs open. */
  unlocking!: Animation;
  /** The place of the cheering hero, and the light behind it. */
  heroNode!: Node;
  burst!: Node;

  /** The lines that are still to be revealed. Those without a `level` open now. */
  private lines: { line: Line; level?: number }[] = [];
  private figure: Charactar | null = null;
  private stamina: NumberRolling | null = null;

  override start() {
    const { pre, current } = this.data;
    const vit = Vit.share();
    const [before, now] = [vit.getMaxByLevel(pre), vit.getMaxByLevel(current)];
    this.level1.text = String(pre);
    this.vitality1.text = String(before);
    this.stamina = new NumberRolling(this.vitality2.node);
    this.stamina.start(before, before);
    if (Charactar.main) {
      this.figure = SpineCreator.share().createClonedHero(this.heroNode, Charactar.main, true);
      this.figure.node.scale = HERO_SCALE;
      this.figure.doAnimate('win', true);
    }
    this.refreshList(current);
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

  private refreshList(current: number) {
    for (const id of featuresAt(current)) this.addLine(id);
    let left = PREVIEWS;
    for (let level = current + 1; level <= LAST_PREVIEW; level++) {
      for (const id of featuresAt(level)) if (left-- > 0) this.addLine(id, level);
    }
  }

  private addLine(id: number, level?: number) {
    const line = copyOf(this.template);
    const { node, icon, name, details, unlock, labelUnlock, lock, labelLock } = line;
    node.active = true;
    Utils.share().changeTextureByImage(icon, `lock_${id}`);
    name.text = get(`TID_LOCK_${id}`);
    details.text = get(`TID_LOCK_DETAILS_${id}`);
    unlock.active = labelUnlock.node.active = lock.active = labelLock.node.active = false;
    this.features.pushBackCustomItem(node);
    this.lines.push({ line, ...(level && { level }) });
  }

  /** Reveals the next line, and then the ones after it. */
  private revealNext() {
    const next = this.lines.shift();
    if (!next) return;
    const { line, level } = next;
    if (!level) this.playUnlock(line);
    const show = () => {
      this.unlocking.node.removeFromParent(false);
      if (level) {
        line.labelLock.text = format('TID_CHAR_UPGRADE_6', level);
        line.lock.active = line.labelLock.node.active = true;
      } else line.unlock.active = line.labelUnlock.node.active = true;
      this.revealNext();
    };
    this.scheduleOnce(show, level ? PROMISE : OPENING);
  }

  private playUnlock({ node, unlock }: Line) {
    const { unlocking } = this;
    node.addChild(unlocking.node);
    unlocking.node.active = true;
    unlocking.node.setPosition(unlock.x, unlock.y);
    unlocking.play('lock');
  }
}
