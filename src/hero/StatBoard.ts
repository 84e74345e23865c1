import { NumberRolling } from '../core/widgets/NumberRolling';
import { Utils } from '../core/zorv/Utils';
import type { Label } from '../engine';
import type { Charactar } from './Charactar';
import { type PowerKey, powers } from './PowersVector';

/** A derived stat as text, the same on all screens. */
export const statText = (value: number) => Utils.share().formatnumberthousands(value, true);

class StatRolling extends NumberRolling {
  protected override textOf(value: number) {
    return statText(value);
  }
}

/** The eight derived stats of a hero, each on a label. Its screen calls `update` each frame. */
export class StatBoard {
  private readonly stats;

  constructor(
    labels: readonly Label[],
    private readonly hero: Charactar | null,
  ) {
    this.stats = powers.map(({ key }, index) => ({ key, label: new StatRolling(labels[index]!.node) }));
    for (const { key, label } of this.stats) label.start(this.valueOf(key), this.valueOf(key));
  }

  private valueOf(key: PowerKey) {
    return Math.trunc(this.hero?.propertyByName(key) ?? 0);
  }

  /** Lets the numbers run to the present stats. */
  roll() {
    for (const { key, label } of this.stats) label.start(this.valueOf(key));
  }

  update(dt: number) {
    for (const { label } of this.stats) label.update(dt);
  }
}
