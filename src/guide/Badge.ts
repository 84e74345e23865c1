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
  const ways = entrances().filter(({ view }) => view === screenOf(place));
  const groups = joinedRooms().flatMap(({ gathers }) => Object.entries(gathers ?? {}));
  const around = groups.filter(([, inside]) => inside.some((start) => place.startsWith(start)));
  return [...ways.flatMap(({ at }) => at), ...around.map(([button]) => button)];
}

/**
 * Draws the red dots. One is lit while something waits at its button or behind it, so a tab calls for whatever calls on
 * its screen.
 */
export class Badge {
  static readonly share = accountService(() => new Badge());

  private readonly leaves = joinedRooms().flatMap(({ badges }) => badges ?? []);
  /** What each red dot stands for, by its button. */
  private readonly dots = new Map<string, Set<LeafBadge>>();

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
    const calling = this.leaves.filter(countOf);
    return [...new Set(calling.flatMap(({ at }) => at.flatMap((place) => namedWay(place) ?? []).slice(0, 1)))];
  }

  /** Lights the dots on a screen, or on anything else that has some; `Signs` does so whenever something has changed. */
  notifyOpenedView(screen: Node) {
    // Several buttons call for the same things, which are counted once.
    const counts = new Map<LeafBadge, number>();
    const countOnce = (leaf: LeafBadge) => {
      const count = counts.get(leaf) ?? countOf(leaf);
      counts.set(leaf, count);
      return count;
    };
    for (const [button, leaves] of this.dots) {
      const dot = nodeAt(button, screen)?.child('red');
      if (dot)
        light(
          dot,
          [...leaves].reduce((sum, leaf) => sum + countOnce(leaf), 0),
        );
    }
  }
}

function namedWay(place: string): Entrance | undefined {
  const ways = [entranceAt(place), wayTo(screenOf(place))];
  return ways.find((way) => way?.words || way?.lock) ?? (ways[1]?.at[0] ? namedWay(ways[1].at[0]) : undefined);
}

const isOpen = ({ at, shows }: LeafBadge) =>
  (shows?.() ?? true) && at.some((place) => LockSystem.share().isOpenAt(place));

const countOf = (leaf: LeafBadge) => (isOpen(leaf) ? Number(leaf.count()) : 0);

function light(dot: Node, count: number) {
  dot.active = count > 0;
  if (count && dot.child('num')) setText(dot, 'num', count > MOST ? `${MOST}+` : String(count));
}
