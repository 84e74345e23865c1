import type { CommandName, KeysOf, Sent, Told } from '../src/net/contract';
import type { Operation } from '../src/net/operation';
import type { SyncBlocks, TaskProgress } from '../src/net/records';
import type { Act } from './Act';
import type { Player } from './Player';

/** A handler returns only its own fields: the sync blocks are made from what it has changed. */
type Own<Fields> = Fields extends unknown
  ? Omit<Fields, keyof SyncBlocks> &
      Partial<Pick<Fields, keyof Fields & keyof SyncBlocks>> &
      Omit<SyncBlocks, keyof Fields>
  : never;
type Handler<Sent extends object, Told> = (
  act: Act<Sent>,
) => Own<Told> | (object extends Own<Told> ? undefined : never);

/**
 * The key under which a feature tells what progress a request has made, whichever it was; the client hears of it at
 * once. A symbol, so that no request can name it.
 */
export const progress = Symbol('progress');
export type Progress = (before: Player, after: Player) => readonly TaskProgress[];

/** The key under which a feature does what begins anew for a player at midnight, `day`, or at his first visit after it. */
export const newDay = Symbol('newDay');
export type NewDay = (act: Act, day: number) => void;

type Handlers = { readonly [Name in CommandName]?: Handler<Sent<Name>, Told<Name>> } & {
  readonly [progress]?: Progress;
  readonly [newDay]?: NewDay;
};

/** Fields of an answer that the client does not know. */
type Unknown<Told, Given> = Given extends (...values: never[]) => infer Reply
  ? Exclude<KeysOf<Extract<Reply, object>>, KeysOf<Told> | keyof SyncBlocks>
  : never;
type Exact<Given, Tolds> = {
  [Name in keyof Given]: Name extends keyof Tolds
    ? [Unknown<Tolds[Name], Given[Name]>] extends [never]
      ? Given[Name]
      : { theClientDoesNotKnow: Unknown<Tolds[Name], Given[Name]> }
    : Given[Name];
};

/** Handlers that read what the client sends, and answer with what it reads: the rows in `src/net/operations` say what. */
export const feature = <Given extends Handlers>(
  handlers: Given & Exact<Given, { [Name in CommandName]: Told<Name> }>,
): Given => handlers;

/** By the name of the command. Several rows can share one command, each with other fields of its answer. */
export function blanksOf(commands: Readonly<Record<string, Operation>>) {
  const all: Record<string, object> = {};
  for (const { name, shape } of Object.values(commands)) all[name] = { ...all[name], ...shape.blank };
  return all;
}
