import {
  blink,
  Component,
  call,
  delay,
  moveTo,
  type Node,
  repeat,
  runAction,
  type Size,
  sequence,
  stopActions,
  type Vec,
} from '../../engine';
import { ReusedCells, type Slot } from './ReusedCells';

const BLINK = 3585;

/** Makes the cell of an index below `parent`, or refreshes the one that it is given, and returns it. */
export type CellMaker = (index: number, reuse: Node | null, parent: Node) => Node;

/**
 * Cells of one size in a row, on the content of a scroll view; those that leave the window are refreshed as those that
 * come in. Arrows blink while more lies beyond an end.
 */
export class TableView extends Component {
  horizontal = true;
  /** From right to left, or from top to bottom. */
  reverse = false;
  /** The visible window. */
  maskNode!: Node;
  beginArrow: Node | null = null;
  endArrow: Node | null = null;

  private numberOfCells?: () => number;
  private sizeOfCell?: () => Size;
  private cellAtIndex?: CellMaker;
  private cells: ReusedCells | null = null;
  private cellSize: Size = { width: 0, height: 0 };
  private begin: Vec = { x: 0, y: 0 };

  override onLoad() {
    this.settle();
  }

  setDelegate(numberOfCells: () => number, sizeOfCell: () => Size, cellAtIndex: CellMaker) {
    Object.assign(this, { numberOfCells, sizeOfCell, cellAtIndex });
    this.settle();
  }

  /** Takes the content's present place for the beginning. */
  private settle() {
    this.begin = this.node.position;
    const { beginArrow, endArrow } = this;
    if (!beginArrow || !endArrow) return;
    for (const arrow of [beginArrow, endArrow]) {
      stopActions(arrow, BLINK);
      runAction(arrow, repeat(blink(2, 2)), BLINK);
    }
  }

  /** Builds all cells anew. */
  reloadData() {
    const { numberOfCells, sizeOfCell, cellAtIndex, node, maskNode } = this;
    if (!numberOfCells || !sizeOfCell || !cellAtIndex) return;
    node.setPosition(this.begin.x, this.begin.y);
    this.cellSize = sizeOfCell();
    this.cells?.clear();
    node.removeAllChildren();
    const slots = this.makeRoom(numberOfCells());
    this.cells = new ReusedCells(node, maskNode, this.horizontal, (index, reuse) => cellAtIndex(index, reuse, node));
    this.cells.show(slots);
  }

  private makeRoom(count: number) {
    const { node, maskNode } = this;
    const { width, height } = this.cellSize;
    if (this.horizontal) node.setSize(count * width, maskNode.height);
    else node.setSize(maskNode.width, count * height);
    return Array.from({ length: count }, (_, index) => this.slotOf(index));
  }

  /** Lets the delegate refresh every cell in its place; there may be more or fewer of them now. */
  refreshAllUsedCell() {
    const count = this.numberOfCells?.() ?? 0;
    if (this.cells && count !== this.cells.size) this.cells.resize(this.makeRoom(count));
    this.cells?.refresh();
  }

  getAllUsedCells(): readonly Node[] {
    return this.cells?.all ?? [];
  }

  getCellByIdx(index: number): Node | null {
    return this.cells?.at(index) ?? null;
  }

  lastCellIsVisible() {
    return this.cells?.isAtEnd ?? true;
  }

  private slotOf(index: number): Slot {
    const length = this.horizontal ? this.cellSize.width : this.cellSize.height;
    const from = (this.reverse ? -index - 1 : index) * length;
    return { place: this.placeOf(index), from, to: from + length };
  }

  private placeOf(index: number): Vec {
    const { width, height } = this.cellSize;
    if (!this.horizontal) return { x: 0, y: (this.reverse ? -1 : 1) * (index + 0.5) * height };
    return { x: this.reverse ? -(index + 0.5) * width : index * width + width / 10, y: 0 };
  }

  /** Jumps to a cell and calls `done` after `seconds`; with `glide` it moves there in that time, and calls nothing. */
  scrollToIdx(index: number, seconds = 0, glide = false, done?: () => void) {
    const { x, y } = this.node;
    const along = index * this.cellSize.height;
    const target = this.horizontal ? { x: -this.placeOf(index).x, y } : { x, y: this.reverse ? along : -along };
    if (glide) return runAction(this.node, moveTo(seconds, target.x, target.y));
    this.node.setPosition(target.x, target.y);
    if (seconds > 0)
      runAction(
        this.node,
        sequence(
          delay(seconds),
          call(() => done?.()),
        ),
      );
  }

  override update() {
    const { beginArrow, endArrow, maskNode, node, reverse } = this;
    this.cells?.follow();
    if (!this.cells || !beginArrow || !endArrow) return;
    const corner = { x: -maskNode.width * maskNode.anchorX, y: -maskNode.height * maskNode.anchorY };
    const window = node.toLocal(maskNode.toWorld(corner));
    const fits = node.width <= maskNode.width && node.height <= maskNode.height;
    const [from, shown, length] = this.horizontal
      ? [window.x, maskNode.width, node.width]
      : [window.y, maskNode.height, node.height];
    // Reversed cells run into the negative.
    beginArrow.active = !fits && (reverse ? from + shown < 0 : from > 0);
    endArrow.active = !fits && (reverse ? from > -length : from + shown < length);
  }
}

declare module '../../engine/prefab' {
  interface ComponentTypes {
    TableView: TableView;
  }
}
