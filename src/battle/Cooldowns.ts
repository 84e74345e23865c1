interface Cooling {
  skill: number;
  /** The fighter's own turns that are left. */
  time: number;
  totalTime: number;
}

/** The skills that a fighter has used and cannot use again yet. */
export class Cooldowns {
  private entries: readonly Cooling[] = [];

  begin(skill: number, rounds: number) {
    this.entries = [...this.entries, { skill, time: rounds, totalTime: rounds }];
  }

  has(skill: number) {
    return this.entries.some((entry) => entry.skill === skill);
  }
  left(skill: number) {
    return this.entries.find((entry) => entry.skill === skill)?.time ?? 0;
  }
  /** The skills that are still cooling down. */
  running() {
    return this.entries.filter(({ time }) => time > 0).map(({ skill }) => skill);
  }

  /**
   * Counts one of the fighter's own turns, and makes the `ended` skill ready at once. `tell` is called for each skill,
   * without `rounds` when it is ready.
   */
  countDown(ended: number | undefined, tell: (skill: number, rounds?: number, total?: number) => void) {
    const counted = this.entries.map((entry) => {
      if (entry.time <= 0) return entry;
      return { ...entry, time: entry.skill === ended ? 0 : entry.time - 1 };
    });
    this.entries = counted.filter(({ time }) => time > 0);
    for (const { skill, time, totalTime } of counted) {
      if (time > 0) tell(skill, time, totalTime);
      else tell(skill);
    }
  }

  /** Ends all cooldowns, and returns their skills. */
  clear() {
    const skills = this.entries.map(({ skill }) => skill);
    this.entries = [];
    return skills;
  }
}
