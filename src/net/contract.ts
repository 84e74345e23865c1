import type { Id } from '../core/tables/Id';
import type { operations } from './operations';
import type { Plain } from './shapes';

// The types that the rows of the catalogue have for the game server. Several rows can share a command.

type Rows = (typeof operations)[keyof typeof operations];
export type CommandName = Rows['name'];

type Wire<Name> = NonNullable<Extract<Rows, { name: Name }>['wire']>;
type Messages<Name> = Extract<Wire<Name>['sent'], object>;

export type KeysOf<Union> = Union extends unknown ? keyof Union : never;
type ValueOf<Union, Key> = Union extends unknown ? (Key extends keyof Union ? Union[Key] : never) : never;
/** The code is added to what a handler returns. */
type WithFields<Union> = Union extends unknown
  ? [Exclude<keyof Union, 'rs'>] extends [never]
    ? never
    : Omit<Union, 'rs'>
  : never;

/** The same with ids as numbers, for a game server that counts whatever it names. */
export type Numbered<T> = bigint extends T
  ? number | Exclude<T, Id>
  : T extends object
    ? { [Key in keyof T]: Numbered<T[Key]> }
    : T;

/** All fields that the client may send with a command. The server has to check which ones a request has. */
export type Sent<Name> = { [Key in KeysOf<Messages<Name>>]: Numbered<ValueOf<Messages<Name>, Key>> };

type Fixed<T> = T extends readonly (infer Entry)[]
  ? readonly Fixed<Entry>[]
  : T extends object
    ? { readonly [Key in keyof T]: Fixed<T[Key]> }
    : T;

/** The fields that the client reads of the answer, beside the sync blocks. */
export type Told<Name, Own = WithFields<Wire<Name>['reply']>> = [Own] extends [never] ? Plain : Fixed<Own>;
