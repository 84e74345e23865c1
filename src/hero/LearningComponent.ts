import type { HeroBlock, HeroRecord, Level } from '../net/records';
import { GrowthComponent } from './GrowthComponent';
import { type Learnable, obstacle } from './rules';

/** What skills and talents have in common: free points, and the levels that were bought. */
export abstract class LearningComponent extends GrowthComponent {
  /** The fields of a hero's record with the points and the levels. */
  protected abstract readonly keys: readonly [points: 's' | 't', levels: 'ss' | 'ts'];
  protected abstract readonly table: readonly Learnable[];
  /** The levels that every hero has from the start. */
  protected readonly inborn: readonly Level[] = [];

  private points = 0;
  private readonly levels = new Map<number, number>();

  protected begin(record: Partial<HeroRecord>) {
    const [points, levels] = this.keys;
    this.points = record[points] ?? 0;
    this.levels.clear();
    this.learn([...this.inborn, ...(record[levels] ?? [])]);
  }

  protected sync(record: HeroBlock) {
    const [points, levels] = this.keys;
    if (points in record) this.points = record[points] || 0;
    this.learn(record[levels] ?? []);
  }

  private learn(levels: readonly Level[]) {
    for (const { id, va } of levels) this.levels.set(id, va);
  }

  restPoint() {
    return this.points;
  }
  count() {
    return this.table.some((row) => !this.obstacle(row));
  }

  /** The level of a skill or talent; 0 while it is not learnt. */
  pointById(id: number) {
    return this.levels.get(id) ?? 0;
  }

  /** Why the hero cannot learn the next level; undefined when he can. */
  obstacle(row: Learnable) {
    return obstacle(this.points, this.pointById(row.id), row);
  }

  copyPropsTo(other: this) {
    other.points = this.points;
    other.levels.clear();
    for (const [id, level] of this.levels) other.levels.set(id, level);
  }
}
