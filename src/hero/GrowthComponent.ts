import { features } from '../core/features';
import { type GameEvent, game } from '../core/views/game';
import { Component } from '../engine';
import type { HeroBlock, HeroRecord } from '../net/records';
import type { Charactar } from './Charactar';
import type { CharactarComponent } from './CharactarComponent';

/** The screens whose red dots tell of free points. */
export type GrowthScreen = 1 | 2 | 3 | 4;

/** Points that a hero has earned and what became of them. They change only by what the server tells. */
export abstract class GrowthComponent extends Component implements CharactarComponent {
  protected charactar: Charactar | null = null;
  /** Red dots by the screen that they are on: hero, talents, attributes, skills. */
  private readonly badges = new Map<GrowthScreen, number>();

  attached(charactar: Charactar, record: Partial<HeroRecord> = {}) {
    this.charactar = charactar;
    this.begin(record);
  }
  detach() {
    this.charactar = null;
    this.begin({});
  }

  /** Takes over a whole record. */
  protected abstract begin(record: Partial<HeroRecord>): void;
  /** Takes over what a record names. */
  protected abstract sysnc(record: HeroBlock): void;

  responseEvent(event: GameEvent) {
    if (this.charactar && event.type === game.evts.SYSNC_SERVER_DATA && event.data) this.sysnc(event.data);
  }

  abstract restPoint(): number;
  /** Whether points could be spent. */
  abstract count(): boolean;

  setBadge(screen: GrowthScreen, badge: number) {
    this.badges.set(screen, badge);
  }
  notifyBadgeChanged() {
    for (const badge of this.badges.values()) features.Badge?.().notifyBadgeChanged(badge);
  }
}
