import type { Act } from '../../gameserver/Act';
import { Code, refuse } from '../../gameserver/codes';
import { feature } from '../../gameserver/feature';
import type { Player } from '../../gameserver/Player';
import { daily, perPlayer } from '../../gameserver/perPlayer';
import { ItemId } from '../core/tables/ItemId';
import { diggingPets } from '../mine/pits.server';
import type { AssistSlot } from '../net/operations/assist';
import { dataBy } from '../pets/PetBase';
import { PetHelp, type PetHelpRow } from './PetHelp';
import { isPolishFree, POLISH, polished, polishPrice, TOP_GRADE } from './rules';

/** How far each place is polished, and the pet in it, by the place's id. */
const places = perPlayer<Record<number, { done: number; pid: number }>>('petHelp', () => ({}));
const polishes = daily('polishes', () => ({ used: 0 }));

/** Pets that are busy: beside the hero, on an adventure, in the mine or in one of these places. */
export const busyPets = (act: Pick<Act, 'player' | 'now'>) => {
  const { pids = [], tpid = [] } = act.player.hero ?? {};
  return [...pids, ...tpid, ...diggingPets(act), ...Object.values(places(act)).map(({ pid }) => pid)].filter(Boolean);
};

const placeOf = (player: Player, id: number) => places.of(player)[id] ?? { done: 0, pid: 0 };
const change = (act: Act, id: number, change: Partial<ReturnType<typeof placeOf>>) => {
  places(act)[id] = { ...placeOf(act.player, id), ...change };
};

function slot(player: Player, row: PetHelpRow): AssistSlot {
  const { done, pid } = placeOf(player, row.id);
  return { id: row.id, tp: row.tp, pid, ...polished(row, done) };
}
/** All that are open to a player. */
export const helpingPlaces = (player: Player) =>
  PetHelp.filter(({ lv }) => player.user.ca >= lv).map((row) => slot(player, row));

function open(act: Act<{ id: number }>) {
  const id = act.whole('id', 1);
  const row = PetHelp.find((place) => place.id === id) ?? refuse(Code.notInTable);
  return act.player.user.ca >= row.lv ? row : refuse(Code.levelTooLow);
}

/** Pets that help without standing beside the hero. */
export default feature({
  pet_help_info: (act) => ({ is: helpingPlaces(act.player), nm: polishes(act).used }),

  pet_help_flush(act) {
    const row = open(act);
    const { gd } = slot(act.player, row);
    if (gd === TOP_GRADE) refuse(Code.polishedOut);
    const today = polishes(act);
    if (!isPolishFree(today.used)) act.pay({ id: ItemId.Gem, nm: polishPrice(gd) });
    today.used++;
    change(act, row.id, { done: placeOf(act.player, row.id).done + act.between(...POLISH) });
    return { ...slot(act.player, row), nm: today.used };
  },

  pet_help_replace(act) {
    const row = open(act);
    const pid = act.whole('pid', 1);
    if (!act.player.pets[pid] || dataBy(pid)?.tp !== row.tp) refuse(Code.noItem);
    if (busyPets(act).includes(pid)) refuse(Code.failed);
    change(act, row.id, { pid });
    return { ...slot(act.player, row), nm: polishes(act).used };
  },
});
