import { Component } from '../engine';
import type { BackpackItemCell } from './BackpackItemCell';

export class BagRow extends Component {
  item!: BackpackItemCell[];
}
