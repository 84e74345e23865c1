import { JsonTable } from '../core/tables/JsonTable';

/** A stat (one of `SuitProperties`) and its value. */
export interface StatValue {
  id: number;
  nm: number;
}

/** What a piece of equipment gives, what refining adds to it, and what it takes to wear it. */
export interface RefiningRow {
  itemId: number;
  name: string;
  /** The base properties, one entry each. */
  prop1: StatValue[];
  prop2: StatValue[] | null;
  prop3: StatValue[] | null;
  /** By refining level less one: what each property gains in all. */
  refining1: number[] | null;
  refining2: number[] | null;
  refining3: number[] | null;
  /** What the hero must have reached. */
  limit: StatValue[];
  /** The experience that it gives when it is consumed. */
  exp: number;
  /** What each refining level needs on top of the levels below it. */
  upExp: number[];
  /** Its set in `Suits`, 0 for none. */
  suitId: number;
  expMax: number;
}

export const Refining = new JsonTable<RefiningRow>('Refining');
