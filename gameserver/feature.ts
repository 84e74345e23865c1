import type { CommandName, KeysOf, Sent, Told } from '../src/net/contract';
import type { SyncBlocks, TaskProgress } from '../src/net/records';
import type { Act } from './Act';
import type { Player } from './Player';

/** The sync blocks are made from what has changed, so a handler tells only what else there is. */
type Own<Fields> = Fields extends unknown
  ? Omit<Fields, keyof SyncBlocks> &
      Partial<Pick<Fields, keyof Fields & keyof SyncBlocks>> &
      Omit<SyncBlocks, keyof Fields>
  : never;
type Handler<Name> = (act: Act<Sent<Name>>) => Own<Told<Name>> | (object extends Own<Told<Name>> ? undefined : never);

/**
 * Under this a feature says what an act has brought forward, whatever it was: the client hears of it at once. A symbol, so
 * that nobody can ask for it.
 */
export const progress = Symbol('progress');
export type Progress = (before: Player, after: Player) => readonly TaskProgress[];

type Handlers = { readonly [Name in CommandName]?: Handler<Name> } & { readonly [progress]?: Progress };

/** Fields of an answer that the client does not know. */
type Unknown<Name, Given> = Given extends (...values: never[]) => infer Reply
  ? Exclude<KeysOf<Extract<Reply, object>>, KeysOf<Told<Name>> | keyof SyncBlocks>
  : never;
type Exact<Given> = {
  [Name in keyof Given]: Name extends symbol
    ? Given[Name]
    : [Unknown<Name, Given[Name]>] extends [never]
      ? Given[Name]
      : { theClientDoesNotKnow: Unknown<Name, Given[Name]> };
};

/** Handlers that read what the client sends, and answer with what it reads: the rows in `src/net/operations` say what. */
export const feature = <Given extends Handlers>(handlers: Given & Exact<Given>): Given => handlers;
