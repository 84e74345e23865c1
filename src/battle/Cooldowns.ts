interface Cooling {
  skill: number;
  /** Own turns left. */
  time: number;
  totalTime: number;
}

/** Skills that a fighter has used and cannot use again yet. */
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
  /** Those that still take turns. */
  running() {
    return this.entries.filter(({ time }) => time > 0).map(({ skill }) => skill);
  }

  /** An own turn begins; the `ended` skill needs no more. `tell` hears of all, without `rounds` of what is over. */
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

  /** Gives back what was there. */
  clear() {
    const skills = this.entries.map(({ skill }) => skill);
    this.entries = [];
    return skills;
  }
}
