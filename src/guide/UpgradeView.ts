import { format, get } from '../core/texts/LocalizeService';
import { closeView } from '../core/views/closeView';
import { type GameEvent, game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { burst, cheer } from '../core/widgets/burst';
import type { ListView } from '../core/widgets/ListView';
import { NumberRolling } from '../core/widgets/NumberRolling';
import { setActive, setText, write } from '../core/zorv';
import { type Animation, Component, type Label, type Node, Sprite, type SpriteFrame } from '../engine';
import { Charactar } from '../hero/Charactar';
import { SpineCreator } from '../hero/SpineCreator';
import { Vit } from '../net/Vit';
import { Lock } from './Lock';

interface Line {
  node: Node;
  /** Opens with this very level; otherwise it is still to come. */
  opens: boolean;
  level: number;
}

const PREVIEWS = 2;
/** Beyond this level nothing is promised. */
const LAST_PREVIEW = 20;
const HERO_SCALE = 0.5;
/** Seconds until the panel stands still. */
const OPENED = 0.35;
/** Seconds that a line takes to be revealed. */
const OPENING = 2;
const PROMISE = 1;

/** The feast of a new level: what it brings, and what the next ones will open. */
export class UpgradeView extends Component {
  readonly isMoment = true;
  level1: Label | null = null;
  level2: Label | null = null;
  vitality1: Label | null = null;
  vitality2: Label | null = null;
  listView: ListView | null = null;
  template: Node | null = null;
  /** The picture of feature n is number n - 1. */
  functionIcons: readonly (SpriteFrame | null)[] = [];
  /** A lock that springs open. */
  unlocking: Animation | null = null;
  /** Instead of the list, when nothing opens soon. */
  nothing: Node | null = null;
  /** Where the hero jumps for joy, and the light behind. */
  heroNode: Node | null = null;
  light: Node | null = null;

  private levels = { pre: 1, current: 1 };
  private lines: Line[] = [];
  private figure: Charactar | null = null;
  private stamina: NumberRolling | null = null;

  setViewPreData(levels: { pre: number; current: number }) {
    this.levels = levels;
  }

  override start() {
    const { pre, current } = this.levels;
    const vit = Vit.share();
    const [before, now] = [vit.getMaxByLevel(pre), vit.getMaxByLevel(current)];
    write(this.level1, pre);
    write(this.vitality1, before);
    this.stamina = new NumberRolling(this.vitality2?.node ?? null);
    this.stamina.start(before, before);
    if (Charactar.main && this.heroNode) {
      this.figure = SpineCreator.share().createClonedHero(this.heroNode, Charactar.main, true);
      this.figure.node.scale = HERO_SCALE;
      this.figure.doAnimate('win', true);
    }
    this.refreshList(current);
    if (this.nothing) this.nothing.active = !this.lines.length;
    this.scheduleOnce(() => {
      this.rise(current, now);
      this.revealNext();
    }, OPENED);
    ViewMan.share().responseEvent({ type: game.evts.LEVEL_UPGRADE });
  }

  private rise(level: number, stamina: number) {
    game.audio?.play('castle_up_end');
    burst(this.light);
    write(this.level2, level);
    cheer(this.level2?.node ?? null);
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

  responseEvent({ type }: GameEvent) {
    if (type === game.evts.STEP_GUIDE_CLOSE_VIEW) this.onCloseClick();
  }
  onCloseClick() {
    closeView(this);
  }

  private refreshList(current: number) {
    if (this.template) this.listView?.setItemModel(this.template);
    for (const { id } of Lock[current] ?? []) this.addLine(id, true, current);
    let left = PREVIEWS;
    for (let level = current + 1; level <= LAST_PREVIEW; level++) {
      for (const { id } of Lock[level] ?? []) if (left-- > 0) this.addLine(id, false, level);
    }
  }

  private addLine(id: number, opens: boolean, level: number) {
    const node = this.listView?.pushBackDefaultItem();
    if (!node) return;
    node.active = true;
    const icon = node.child('icon')?.getComponent(Sprite);
    if (icon) icon.frame = this.functionIcons[id - 1] ?? null;
    setText(node, 'name', get(`TID_LOCK_${id}`));
    setText(node, 'details', get(`TID_LOCK_DETAILS_${id}`));
    for (const name of ['unlock', 'lock', 'labelUnlock', 'labelLock']) setActive(node, name, false);
    this.lines.push({ node, opens, level });
  }

  /** One line after the other. */
  private revealNext() {
    const line = this.lines.shift();
    if (!line) return;
    const { node, opens, level } = line;
    if (opens) this.playUnlock(node);
    const show = () => {
      this.unlocking?.node.removeFromParent(false);
      if (!opens) setText(node, 'labelLock', format('TID_CHAR_UPGRADE_6', level));
      for (const name of opens ? ['unlock', 'labelUnlock'] : ['lock', 'labelLock']) setActive(node, name, true);
      this.revealNext();
    };
    this.scheduleOnce(show, opens ? OPENING : PROMISE);
  }

  private playUnlock(line: Node) {
    const { unlocking } = this;
    const at = line.child('unlock')?.position;
    if (!unlocking || !at) return;
    line.addChild(unlocking.node);
    unlocking.node.active = true;
    unlocking.node.setPosition(at.x, at.y);
    unlocking.play('lock');
  }
}

declare module '../engine/prefab' {
  interface ComponentTypes {
    UpgradeView: UpgradeView;
  }
}
