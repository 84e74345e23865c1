import { DAY } from '../../src/core/time';

export interface Day {
  gained: number;
  /** By the command that spent it. */
  spent: Record<string, number>;
}

/** The gold that a player gains and spends, day by day. */
export class Diary {
  readonly days: Day[] = [];

  constructor(private readonly born: number) {}

  /** Notes what the answer to a command has changed. */
  enter(now: number, command: string, change: number) {
    const day = Math.floor((now - this.born) / DAY);
    this.days[day] ??= { gained: 0, spent: {} };
    const { gained, spent } = this.days[day];
    if (change > 0) this.days[day].gained = gained + change;
    else if (change < 0) spent[command] = (spent[command] ?? 0) - change;
  }
}
