/*
 * Runs the adventures on the server. Each open field of a player has one record that goes from
 * state 0, a task waits, to 1, a team is away, to 2, the time is over; a claim or a change then
 * puts a newly drawn task in its place. Success is drawn when the team leaves and is kept in the
 * record until the claim reads it. No timer runs: fieldsOf opens fields and ends overdue
 * adventures when a request looks at them, so the handlers find their field through it.
 */
import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { did, reached } from '../../gameserver/deeds';
import { feature } from '../../gameserver/feature';
import type { Player } from '../../gameserver/Player';
import { personBy } from '../../gameserver/people';
import { daily, perPlayer } from '../../gameserver/perPlayer';
import type { SentFields } from '../../gameserver/SentFields';
import { itemRow } from '../../gameserver/tables';
import { busyPets } from '../assist/server';
import type { ItemAmount } from '../core/tables/ItemAmount';
import { ItemId } from '../core/tables/ItemId';
import { Sundry } from '../core/tables/Sundry';
import { friendships } from '../friends/friendships.server';
import type { Numbered } from '../net/contract';
import type * as told from '../net/operations/adventure';
import { dataBy, powerByPet } from '../pets/PetBase';
import { CastleBuffType } from '../stage/CastlesNew';
import { castlesOf } from '../stage/income.server';
import { castleBonus } from '../stage/rules';
import { AdventureField } from './AdventureField';
import { AdventureItem } from './AdventureItem';
import { AdventureTask, type AdventureTaskRow, Companion } from './AdventureTask';
import { AdventureTaskGrade } from './AdventureTaskGrade';
import {
  advance,
  canTakeAlong,
  chanceOf,
  changeOf,
  durationOf,
  experienceOf,
  extraByItem,
  extraByPets,
  fieldBy,
  firstTitles,
  petTypeOf,
  placesOf,
  priceToFinish,
  rewardOf,
  successByFriends,
  successByPets,
  taskBy,
} from './rules';

const CLAIM = 1;
const CHANGE = 2;
/** The forced tutorial is over. */
const LED_TO_THE_END = 9999;
/** After so many levels of the player the adventures are one level higher. */
const LEVELS = 5;

type AdventureRecord = Numbered<told.AdventureRecord>;
type DispatchSlot = Numbered<told.DispatchSlot>;

const own = perPlayer('adventures', () => ({
  fields: {} as Record<number, AdventureRecord>,
  titles: firstTitles(),
}));
/** How far a player's pets have come at each kind of adventure. */
export const titlesOf = (player: Player) => own.of(player).titles;
const changes = daily('adventureChanges', () => ({ used: 0 }));

// What waits on the fields

const petsFor = ({ player }: Act, companion: Companion) =>
  Object.values(player.pets).filter(({ id }) => dataBy(id)?.tp === petTypeOf(companion));

/** Whether the player has enough free pets and friends for the task. Pets beside the hero are not free. */
const canStaff = (act: Act, { conds }: AdventureTaskRow) => {
  // Each condition is counted by itself: two ground pets and one friend need two free pets of that
  // kind and one friendship.
  const busy = busyPets(act);
  const free = (kind: Companion) => petsFor(act, kind).filter(({ id }) => !busy.includes(id));
  return conds.every(({ id, nm }) => (id === Companion.Friend ? friendships(act).ids : free(id)).length >= nm);
};

function drawTask(act: Act, fid: number): AdventureRecord {
  // Level 3 gives 0 and level 30 gives 6, so a kind with id 5 becomes task 500 or 506. The level
  // of the table's last row is the ceiling for high players.
  const level = Math.min(Math.floor(act.player.user.ca / LEVELS), AdventureTask.at(-1)!.lv);
  const kinds = fieldBy(fid)!.tp.map(({ ht, id }) => ({ ht, task: taskBy(id * 100 + level)! }));
  const possible = kinds.filter(({ task }) => canStaff(act, task));
  // When the player can staff none of the kinds, all of them are drawn from, so that a field still
  // gets a task.
  const { task } = act.pickWeighed(possible.length ? possible : kinds);
  return {
    ...{ fid, aid: task.id, st: 0, gs: [], ft: 0, succ: 0 },
    na: act.pickWeighed(task.names).id,
    gd: act.pickWeighed(AdventureTaskGrade).gd,
    gid: act.pick(AdventureItem.filter(({ tp }) => tp === 0)).id,
  };
}

