import { game } from '../core/views/game';
import type { RewardedVideo } from '../host/minigame/WeChat';

type Seen = (whole: boolean) => void;

/** Plays a host's rewarded videos: one object of the host's for each place that offers them, for the whole run. */
export class RewardedVideos {
  private readonly ads = new Map<number, RewardedVideo>();
  /** Who waits for the end of a place's video. */
  private readonly waiting = new Map<number, Seen>();

  /**
   * `create` gives null for a place that this build has no videos for. `errors`: what the player reads, by the host's
   * codes; `unknown`: the code of the text for all others.
   */
  constructor(
    private readonly create: (scene: number) => RewardedVideo | null,
    private readonly errors: Readonly<Record<number, string>>,
    private readonly unknown: number,
  ) {}

  /** The callback hears whether the player has seen it to its end; a newer request ends the one before. */
  request(callback: Seen, scene: number) {
    this.end(scene, false);
    this.waiting.set(scene, callback);
    const ad = this.adFor(scene);
    if (!ad) return this.fail(scene, this.unknown);
    ad.load()
      .then(() => this.waiting.get(scene) === callback && ad.show())
      .catch((error: unknown) => {
        console.error('no video:', error);
        if (this.waiting.get(scene) === callback) this.end(scene, false);
      });
  }

  private adFor(scene: number) {
    const known = this.ads.get(scene);
    if (known) return known;
    const ad = this.create(scene);
    if (!ad) return null;
    this.ads.set(scene, ad);
    ad.onClose((result) => this.end(scene, !result || result.isEnded));
    ad.onError(({ errCode }) => this.fail(scene, errCode));
    return ad;
  }

  /** The reason comes last: who waits may have words of his own, which it replaces. */
  private fail(scene: number, code: number) {
    this.end(scene, false);
    game.toast?.show(this.errors[code] ?? this.errors[this.unknown] ?? '');
  }

  private end(scene: number, whole: boolean) {
    const callback = this.waiting.get(scene);
    this.waiting.delete(scene);
    callback?.(whole);
  }
}
