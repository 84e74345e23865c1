import { Calculator } from '../battle/Calculator';
import { qualityOf } from '../core/tables/DataCenter';
import { showItem } from '../core/widgets/showItem';
import { Component, type Label, type Node } from '../engine';

export interface CellState {
  selected?: boolean;
  /** Marked as new with a red dot. */
  masked?: boolean;
  /** The experience of a refined piece. */
  refined?: number;
}

/** The cell of one thing: its picture on the ground of its quality, its count, and its refining level. */
export class BackpackItemCell extends Component {
  quality!: Node;
  icon!: Node;
  num!: Label;
  level!: Label;
  select!: Node;
  red!: Node;

  itemId = 0;
  refined = 0;

  /** `id` is 0 for an empty cell. The count shows from 2 on. */
  setItem(id: number, count = 0, { selected = false, masked = false, refined = 0 }: CellState = {}) {
    this.itemId = id;
    this.refined = refined;
    this.icon.active = !!id;
    this.quality.active = !!qualityOf(id);
    if (id) showItem(this, { id });
    this.num.text = id && count > 1 ? `X${count}` : '';
    const level = Calculator.share().refiningLevel(id, refined);
    this.level.text = level ? `+${level}` : '';
    this.selectCell(selected);
    this.maskCell(masked);
  }

  selectCell(selected: boolean) {
    this.select.active = selected;
  }
  maskCell(masked: boolean) {
    this.red.active = masked;
  }
}