/** All fields that are open to the player, in their present state. */
function fieldsOf(act: Act) {
  const { fields } = own(act);
  // A field that has a record keeps it: a task drawn at a low level stays until it is claimed or
  // changed, however far the player rises meanwhile.
  for (const { id, lv } of AdventureField) if (act.player.user.ca >= lv) fields[id] ??= drawTask(act, id);
  // This must come before the states are read, or a finished adventure would still count as under
  // way. An end exactly at the present moment counts as over.
  for (const field of Object.values(fields)) if (field.st === 1 && field.ft <= act.now) field.st = 2;
  return Object.values(fields);
}

/**
 * The field must be open and in one of the given states, or the request is refused. This keeps a
 * reward from being claimed twice and a running task from being changed.
 */
const fieldOf = (act: Act<{ id: number }>, ...states: AdventureRecord['st'][]) =>
  fieldsOf(act).find(({ fid, st }) => fid === act.whole('id', 1) && states.includes(st)) ?? refuse(Code.failed);

// Who goes along

const companionsOf = (gs: readonly DispatchSlot[] = [], ...kinds: Companion[]) =>
  gs.filter(({ tp }) => kinds.includes(tp)).map(({ id }) => id);

/** Friends who are on the way already. */
const friendsAway = (act: Act) =>
  fieldsOf(act).flatMap(({ st, gs }) => (st === 1 ? companionsOf(gs, Companion.Friend) : []));

/** A companion, by the kind and the id that the client has sent. His strength is calculated here. */
function companion(act: Act, sent: SentFields<DispatchSlot>): DispatchSlot {
  const [tp, id] = [sent.whole('tp', 0, 3) as Companion, sent.whole('id', 1)];
  // Only the kind of item is checked here. Whether the player has one shows when adv_begin takes
  // the payment.
  if (tp === Companion.Item) {
    if (!canTakeAlong(itemRow(id)?.bag)) refuse(Code.badArgument);
    return { tp, id, ft: 0 };
  }
  if (tp === Companion.Friend) {
    if (!friendships(act).ids.includes(id) || friendsAway(act).includes(id)) refuse(Code.noSuchPlayer);
    // For a friend the strength is his level, 0 when he is not found; for a pet it is its power.
    return { tp, id, ft: personBy(act.server, id)?.ca ?? 0 };
  }
  const pet = act.player.pets[id];
  // The kind that was sent must be that of the pet itself, or a flying pet could fill the place of
  // a walking one.
  if (!pet || dataBy(id)?.tp !== petTypeOf(tp) || busyPets(act).includes(id)) return refuse(Code.failed);
  return { tp, id, ft: powerByPet(pet) };
}

/** Exactly the companions that the task asks for, nobody twice, and one item at most. */
function party(act: Act<{ gs: readonly DispatchSlot[] }>, task: AdventureTaskRow) {
  const gs = act.entries('gs').map((sent) => companion(act, sent));
  const kinds = gs.map(({ tp }) => tp).filter((tp) => tp !== Companion.Item);
  // Both lists are sorted, so the order in which the client names its team does not matter: 3,1
  // and 1,3 both match a task for one of each.
  const isAsked = String(kinds.sort()) === String(placesOf(task).sort());
  // All kinds with a pet type share one prefix, so the same pet cannot go twice under two kinds,
  // while a friend and an item with equal ids do not clash.
  const isUnique = new Set(gs.map(({ tp, id }) => `${petTypeOf(tp) ? 'pet' : tp} ${id}`)).size === gs.length;
  return isAsked && isUnique && gs.length - kinds.length <= 1 ? gs : refuse(Code.badArgument);
}

function chance({ gd }: AdventureRecord, gs: readonly DispatchSlot[]) {
  // The ft of a friend's slot holds his level, as companion has set it.
  const levels = gs.filter(({ tp }) => tp === Companion.Friend).map(({ ft }) => ft);
  const pets = companionsOf(gs, Companion.GroundPet, Companion.FlyingPet);
  return chanceOf(successByPets(gd, pets), successByFriends(gd, levels));
}

// What it brings

function outcome(act: Act, { aid, gd, gs, gid, succ }: AdventureRecord) {
  const task = taskBy(aid)!;
  // The pets are looked up again at the claim, so their state at that time counts, and one that
  // the player no longer has is left out.
  const pets = companionsOf(gs, Companion.GroundPet, Companion.FlyingPet).flatMap((id) => act.player.pets[id] ?? []);
  return {
    ...{ task, gd, succ: succ === 1 },
    extra: extraByItem(companionsOf(gs, Companion.Item)[0], gid) + extraByPets(pets),
    castles: castleBonus(castlesOf(act), CastleBuffType.Adventure, task.tp),
  };
}

