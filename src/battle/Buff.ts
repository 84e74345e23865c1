import type { Charactar } from '../hero/Charactar';

export type BuffStatus = 'status_stunned' | 'status_shielded' | 'status_poison' | 'status_blind' | 'status_strong';

/** The settings of a buff. Times are in rounds; in a round each fighter has one turn. */
export interface BuffRecord {
  status: BuffStatus;
  time: number;
  /** Rounds before it begins to count. */
  delay?: number;
  /** Rounds between two calls of `update`, which is given `statusValue` and ends the buff with false. */
  period?: number;
  update?: (owner: Charactar, target: Charactar, statusValue: number) => boolean;
  statusValue?: number;
}

type StopCallback = (buff: Buff, owner: Charactar, target: Charactar) => void;

/** A lasting effect on a fighter. As long as it lasts, it sets the fighter's property of its name. */
export class Buff {
  /** Whether it goes on after a revival. */
  mPetBuff = false;

  private left: number;
  private delay: number;
  private periodCount = 0;
  private stopCallback: StopCallback | null = null;

  /** `side`: the side of the screen on which it is shown. */
  constructor(
    private readonly record: BuffRecord,
    private readonly owner: Charactar,
    private readonly target: Charactar,
    private readonly side: number,
  ) {
    this.left = record.time;
    this.delay = record.delay ?? 0;
    target.setProperty(record.status, true);
  }

  stop() {
    const { target, stopCallback } = this;
    const status = this.name();
    target.setProperty(status, false);
    target.removeBuffEffect(status);
    target.removeSpineEffect(status);
    this.stopCallback = null;
    stopCallback?.(this, this.owner, target);
  }

  /** Counts one round. Returns true when it was the last one. */
  update() {
    if (this.delay > 0) {
      this.delay--;
      return false;
    }
    this.left--;
    return !this.act() || this.left <= 0;
  }

  private act() {
    const { period, update, statusValue = 0 } = this.record;
    if (!period || ++this.periodCount < period) return true;
    this.periodCount = 0;
    return update?.(this.owner, this.target, statusValue) ?? true;
  }

  updateTime(time: number) {
    this.left = time;
  }
  setStopCallback(callback: StopCallback) {
    this.stopCallback = callback;
  }

  name() {
    return this.record.status;
  }
  /** The number of buffs of its kind on the fighter. */
  count() {
    return 1;
  }
  time() {
    return Math.max(0, this.left);
  }
  indexByDisplay() {
    return this.side;
  }
}

/** Several buffs of one kind that act at once. They are shown as one, with the time of the longest. */
export class OverlayBuff extends Buff {
  private buffs: Buff[] = [];

  addBuff(buff: Buff) {
    this.buffs.push(buff);
    this.updateTime(Math.max(this.time(), buff.time()));
  }

  override update() {
    this.buffs = this.buffs.filter((buff) => !buff.update());
    this.updateTime(Math.max(0, ...this.buffs.map((buff) => buff.time())));
    return !this.buffs.length;
  }

  override stop() {
    this.buffs = [];
    super.stop();
  }

  override count() {
    return this.buffs.length;
  }
}
