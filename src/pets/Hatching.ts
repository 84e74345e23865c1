import { accountService } from '../core/service';
import { BasicConfig } from '../core/tables/BasicConfig';
import { Badge } from '../guide/Badge';
import { NetProtocol } from '../net/NetProtocol';
import type { HatchingTask } from '../net/operations/pets';
import { listed } from '../net/records';
import { CastleSystem } from '../stage/CastleSystem';
import { CastleBuffType } from '../stage/CastlesNew';
import { hatched } from './badges';
import { hatchedAt, videoCut } from './rules';

/** The server's kind of task that an egg is. */
const HATCH = 1;

/** The screen that shows the egg. */
export interface BornListener {
  /** It has hatched. Told once, or when the screen opens. */
  notifyPetBornOk(egg: number): void;
  /** With every tick until then, in milliseconds. */
  notifyTime(egg: number, left: number): void;
  beginPetBorn(): void;
}

/** The egg that is being hatched. */
export class Hatching {
  static readonly share = accountService(() => new Hatching());

  /** By egg, since when it has been in the nest, and what videos take off its time. */
  private readonly mBornPets = new Map<number, { start: number; videos: number }>();
  /** Eggs that have hatched and wait to be collected. */
  private readonly mBornEnd = new Set<number>();
  private mHatchingPetID: number | null = null;
  private mBornListener: BornListener | null = null;
  /** A video has shortened the hatch; cleared when another one may. */
  mAcclerated = false;

  /** Asks the server what is being hatched; null when it does not say. */
  petBorInfo(done?: (tasks: readonly HatchingTask[] | null) => void) {
    let tasks: readonly HatchingTask[] | null = null;
    const ask = NetProtocol.share().getPetsBorn((list) => {
      tasks = listed(list);
      const [first] = tasks;
      if (first?.tp === HATCH) this.insertToBorn(first.lv, first.st);
      else this.clear();
    });
    ask.ended(() => done?.(tasks));
  }

  /** Puts an egg into the nest. */
  beginPetBorn(egg: number, done?: () => void) {
    return NetProtocol.share().startPetsBorn(HATCH, egg, ({ st }) => {
      this.insertToBorn(egg, st);
      done?.();
      this.mBornListener?.beginPetBorn();
    });
  }

  /** It was collected, though the answer has not come. */
  private clear() {
    this.mBornPets.clear();
    this.mBornEnd.clear();
    this.mHatchingPetID = null;
  }

  private insertToBorn(egg: number, start: number) {
    this.mHatchingPetID = egg;
    const known = this.mBornPets.get(egg);
    // The server may have taken off a video that nobody has told of here.
    if (known && known.start - known.videos <= start) return;
    this.mBornPets.set(egg, { start, videos: 0 });
    this.mAcclerated = false;
  }

  /** When it hatches; undefined for an egg that is not in the nest. */
  getBornPet(egg: number) {
    const born = this.mBornPets.get(egg);
    const castles = CastleSystem.share().getAllCastleBuffByType(CastleBuffType.Hatching);
    return born && hatchedAt(egg, born.start, castles, born.videos);
  }
  countBornPet() {
    return this.mBornPets.size;
  }
  getHatchingPetID() {
    return this.mHatchingPetID;
  }

  /** What a video takes off, once. */
  accelerateBorn() {
    const config = BasicConfig.share();
    const offer = videoCut(config.contentBy(config.getData().activity_video_param));
    if (this.mAcclerated || !offer) return;
    this.mAcclerated = true;
    const born = this.mBornPets.get(this.mHatchingPetID ?? 0);
    if (born) born.videos += offer.cut;
  }

  update(now: number) {
    for (const egg of [...this.mBornPets.keys()]) {
      const left = this.getBornPet(egg)! - now;
      if (left > 0) this.mBornListener?.notifyTime(egg, left);
      else this.finish(egg);
    }
  }

  /** It stays in the nest until somebody looks. */
  private finish(egg: number) {
    if (!this.mBornEnd.has(egg)) {
      this.mBornEnd.add(egg);
      Badge.share().notifyBadgeChanged(hatched);
    }
    if (!this.mBornListener) return;
    this.mBornPets.delete(egg);
    this.mHatchingPetID = null;
    this.mBornListener.notifyPetBornOk(egg);
  }

  setBornListener(listener: BornListener | null) {
    this.mBornListener = listener;
  }

  /** Whether something has hatched. */
  count() {
    return this.mBornEnd.size > 0;
  }
  /** It has been collected. */
  deletBorn(egg: number) {
    this.mBornEnd.delete(egg);
    Badge.share().notifyBadgeChanged(hatched);
  }
}
