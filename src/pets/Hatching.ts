import { changed } from '../core/changes';
import { accountService } from '../core/service';
import { BasicConfig } from '../core/tables/BasicConfig';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { CastleSystem } from '../stage/CastleSystem';
import { CastleBuffType } from '../stage/CastlesNew';
import { hatchedAt, videoCut } from './rules';

/** The server's kind of task that an egg is. */
const HATCH = 1;

/** An egg in the nest: since when, and what videos have taken off its time. */
interface Brood {
  egg: number;
  start: number;
  videos: number;
}

/** The egg that is being hatched, or has hatched and waits to be collected. */
export class Hatching {
  static readonly share = accountService(() => new Hatching());

  private nest: Brood | null = null;
  /** A video has shortened the hatch; cleared when another one may. */
  mAcclerated = false;

  /** Asks the server what is being hatched. */
  petBorInfo(done: (answered: boolean) => void = () => {}) {
    const ask = NetProtocol.share().getPetsBorn(({ ts }) => {
      if (!ts) return;
      const [first] = ts;
      if (first?.tp === HATCH) this.insertToBorn(first.lv, first.st);
      // The pet was collected, but the answer was lost.
      else this.clear();
    });
    ask.ended(done);
  }

  /** Puts an egg into the nest. */
  beginPetBorn(egg: number, done?: () => void) {
    return NetProtocol.share().startPetsBorn(HATCH, egg, ({ st }) => {
      this.insertToBorn(egg, st);
      done?.();
    });
  }

  private clear() {
    this.nest = null;
    changed(Hatching);
  }

  private insertToBorn(egg: number, start: number) {
    const known = this.nest;
    // The server's start is earlier when it counts a video that is not known here.
    if (known?.egg === egg && known.start - known.videos <= start) return;
    this.nest = { egg, start, videos: 0 };
    this.mAcclerated = false;
    changed(Hatching);
  }

  /** When it hatches; undefined for an egg that is not in the nest. */
  getBornPet(egg: number) {
    const { nest } = this;
    const castles = CastleSystem.share().getAllCastleBuffByType(CastleBuffType.Hatching);
    return nest?.egg === egg ? hatchedAt(egg, nest.start, castles, nest.videos) : undefined;
  }
  /** What lies in the nest, hatched or not; 0 for nothing. */
  getHatchingPetID() {
    return this.nest?.egg ?? 0;
  }
  /** Whether something has hatched. */
  count() {
    return (this.getBornPet(this.getHatchingPetID()) ?? Number.POSITIVE_INFINITY) <= Network.time();
  }
  /** It has been collected. */
  deletBorn(egg: number) {
    if (this.nest?.egg === egg) this.clear();
  }

  /** Takes off the time that a video saves, once. */
  accelerateBorn() {
    const config = BasicConfig.share();
    const offer = videoCut(config.contentBy(config.getData().activity_video_param));
    if (this.mAcclerated || !offer || !this.nest) return;
    this.mAcclerated = true;
    this.nest.videos += offer.cut;
    changed(Hatching);
  }
}
