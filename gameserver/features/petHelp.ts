/*
 * Runs the places where pets help from afar: lists those that the player's level opens, polishes
 * them, and seats pets in them. Only the polishing done and the pet are stored for each place; the
 * rest of what the client sees is worked out from these and the table row every time. Both
 * changing methods check the place first and answer with its new state.
 */
import { PetHelp, type PetHelpRow } from '../../src/assist/PetHelp';
import { isPolishFree, POLISH, polished, polishPrice, TOP_GRADE } from '../../src/assist/rules';
import { ItemId } from '../../src/core/tables/ItemId';
import type { AssistSlot } from '../../src/net/operations/pets';
import { dataBy } from '../../src/pets/PetBase';
import type { Act } from '../Act';
import { Code, refuse } from '../codes';
import { feature } from '../feature';
import { daily, part } from '../part';
import { diggingPets } from '../pits';

/** What each place has seen of polishing, and the pet that sits there, by the place's id. */
const places = part<Record<number, { done: number; pid: number }>>('petHelp', () => ({}));
/**
 * One count for all places together, so polishing one place uses up the free turns of the others.
 */
const polishes = daily('polishes', () => ({ used: 0 }));

/** Pets that have something to do: beside the hero, on their way, in the mine or in such a place. */
export const busyPets = (act: Pick<Act, 'player' | 'now'>) => {
  const { pids = [], tpid = [] } = act.player.hero ?? {};
  // A place without a pet holds 0, which must not pass for a pet's id.
  return [...pids, ...tpid, ...diggingPets(act), ...Object.values(places(act)).map(({ pid }) => pid)].filter(Boolean);
};

/**
 * An untouched place has no record; this default is stored only once something changes.
 */
const placeOf = (act: Act, id: number) => places(act)[id] ?? { done: 0, pid: 0 };
const change = (act: Act, id: number, change: Partial<ReturnType<typeof placeOf>>) => {
  // What the change does not name is kept, so seating another pet leaves the polishing as it was.
  places(act)[id] = { ...placeOf(act, id), ...change };
};

function slot(act: Act, row: PetHelpRow): AssistSlot {
  const { done, pid } = placeOf(act, row.id);
  return { id: row.id, tp: row.tp, pid, ...polished(row, done) };
}

function open(act: Act<{ id: number }>) {
  const id = act.whole('id', 1);
  const row = PetHelp.find((place) => place.id === id) ?? refuse(Code.notInTable);
  return act.player.user.ca >= row.lv ? row : refuse(Code.levelTooLow);
}

/** Pets that help without standing beside the hero. */
export const petHelp = feature({
  pet_help_info: (act) => ({
    is: PetHelp.filter(({ lv }) => act.player.user.ca >= lv).map((row) => slot(act, row)),
    nm: polishes(act).used,
  }),

  pet_help_flush(act) {
    const row = open(act);
    const { gd } = slot(act, row);
    if (gd === TOP_GRADE) refuse(Code.polishedOut);
    const today = polishes(act);
    // Both the free turn and the price go by the state before this polish, so this stands ahead of
    // the count and the change.
    if (!isPolishFree(today.used)) act.pay({ id: ItemId.Gem, nm: polishPrice(gd) });
    today.used++;
    change(act, row.id, { done: placeOf(act, row.id).done + act.between(...POLISH) });
    return { ...slot(act, row), nm: today.used };
  },

  pet_help_replace(act) {
    const row = open(act);
    const pid = act.whole('pid', 1);
    if (!act.player.pets[pid] || dataBy(pid)?.tp !== row.tp) refuse(Code.noItem);
    // The pet that already sits in this very place is busy too, so naming it again is refused.
    if (busyPets(act).includes(pid)) refuse(Code.failed);
    change(act, row.id, { pid });
    return { ...slot(act, row), nm: polishes(act).used };
  },
});
