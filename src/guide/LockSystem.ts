import { format } from '../core/texts/LocalizeService';
import { game } from '../core/views/game';
import { ViewMan } from '../core/views/ViewMan';
import { Button, type Node } from '../engine';
import { Charactar } from '../hero/Charactar';
import { UserSystem } from '../net/UserSystem';
import { Lock, LockLook } from './Lock';
import { type LockEntry, lockEntries } from './lockEntries';

type Reply = (unlocked: boolean, text: string) => void;

/** The level and the look of each feature. */
const locks = new Map(
  Object.entries(Lock).flatMap(([level, features]) =>
    features.map(({ id, look }) => [id, { level: Number(level), look }] as const),
  ),
);
const lockOf = ({ id }: LockEntry) => locks.get(id)!;
const textOf = (entry: LockEntry) => (entry.text ? format(entry.text, lockOf(entry).level) : '');

const buttonOf = (root: Node, { dot }: LockEntry) =>
  dot.split('/').reduce<Node | null>((node, name) => node?.child(name) ?? null, root);

/** Knows which features the player's level has opened, and how the others look. */
export class LockSystem {
  private static mInstance: LockSystem | undefined;
  static share() {
    LockSystem.mInstance ??= new LockSystem();
    return LockSystem.mInstance;
  }

  /** A feature's own reason to stay hidden when its level is reached, by the feature's id. */
  readonly shows = new Map<number, () => boolean>();

  static free() {
    LockSystem.mInstance = undefined;
  }

  private get level() {
    return Charactar.main?.propertyByName('castle_level') ?? 0;
  }

  notifyOpenedView(node: Node, reply?: Reply) {
    for (const entry of lockEntries) {
      if (entry.view !== node.name || !this.applyLook(entry, node, this.level)) continue;
      const { level, look } = lockOf(entry);
      if (look === LockLook.Tells) reply?.(level <= this.level, textOf(entry));
    }
  }

  /** False where the screen has no such button. */
  private applyLook(entry: LockEntry, root: Node, reached: number) {
    const node = buttonOf(root, entry);
    if (!node) return false;
    const { level, look } = lockOf(entry);
    const open = level <= reached;
    const button = node.getComponent(Button);
    if (look === LockLook.Hidden) node.active = open && (this.shows.get(entry.id)?.() ?? true);
    if (look === LockLook.Grey && button) button.interactable = open;
    return true;
  }

  /** The test before a screen is opened; the callback also hears what to say when it is locked. */
  checkOpenView(view: string, reply?: Reply) {
    const entry = lockEntries.find(({ openView }) => openView === view);
    if (!entry) return false;
    const open = lockOf(entry).level <= this.level;
    reply?.(open, textOf(entry));
    return open;
  }

  /** The player has risen: what is open shows it at once. */
  notifyLocks(level: number) {
    for (const entry of lockEntries) {
      const view = ViewMan.share().activedView(entry.view);
      if (view) this.applyLook(entry, view, level);
    }
    ViewMan.share().responseEvent({ type: game.evts.STEP_GUIDE });
  }

  /** Is the feature open that an optional guide explains? */
  checkStepLock(guide: number | string) {
    const level = UserSystem.share().hostUser()?.contentBy(game.User_base.castle_level) ?? 0;
    return lockEntries.some((entry) => entry.guide === Number(guide) && lockOf(entry).level <= level);
  }
}
