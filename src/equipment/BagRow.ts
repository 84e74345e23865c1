import { Component } from '../engine';
import type { BackpackItemCell } from './BackpackItemCell';

/** Cells side by side in the bag. */
export class BagRow extends Component {
  item!: BackpackItemCell[];
}
