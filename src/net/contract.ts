import type { operations } from './operations';
import type { Plain } from './shapes';

// What the rows of the catalogue mean for the other end of the wire. Several rows can share a command.

type Rows = (typeof operations)[keyof typeof operations];
/** The commands, paths and message ids that the client knows. */
export type CommandName = Rows['name'];

type Wire<Name> = NonNullable<Extract<Rows, { name: Name }>['wire']>;
type SentBy<Name> = Extract<Wire<Name>['sent'], object>;

export type KeysOf<Union> = Union extends unknown ? keyof Union : never;
type ValueOf<Union, Key> = Union extends unknown ? (Key extends keyof Union ? Union[Key] : never) : never;
type WithFields<Union> = Union extends unknown ? ([keyof Union] extends [never] ? never : Union) : never;

/** All that the client may say with a command. Which fields a request really has is for the server to find out. */
export type Sent<Name> = { [Key in KeysOf<SentBy<Name>>]: ValueOf<SentBy<Name>, Key> };

type Fixed<T> = T extends readonly (infer Entry)[]
  ? readonly Fixed<Entry>[]
  : T extends object
    ? { readonly [Key in keyof T]: Fixed<T[Key]> }
    : T;

/** What the client reads of the answer, beside the sync blocks. */
export type Told<Name> = [WithFields<Wire<Name>['reply']>] extends [never]
  ? Plain
  : Fixed<WithFields<Wire<Name>['reply']>>;
