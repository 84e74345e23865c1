import { Component } from '../component';
import type { Toggle } from './Toggle';

/** At most one of its toggles is checked. */
export class ToggleGroup extends Component {
  static override readonly copied = ['allowNone'];

  /** The checked one can be unchecked. */
  allowNone = false;
  readonly toggles: Toggle[] = [];
}
