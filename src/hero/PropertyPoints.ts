import { BasicConfig } from '../core/tables/BasicConfig';
import { type GameEvent, game } from '../core/views/game';
import { Refining } from '../equipment/Refining';
import { attributesOf } from '../equipment/stats';
import { ATTRIBUTES, type HeroBlock, type HeroRecord } from '../net/records';
import { Castles } from '../stage/Castles';
import { GrowthComponent } from './GrowthComponent';
import type { PowersVector } from './PowersVector';
import { attributesAdd } from './power';
import { pointsGiven } from './rules';

declare module './CharactarComponent' {
  interface CharactarComponents {
    PropertyPoints: PropertyPoints;
  }
}

export type Attributes = [strength: number, accuracy: number, block: number, dodge: number, crit: number];

/** The hero's attribute points, and the derived stats of the attributes with all equipment. */
export class PropertyPoints extends GrowthComponent {
  private points = 0;
  /** The points given to each attribute. */
  readonly allocated: Record<(typeof ATTRIBUTES)[number], number> = { sth: 0, prn: 0, blk: 0, doe: 0, crt: 0 };

  protected begin(record: Partial<HeroRecord>) {
    this.points = record.p ?? 0;
    for (const key of ATTRIBUTES) this.allocated[key] = record[key] ?? 0;
  }

  protected sync(record: HeroBlock) {
    this.points = record.p ?? this.points;
    for (const key of ATTRIBUTES) this.allocated[key] = record[key] ?? this.allocated[key];
  }

  override responseEvent(event: GameEvent) {
    super.responseEvent(event);
    if (event.type === game.evts.USER_DIRTY) this.character?.componentByName('PropsResolver')?.resolve();
  }

  restPoint() {
    return this.points;
  }
  allocatedInAll() {
    return pointsGiven(this.allocated);
  }
  /** How many more points can be given to attributes; infinite when the server sets no limit. */
  room() {
    return (BasicConfig.share().getData().props_max ?? Infinity) - this.allocatedInAll();
  }
  count() {
    return this.points !== 0 && this.room() > 0;
  }

  /** An attribute (1 to 5) with all that the equipment adds to it. */
  pointByIndex(attribute: number) {
    return this.attributes()[attribute - 1] ?? 0;
  }

  /** All five, with all that the equipment adds to them. */
  attributes() {
    const wearing = this.character?.componentByName('EquComponent')?.wearing();
    return (
      wearing ? attributesOf(this.allocated, wearing, Refining.rows) : ATTRIBUTES.map((key) => this.allocated[key])
    ) as Attributes;
  }

  powersBy() {
    const castle = Castles[(this.character?.propertyByName('castle_level') ?? 0) - 1];
    const strong = castle?.strongHero;
    if (!strong) return this.calcPowers(...this.attributes());
    return this.calcPowers(...(ATTRIBUTES.map((key) => this.allocated[key] + strong) as Attributes));
  }

  /** The derived stats of the five attributes. */
  calcPowers(...attributes: Attributes): PowersVector {
    return attributesAdd(attributes);
  }

  copyPropsTo(other: this) {
    other.points = this.points;
    Object.assign(other.allocated, this.allocated);
  }
}
