interface Deed {
  at: number;
  call(): void;
}

/** A clock for the game server that moves only by calls. */
export class OwnTime {
  private deeds: Deed[] = [];

  constructor(private time: number) {}

  readonly now = () => this.time;
  readonly after = (milliseconds: number, call: () => void) => {
    this.deeds.push({ at: this.time + milliseconds, call });
  };

  pass(milliseconds: number) {
    this.time += milliseconds;
    const due = this.deeds.filter(({ at }) => at <= this.time);
    this.deeds = this.deeds.filter((deed) => !due.includes(deed));
    for (const { call } of due) call();
  }
}
