import { accountService } from '../core/service';
import { NetProtocol } from '../net/NetProtocol';
import type { OtherUserHero } from '../net/records';

/** The three best, as they were when the player came to his present rank. */
export class TopHeroes {
  static readonly share = accountService(() => new TopHeroes());

  private known: { rank: number; heroes: readonly OtherUserHero[] } | null = null;

  /** An answer that is lost is asked for again the next time. */
  load(rank: number, use: (heroes: readonly OtherUserHero[]) => void) {
    if (this.known?.rank === rank) return use(this.known.heroes);
    NetProtocol.share().requestSportsTopHeros((reply) => {
      const heroes = [...(reply?.is ?? [])].sort((a, b) => (a.ra ?? 0) - (b.ra ?? 0));
      this.known = reply && { rank, heroes };
      use(heroes);
    });
  }
}