/** What a successful adventure may bring besides: equipment, a card of the collection, a lottery ticket. */
function finds(act: Act, { itemsRandom }: AdventureTaskRow): ItemAmount[] {
  const [none, ...cards] = Sundry.advDrop.value;
  // The castle bonus is shared evenly among the cards: 6 over 3 cards adds 2 to the weight of
  // each. The first entry, which stands for no card, keeps its own weight.
  const more = castleBonus(castlesOf(act), CastleBuffType.Debris) / cards.length;
  const card = act.pickWeighed([none!, ...cards.map(({ id, ht }) => ({ id, ht: ht + more }))]);
  const [percent, ticket, tickets] = Sundry.advDrop2.value;
  const found = [
    ...(itemsRandom ? [act.pickWeighed(itemsRandom)] : []),
    { id: card.id, nm: 1 },
    { id: ticket, nm: act.random() * 100 < percent ? tickets : 0 },
  ];
  // Draws without an id or an amount drop out here, and only id and amount are passed on, without
  // the weights.
  return act.giveWhatFits(...found.filter(({ id, nm }) => id && nm).map(({ id, nm }) => ({ id, nm })));
}

function gainTitle(act: Act, tp: number, gep: number) {
  const { titles } = own(act);
  const place = titles.findIndex((title) => title.tp === tp);
  titles[place] = advance(titles[place]!, gep);
  // Two goals are reported, the highest level and the sum of all: levels 2, 0 and 3 give 3 and 5.
  reached(act, 'title', Math.max(...titles.map(({ lv }) => lv)));
  reached(
    act,
    'titles',
    titles.reduce((sum, { lv }) => sum + lv, 0),
  );
  return { ...titles[place]!, gep };
}

function claim(act: Act<{ id: number }>) {
  const field = fieldOf(act, 2);
  const { fid, succ } = field;
  // The result has to be worked out before the field gets its next task, since it reads the team,
  // the grade and the success from the old record.
  const result = outcome(act, field);
  const rewards = rewardOf(result);
  act.give(...rewards);
  const gs = [...rewards, ...(succ ? finds(act, result.task) : [])];
  const ts = gainTitle(act, result.task.tp, experienceOf(result));
  did(act, 'adventure');
  const next = drawTask(act, fid);
  // Replacing the record puts the field back to state 0, which ends the right to this reward.
  own(act).fields[fid] = next;
  return { is: next, nm: changes(act).used, ts, gs, succ };
}

/** Draws another task in place of one that has not begun. */
function change(act: Act<{ id: number }>) {
  const { fid, aid } = fieldOf(act, 0);
  const today = changes(act);
  // The price depends on the changes made before this one. It is paid first, so a refusal leaves
  // both the count and the task as they were.
  act.pay({ id: ItemId.Stamina, nm: changeOf(today.used, taskBy(aid)).price });
  today.used++;
  const next = drawTask(act, fid);
  own(act).fields[fid] = next;
  return { is: next, nm: today.used, gs: [], succ: 0 as const };
}

/** Adventures. */
export default feature({
  adv_field: (act) => ({ is: fieldsOf(act), nm: changes(act).used }),
  adv_title: (act) => ({ is: own(act).titles }),
  adv_friend: (act) => ({ is: friendsAway(act) }),

  adv_begin(act) {
    const field = fieldOf(act, 0);
    const task = taskBy(field.aid)!;
    const { sp } = act.player.user;
    const gs = party(act, task);
    // The team is checked before anything is paid, and the field is touched only after the
    // payment, so a refusal at either step leaves everything in place.
    act.pay({ id: ItemId.Stamina, nm: task.vit }, ...companionsOf(gs, Companion.Item).map((id) => ({ id, nm: 1 })));
    const isLed = sp > 0 && sp < LED_TO_THE_END;
    const succ = act.random() < chance(field, gs) ? 1 : 0;
    // The ft of the field is the time at which the adventure ends, unlike the ft of a slot, which
    // is a strength.
    Object.assign(field, { st: 1, gs, succ, ft: act.now + durationOf(field.fid, task, isLed) });
    return { ...field };
  },

  /** Ends an adventure early for gems. One whose time is over needs nothing: the client's clock may be ahead. */
  adv_finish(act) {
    const field = fieldOf(act, 1, 2);
    if (field.st === 2) return;
    // While time is left, the request must carry f = 1; with 0 it is refused and nothing is paid.
    if (!act.whole('f', 0, 1)) return refuse(Code.failed);
    // In state 1 the end still lies ahead, because fieldsOf has just moved overdue fields to 2, so
    // the remaining time is above zero.
    act.pay({ id: ItemId.Gem, nm: priceToFinish(field.ft - act.now) });
    Object.assign(field, { st: 2, ft: act.now });
  },

  adv_claim: (act) => (act.whole('tp', CLAIM, CHANGE) === CLAIM ? claim(act) : change(act)),
});
