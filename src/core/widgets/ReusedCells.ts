import type { Node, Vec } from '../../engine';

/** Where a cell stands on the content, and from where to where it reaches along the way that the content scrolls. */
export interface Slot {
  place: Vec;
  from: number;
  to: number;
}

/** Makes the cell of an index, or refreshes the one that it is given, and returns it. */
type Make = (index: number, reuse: Node | null) => Node;

/** Cells this far out of the window exist already, so that quick scrolling shows no gaps and short lists are whole. */
const AHEAD = 600;

/** Any number of cells on the content of a scroll view, of which only those in sight exist. */
export class ReusedCells {
  private readonly used = new Map<number, Node>();
  private slots: readonly Slot[] = [];
  private seen = '';

  constructor(
    private readonly content: Node,
    private readonly window: Node,
    private readonly horizontal: boolean,
    private readonly make: Make,
    /** Cells that are not in use, to be filled anew. */
    private spare: Node[] = [],
  ) {}

  get size() {
    return this.slots.length;
  }

  /** The last thing is in sight or near it; also when there is none. */
  get isAtEnd() {
    return !this.size || this.used.has(this.size - 1);
  }

  /** In the order of their indices. */
  get all(): readonly Node[] {
    return [...this.used].sort(([a], [b]) => a - b).map(([, cell]) => cell);
  }

  /** Shows other things, and reuses the cells for those in sight. */
  show(slots: readonly Slot[]) {
    this.slots = slots;
    this.spare.push(...this.used.values());
    this.used.clear();
    this.seen = '';
    this.follow();
  }

  /** There are more or fewer of the same things: those that stay keep their cells. */
  resize(slots: readonly Slot[]) {
    this.slots = slots;
    for (const [index, cell] of this.used) {
      if (slots[index]) continue;
      this.used.delete(index);
      this.spare.push(cell);
    }
    this.seen = '';
    this.follow();
  }

  /** Called each frame: cells that have left the window are filled anew for what comes in. */
  follow() {
    const { x, y } = this.content.position;
    const { width, height } = this.window;
    const seen = `${x} ${y} ${width} ${height}`;
    if (seen === this.seen) return;
    this.seen = seen;
    const isNear = this.nearness();
    for (const [index, cell] of this.used) {
      if (isNear(this.slots[index]!)) continue;
      this.used.delete(index);
      this.spare.push(cell);
    }
    for (const [index, slot] of this.slots.entries()) if (!this.used.has(index) && isNear(slot)) this.fill(index);
    for (const cell of this.spare) {
      cell.active = false;
      if (!cell.parent) this.content.addChild(cell);
    }
  }

  private nearness() {
    const { content, window, horizontal } = this;
    const { width, height } = window;
    const corner = content.toLocal(window.toWorld({ x: -width * window.anchorX, y: -height * window.anchorY }));
    const begin = (horizontal ? corner.x : corner.y) - AHEAD;
    const end = begin + (horizontal ? width : height) + 2 * AHEAD;
    return ({ from, to }: Slot) => to > begin && from < end;
  }

  private fill(index: number) {
    const { place } = this.slots[index]!;
    const reuse = this.spare.pop() ?? null;
    if (reuse) reuse.active = true;
    const cell = this.make(index, reuse);
    if (reuse && reuse !== cell) reuse.destroy();
    cell.setPosition(place.x, place.y);
    if (!cell.parent) this.content.addChild(cell);
    this.used.set(index, cell);
    return cell;
  }

  /** The cell of an index; one out of sight is made, and stays until the content moves. */
  at(index: number) {
    return this.used.get(index) ?? (this.slots[index] ? this.fill(index) : null);
  }

  refresh() {
    for (const [index, cell] of this.used) this.make(index, cell);
  }

  /** Ends the list, and returns its cells for another one, where none stands in its old place: a late tap would press it. */
  letGo(): Node[] {
    const cells = [...this.all, ...this.spare].reverse();
    // They are taken from the end.
    cells.unshift(...cells.splice(-1));
    for (const cell of cells) cell.removeFromParent(false);
    this.used.clear();
    this.spare = [];
    this.slots = [];
    return cells;
  }

  clear() {
    for (const cell of this.letGo()) cell.destroy();
  }
}
