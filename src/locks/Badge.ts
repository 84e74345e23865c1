import { joinedRooms } from '../core/room';
import { accountService } from '../core/service';
import { setText } from '../core/zorv';
import type { Node } from '../engine';
import { type Entrance, entranceAt, entrances, nodeAt, screenOf, wayTo } from './entrances';
import { LockSystem } from './LockSystem';

/** A kind of thing that can wait for the player, such as gifts to claim, points to spend or mails to read. */
export interface LeafBadge {
  /** The number of things that wait, or whether one does. It is called each time that a dot is drawn. */
  count(): number | boolean;
  /** The buttons that get a red dot for it, written as in an entrance. While all are locked, there is no dot at all. */
  at: readonly string[];
  /** Returns false to hide the dots for a reason of its own. */
  shows?(): boolean;
}

/** A dot has room for two digits. */
const MOST = 99;

declare module '../core/room' {
  interface Room {
    /** The things in this room that can wait for the player. */
    badges?: readonly LeafBadge[];
    /** Buttons that also show the dots of others. The others are given by the beginnings of their paths. */
    gathers?: Readonly<Record<string, readonly string[]>>;
  }
}

/** The buttons that lead to this one: those that open its screen, and those that gather it. */
function before(place: string) {
  const ways = entrances().filter(({ view }) => view === screenOf(place));
  const groups = joinedRooms().flatMap(({ gathers }) => Object.entries(gathers ?? {}));
  const around = groups.filter(([, inside]) => inside.some((start) => place.startsWith(start)));
  return [...ways.flatMap(({ at }) => at), ...around.map(([button]) => button)];
}

/**
 * Draws the red dots of buttons. A dot is lit while something waits at its button or at one that this leads to. So a tab
 * has a dot as long as there is one on its screen.
 */
export class Badge {
  static readonly share = accountService(() => new Badge());

  private readonly leaves = joinedRooms().flatMap(({ badges }) => badges ?? []);
  /** The things that light each red dot, by its button. */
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

  /** The entrances to everything that waits now, each once. An entrance without a name is replaced by the one before it. */
  waysToNews() {
    const calling = this.leaves.filter(countOf);
    return [...new Set(calling.flatMap(({ at }) => at.flatMap((place) => namedWay(place) ?? []).slice(0, 1)))];
  }

  /** Updates the dots on a screen or another node. `Signs` calls it after every change. */
  notifyOpenedView(screen: Node) {
    // Several buttons can show the same things, so their counts are kept.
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
