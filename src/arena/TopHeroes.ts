import { accountService } from '../core/service';
import { NetProtocol } from '../net/NetProtocol';
import { ok } from '../net/operation';
import type { OtherUserHero } from '../net/records';

/** The three best heroes, asked for anew only when the player's own rank has changed. */
export class TopHeroes {
  static readonly share = accountService(() => new TopHeroes());

  private known: { rank: number; heroes: readonly OtherUserHero[] } | null = null;

  /** After a failed answer the next call asks again. */
  load(rank: number, use: (heroes: readonly OtherUserHero[]) => void) {
    if (this.known?.rank === rank) return use(this.known.heroes);
    NetProtocol.share().requestSportsTopHeros((reply) => {
      const heroes = [...((ok(reply) && reply.is) || [])].sort((a, b) => (a.ra ?? 0) - (b.ra ?? 0));
      this.known = ok(reply) ? { rank, heroes } : null;
      use(heroes);
    });
  }
}
