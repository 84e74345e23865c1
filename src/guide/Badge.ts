import { joinedRooms } from '../core/room';
import { accountService } from '../core/service';
import { setText } from '../core/zorv';
import type { Node } from '../engine';
import { type Entrance, entranceAt, entrances, nodeAt, screenOf, wayTo } from './entrances';
import { LockSystem } from './LockSystem';

/** Something that can wait for the player: a gift to claim, points to spend, a mail to read. */
export interface LeafBadge {
  /** How many wait; true is one. It is asked each time that a dot is drawn. */
  count(): number | boolean;
  /** The buttons that get a red dot for it, as in an entrance. While all of them are locked, nothing calls. */
  at: readonly string[];
  /** A reason of its own to keep quiet. */
  shows?(): boolean;
}

/** A dot has room for two digits. */
const MOST = 99;

declare module '../core/room' {
  interface Room {
    /** What can wait for the player in this room. */
    badges?: readonly LeafBadge[];
    /** Buttons that also call for what waits at others, which are named by the beginnings of their paths. */
    gathers?: Readonly<Record<string, readonly string[]>>;
  }
}

/** The buttons behind which this one is found: those that open its screen, and those that gather it. */
function before(place: string) {
  const ways = entrances().filter(({ opens }) => opens === screenOf(place));
  const groups = joinedRooms().flatMap(({ gathers }) => Object.entries(gathers ?? {}));
  const around = groups.filter(([, inside]) => inside.some((start) => place.startsWith(start)));
  return [...ways.flatMap(({ at }) => at), ...around.map(([button]) => button)];
}

/**
 * Draws the red dots on all open screens. One is lit while something waits at its button or behind it, so a tab calls for
 * whatever calls on its screen.
 */
export class Badge {
  static readonly share = accountService(() => new Badge());

  private readonly leaves = joinedRooms().flatMap(({ badges }) => badges ?? []);
  /** What each red dot stands for, by its button. */
  private readonly dots = new Map<string, Set<LeafBadge>>();
  /** What is open of all that has red dots, by name. */
  private readonly screens = new Map<string, Node>();

  constructor() {
    for (const leaf of this.leaves) for (const button of leaf.at) this.enter(button, leaf);
  }

  private enter(button: string, leaf: LeafBadge) {
    const leaves = this.dots.get(button) ?? new Set();
    if (leaves.has(leaf)) return;
    this.dots.set(button, leaves.add(leaf));
    for (const other of before(button)) this.enter(other, leaf);
  }

  /** The ways to all that waits by now, each once. What has no name of its own is found on the screen before it. */
  waysToNews() {
    const calling = this.leaves.filter((leaf) => isOpen(leaf) && leaf.count());
    return [...new Set(calling.flatMap(({ at }) => at.flatMap((place) => namedWay(place) ?? []).slice(0, 1)))];
  }

  /** A screen, or anything else that red dots are on. */
  notifyOpenedView(screen: Node) {
    if (![...this.dots.keys()].some((button) => screenOf(button) === screen.name)) return;
    this.stillOpen().set(screen.name, screen);
    this.draw(screen);
  }

  /** What has closed is not kept. */
  private stillOpen() {
    for (const [name, screen] of this.screens) if (!screen.parent) this.screens.delete(name);
    return this.screens;
  }

  /** Whoever owns what is counted says so when that may have changed. Without a leaf anything may have. */
  notifyBadgeChanged(changed?: LeafBadge) {
    for (const screen of this.stillOpen().values()) this.draw(screen, changed);
  }

  private draw(screen: Node, changed?: LeafBadge) {
    for (const [button, leaves] of this.dots) {
      const isMeant = screenOf(button) === screen.name && (!changed || leaves.has(changed));
      if (isMeant) light(screen, button, [...leaves].filter(isOpen));
    }
  }
}

function namedWay(place: string): Entrance | undefined {
  const ways = [entranceAt(place), wayTo(screenOf(place))];
  return ways.find((way) => way?.words || way?.lock) ?? (ways[1]?.at[0] ? namedWay(ways[1].at[0]) : undefined);
}

const isOpen = ({ at, shows }: LeafBadge) =>
  (shows?.() ?? true) && at.some((place) => LockSystem.share().isOpenAt(place));

function light(screen: Node, button: string, leaves: readonly LeafBadge[]) {
  const dot = nodeAt(`${button}/red`, screen);
  if (!dot) return;
  const count = leaves.reduce((sum, leaf) => sum + Number(leaf.count()), 0);
  dot.active = count > 0;
  if (count && dot.child('num')) setText(dot, 'num', count > MOST ? `${MOST}+` : String(count));
}
