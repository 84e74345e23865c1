import { accountOpenings } from '../src/account/server';
import { operations } from '../src/net/operations';
import { paymentOpenings } from '../src/shop/payments.server';
import { broughtByRooms } from '../tools/rooms';
import type { Act } from './Act';
import { blanksOf, type NewDay, newDay, type Progress, progress } from './feature';
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import type { Asked } from './wire';

/*
 * How to add to the game server
 *
 * A room has its rows in `src/net/operations`, which say what is sent and answered, and answers them in a `server.ts`:
 *
 *   // What it keeps of each player; `daily` begins anew each day, and `[newDay]` does what else that brings.
 *   // `forge.of(player)` reads what another one has.
 *   const forge = perPlayer('forge', () => ({ made: 0 }));
 *
 *   export default feature({
 *     make_item(act) {                                   // named like the command, the path ('sign/get') or the message (3)
 *       const recipe = Recipes[act.whole('did')] ?? refuse(Code.notInTable);
 *       act.pay(...recipe.costs);                        // or ends here: too little gold, gems, items
 *       act.give({ id: recipe.item, nm: 1 });            // or ends here: the bag is full
 *       forge(act).made++;
 *       return { gid: recipe.item };                     // the reply's own fields
 *     },
 *   });
 *
 * - What things cost, who may do them and what comes of it stands in the room's `rules.ts`, which its screens read too.
 * - `act.player` may be changed freely. The reply's sync blocks are made from what is different afterwards, and nothing
 *   of it stays when the handler refuses.
 * - Time is `act.now`, chance `act.random()`, `between` and `pick`: tests move the one and seed the other.
 * - `did(act, 'forge')` tells whoever counts it that something was done; see `deeds.ts`.
 * - What follows by itself from whatever has changed, such as the hero's power, is reckoned after each act: `settle.ts`.
 * - `act.server.push` tells a player something unasked, by its row in `src/net/operations/index.ts`; `change` changes
 *   another player, and `after` does something later. All wait until the handler has answered, and are dropped when it
 *   refuses.
 * - What several handlers share says which fields it reads: `bedOf(act: Act<{ id: number }>)`.
 */
const features = [...(await broughtByRooms<Readonly<Record<string, Handler>>>('server.ts')).values()];

const read = blanksOf(operations);
/** What the client reads of an answer. */
export const readOf = (name: string) => read[name] ?? {};

/** A handler as the server calls it, by the name in a request. */
export type Handler = (act: Act) => object | undefined;
export const handlers: Readonly<Record<string, Handler>> = together(features);

/** Puts all handlers together, and fails when two have the same name. */
export function together(all: readonly object[]): Record<string, Handler> {
  const names = all.flatMap((each) => Object.keys(each));
  const twice = names.filter((name, index) => names.indexOf(name) !== index);
  if (twice.length) throw new Error(`more than one feature answers ${twice.join(', ')}`);
  return Object.assign(Object.create(null), ...all);
}

const reporters = features.flatMap((each) => (progress in each ? [each[progress] as Progress] : []));
/** The progress that a request has made, as the features tell it. */
export const progressBy = (before: Player, after: Player) => reporters.flatMap((report) => report(before, after));

const mornings = features.flatMap((each) => (newDay in each ? [each[newDay] as NewDay] : []));
export function beginDay(act: Act, day: number) {
  for (const begin of mornings) begin(act, day);
  act.player.day = day;
}

/** Answers a request that needs no session. */
export type Opening = (server: GameServer, asked: Asked) => object;
export const openings: Readonly<Record<string, Opening>> = Object.assign(
  Object.create(null),
  accountOpenings,
  paymentOpenings,
);
