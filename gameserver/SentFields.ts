import type { ItemAmount } from '../src/core/tables/ItemAmount';
import { Code, refuse } from './codes';

/** The fields of a message that can hold such a value. */
type FieldOf<Sent, Value> = {
  [Key in keyof Sent]: Extract<Sent[Key], Value> extends never ? never : Key;
}[keyof Sent];

/** What a client has sent, field by field. A value of a wrong kind is refused. */
export class SentFields<Sent extends object> {
  constructor(private readonly fields: Partial<Sent>) {}

  has(field: keyof Sent) {
    return this.fields[field] !== undefined && this.fields[field] !== null;
  }
  /** A whole number, also when it comes as text. */
  whole(field: FieldOf<Sent, number | string>, least = 0, most = Number.MAX_SAFE_INTEGER) {
    const value = Number(this.fields[field] ?? 0);
    return Number.isInteger(value) && value >= least && value <= most ? value : refuse(Code.badArgument);
  }
  /** The object in a field, to be read in the same way. */
  within<Field extends FieldOf<Sent, object>>(field: Field) {
    const value: unknown = this.fields[field];
    if (!value || typeof value !== 'object') return refuse(Code.badArgument);
    return new SentFields<Extract<Sent[Field], object>>(value);
  }
  /** The entries of a list, each to be read in the same way. */
  entries<Field extends FieldOf<Sent, readonly object[]>>(field: Field) {
    const value: unknown = this.fields[field];
    if (!Array.isArray(value) || value.some((entry) => !entry || typeof entry !== 'object')) refuse(Code.badArgument);
    type Entry = Extract<Sent[Field], readonly object[]>[number];
    return (value as Partial<Entry>[]).map((entry) => new SentFields<Entry>(entry));
  }
  text(field: FieldOf<Sent, string>, longest: number) {
    const value: unknown = this.fields[field];
    if (typeof value !== 'string') return refuse(Code.badArgument);
    return value.length <= longest ? value : refuse(Code.tooLong);
  }
  /** Ids without repetition, also when they come as texts. */
  ids(field: FieldOf<Sent, readonly number[]>): number[] {
    const value: unknown = this.fields[field];
    const ids = Array.isArray(value) ? value.map(Number) : [0];
    return ids.every((id) => Number.isInteger(id) && id > 0) ? [...new Set(ids)] : refuse(Code.badArgument);
  }
  /** So many whole numbers from 0 on. */
  wholes(field: FieldOf<Sent, readonly number[]>, count: number): number[] {
    const value: unknown = this.fields[field];
    const good =
      Array.isArray(value) && value.length === count && value.every((one) => Number.isInteger(one) && one >= 0);
    return good ? value : refuse(Code.badArgument);
  }
  /** Things, and how many of each. */
  amounts(field: FieldOf<Sent, readonly ItemAmount[]>): ItemAmount[] {
    const value: unknown = this.fields[field];
    if (!Array.isArray(value)) return refuse(Code.badArgument);
    return value.map((entry: unknown) => {
      const { id, nm } = Object(entry) as Partial<ItemAmount>;
      const good = Number.isSafeInteger(id) && id! > 0 && Number.isSafeInteger(nm) && nm! > 0;
      return good ? { id: id!, nm: nm! } : refuse(Code.badArgument);
    });
  }
}
