import { type GameEvent, game } from '../core/views/game';
import { Component } from '../engine';
import type { HeroBlock, HeroRecord } from '../net/records';
import type { Charactar } from './Charactar';
import type { CharactarComponent } from './CharactarComponent';

/** Points that a hero has earned, and what they were spent on. They change only by answers of the server. */
export abstract class GrowthComponent extends Component implements CharactarComponent {
  protected character: Charactar | null = null;

  attached(character: Charactar, record: Partial<HeroRecord> = {}) {
    this.character = character;
    this.begin(record);
  }
  detach() {
    this.character = null;
    this.begin({});
  }

  /** Takes over a whole record. */
  protected abstract begin(record: Partial<HeroRecord>): void;
  /** Takes over the fields that a record has. */
  protected abstract sync(record: HeroBlock): void;

  responseEvent(event: GameEvent) {
    if (this.character && event.type === game.evts.SYSNC_SERVER_DATA && event.data) this.sync(event.data);
  }

  abstract restPoint(): number;
  /** Whether points could be spent. */
  abstract count(): boolean;
}
